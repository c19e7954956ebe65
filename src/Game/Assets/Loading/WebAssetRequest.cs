namespace Yunfan.Game;

/// <summary>An asset whose path is a web address.</summary>
public sealed class WebAssetRequest : AssetRequest
{
    const int Largest = 16 << 20;

    Task<object> loading;

    public override float progress => isDone ? 1 : 0;

    public override bool isDone
    {
        get
        {
            if (loadState == LoadState.LoadAsset && loading.IsCompleted) Take();
            return loadState != LoadState.LoadAsset;
        }
    }

    public override void Load()
    {
        loading = Background.Run(async () =>
            AssetDecoder.Decode(assetType, Path.GetFileName(url), await WebSource.Read(url, seconds: 30, Largest).ConfigureAwait(false)));
        loadState = LoadState.LoadAsset;
    }

    void Take()
    {
        loadState = LoadState.Loaded;
        if (loading.IsCompletedSuccessfully) asset = loading.Result;
        else error = loading.Exception?.InnerException?.Message ?? "timeout";
    }
}
