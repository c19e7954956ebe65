namespace Yunfan.Game;

/// <summary>
/// From asset paths to loaded assets. The manifest says which bundle holds a path; a bundle is looked for among the downloads, then
/// in the packaged content, then in the resource disk. Everything here runs on the main thread.
/// </summary>
public static class Assets
{
    public const string ManifestAsset = "Assets/Manifest.asset";
    const string StartScene = "Assets/HotUpdateResources/Scene/Start";

    // The same file may be asked for as text and as the object that it describes.
    static readonly Dictionary<(string Path, Type Type), AssetRequest> assets = [];
    static readonly Dictionary<string, BundleRequest> bundles = [];
    static readonly List<AssetRequest> loading = [], unusedAssets = [], unusedBundles = [];
    static readonly List<SceneAssetAsyncRequest> scenes = [];
    static readonly Queue<BundleRequest> waitingBundles = [];
    static SceneAssetAsyncRequest runningScene;

    static readonly List<string> searchPaths = [], activeVariants = [];
    static readonly Dictionary<string, string> assetToBundle = [];
    static readonly Dictionary<string, string[]> bundleToBundles = [];

    /// <summary>Directories of the packaged and of the downloaded content.</summary>
    public static string basePath { get => field ?? App.ContentPath; set; }
    public static string updatePath { get; set; }

    /// <summary>How many bundles may open in the background at the same time; 0 is no limit.</summary>
    public static int MAX_BUNDLES_PERFRAME { get; set; }

    /// <summary>Set while a scene loads: nothing is collected meanwhile.</summary>
    public static bool _isLoadScene;

    /// <summary>Opens the manifest; wait for the request and look at its error.</summary>
    public static ManifestRequest Initialize()
    {
        Clear();
        Loop.Updating -= Update;
        Loop.Updating += Update;
        var request = new ManifestRequest { url = ManifestAsset };
        request.Retain();
        Register(request);
        return request;
    }

    public static void AddSearchPath(string path) => searchPaths.Add(path);

    public static void Clear()
    {
        runningScene?.Release();
        runningScene = null;
        Collect();
        searchPaths.Clear();
        activeVariants.Clear();
        assetToBundle.Clear();
        bundleToBundles.Clear();
    }

    internal static void OnLoadManifest(Manifest manifest)
    {
        activeVariants.AddRange(manifest.activeVariants);
        foreach (var b in manifest.bundles) bundleToBundles[b.name] = Array.ConvertAll(b.deps, i => manifest.bundles[i].name);
        foreach (var a in manifest.assets)
            if (a.bundle >= 0 && a.bundle < manifest.bundles.Length)
                assetToBundle[$"{manifest.dirs[a.dir]}/{a.name}"] = manifest.bundles[a.bundle].name;
    }

    public static string[] GetAllAssetPaths() => [.. assetToBundle.Keys];

    /// <summary>The full path of an asset, or the path itself when no bundle holds it.</summary>
    public static string Resolve(string path)
    {
        if (assetToBundle.ContainsKey(path)) return path;
        foreach (var search in searchPaths)
            if ($"{search}/{path}" is var full && assetToBundle.ContainsKey(full)) return full;
        return path;
    }

    public static bool Has(string path) => assetToBundle.ContainsKey(Resolve(path));

    // ---- Assets ----

    /// <summary>Loads at once; a load of the same asset that is still under way is ended on the spot.</summary>
    public static AssetRequest LoadAsset(string path, Type type, AssetsLife life = AssetsLife.Auto)
    {
        var request = Load(path, type, life, async: false);
        request?.Finish();
        return request;
    }

    public static AssetRequest LoadAssetAsync(string path, Type type, AssetsLife life = AssetsLife.Auto) => Load(path, type, life, async: true);

    static AssetRequest Load(string path, Type type, AssetsLife life, bool async)
    {
        if (string.IsNullOrEmpty(path)) return null;
        path = Resolve(path);
        if (assets.TryGetValue((path, type), out var known))
        {
            if (!known.Failed)
            {
                known.Retain();
                loading.Add(known);
                return known;
            }
            // What failed may be there by now: ask again with a new request.
            assets.Remove((path, type));
            unusedAssets.Add(known);
        }
        var request = assetToBundle.TryGetValue(path, out var bundle)
            ? async ? new BundleAssetAsyncRequest { assetBundleName = bundle } : new BundleAssetRequest { assetBundleName = bundle }
            : WebSource.IsAddress(path) ? new WebAssetRequest() : new AssetRequest();
        (request.url, request.assetType, request.life) = (path, type, life);
        Register(request);
        return request;
    }

    static void Register(AssetRequest request)
    {
        assets[(request.url, request.assetType)] = request;
        loading.Add(request);
        request.Load();
    }

    /// <summary>Every asset of the bundle that holds this path, with its file name.</summary>
    public static IEnumerable<(string Name, T Asset)> LoadAllAssets<T>(string path, string extension) where T : class
    {
        if (!assetToBundle.TryGetValue(Resolve(path), out var name) || LoadBundle(name).Bundle is not { } bundle) yield break;
        foreach (var entry in bundle.Entries)
            if (entry.Name.EndsWith(extension, StringComparison.Ordinal))
                yield return (entry.Name, (T)AssetDecoder.Decode(typeof(T), entry.Name, bundle.Read(entry.Name)));
    }

    // ---- Bundles ----

    public static BundleRequest LoadBundle(string name)
    {
        var request = OpenBundle(name, async: false);
        request?.Finish();
        return request;
    }

    public static BundleRequest LoadBundleAsync(string name) => OpenBundle(name, async: true);

    static BundleRequest OpenBundle(string name, bool async)
    {
        if (string.IsNullOrEmpty(name)) return null;
        name = RemapVariantName(name);
        var downloaded = updatePath == null ? null : Path.Combine(updatePath, name);
        var path = downloaded != null && File.Exists(downloaded) ? downloaded : Path.Combine(basePath, name);
        if (bundles.TryGetValue(path, out var request) && !request.Failed)
        {
            request.Retain();
            return request;
        }
        request = WebSource.IsAddress(path) ? new WebBundleRequest() : async ? new BundleAsyncRequest() : new BundleRequest();
        request.url = path;
        bundles[path] = request;
        if (MAX_BUNDLES_PERFRAME > 0 && request is BundleAsyncRequest) waitingBundles.Enqueue(request);
        else request.Load();
        loading.Add(request);
        foreach (var other in bundleToBundles.GetValueOrDefault(name, [])) request.dependencies.Add(OpenBundle(other, async));
        request.Retain();
        return request;
    }

    /// <summary>"words.en" stands in for "words.bundle" while it is among the active variants. The first one of a name wins.</summary>
    static string RemapVariantName(string name) => activeVariants.Find(variant => variant.Split('.')[0] == name.Split('.')[0]) ?? name;

    static void StartWaitingBundles()
    {
        while (waitingBundles.Count > 0 && HasRoomForBundle())
            if (waitingBundles.Dequeue() is { loadState: LoadState.Init } request) request.Load();
    }

    static bool HasRoomForBundle() => MAX_BUNDLES_PERFRAME < 1
        || loading.Count(static request => request is BundleRequest { loadState: LoadState.LoadAssetBundle }) < MAX_BUNDLES_PERFRAME;

    // ---- Scenes ----

    public static SceneAssetAsyncRequest LoadSceneAsync(string path, bool additive = false)
    {
        path = Resolve(path);
        var request = new SceneAssetAsyncRequest(path, additive) { url = path };
        if (!additive)
        {
            runningScene?.Release();
            runningScene = request;
            if (!path.StartsWith(StartScene, StringComparison.Ordinal)) AssetSystem.Instance.ReleaseAssets(AssetsLife.Scene);
        }
        request.Load();
        request.Retain();
        scenes.Add(request);
        return request;
    }

    public static void UnloadScene(SceneAssetAsyncRequest request) => request.Release();

    // ---- Frames and collection ----

    static void Update()
    {
        StartWaitingBundles();
        for (int i = 0; i < loading.Count; i++)
        {
            bool more = false;
            try { more = loading[i].Update(); }
            catch (Exception e) { Log.Error(e, loading[i].url); }
            if (!more) loading.RemoveAt(i--);
        }
        if (scenes.RemoveAll(static s =>
        {
            if (!s.isDone || !s.IsUnused()) return false;
            s.Unload();
            return true;
        }) > 0) CheckGcCollect();
    }

    /// <summary>Unloads what nobody holds any more.</summary>
    public static void CheckGcCollect()
    {
        if (!_isLoadScene) Collect();
    }

    static void Collect()
    {
        Sift(assets, unusedAssets, static a => a.life == AssetsLife.Auto && a.IsUnused());
        Sift(bundles, unusedBundles, static b => b.IsUnused());
        Unload(unusedAssets);
        Unload(unusedBundles);
    }

    static void Sift<K, T>(Dictionary<K, T> table, List<AssetRequest> unused, Predicate<T> leaves) where T : AssetRequest
    {
        foreach (var (path, request) in table)
            if (leaves(request))
            {
                unused.Add(request);
                table.Remove(path);
            }
    }

    static void Unload(List<AssetRequest> unused) => unused.RemoveAll(static request =>
    {
        if (!request.isDone) return false;
        if (request is BundleRequest bundle)
        {
            foreach (var other in bundle.dependencies) other.Release();
            bundle.dependencies.Clear();
        }
        request.Unload();
        return true;
    });
}
