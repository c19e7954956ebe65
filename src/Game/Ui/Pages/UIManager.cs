using System.Text;

namespace Yunfan.Game;

/// <summary>
/// Opens and closes every page by its id in the page table. It keeps the open pages, those that wait hidden for their next opening,
/// and the order in which pages had the focus.
/// </summary>
public partial class UIManager : Manager<UIManager>, ILateUpdate
{
    const string RootPath = "GameMain/UIRoot";
    readonly Dictionary<string, UIPage> _openingPageDic = [], _uiPageCacheDic = [];
    readonly Dictionary<int, UILayer> mLayerMap = [];
    readonly List<(double Time, string Id)> mDelayCloseList = [];
    UIPage[] UpdateUiPageArray = new UIPage[8];
    bool mUIMapIsChange, myInited;
    double mTotalLocalTime;

    /// <summary>The open pages by id.</summary>
    public readonly Dictionary<string, UIPage> _pagesDic = [];

    public event Action<UIPage> onPageOpenEvent, onPageCloseEvent;

    public Node mUIRoot { get; private set; }
    public Node mPageRoot { get; private set; }
    public Camera WidgetCamera { get; private set; }
    public UILayer[] LayerArray { get; private set; } = [];

    // ---- The tree ----

    /// <summary>Builds the layers. Called once, when the tables are there.</summary>
    public void InitAsset()
    {
        mUIRoot = Scene.Find(RootPath) ?? throw new InvalidOperationException($"The scene has no {RootPath}");
        WidgetCamera = mUIRoot.Find("UICamera")?.Get<Camera>() ?? throw new InvalidOperationException($"The scene has no {RootPath}/UICamera");
        mPageRoot = StretchedNode("PageRoot", mUIRoot);
        StretchedNode(nameof(UIAssetMgr), mUIRoot).Add<UIAssetMgr>();
        ForgetAll();
        BuildUILayer();
        FitScreen();
        Screen.Resized -= FitScreen;
        Screen.Resized += FitScreen;
        myInited = true;
    }

    public override void OnDestroy() => Screen.Resized -= FitScreen;

    // Pages of an earlier tree are gone with it.
    void ForgetAll()
    {
        _pagesDic.Clear();
        _openingPageDic.Clear();
        _uiPageCacheDic.Clear();
        _pagesStack.Clear();
        mDelayCloseList.Clear();
        (_currentFocusPage, mUIMapIsChange) = (null, true);
    }

    void BuildUILayer()
    {
        mLayerMap.Clear();
        var rows = TableDataManager.GetAll<TableUILayer>() ?? [];
        var sorted = rows.OrderBy(r => r.layer).ToArray();
        LayerArray = new UILayer[sorted.Length];
        int depth = 0;
        for (int i = 0; i < sorted.Length; i++)
        {
            var row = sorted[i];
            mLayerMap.Add(row.id, LayerArray[i] = new(i, depth, row, StretchedNode(row.name, mPageRoot)));
            depth += row.thickness;
        }
    }

    void FitScreen()
    {
        var (width, height) = UICameraCtrl.GetWillScreenSize();
        mUIRoot.Box.Size = new(width, height);
        WidgetCamera.OrthographicSize = height / 2;
        foreach (var tall in mUIRoot.GetAllInChildren<Tall>(inactive: true)) tall.Fit();
        EventManager.TriggerEvent(EventName.EVENT_SCREEN_RESIZED);
    }

    internal static Node StretchedNode(string name, Node parent)
    {
        var node = new Node(name, parent);
        node.AddBox().Stretch();
        return node;
    }

    public UILayer GetUILayer(int id) => mLayerMap.GetValueOrDefault(id);
    public (float Width, float Height) GetUISize() => (mUIRoot.Box.Width, mUIRoot.Box.Height);

    // ---- Opening ----

    /// <summary>
    /// Opens a page, or shows an open one again with new arguments. It stands complete when this returns; null when it can't be opened.
    /// </summary>
    public UIPage OpenPage(string id, params object[] args) => OpenPageImpl(id, true, args);

    /// <summary>Opens a page that covers nothing and that nothing covers: side panels over whatever is open.</summary>
    public UIPage OpenPagePreface(string id, params object[] args) => OpenPageImpl(id, false, args);

    public UIPage OpenPageImpl(string id, bool bPromptCheckMutexed, object[] args)
    {
        args ??= [];
        if (TableDataManager.GetById<TablePage>(id) is not { } row) return Refuse("TablePage is not find ! id={0}", id);
        EventManager.TriggerEvent(EventName.EVENT_UIPAGE_OPENUI, id);
        if (GetUILayer(row.layer) is not { } layer) return Refuse("Error!! OpenUI：uiLayer is null id={0}", id);
        if (_openingPageDic.ContainsKey(id)) return null;
        if (_pagesDic.TryGetValue(id, out var open))
        {
            if (open.uiLayer.IsBuried(open)) BringUp(open);
            open.SetCovered(false);
            open.ShowWith(args);
            open.ScrollRectPreventSlipperyDone();
            return open;
        }
        if (_uiPageCacheDic.Remove(id, out var cached) && cached.sceneNode)
            return Finish(cached, () =>
            {
                cached.SetActive(true);
                cached.uiLayer.PushUIPage(cached, bPromptCheckMutexed);
                cached.ShowWith(args);
                OnOpenPageComplete(cached);
            });
        if (!PageClasses.Has(row.ObjectCtrl)) return Refuse("There is no page class for id={0}", id);
        var page = PageClasses.Create(row.ObjectCtrl);
        return Finish(page, () => page.Open(row, layer, OnOpenPageComplete, bPromptCheckMutexed, args), row);
    }

    /// <summary>The player's way has led back to a page that a full page hides.</summary>
    void BringUp(UIPage page)
    {
        page.uiLayer.RemoveUIPage(page);
        page.SetCovered(false);
        page.uiLayer.PushUIPage(page, bCheckMutexed: true);
        RecedeCoveredPopUps();
        PushStackPanel(page);
    }

    static UIPage Refuse(string problem, string id)
    {
        ZOLogger.LogError(E_ZOLogType.UI, problem, id);
        return null;
    }

    /// <summary>
    /// Runs an opening to its end. Whatever goes wrong on the way, the page leaves no trace and can be opened again.
    /// </summary>
    UIPage Finish(UIPage page, Action opening, TablePage row = null)
    {
        string id = row?.id ?? page.ID;
        _openingPageDic.Add(id, page);
        try { opening(); }
        catch (Exception e) { Log.Error(e, id); }
        if (!_openingPageDic.Remove(id)) return page;
        page.uiLayer?.RemoveUIPage(page);
        page.Discard();
        return Refuse("Page could not be opened id={0}", id);
    }

    void OnOpenPageComplete(UIPage page)
    {
        if (_pagesDic.TryAdd(page.ID, page)) mUIMapIsChange = true;
        _openingPageDic.Remove(page.ID);
        onPageOpenEvent?.Invoke(page);
        ZOLogger.Log(E_ZOLogType.UI, "Open Page id={0}", page.ID);
        StartShowPanel(page, true);
        RecedeCoveredPopUps();
        PushStackPanel(page);
    }

    // ---- Closing ----

    public void ClosePage(string id) => ClosePage(id, RemoveFromLayer: true);

    /// <summary>Closes the page later, in the game's own time.</summary>
    public void ClosePage(string id, float delayTime)
    {
        mDelayCloseList.Add((mTotalLocalTime + delayTime, id));
        mDelayCloseList.Sort(static (a, b) => b.Time.CompareTo(a.Time));
    }

    public void ClosePage(string id, bool RemoveFromLayer)
    {
        if (id == null || !_pagesDic.TryGetValue(id, out var page)) return;
        EventManager.TriggerEvent(EventName.EVENT_UIPAGE_CLOSEUI, id);
        _pagesDic.Remove(id);
        mUIMapIsChange = true;
        page.StopListening();
        StartShowPanel(page, false);
        PopStackPanel(page);
        if (RemoveFromLayer) page.uiLayer.RemoveUIPage(page);
        RecedeCoveredPopUps();
        onPageCloseEvent?.Invoke(page);
        ZOLogger.Log(E_ZOLogType.UI, "Close Page id={0}", id);
        EventManager.TriggerEvent(EventName.EVENT_UIPAGE_CLOSEUI_DONE, id);
    }

    /// <summary>A page that ends itself must not stay in the books: it could never be opened again.</summary>
    internal void Forget(UIPage page)
    {
        if (!_pagesDic.TryGetValue(page.ID, out var open) || open != page) return;
        _pagesDic.Remove(page.ID);
        mUIMapIsChange = true;
        PopStackPanel(page);
        page.uiLayer.RemoveUIPage(page);
        RecedeCoveredPopUps();
    }

    /// <summary>Closes all pages but those that outlive everything.</summary>
    public void Clear() => CloseAll(static row => !row.dontCloseWhenClear);

    /// <summary>The same, but the lowest layer stays: the screen of the city, the sea or a map.</summary>
    public void CloseAboveWorld() => CloseAll(row => !row.dontCloseWhenClear && GetUILayer(row.layer).index > 0);

    /// <summary>Closes the pages that belong to the game stage that is being left. Between two battles their screen stays.</summary>
    public void CloseStageUIs(bool screenStays = false) =>
        CloseAll(row => row.changeStateClose && (!screenStays || GetUILayer(row.layer).index > 0));

    /// <summary>Closes the stage's other pages on this one's layer: they would come back when it goes. Questions lie higher, and stay.</summary>
    public void CloseCoveredBy(UIPage page) =>
        CloseAll(row => row.changeStateClose && row.layer == page.table.layer && row != page.table);

    void CloseAll(Func<TablePage, bool> which)
    {
        foreach (var page in _pagesDic.Values.Where(p => which(p.table)).ToArray()) ClosePage(page.ID);
    }

    /// <summary>Keeps a closed page for its next opening when its row wants that. True when the page is kept.</summary>
    public bool TrySaveUIPageToCache(UIPage page)
    {
        if (page is not { sceneNode.Alive: true, table.dontDestroy: true } || page.ID == "" || _uiPageCacheDic.ContainsKey(page.ID)) return false;
        page.OnClose();
        page.sceneNode.Active = false;
        _uiPageCacheDic.Add(page.ID, page);
        return true;
    }

    /// <summary>The pages that wait for their next opening still hold what they showed last.</summary>
    public void DiscardKeptPages()
    {
        foreach (var page in _uiPageCacheDic.Values) page.Discard();
        _uiPageCacheDic.Clear();
    }

    // ---- Questions ----

    public UIPage GetUIPage(string id) => _pagesDic.GetValueOrDefault(id ?? "");
    public T GetUIPage<T>() where T : UIPage => GetUIPage(typeof(T).Name) as T;
    public bool isOpenPage(string id) => _pagesDic.ContainsKey(id ?? "");

    // ---- Frame ----

    public void OnLateUpdate(float deltaTime)
    {
        mTotalLocalTime += deltaTime;
        if (!myInited) return;
        int count = _pagesDic.Count;
        if (UpdateUiPageArray.Length < count) UpdateUiPageArray = new UIPage[count];
        if (mUIMapIsChange)
        {
            Array.Clear(UpdateUiPageArray);
            _pagesDic.Values.CopyTo(UpdateUiPageArray, 0);
            mUIMapIsChange = false;
        }
        for (int i = 0; i < count; i++)
            // An earlier page may have closed this one just now.
            if (UpdateUiPageArray[i] is { Inited: true, sceneNode.Alive: true } page && GetUIPage(page.ID) == page)
            {
                try
                {
                    if (!page.CloseIfGone()) page.OnFrame();
                }
                catch (Exception e) { Log.Error(e, page.ID + ".OnFrame"); }
            }
        while (mDelayCloseList.Count > 0 && mDelayCloseList[^1].Time <= mTotalLocalTime)
        {
            var id = mDelayCloseList[^1].Id;
            mDelayCloseList.RemoveAt(mDelayCloseList.Count - 1);
            ClosePage(id);
        }
    }

    // ---- For developers ----

    public void GetDebugInfo(StringBuilder sb)
    {
        if (sb == null) return;
        sb.Clear().Append("UI详细日志</color>\n<color=#00ff00>").Append("---运行中的UI---\n");
        foreach (var page in _pagesDic.Values) Describe(page);
        sb.Append("---缓存的UI---\n");
        foreach (var page in _uiPageCacheDic.Values) Describe(page);

        void Describe(UIPage page)
        {
            var focus = page == _currentFocusPage ? "<color=#FF0000><焦点></color>" : "";
            if (page.sceneNode is { Alive: true } node)
                sb.AppendFormat("【{0}】pos: {1}, depth: {2}, name: {3}: {4}\n", page.ID, node.Position, page.depth, node, focus);
            else sb.AppendFormat("界面获取异常【{0}】\n", page.ID);
        }
    }
}
