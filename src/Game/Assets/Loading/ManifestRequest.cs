namespace Yunfan.Game;

/// <summary>Opens the manifest and tells the package what is where.</summary>
public sealed class ManifestRequest : AssetRequest
{
    BundleRequest bundle;

    public override bool isDone
    {
        get
        {
            if (loadState == LoadState.LoadAssetBundle && bundle.isDone) Read();
            return loadState == LoadState.Loaded;
        }
    }

    public override float progress => isDone ? 1 : bundle.progress;

    public override void Load()
    {
        bundle = Assets.LoadBundleAsync(Path.GetFileNameWithoutExtension(url).ToLowerInvariant() + AssetBundle.Extension);
        loadState = LoadState.LoadAssetBundle;
    }

    void Read()
    {
        loadState = LoadState.Loaded;
        try
        {
            if (bundle.Bundle == null) error = "assetBundle == null";
            else if (bundle.Bundle.Read(Path.GetFileName(url)) is not { } bytes) error = "manifest == null";
            else Assets.OnLoadManifest(PackageJson.Read<Manifest>(bytes));
        }
        catch (Exception e) { error = $"{url}: {e.Message}"; }
        bundle.Release();
    }
}
