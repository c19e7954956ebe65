using System.Numerics;
using static Yunfan.Game.GuideConfig;

namespace Yunfan.Game;

/// <summary>
/// What a guide's step lays over the pages: a veil, the target lifted above it, the hand and its words. It is no page, so it takes no focus
/// and outlives every stage.
/// </summary>
public sealed class GuideOverlay : Component
{
    const int Template = 101090, HighlightBelowTarget = 100, WidestBuilding = 300;
    const float TipInterval = 2, SkipDelay = 5, LongestBlock = 10, TapRest = 2, LowestFinger = 50, FarthestFinger = 60, HandWidth = 90;
    const float FrameDelay = .3f, FrameAlpha = .6f, FrameTime = .5f;

    public Node ui_nothing, _objAllBlock, rectTransformHint, _tsfBlinkMiddleFramePop;
    public Image imgCutOff;
    public ButtonScaler btnSkip;
    public Label _textBlinkMiddleFramePop;
    public GuideHandJob handJob;
    public GuideDragHint dragHint;
    public Guide_HeadPop headPop;
    public PanelStoryDialog storyCtrl;
    public ScreenCutoffHelper cutoff;
    public ScreenHighlightHelper highlight;
    public GuidePops pops;
    public Color colorShowFocus;
    public int throughSortingOrder;

    readonly Dictionary<int, (Node Source, Node StandIn)> _temp3DGuideItemDic = [];
    GuideTipVo step;
    LiftedTarget lifted;
    Vector2 _hintOffset;
    Color veil;
    Node buildingFrame;
    Tween _blockUIMaxTimer;
    float _lastCutOffClickTime, shownSince, restsUntil;
    int _curPlaySoundResID;
    bool isInView;

    public float LastDisableTime { get; private set; } = -1;
    public bool IsCuttingOff => imgCutOff.Node.Active && imgCutOff.RaycastTarget;
    public bool HasTarget => lifted?.Node is { Alive: true, ActiveInScene: true };

    /// <summary>The button would refuse a tap now.</summary>
    public bool IsTargetClosed => lifted != null && lifted.Node.Get<ButtonScaler>() is { Available: false };

    /// <summary>What the hand points at; null while it does not.</summary>
    public Node Pointed => rectTransformHint.Active && HasTarget && lifted.Node != ui_nothing ? lifted.Node : null;

    /// <summary>The way that the hand drags from there; zero where it taps.</summary>
    public Vector2 Drag => dragHint.Way;

    static GuideManager Guides => GuideManager.Instance;
    static MainCityDragCtrl Map => MainCityDragCtrl.Instance;
    static float Now => TimeHelper.Instance.GetTime();

    public static GuideOverlay Create() => UIAssetMgr.Instance.GetObj<GuideOverlay>(Template, UIManager.Instance.mUIRoot);

    protected override void OnCreated() => (imgCutOff.Get<ButtonScaler>().onClick, btnSkip.onClick) = (OnCutOffClick, Guides.SkipGuide);

    protected override void OnFrame() => Guides.Tick();

    // ---- A step ----

    public void GuideEnable(GuideTipVo shown, GuideTargetInfo target)
    {
        var (row, node) = (shown.tableData, target.pRectTransform);
        if (step == shown && lifted?.Node == node) return;
        lifted?.PutBack();
        int? order = row.dontAttachCanvasThrough || node == ui_nothing ? null : throughSortingOrder;
        (step, lifted, _lastCutOffClickTime) = (shown, new(node, order, blocksScroll: !row.dontDisableScrollOnButton), Now);
        (shownSince, restsUntil, isInView) = (Now, 0, false);
        _hintOffset = target.pOffset + GuideTipVo.Pair(row.handOffset);

        imgCutOff.Node.Active = true;
        imgCutOff.RaycastTarget = row.cutOff;
        veil = !row.highlight ? Color.Clear : Color.TryParse(row.cutOffColor ?? "", out var tint) ? tint : colorShowFocus;
        if (row.cutOff) EventManager.TriggerEvent(EventName.EVENT_GUIDE_CUTOF_ENABLE, row.id);

        ApplyHintMsg(row);
        if (target.pDragHintVo != null) dragHint.PlayDragByHintVo(target.pDragHintVo);
        else if (shown.pDragMode != E_GuideDragMode.dontDrag) dragHint.PlayToDst(GuideTipVo.Pair(row.dragDir));
        if (shown.pHeadPopVo is { } words) headPop.Show(E_SystemID.Guide, words);
        LockCity(row.disableMainCityDrag, row.disableMainCityBuilding);
        OnLateFrame();
    }

    void ApplyHintMsg(TableGuideHelp row)
    {
        handJob.SetTarget((GuideHandJob.E_HandMode)row.smallHand, row.lockEffect);
        _tsfBlinkMiddleFramePop.Active = !string.IsNullOrEmpty(row.blinkMiddleFramePop);
        _tsfBlinkMiddleFramePop.LocalPosition = new(GuideTipVo.Pair(row.blinkMiddleFramePopPos), 0);
        _textBlinkMiddleFramePop.Text = row.blinkMiddleFramePop ?? "";
        pops.Node.Active = step.HasHint;
        if (!step.HasHint) return;
        pops.Show(row);
        if (row.hintMessageSoundResID > 0 && row.hintMessageSoundResID != _curPlaySoundResID)
            AudioManager.Instance.PlaySound(_curPlaySoundResID = row.hintMessageSoundResID);
    }

    public void GuideDisable()
    {
        if (step == null) return;
        if (IsCuttingOff) EventManager.TriggerEvent(EventName.EVENT_GUIDE_CUTOF_ENABLE, 0);
        lifted.PutBack();
        (step, lifted, LastDisableTime) = (null, null, Now);
        imgCutOff.Node.Active = btnSkip.Node.Active = rectTransformHint.Active = _tsfBlinkMiddleFramePop.Active = false;
        dragHint.Clear();
        headPop.Hide(E_SystemID.Guide);
        cutoff.TurnOff(E_SystemID.Guide);
        highlight.TurnOff(E_SystemID.Guide, 0, 0);
        LockCity(drags: false, taps: false);
    }

    /// <summary>
    /// Those beside the hand too: they look like a button. A tap on the step's target counts, whatever lies over it. While all else is cut off,
    /// the words are in nobody's way, and stay.
    /// </summary>
    public bool PutAwayTappedWords(ButtonScaler button)
    {
        if (IsCuttingOff || lifted?.Has(button) == true) return false;
        var tapped = new[] { headPop._tsfCtrl, pops.Node }.FirstOrDefault(static words => words.ActiveInScene
            && words.Box.Contains(words.ToLocal(Camera.Of(words).ScreenToWorld(Pointer.Position))));
        tapped?.Active = false;
        return tapped != null;
    }

    /// <summary>The target was tapped, and its page goes: the hand must not point at where it was. It comes back if nothing happens.</summary>
    public void RestAfterTap() => restsUntil = Now + TapRest;
    public bool IsResting => step != null && Now < restsUntil;

    void OnCutOffClick()
    {
        if (!Pointed || Now - _lastCutOffClickTime < TipInterval) return;      // it speaks of the hand
        if (Guides.GetDoingGuide()?.GetCutOffInformation() is not { Length: > 0 } tip) return;
        _lastCutOffClickTime = Now;
        TipsUIManager.Instance.Show(tip);
    }

    /// <summary>After pages and camera have moved. Hand and words wait while a story is told.</summary>
    protected override void OnLateFrame()
    {
        foreach (var (source, standIn) in _temp3DGuideItemDic.Values)
            if (standIn.Active = source is { Alive: true, ActiveInScene: true }) standIn.Position = OnPage(source);
        if (step == null) return;

        // What he has just won flies to its counters in full light.
        imgCutOff.Color = UIItemFlyManager.IsRewardFlying ? Color.Clear : veil;
        bool isShown = HasTarget && !Guides.IsPanelStroyShow() && !IsResting;
        bool isSeaSilent = UIManager.Instance.GetUIPage<SeaMainUI>() is not { pIsDragHintShow: true };
        rectTransformHint.Active = isShown;
        dragHint.SetEnable(isShown);
        headPop.Node.Active = isShown && !(step.tableData.headPopJustShowWhenSeaMainUIDragHintHide && isSeaSilent);
        // Who hesitates is offered a way out. It comes late, or the tap that skips a story would skip its lesson as well.
        if (Guides.IsPanelStroyShow()) shownSince = Now;
        btnSkip.Node.Active = (IsCuttingOff || cutoff.IsEnable) && Now - shownSince > SkipDelay;
        if (!isShown) return;

        PlaceHand();
        if (headPop.pIsShow) headPop.Place();
        if (step.tableData is { disableMainCityDrag: true, focusMainCity: true }) FocusBuilding();
        if (step.Target == E_GuideEnum.CityClimbTowerBattleUI_PersonFightTeamReady && !cutoff.IsEnable && Now - shownSince > FrameDelay)
            Frame(lifted.Node);
    }

    /// <summary>The hand stays on the screen: what lies too near to the right edge is shown by the other one.</summary>
    void PlaceHand()
    {
        var (target, screen) = (lifted.Node, UIManager.Instance.mUIRoot.Box.Size / 2);
        var middle = target.ToWorld(target.Box?.Center ?? default);
        float lastFinger = screen.X - HandWidth;
        int side = middle.X > lastFinger ? -1 : 1;
        var finger = FingerOn(target, side) + _hintOffset;
        if (side > 0) finger.X = MathF.Min(finger.X, lastFinger);
        finger.Y = MathF.Max(finger.Y, LowestFinger - screen.Y);

        handJob.Node.LocalScale = new(side, 1, 1);
        rectTransformHint.Position = new(finger, 0);
        if (pops.Node.Active) pops.Place(finger, cutoff.Target ?? EntryAround(target));
        var dragBegin = step.pDragMode == E_GuideDragMode.beginWithConfig ? GuideTipVo.Pair(step.tableData.dragBeginPos) : default;
        dragHint.Node.Position = new(middle + dragBegin, 0);
    }

    /// <summary>In the lower right quarter, so that the hand leaves the target's name and picture in sight.</summary>
    public static Vector2 FingerOn(Node target, int side = 1)
    {
        if (target.Box is not { } box) return target.ToWorld(default);
        return target.ToWorld(box.Center + Vector2.Min(box.Size / 4, new(FarthestFinger)) * new Vector2(side, -1));
    }

    /// <summary>The entry of a list that a button belongs to; the node itself when it lies in none.</summary>
    static Node EntryAround(Node node)
    {
        if (node.GetInParents<ScrollRect>() is not { Content.Node: { } list }) return node;
        var entry = node;
        while (entry && entry.Parent != list) entry = entry.Parent;
        return entry ? entry : node;
    }

    /// <summary>Blocks every touch, and lets go by itself should nobody else do so.</summary>
    public void BlockAll(bool blocks, float seconds)
    {
        _objAllBlock.Active = blocks;
        _blockUIMaxTimer?.Kill();
        if (blocks) _blockUIMaxTimer = Tween.Call(seconds > 0 ? seconds : LongestBlock, () => _objAllBlock.Active = false).SetOwner(this);
    }

    /// <summary>Darkens and blocks all but this, and the way out.</summary>
    void Frame(Node node)
    {
        cutoff.SetSortingOrder(storyCtrl.Get<Canvas>().SortingOrder - 1);
        cutoff.TurnOn(E_SystemID.Guide, node, btnSkip.Node);
        highlight.SetSortingOrder(throughSortingOrder - HighlightBelowTarget);
        highlight.TurnOn(E_SystemID.Guide, node, null, FrameAlpha, FrameTime, FrameTime);
    }

    // ---- Things on maps ----

    /// <summary>Where something that any camera shows lies over the page.</summary>
    public static Vector3 OnPage(Node thing) =>
        new(Utils.LBPixelPosToWorldPosition(Camera.PixelOf(thing)), 0);

    static Vector3 OnPage(Vector2 onMap) => new(Utils.LBPixelPosToWorldPosition2(Utils.MainCityWorld2Screen(new(onMap, 0)).AsVector2()), 0);

    Node NewRectangle(Vector2 size)
    {
        var node = new Node("StandIn", Node);
        node.AddBox().Size = size;
        return node;
    }

    /// <summary>A rectangle on the page that follows something on the map. The city's camera goes there when it is made.</summary>
    public Node StandInFor(int id, Node source)
    {
        if (!_temp3DGuideItemDic.TryGetValue(id, out var entry) && Map && Camera.Of(source) == Map.pCamera)
            Map.JumpTo(source.Position.X, source.Position.Y);
        var standIn = entry.StandIn ?? NewRectangle(new(100));
        _temp3DGuideItemDic[id] = (source, standIn);
        (standIn.Active, standIn.Position) = (true, OnPage(source));
        return standIn;
    }

    public void RecycleTempGuideItem()
    {
        foreach (var (_, standIn) in _temp3DGuideItemDic.Values) standIn.Destroy();
        _temp3DGuideItemDic.Clear();
    }

    /// <summary>Brings the step's building into view. Once the camera rests there, only that can be touched.</summary>
    void FocusBuilding()
    {
        if (cutoff.IsEnable || !MainUI.IsInFront || !Map || Map.GetPosState() != MapDragCtrl.E_PosState.Stay
            || Guides.pCurGuideBuildingItem is not { Alive: true } building) return;
        if (!isInView)
        {
            isInView = true;
            Map.JumpToPos(MainCityDragCtrl.MiddleOf(building.GetData()), FrameTime, force: true);
            return;
        }
        building.GetSpriteLeftBottomRightTop(out var min, out var max);
        var (from, to) = (OnPage(min), OnPage(max));
        buildingFrame ??= NewRectangle(default);
        (buildingFrame.Position, buildingFrame.Box.Size) = ((from + to) / 2, new(MathF.Min(to.X - from.X, WidestBuilding), to.Y - from.Y));
        Frame(buildingFrame);
    }

    static void LockCity(bool drags, bool taps)
    {
        if (Map && drags) Map.SetDragEnable(E_SystemID.Guide, false);
        else if (Map) Map.RemoveDragSetting(E_SystemID.Guide);
        if (LCMgr.Instance.pMainCityCtrl is not { Alive: true } city) return;
        if (taps) city.AppendModuleEnableSetting(LCDefines.E_ModuleType.buildingTouchCtrl, E_SystemID.Guide, false);
        else city.RemoveModuleEnableSetting(LCDefines.E_ModuleType.buildingTouchCtrl, E_SystemID.Guide);
    }
}

/// <summary>A node of a page that is drawn above the veil for a while, and whose buttons tell the guide of their taps.</summary>
sealed class LiftedTarget
{
    readonly List<(ButtonScaler Button, bool BlockedScroll)> buttons;
    readonly Canvas canvas;
    readonly (bool Overrides, int Order)? former;

    public Node Node { get; }

    /// <param name="order">Null leaves it where it is drawn.</param>
    public LiftedTarget(Node node, int? order, bool blocksScroll)
    {
        Node = node;
        buttons = node.GetAllInChildren<ButtonScaler>(inactive: true).ConvertAll(button => (button, button.bBlockScroll));
        foreach (var (button, _) in buttons)
        {
            button.bBlockScroll = blocksScroll;
            button.onClickEvent += GuideManager.Instance.OnButtonClick;
        }
        if (order == null) return;
        if (node.Get<Canvas>() is { } own) former = (own.OverrideSorting, own.SortingOrder);
        node.SortAt(order.Value);
        canvas = node.Get<Canvas>();
    }

    public bool Has(ButtonScaler button) => buttons.Exists(own => own.Button == button);

    public void PutBack()
    {
        foreach (var (button, blockedScroll) in buttons)
        {
            button.bBlockScroll = blockedScroll;
            button.onClickEvent -= GuideManager.Instance.OnButtonClick;
        }
        if (canvas is null || !Node) return;
        if (!canvas) ZOLogger.LogWarning(E_ZOLogType.guide, "引导关闭异常，目标【{0}】未发现 Canvas", Node.Name);
        else if (former is { } was) (canvas.OverrideSorting, canvas.SortingOrder) = was;
        else canvas.Destroy();
    }
}
