namespace Yunfan.Game;

/// <summary>How long a loaded asset stays. Only <see cref="Auto"/> ones are collected when nobody holds them.</summary>
public enum AssetsLife { None = 0, Auto = 1, Scene = 2, Account = 3, Forever = 4, SIZE = 5 }

public enum LoadState { Init = 0, LoadAssetBundle = 1, LoadAsset = 2, Loaded = 3, Unload = 4 }

/// <summary>
/// Counts who holds something. A holder either retains it and releases it later, or names an object whose life holds it: when that
/// object is destroyed, its hold ends by itself.
/// </summary>
public abstract class Reference
{
    List<EngineObject> requires;

    public int refCount { get; private set; }

    public void Retain() => refCount++;
    public void Release() => refCount--;

    public void Require(EngineObject holder)
    {
        (requires ??= []).Add(holder);
        Retain();
    }

    public void Dequire(EngineObject holder)
    {
        if (requires?.Remove(holder) == true) Release();
        if (requires?.Count == 0) requires = null;
    }

    public bool IsUnused()
    {
        if (requires != null)
        {
            refCount -= requires.RemoveAll(static o => !o);
            if (requires.Count == 0) requires = null;
        }
        return refCount < 1;
    }
}
