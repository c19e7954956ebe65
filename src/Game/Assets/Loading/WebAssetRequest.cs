namespace Yunfan.Game;

/// <summary>An asset whose path is a web address.</summary>
public sealed class WebAssetRequest : AssetRequest
{
    const int Largest = 16 << 20;

    static readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(30), MaxResponseContentBufferSize = Largest };

    Task<byte[]> download;

    public static bool IsWebAddress(string path) =>
        path.StartsWith("http://", StringComparison.Ordinal) || path.StartsWith("https://", StringComparison.Ordinal);

    public override float progress => isDone ? 1 : 0;

    public override bool isDone
    {
        get
        {
            if (loadState == LoadState.LoadAsset && download.IsCompleted) Take();
            return loadState != LoadState.LoadAsset;
        }
    }

    public override void Load() => (download, loadState) = (Task.Run(() => client.GetByteArrayAsync(url)), LoadState.LoadAsset);

    void Take()
    {
        loadState = LoadState.Loaded;
        if (download.IsCompletedSuccessfully) asset = AssetDecoder.Decode(assetType, Path.GetFileName(url), download.Result);
        else error = download.Exception?.InnerException?.Message ?? "timeout";
    }
}
