namespace Yunfan.Game;

public enum LoadType { None = 0, LoadFromFile = 1, LoadFromFileAsync = 2 }

/// <summary>
/// Loads assets for all features: by the id of a row in the resource table, or by path. Instances hold what they were made from;
/// atlases are kept for good; everything else goes when nobody holds it any more.
/// </summary>
public class AssetSystem : Manager<AssetSystem>
{
    public const float ASSET_GC_INTERVAL = 1;
    const string Templates = "Assets/HotUpdateResources/Layout/", Clips = "Assets/HotUpdateResources/Clip/";
    const string CommonAtlas = "Atlas/_Normal/@Common/CommonAtlas";

    static readonly Dictionary<string, WidgetAtlas> mAtlasList = [];
    readonly Dictionary<int, AudioClip> soundMemDic = [];

    /// <summary>All page layouts and other node templates.</summary>
    public static LayoutLibrary Layouts { get; private set; } = new();

    public override void OnSetup() => TimerManager.Instance.Every(ASSET_GC_INTERVAL, Assets.CheckGcCollect);

    /// <summary>Reads all templates and clips. A mistake in one file is logged with its line and spoils only this file.</summary>
    public static void LoadLayouts()
    {
        LayoutNames.Add();
        Sprite.Find = FindSprite;
        Layouts = new();
        Animator.Library = new();
        ReadAll(Templates, ".layout", Layouts.Add);
        ReadAll(Clips, ClipLibrary.Extension, Animator.Library.Add);
        Animator.Library.Finish(static e => Log.Error(e.Message));
    }

    static void ReadAll(string folder, string extension, Action<string, string> read)
    {
        foreach (var path in Assets.GetAllAssetPaths().Order(StringComparer.Ordinal))
        {
            if (!path.StartsWith(folder, StringComparison.Ordinal) || !path.EndsWith(extension, StringComparison.Ordinal)) continue;
            try { read(Instance.LoadAsset<TextAsset>(path).text, path[folder.Length..]); }
            catch (ContentException e) { Log.Error(e.Message); }
        }
    }

    // ---- Assets ----

    static string PathOf(int resID) => TableDataManager.GetById<TableResource>(resID)?.path;

    public T LoadAsset<T>(int resID) where T : class => PathOf(resID) is { } path ? LoadAsset<T>(path) : null;

    public T LoadAsset<T>(string path, AssetsLife life = AssetsLife.Auto) where T : class
    {
        if (typeof(T) == typeof(Node)) return Build(path) as T;
        if (Assets.LoadAsset(path, typeof(T)) is not { asset: T asset } request) return null;
        if (asset is EngineObject holder) request.Require(holder);
        return asset;
    }

    public AssetRequest LoadAssetAsync<T>(int resID) => PathOf(resID) is { } path ? Assets.LoadAssetAsync(path, typeof(T)) : null;

    /// <summary>A material of one's own, or a new node tree from the template of this id, loose: it comes to life under its parent.</summary>
    public T LoadAndInstanceAsset<T>(int resID) where T : class => OwnCopy(LoadAsset<T>(resID));
    public T LoadAndInstanceAsset<T>(string path) where T : class => OwnCopy(LoadAsset<T>(path));

    static T OwnCopy<T>(T asset) where T : class => asset is Material shared ? shared.Copy() as T : asset;

    static Node Build(string path)
    {
        try { return Layouts.Build(Path.GetFileNameWithoutExtension(path)); }
        catch (ContentException e)
        {
            Log.Error(e.Message);
            return null;
        }
    }

    /// <summary>Makes an interface template and hands it over before returning; null when it cannot be made.</summary>
    public void NewUI(int resID, LoadType loadType, Action<Node> callback, bool active = true) => callback(LoadAndInstanceAsset<Node>(resID));

    public void Destroy(Node node) => node?.Destroy();
    public void Destroy(int resID, Node node) => node?.Destroy();

    /// <summary>
    /// Called before another scene replaces the running one. Whatever was loaded goes when its last holder does, so nothing is left to do.
    /// </summary>
    public void ReleaseAssets(AssetsLife life) { }

    // ---- Pictures ----

    public static WidgetAtlas GetAtlas(string name)
    {
        if (mAtlasList.TryGetValue(name, out var atlas)) return atlas;
        var request = Assets.LoadAsset(name + ".asset", typeof(WidgetAtlas));
        if (request?.asset is not WidgetAtlas loaded) return null;
        request.Retain();
        return mAtlasList[name] = loaded;
    }

    public static bool IsHaveAtlas(string atlasName) => GetAtlas("Atlas/" + atlasName) != null;

    /// <summary>A picture by its atlas and name. A missing one is replaced by a white one, unless the caller prefers none.</summary>
    public static Sprite GetSprite(string atlasName, string spriteName, bool ignoreError = false) =>
        GetAtlas("Atlas/" + atlasName)?.GetSprite(spriteName) ?? (ignoreError ? null : GetAtlas(CommonAtlas)?.GetSprite("white"));

    public static int GetAtlasSpriteCount(string atlasName) => GetAtlas("Atlas/" + atlasName)?.GetSpriteCount() ?? 0;

    public static bool GetAtlasSpriteList(string atlasName, List<Sprite> list)
    {
        if (list == null || GetAtlas("Atlas/" + atlasName) is not { } atlas) return false;
        list.Clear();
        list.AddRange(atlas.sprites);
        return true;
    }

    // Layouts say "Common/btn_amber" for the picture btn_amber of the atlas with the word Common.
    static Sprite FindSprite(string name)
    {
        int at = name.LastIndexOf('/');
        var (word, picture) = at < 0 ? ("Common", name) : (name[..at], name[(at + 1)..]);
        var sprite = GetSprite($"_Normal/@{word}/{word}Atlas", picture, true) ?? GetSprite(word, picture, true);
        if (sprite == null) Log.Warn($"There is no picture {name}");
        return sprite ?? GetSprite("", "");
    }

    // ---- Sounds ----

    public AudioClip GetMemAudio(int resID)
    {
        if (soundMemDic.TryGetValue(resID, out var clip) && clip) return clip;
        soundMemDic.Remove(resID);
        return null;
    }

    public void AddMemAudio(int resID, AudioClip clip) => soundMemDic[resID] = clip;

    /// <summary>Finds a sound and calls back with it, at once when it is known; with null when there is no such sound.</summary>
    public void NewAudio(int resID, Action<AudioClip> callback)
    {
        if (GetMemAudio(resID) is { } known) callback(known);
        else if (LoadAssetAsync<AudioClip>(resID) is not { } request) callback(null);
        else
        {
            request.Retain();
            request.completed += r =>
            {
                if (r.asset is AudioClip clip) AddMemAudio(resID, clip);
                else r.Release();
                callback(r.asset as AudioClip);
            };
        }
    }
}
