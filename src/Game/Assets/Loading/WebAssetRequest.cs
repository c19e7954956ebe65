namespace Yunfan.Game;

/// <summary>An asset whose path is a web address.</summary>
public sealed class WebAssetRequest : AssetRequest
{
    const int Largest = 16 << 20;

    Task<byte[]> download;

    public override float progress => isDone ? 1 : 0;

    public override bool isDone
    {
        get
        {
            if (loadState == LoadState.LoadAsset && download.IsCompleted) Take();
            return loadState != LoadState.LoadAsset;
        }
    }

    public override void Load() => (download, loadState) = (Background.Run(() => WebSource.Read(url, seconds: 30, Largest)), LoadState.LoadAsset);

    void Take()
    {
        loadState = LoadState.Loaded;
        if (download.IsCompletedSuccessfully) asset = AssetDecoder.Decode(assetType, Path.GetFileName(url), download.Result);
        else error = download.Exception?.InnerException?.Message ?? "timeout";
    }
}
