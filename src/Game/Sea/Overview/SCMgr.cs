using System.Numerics;
using Stage = Yunfan.Game.SeaDefines.E_SC_SPOverviewStage;

namespace Yunfan.Game;

/// <summary>The map of all chapters, for as long as <see cref="SeaChapterMainUI"/> is open.</summary>
public sealed class SCMgr : MapRootCtrl
{
    const int NoArea = -1, FirstRisingChapter = 2, RisingChapters = 3;
    const float JumpTime = 1, MistJumpTime = .5f;
    static readonly Vector2 mistOffset = new(0, 5);

    /// <summary>Each child is the mist of the area that it is named by.</summary>
    public Node _yunceng;

    /// <summary>Where the camera goes in the first chapter.</summary>
    public Vector2 pCameraInitPos;

    readonly Dictionary<int, SCMistItem> _MistDic = [];
    readonly EventListeners listeners = new();
    Tween _seqSPOverview;

    /// <summary>Null while no map is shown.</summary>
    public static SCMgr Instance { get; private set; }

    /// <summary>Null when the map's file is missing.</summary>
    public SCMapHelper pMapHelper { get; private set; }

    /// <summary>The area whose offer is open.</summary>
    public int pCurSelectedAreaMist { get; set; } = NoArea;

    static SeaModel Model => SeaModel.Instance;
    static SCBasicConfigVo Settings => SCConfig.Instance.pBasicConfigVo;
    static SCBasicConfigVo.SpecialOverviewInfo Flight => Settings.pSPOverviewInfo;

    /// <summary>The next map begins with the flight: the player is on his way into its chapter.</summary>
    public static bool IsFlightDue => Model.pSC_SPOverview_Stage == Stage.virgin
        && Model.pCurChapter == Flight.pChapterID && Model.pSelectChapterID < Flight.pChapterID
        && Model.GetCurrentFloorInChapter() == Flight.pFinishCount
        && (Flight.pTaskID == 0 || TaskModel.Instance.pCurrentTaskID == Flight.pTaskID);

    public static bool IsFlying => Model.pSC_SPOverview_Stage > Stage.done;

    public static void Show()
    {
        if (Instance) return;
        Instance = Build<SCMgr>("ChapterMapRoot");
        Instance.Begin();
    }

    /// <summary>Ends the map at once; its nodes go at the end of the frame.</summary>
    public static void Hide()
    {
        if (Instance is not { } map) return;
        map.End();
        map.Node.Destroy();
    }

    void Begin()
    {
        if (SCConfig.Instance.pWorldMapConfig is { } config) CreateWorld(config);
        foreach (var mist in _yunceng.Children) (_MistDic[int.Parse(mist.Name)] = mist.Get<SCMistItem>()).SetData(int.Parse(mist.Name), this);
        listeners.On(EventName.EVENT_SEA_ISLAND_CUR_CHAPTER_UPDATE, OnCurChapterUpdate)
            .On(EventName.EVENT_SEA_CHAPTER_OPEN_AREAMIST, area => GetMistItemById(area)?.Deblocking())
            .On(EventName.EVENT_SEA_CHAPTER_EVENT_UPDATE, RefreshCells).On(EventName.EVENT_SEA_CHAPTER_EVENT_OPR_BACK, RefreshCells)
            .On(EventName.EVENT_SEA_CHAPTER_UPDATE, CheckChest).On(EventName.EVENT_SEA_ISLAND_GET_REWARD, (chapter, _) => CheckChest(chapter));
    }

    void CreateWorld(SCMapConfigVo config)
    {
        pMapHelper = new(this, config);
        bool flies = IsFlightDue;
        pMapDragCtrl.SetPosXZ(flies ? new(Flight.pCameraPos.X, Flight.pCameraPos.Z) : default);
        if (flies)
        {
            Model.pSC_SPOverview_Stage = Stage.waitingLoad;
            pMapDragCtrl.SetZoomExceptLimit(Flight.pMaxZoom);
        }
        pMapHelper.Start();
    }

    protected override void OnFrame()
    {
        if (Instance != this) return;
        // The window may have changed its size.
        pMapHelper?.UpdateMap();
        OnLoadingDone();
    }

    protected override void OnDisposed() => End();

    void End()
    {
        if (!ReferenceEquals(Instance, this)) return;
        Instance = null;
        listeners.Clear();
        _seqSPOverview?.Kill();
        pMapHelper?.Clear();
        if (IsFlying) Model.pSC_SPOverview_Stage = Stage.done;
    }

    // ---- Cells and mists ----

    /// <summary>Null for a chapter outside the view.</summary>
    public SCCellItem ChapterItem(int chapter) => pMapHelper != null
        && pMapHelper.GetCellCoordByWorldPointID(SCDefines.ChapterPoint(chapter), out var cell)
            ? (SCCellItem)pMapHelper.pData.GetCellVoByCellCoord(cell).pCellItem : null;

    public SCMistItem GetMistItemById(int areaId) => _MistDic.GetValueOrDefault(areaId);
    public void Unselect() => pCurSelectedAreaMist = NoArea;

    void RefreshCells() => pMapHelper?.RefreshActiveCell();
    void CheckChest(int chapter) => ChapterItem(chapter)?.CheckChapterChestAwardState();

    void OnCurChapterUpdate(int chapter)
    {
        pMapHelper?.FindHome();
        RefreshCells();
        int area = SeaConfig.Instance.GetChapterConfigVo(chapter)?.pBigChapter ?? NoArea;
        if (GetMistItemById(area) is { pIsBlocking: true }) Model.OpenArea(area);
    }

    // ---- Camera: during the flight nobody else moves it, and his callback never comes ----

    public void JumpToPos_SC(Vector2 pos, float maxTime, Action callback = null, bool bForce = false)
    {
        if (!IsFlying) pMapDragCtrl.JumpToPos(pMapDragCtrl.WithinRange(pos), maxTime, callback, bForce);
    }

    public void JumpByID(int id)
    {
        if (pMapHelper != null && pMapHelper.GetCellCoordByWorldPointID(id, out var cell)) JumpToPos_SC(pMapHelper.LocalPosOf(cell), JumpTime);
    }

    public void JumpToStart() => JumpToPos_SC(pCameraInitPos, JumpTime, bForce: true);

    /// <summary>To the current chapter; once that is cleared, to the next one or to the mist that hides it.</summary>
    public void JumpToCurrentChapter()
    {
        var next = Model.GetCurrentChapterRemainMainIslandCount() > 0 ? null : SeaConfig.Instance.GetChapterConfigVo(Model.pCurChapter + 1);
        if (next == null || Model.IsAreaOpened(next.pBigChapter)) JumpByID(SCDefines.ChapterPoint(next?.pChapter ?? Model.pCurChapter));
        else OfferArea(next.pBigChapter);
    }

    public void OfferArea(int areaId)
    {
        if (GetMistItemById(areaId) is not { } mist)
        {
            ZOLogger.LogError(E_ZOLogType.SeaIsland, "没有找到迷雾：{0}", areaId);
            return;
        }
        JumpToPos_SC(mist.Node.ToWorld(default) + mistOffset, MistJumpTime, () =>
        {
            // On the way the player has opened another page, or a slow server the area.
            if (UIManager.Instance.GetCurrentFocusPage() is not SeaChapterMainUI || !mist.pIsBlocking) return;
            pCurSelectedAreaMist = areaId;
            UIManager.Instance.OpenPage(nameof(SeaChapterOpenAreaUI));
        }, bForce: true);
    }

    // ---- The flight over the map: three islands rise, the camera comes down, and the player sails on ----

    void OnLoadingDone()
    {
        if (Model.pSC_SPOverview_Stage != Stage.waitingLoad) return;
        Model.pSC_SPOverview_Stage = Stage.islandShowOut;
        SeaChapterMainUI.Instance?.SetTmpBlockAll(true);
        float each = Flight.pChapterIslandShowTime / RisingChapters;
        for (int i = 0; i < RisingChapters; i++) ChapterItem(FirstRisingChapter + i)?.Rise(each * i, each);
        _seqSPOverview = Tween.Call(Flight.pChapterIslandShowTime, OnSPOverviewIslandShowOutDone, unscaled: true);
    }

    void OnSPOverviewIslandShowOutDone()
    {
        Model.pSC_SPOverview_Stage = Stage.zoomIn;
        if (pMapHelper.GetCellCoordByWorldPointID(SCDefines.ChapterPoint(Flight.pChapterID), out var cell))
        {
            pMapDragCtrl.JumpToPos(pMapDragCtrl.WithinRange(pMapHelper.LocalPosOf(cell)), Flight.pZoomInTime, force: true);
            pMapDragCtrl.CameraScale(Settings.pCameraScaleInfo.pDefaultScale, Flight.pZoomInTime, force: true);
        }
        if (Flight.pStoryID > 0) EventManager.TriggerEvent(EventName.EVENT_STORY_SHOW, Flight.pStoryID);
        SeaChapterMainUI.Instance?.SetTmpBlockAll(false);
        _seqSPOverview = Tween.Call(Flight.pZoomInTime, static () =>
        {
            Model.pSC_SPOverview_Stage = Stage.done;
            LCMgr.Instance.TryEntryNewSea();
        }, unscaled: true);
    }
}

public sealed class SCMapHelper : MapHelper<SCCellConfigVo, SCCellVo>
{
    int home;

    public SCMapHelper(SCMgr root, SCMapConfigVo config) : base(root, SCConfig.Instance.pBasicConfigVo, config) => FindHome();

    /// <summary>The first chapter that is not cleared.</summary>
    public void FindHome() => home = SCDefines.ChapterPoint(SeaModel.Instance.GetFinishChapterCount() + 1);

    protected override int HomePointId => home;
    protected override string PlaceText(int worldPointId) => TableDataManager.GetById<TableSCPoint>(worldPointId, false)?.cellCoord;
}

/// <summary>Clouds over an area that is not open yet. Their lock rattles once it can be opened.</summary>
public sealed class SCMistItem : Component
{
    const int LockReach = 5;
    const float SelectedAlpha = .5f, SelectTime = .1f, Growth = 1.5f, ClearTime = 1;

    /// <summary>So far from the top of the screen the sign has gone, and so much further down it shows in full.</summary>
    const float HeadHeight = 130, FadeHeight = 40;

    public ButtonScaler _tapArea;
    public CanvasGroup _clouds, _sign;
    public Label _name, _need;
    public Animator _animator;

    SCMgr map;
    int _areaId;
    bool _isSelected;

    /// <summary>False from the moment at which it begins to clear.</summary>
    public bool pIsBlocking { get; private set; }

    static SeaModel Model => SeaModel.Instance;

    public void SetData(int areaId, SCMgr owner)
    {
        (_areaId, map) = (areaId, owner);
        Node.Active = pIsBlocking = !Model.IsAreaOpened(areaId);
        if (!pIsBlocking) return;
        Node.GetInChildren<Canvas>().SortingOrder = SCConfig.Instance.pBasicConfigVo.pSortCellInfo.pMist;
        var area = TableDataManager.GetById<TableSCArea>(areaId);
        (_name.Text, _need.Text) = (area?.name, area?.tips);
        _tapArea.SetBindMapDragCtrl(owner.pMapDragCtrl);
        _tapArea.onClick = () =>
        {
            if (pIsBlocking && Model.CanOpenArea(areaId, showTips: true)) map.OfferArea(areaId);
        };
        _animator.Node.Active = Enumerable.Range(areaId - LockReach, LockReach).Any(static earlier => Model.CanOpenArea(earlier, showTips: false));
        _animator.Play(Model.CanOpenArea(areaId, showTips: false) ? "SeaChapter_MistLock_OnOpen" : "SeaChapter_MistLock_nomal");
    }

    /// <summary>The sign does not slide below the page's head: a cut plate there would look like a part of it.</summary>
    void FadeSign()
    {
        float fromTop = 1 - map.pMapDragCtrl.pCamera.WorldToViewport(_sign.Node.ToWorld(default)).Y;
        _sign.Alpha = Math.Clamp((fromTop * UIManager.Instance.GetUISize().Height - HeadHeight) / FadeHeight, 0, 1);
    }

    protected override void OnFrame()
    {
        if (pIsBlocking) FadeSign();
        if (!pIsBlocking || _isSelected == (map.pCurSelectedAreaMist == _areaId)) return;
        _isSelected = !_isSelected;
        _clouds.FadeTo(_isSelected ? SelectedAlpha : 1, SelectTime);
    }

    public void Deblocking()
    {
        if (!pIsBlocking) return;
        (pIsBlocking, _animator.Enabled) = (false, false);
        Node.ScaleTo(Growth, ClearTime / 2);
        _clouds.FadeTo(0, ClearTime).OnComplete(() =>
        {
            Node.Active = false;
            EventManager.TriggerEvent(EventName.EVENT_SEA_CHAPTER_OPEN_AREAMIST_BACK, _areaId);
        });
    }
}
