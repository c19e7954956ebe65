namespace Yunfan.Game;

/// <summary>An asset that is taken from its bundle at once.</summary>
public class BundleAssetRequest : AssetRequest
{
    /// <summary>Our pictures tell their size within so many bytes.</summary>
    const int PictureHead = 4096;

    public string assetBundleName;
    protected BundleRequest bundle;

    public override void Load()
    {
        bundle = Assets.LoadBundle(assetBundleName);
        Take(Read(bundle.Bundle));
    }

    /// <summary>Reads and decodes; safe on any thread.</summary>
    protected object Read(AssetBundle from)
    {
        var name = Path.GetFileName(url);
        if (from?.Find(name) is null) return null;
        try
        {
            // A texture keeps no bytes: its bundle stays open for as long as it lives.
            return assetType == typeof(Texture) ? Texture.OfFile(() => from.Read(name), name, from.Read(name, PictureHead))
                : AssetDecoder.Decode(assetType, name, from.Read(name));
        }
        catch (Exception e) when (e is IOException or InvalidDataException or System.Text.Json.JsonException or FormatException)
        {
            error = $"{url}: {e.Message}";
            return null;
        }
    }

    protected void Take(object loaded)
    {
        asset = loaded;
        if (bundle.Bundle == null) error = "assetBundle == null";
        else if (asset == null) error ??= "error! file not exist:" + url;
        loadState = LoadState.Loaded;
    }

    public override void Unload()
    {
        bundle?.Release();
        bundle = null;
        base.Unload();
    }
}

/// <summary>The same beside the running game: the bundle opens, then the asset is read and decoded on another thread.</summary>
public class BundleAssetAsyncRequest : BundleAssetRequest
{
    Task<object> reading;

    public override bool isDone
    {
        get
        {
            if (loadState == LoadState.LoadAssetBundle && bundle.isDone && bundle.dependencies.TrueForAll(static d => d.isDone))
            {
                reading = Background.Run(() => Read(bundle.Bundle));
                loadState = LoadState.LoadAsset;
            }
            if (loadState == LoadState.LoadAsset && reading.IsCompleted) Finish();
            return loadState is LoadState.Loaded or LoadState.Unload;
        }
    }

    public override float progress => loadState switch
    {
        LoadState.LoadAssetBundle => (bundle.progress + bundle.dependencies.Sum(static d => d.progress)) / (bundle.dependencies.Count + 1) * .3f,
        LoadState.LoadAsset => .3f,
        _ => isDone ? 1 : 0,
    };

    public override void Load()
    {
        bundle = Assets.LoadBundleAsync(assetBundleName);
        loadState = LoadState.LoadAssetBundle;
    }

    public override void Finish()
    {
        if (loadState == LoadState.LoadAssetBundle)
        {
            bundle.Finish();
            Take(Read(bundle.Bundle));
        }
        else if (loadState == LoadState.LoadAsset) Take(reading.GetAwaiter().GetResult());
        reading = null;
    }
}
