namespace Yunfan.Game;

/// <summary>A bundle whose path is a web address. Bundles are read from files, so it lies in a temporary one until it is unloaded.</summary>
public sealed class WebBundleRequest : BundleAsyncRequest
{
    string copy;

    protected override Task<AssetBundle> Open() => Task.Run(async () =>
    {
        if (!WebFile.IsTrusted(url)) return null;
        copy = Path.GetTempFileName();
        var download = new WebFile(url, copy);
        await download.Ended.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        return download.Error == null ? Versions.LoadAssetBundleFromFile(copy) : null;
    });

    public override void Unload()
    {
        base.Unload();
        if (copy != null) File.Delete(copy);
    }
}
