using System.Collections;

namespace Yunfan.Game;

/// <summary>
/// The road from an empty window to the running game: looks for new content, downloads it, opens the package, makes the game's root
/// and hands over to it. Whatever goes wrong on the way ends in a dialog, never in silence.
/// </summary>
public sealed class Updater : Component
{
    const string Title = "提示", Retry = "重试", Leave = "退出";

    /// <summary>The setting that tells which packaged content the downloads were fetched for.</summary>
    const string DownloadsBase = "DownloadsBase";

    /// <summary>A list of files has some kilobytes; a server that never ends its answer would fill the memory.</summary>
    const int LargestList = 16 << 20;

    public enum Step { Wait, CheckVer, Copy, Coping, Versions, Prepared, Download, Finished }

    /// <summary>Keeps the downloaded content in one file.</summary>
    public bool enableVFS;

    /// <summary>Copies the packaged content beside the downloaded one, for a package that lies on a slow or removable disk.</summary>
    public bool unpacksContent;

    Step _step;
    Downloader _downloader;
    Routine check;
    MessageBox clearQuestion;
    int cacheVer = -1, packageVer = -1, _serverResVersion;

    public UpdateScreen listener;

    /// <summary>Where downloaded content lies.</summary>
    static string SavePath => Path.Combine(App.DataPath, "DLC") + "/";
    /// <summary>The server's list of files, until all of them are here and it becomes the own one.</summary>
    static string ServerVersions => SavePath + "ver.tmp";

    static string Packaged(string name) => Path.Combine(App.ContentPath, name);
    string Url(string file) => $"{GlobalConfig.HotUpdateUrl}{GlobalConfig.operationType}/DLC/{App.Platform}/{file}";

    protected override void OnFirstFrame()
    {
        if (StartUp.Notice is { EndsGame: true })
        {
            StartRoutine(ShowNotice());
            return;
        }
        StartUp.Step("build config", GlobalConfig.InitConfig);
        _downloader = Node.GetOrAdd<Downloader>();
        _downloader.onUpdate = (here, all, speed) =>
        {
            listener.OnMessage($"下载中...{Downloader.GetDisplaySize(here)}/{Downloader.GetDisplaySize(all)}, 速度：{Downloader.GetDisplaySpeed(speed)}");
            listener.OnProgress(all == 0 ? 1 : (float)here / all);
        };
        _downloader.onFinished = OnDownloadFinished;
        _downloader.onFailed = OnDownloadFailed;
        Node.GetOrAdd<NetworkMonitor>().listener = OnReachablityChanged;
        listener.buttonClear.Clicked = Clear;
        listener.buttonStart.Clicked = StartAgain;
        GameAndroidSDK.Instance.Init();
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.LoadFristSceneStart);
        StartUpdate();
    }

    void StartUpdate()
    {
        StartUp.Step("downloads", DropStaleDownloads);
        int ver = Versions.LoadVersion(SavePath + Versions.Filename);
        OnVersion(ver < 0 ? GlobalConfig.hotUpdateVersion : ver);
        listener.OnStart();
        if (!HasTrustedSource()) { OnComplete(); return; }
        check?.Stop();
        StartRoutine(CheckOrSayWhyNot());
    }

    /// <summary>A full disk, for one, must not leave the player before a screen that stands still.</summary>
    IEnumerator CheckOrSayWhyNot()
    {
        var running = check = StartRoutine(Check());
        yield return running;
        if (running.Error != null) yield return Ask($"更新失败：{running.Error.Message}", StartUpdate);
    }

    // What was downloaded for another program may be in a form that this one cannot read. Version numbers alone do not tell: every fresh
    // build counts from the same one.
    static void DropStaleDownloads()
    {
        if (Directory.Exists(SavePath) && Store.GetText(DownloadsBase) != PackageHash()) Directory.Delete(SavePath, recursive: true);
    }

    /// <summary>Empty for a program without content.</summary>
    static string PackageHash() =>
        File.Exists(Packaged(Versions.Filename)) ? Versions.GetCRC32Hash(File.ReadAllBytes(Packaged(Versions.Filename))) : "";

    static bool HasTrustedSource()
    {
        var address = GlobalConfig.HotUpdateUrl;
        if (address == "") return false;
        if (WebFile.IsTrusted(address)) return true;
        Log.Error($"No updates are taken from {address}: it must be an https address");
        return false;
    }

    /// <summary>Throws all downloaded content away, after a question: the way out when some of it is damaged.</summary>
    public void Clear()
    {
        if (clearQuestion is { visible: true }) return;
        clearQuestion = MessageBox.Show(Title, "清除数据后所有数据需要重新下载，请确认！", "清除", "取消");
        clearQuestion.onComplete = answer => { if (answer == MessageBox.EventId.Ok) ClearContent(); };
    }

    void ClearContent()
    {
        StopRoutines();
        MessageBox.CloseAll();
        _downloader.Clear();
        Assets.Clear();
        Versions.LoadDisk("");
        if (Directory.Exists(SavePath)) Directory.Delete(SavePath, recursive: true);
        if (_step != Step.Finished) _step = Step.Wait;
        listener.OnMessage("数据清除完毕");
        listener.OnProgress(0, isFace: false);
        listener.OnClear(_step == Step.Finished ? Leave : "开始");
    }

    /// <summary>A game that has begun to load the old content cannot begin anew in the same run.</summary>
    void StartAgain()
    {
        if (_step == Step.Finished) App.Quit();
        else StartUpdate();
    }

    void OnVersion(int ver)
    {
        GlobalConfig.ResVersion = ver;
        listener.OnVersion(ver);
    }

    IEnumerator Check()
    {
        Directory.CreateDirectory(SavePath);
        Store.Set(DownloadsBase, PackageHash());
        _step = Step.CheckVer;
        bool comesFromStore = GlobalConfig.AppStoreUrl != "";
        listener.OnMessage(comesFromStore ? "正在获取程序版本信息..." : "正在获取资源版本信息...");
        if (!NetworkMonitor.IsReachable())
        {
            yield return Ask("请检查网络连接状态", StartUpdate);
            yield break;
        }
        if (comesFromStore)
        {
            var newest = new WebText(Url("release/bigver.txt"));
            yield return newest;
            if (IsOutdated(newest))
            {
                yield return OfferNewProgram();
                yield break;
            }
        }
        _step = Step.Copy;
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.beginGetVersionInfo);
        yield return CopyPackaged();
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.getVersionInfoSuccess);
        yield return CompareWithServer();
    }

    IEnumerator CompareWithServer()
    {
        _step = Step.Versions;
        listener.OnMessage("正在获取资源版本信息...");
        var request = new WebFile(Url("release/ver"), ServerVersions, LargestList);
        ZOLogger.Log(E_ZOLogType.gameUpdater, $"verUrl = {Url("release/ver")}");
        yield return request;
        if (request.Error != null) yield return Ask($"获取服务器版本失败：{request.Error}", StartUpdate);
        else if (!TryPlan()) yield return Ask("版本文件加载失败", StartUpdate);
        else if (_downloader.Count == 0 && cacheVer >= 0) OnComplete();
        else
        {
            _step = Step.Prepared;
            // What an earlier run has downloaded but not taken into use needs no question.
            if (_downloader.size > 0) yield return OfferDownload();
            else Download();
        }
    }

    IEnumerator OfferDownload()
    {
        var question = $"发现内容更新，总计需要下载 {Downloader.GetDisplaySize(_downloader.size)} 内容";
        return GoOnOrQuit(MessageBox.Show(Title, question, "下载", Leave), Download);
    }

    void Download()
    {
        _step = Step.Download;
        _downloader.StartDownload();
    }

    /// <summary>A server that does not tell the newest program's version keeps nobody out.</summary>
    static bool IsOutdated(WebText answer)
    {
        ZOLogger.Log(E_ZOLogType.gameUpdater, $"客户端APP版号 {GlobalConfig.version}");
        if (!int.TryParse(answer.Text, out int newest))
        {
            ZOLogger.LogWarning(E_ZOLogType.gameUpdater, "未获取到服务器上的程序版本号 {0}", answer.Error);
            return false;
        }
        ZOLogger.Log(E_ZOLogType.gameUpdater, $"服务器APP版号 {newest}");
        return newest > GlobalConfig.version;
    }

    /// <summary>This program ends with either answer.</summary>
    static IEnumerator OfferNewProgram()
    {
        var box = MessageBox.Show("版本更新提示", "请您前往APP Store下载最新版本!");
        yield return box;
        if (box.isDropped) yield break;
        if (box.isOk) App.OpenUrl(GlobalConfig.AppStoreUrl);
        App.Quit();
    }

    // A newer program brings newer content with it: what was downloaded for the old one must go.
    IEnumerator CopyPackaged()
    {
        packageVer = Versions.LoadVersion(Packaged(Versions.Filename));
        cacheVer = Versions.LoadVersion(SavePath + Versions.Filename);
        ZOLogger.Log(E_ZOLogType.gameUpdater, $"包内版本: {packageVer}");
        ZOLogger.Log(E_ZOLogType.gameUpdater, $"当前客户端记录版本: {cacheVer}");
        if (packageVer == -1 || cacheVer >= packageVer) yield break;
        Directory.Delete(SavePath, recursive: true);
        Directory.CreateDirectory(SavePath);
        if (unpacksContent) yield return Unpack();

        // The list comes last, so that a run which is cut short begins anew.
        File.Copy(Packaged(Versions.Filename), SavePath + Versions.Filename);
        cacheVer = packageVer;
    }

    IEnumerator Unpack()
    {
        _step = Step.Coping;
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.beginCopyGameData);
        listener.OnMessage("正在解压资源");
        var files = Directory.GetFiles(App.ContentPath, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(App.ContentPath, file)).Where(name => name != Versions.Filename).ToList();
        foreach (var (done, name) in files.Index())
        {
            yield return null;
            Directory.CreateDirectory(Path.GetDirectoryName(SavePath + name));
            File.Copy(Packaged(name), SavePath + name);
            listener.OnMessage($"正在解压资源：{done + 1}/{files.Count}");
            listener.OnProgress((done + 1f) / files.Count);
        }
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.copyGameDataSuccess);
    }

    bool TryPlan()
    {
        try { Plan(); }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error(e, "version file");
            return false;
        }
        return true;
    }

    /// <summary>Tells the downloader which files are new.</summary>
    void Plan()
    {
        _downloader.Clear();
        _serverResVersion = Versions.LoadVersion(ServerVersions);
        ZOLogger.Log(E_ZOLogType.gameUpdater, $"服务器上资源版本号: {_serverResVersion}");
        if (cacheVer >= _serverResVersion) return;
        listener.OnMessage("正在检查版本信息...");
        var files = Versions.LoadVersions(ServerVersions, update: true);
        if (files.Count == 0) return;
        if (enableVFS && !Versions.LoadDisk(SavePath + Versions.Dataname))
        {
            Add(files[0]);
            return;
        }
        foreach (var file in files.Skip(1))
        {
            var local = SavePath + file.name;
            if (!Versions.IsNew(File.Exists(local) ? local : Packaged(file.name), file.len, file.hash)) continue;
            // An update was taken back: the package has the file, and it counts as downloaded.
            if (File.Exists(local) && !Versions.IsNew(Packaged(file.name), file.len, file.hash))
                File.Copy(Packaged(file.name), Path.Combine(Path.GetDirectoryName(local), file.hash), overwrite: true);
            Add(file);
        }
    }

    void Add(VFile file) => _downloader.AddDownload(Url($"{_serverResVersion}/{file.name}"), file.name, SavePath + file.name, file.hash, file.len);

    void OnDownloadFinished()
    {
        try
        {
            // Old and new files must never play together: without their list none of them is used.
            File.Delete(SavePath + Versions.Filename);
            _downloader.Install();
            File.Move(ServerVersions, SavePath + Versions.Filename);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            OnDownloadFailed(e.Message);
            return;
        }
        OnComplete();
    }

    void OnDownloadFailed(string error) => StartRoutine(Ask($"下载失败：{error}", _downloader.Restart));

    void OnComplete()
    {
        if (_step == Step.Finished) return;
        _step = Step.Finished;
        int ver = Versions.LoadVersion(SavePath + Versions.Filename);
        Assets.updatePath = ver < 0 ? null : SavePath;
        if (enableVFS) Versions.LoadDisk(SavePath + Versions.Dataname);
        if (ver > 0) OnVersion(ver);
        StartRoutine(LoadGame());
    }

    /// <summary>A question whose yes tries again and whose no leaves the game.</summary>
    static IEnumerator Ask(string question, Action again) => GoOnOrQuit(MessageBox.Show(Title, question, Retry, Leave), again);

    static IEnumerator GoOnOrQuit(MessageBox box, Action goOn)
    {
        yield return box;
        if (box.isDropped) yield break;
        if (box.isOk) goOn();
        else App.Quit();
    }

    void OnReachablityChanged(bool reachable)
    {
        // A network that comes and goes means nothing to a game that is loading already.
        if (_step is Step.Wait or Step.Finished) return;
        if (_step == Step.Download) _downloader.Stop();
        if (reachable) Resume();
        else StartRoutine(GoOnOrQuit(MessageBox.Show("提示！", "找不到网络，请确保手机已经联网", "确定", Leave), Resume));
    }

    void Resume()
    {
        MessageBox.CloseAll();
        if (_step == Step.Download) _downloader.Restart();
        else StartUpdate();
    }

    IEnumerator LoadGame()
    {
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.beginInitProgram);
        clearQuestion?.Drop();
        listener.buttonClear.Node.Active = false;
        listener.OnMessage("正在初始化");
        listener.OnProgress(.01f);
        var manifest = Assets.Initialize();
        while (!manifest.isDone)
        {
            yield return null;
            listener.OnProgress(Math.Clamp(manifest.progress * .2f, .01f, .2f));
        }
        if (manifest.error != null) StartUp.Step("content", () => throw new InvalidDataException(manifest.error));
        Assets.AddSearchPath("Assets/HotUpdateResources");
        Assets.AddSearchPath("Assets/HotUpdateResources/Scene");
        Assets.AddSearchPath("Assets/HotUpdateResources/Mould");
        StartUp.Step("layouts", AssetSystem.LoadLayouts);

        yield return ShowNotice();
        if (!App.Quitting) yield return StartGame();
    }

    static IEnumerator ShowNotice()
    {
        if (StartUp.Notice is not var (notice, endsGame)) yield break;
        var box = MessageBox.Show(Title, notice, "确定", Leave);
        yield return box;
        if (endsGame || !box.isOk) App.Quit();
    }

    IEnumerator StartGame()
    {
        GameMain root = null;
        StartUp.Step("game root", () => root = MakeRoot());
        listener.OnProgress(.2f);
        while (StartUp.Error == null && root.loadProgress < 1)
        {
            if (root.loadProgress > 0) listener.OnProgress(root.loadProgress * .15f + .2f);
            yield return null;
        }
        if (StartUp.Error != null)
        {
            listener.buttonClear.Node.Active = Directory.Exists(SavePath);
            yield return MessageBox.Show(Title, $"初始化异常错误：{StartUp.Error}请联系技术支持");
            App.Quit();
            yield break;
        }
        var scene = Assets.LoadSceneAsync("Start.scene", additive: true);
        while (!scene.isDone)
        {
            yield return null;
            listener.OnProgress(scene.progress * .35f + .65f);
        }
        listener.OnProgress(1);
        Scene.Unload(GlobalConfig.InitSceneName);
    }

    static GameMain MakeRoot()
    {
        var node = AssetSystem.Instance.LoadAndInstanceAsset<Node>("Mould/GameMain.mould")
            ?? throw new InvalidDataException("there is no layout GameMain");
        node.SetParent(Scene.Keep);
        return node.Get<GameMain>();
    }
}
