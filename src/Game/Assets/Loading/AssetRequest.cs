namespace Yunfan.Game;

/// <summary>
/// One asset that is loaded or being loaded, found by its path. It never throws at the caller: a failed load ends with an error and
/// no asset. Routines can wait for it.
/// </summary>
public class AssetRequest : Reference, IWait
{
    public Type assetType;
    /// <summary>Called once, in the frame after the load has ended.</summary>
    public Action<AssetRequest> completed;
    public string url;
    public AssetsLife life = AssetsLife.Auto;
    public LoadState loadState;
    public string error;
    public object asset;

    public virtual bool isDone => true;
    public virtual float progress => 1;
    public bool Ready => isDone;
    public bool Failed => isDone && !string.IsNullOrEmpty(error);

    /// <summary>A path that no bundle holds ends here.</summary>
    public virtual void Load()
    {
        error = "error! file not exist:" + url;
        loadState = LoadState.Loaded;
    }

    public virtual void Unload()
    {
        switch (asset)
        {
            case Texture texture: texture.Destroy(); break;
            case AudioClip clip: clip.Destroy(); break;
        }
        asset = null;
        loadState = LoadState.Unload;
    }

    /// <summary>Ends a load that is still under way, for a caller that cannot wait.</summary>
    public virtual void Finish() { }

    /// <summary>False when the request needs no more frames.</summary>
    internal bool Update()
    {
        if (!isDone) return true;
        var calls = completed;
        completed = null;
        calls?.Invoke(this);
        return false;
    }
}
