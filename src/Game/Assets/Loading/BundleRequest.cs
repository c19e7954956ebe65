namespace Yunfan.Game;

/// <summary>A bundle file, opened once however many assets are taken from it.</summary>
public class BundleRequest : AssetRequest
{
    public readonly List<BundleRequest> dependencies = [];

    public AssetBundle Bundle => asset as AssetBundle;

    public override void Load() => Take(Versions.LoadAssetBundleFromFile(url));

    protected void Take(AssetBundle bundle)
    {
        asset = bundle;
        if (bundle == null) error = url + " LoadFromFile failed.";
        loadState = LoadState.Loaded;
    }

    public override void Unload()
    {
        Bundle?.Dispose();
        base.Unload();
    }
}

/// <summary>The same, opened beside the running game.</summary>
public class BundleAsyncRequest : BundleRequest
{
    Task<AssetBundle> opening;

    public override bool isDone
    {
        get
        {
            if (opening is { IsCompleted: true }) Finish();
            return loadState is LoadState.Loaded or LoadState.Unload;
        }
    }

    public override float progress => isDone ? 1 : 0;

    public override void Load()
    {
        opening = Open();
        loadState = LoadState.LoadAssetBundle;
    }

    /// <summary>Ends with null when there is no such bundle.</summary>
    protected virtual Task<AssetBundle> Open() => Versions.LoadAssetBundleFromFileAsync(url);

    public override void Finish()
    {
        // It was still waiting for its turn.
        if (loadState == LoadState.Init) Load();
        if (opening == null) return;
        var task = opening;
        opening = null;
        Take(task.GetAwaiter().GetResult());
    }
}
