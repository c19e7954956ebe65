namespace Yunfan.Game;

public class SeaWorldMapUIView : UIViewBase
{
    public ButtonScaler btnReturn, btnEarlier, btnLater, btnOverview;
    public Node earlierRedPoint;
    public FreeAppendScrollView list;
    public Label textTitle;
}

/// <summary>
/// The chart of one big chapter, its first chapter at the foot. Opened with true, it shows the step from the cleared chapter to the
/// next one and then sends the island there.
/// </summary>
public class SeaWorldMapUI : UIPageRelateView<SeaWorldMapUIView>
{
    const int LIST_LAYER_BG = 0, LIST_LAYER_ITEM = 1;
    const float ScrollDelay = .3f, LongScroll = 2, ShortScroll = .5f, ShortWay = 100, ReturnDelay = .2f, FootSpace = 300, Middle = .5f;

    SeaBigChapterConfigVo bigChapterConfigVo;
    Tween seqDelayScroll, seqReturn;
    bool isSwitching;

    static SeaModel Model => SeaModel.Instance;
    static SeaBasicConfigVo.ChapterResInfo Res => SeaConfig.Basic.pChapterResInfo;
    static bool MaySwitch => TaskModel.Instance.GetTaskCityStage().allowSwitchChapter;

    public override void OnShow(object[] args)
    {
        bool willSwitchChapter = args.Arg<bool>(0) && MaySwitch;
        CloseBy(view.btnReturn);
        view.btnOverview.onClick = () =>
        {
            OnReturnClick();
            UIManager.Instance.OpenPage(nameof(SeaChapterMainUI));
        };
        Listen(EventName.EVENT_SEA_WORLD_MAP_SWITCH_CHAPTER, OnSeaWorldMapSwitchChapter);
        Listen(EventName.EVENT_SEA_WORD_MAP_UI_CLOSE, OnReturnClick);
        Listen(EventName.EVENT_SEA_ISLAND_GET_REWARD, (_, _) => view.list.UpdateList());
        KillSequences();
        isSwitching = false;
        InitList(Model.pSelectChapter.pBigChapter);
        if (willSwitchChapter) Block(true);

        int selected = PlaceOf(Model.pSelectChapterID);
        bool isSlow = Model.pNeedPlayWorldMapScrollAnim;
        if (!isSlow) view.list.JumpToIndex(LIST_LAYER_ITEM, selected, 0, Middle);
        seqDelayScroll = Tween.Call(ScrollDelay, () =>
        {
            EventManager.TriggerEvent(EventName.EVENT_SEA_MAIN_UI_HIDE, E_SystemID.SeaIsland_WorldMap);
            view.list.JumpToIndex(LIST_LAYER_ITEM, selected, isSlow ? LongScroll : 0, Middle, OnScrolled, ShortScroll, ShortWay);
        });

        void OnScrolled()
        {
            Model.pNeedPlayWorldMapScrollAnim = false;
            if (willSwitchChapter) OnSeaWorldMapSwitchChapter();
        }
    }

    public override void OnClose()
    {
        KillSequences();
        Block(false);
        EventManager.TriggerEvent(EventName.EVENT_SEA_MAIN_UI_HIDE_REVERT, E_SystemID.SeaIsland_WorldMap);
        // An island that has gone into the portal must come out somewhere.
        if (LCMgr.Instance.pLCStage == LCMgr.E_LCStage.seaEntryChapterPortal) LCMgr.Instance.TryEntryNewSea();
    }

    void OnReturnClick() => UIManager.Instance.ClosePage(ID);

    void KillSequences()
    {
        seqDelayScroll?.Kill();
        seqReturn?.Kill();
    }

    static void Block(bool blocks) => EventManager.TriggerEvent(EventName.EVENT_GUIDE_BLOCK_ALL_UI, blocks, LCMgr.BlockTime);

    // ---- The list ----

    /// <summary>The player can leaf back to earlier charts, where chests may be left.</summary>
    void InitList(int bigChapter)
    {
        bigChapterConfigVo = SeaConfig.Instance.GetBigChapterConfigVo(bigChapter);
        view.textTitle.Text = $"海图 {bigChapter}/{SeaConfig.Instance.pMaxBigChapter}";
        (view.btnEarlier.Node.Active, view.btnLater.Node.Active) = (bigChapter > 1, bigChapter < Model.pSelectChapter.pBigChapter);
        (view.btnEarlier.onClick, view.btnLater.onClick) = (() => InitList(bigChapter - 1), () => InitList(bigChapter + 1));
        view.earlierRedPoint.Active = Model.HasChestsLeftBefore(bigChapterConfigVo.GetChapterByIndex(0).pChapter);
        var list = view.list;
        list.Init(NormalCallback);
        list.Clear(LIST_LAYER_BG);
        list.Clear(LIST_LAYER_ITEM);
        list.SetMainLayer(LIST_LAYER_ITEM);
        for (int i = bigChapterConfigVo.GetChapterListCount() - 1; i >= 0; i--)
        {
            float spacing = bigChapterConfigVo.GetChapterByIndex(i - 1)?.pListItemHeight ?? FootSpace;
            list.Append(Res.pBgLoop, 0, bEnableClick: false, layer: LIST_LAYER_BG);
            list.Append(Res.pWorldMapChapterItem, i, ySpacing: spacing, bEnableClick: false, layer: LIST_LAYER_ITEM);
        }
        list.ShowList();
        list.JumpToTop();
    }

    void NormalCallback(Node cell, int resID, int index)
    {
        if (resID == Res.pWorldMapChapterItem) cell.Get<SeaWorldMapChapterItem>().SetData(bigChapterConfigVo.GetChapterByIndex(index));
    }

    /// <summary>Counted from the top; below 0 for a chapter of a later chart.</summary>
    int PlaceOf(int chapter) => bigChapterConfigVo.pChapterConfigList[^1].pChapter - chapter;

    SeaWorldMapChapterItem ItemOf(int chapter) =>
        PlaceOf(chapter) < 0 ? null : view.list.GetCell(LIST_LAYER_ITEM, PlaceOf(chapter))?.Get<SeaWorldMapChapterItem>();

    // ---- On to the next chapter ----

    void OnSeaWorldMapSwitchChapter()
    {
        if (isSwitching) return;
        isSwitching = true;
        Block(true);
        var (cleared, next) = (ItemOf(Model.pSelectChapterID), ItemOf(Model.pCurChapter));
        if (cleared) cleared.PlayFinishAnim(Unlock);
        else Unlock();

        void Unlock()
        {
            if (next && next != cleared) next.PlayUnlockAnim(SetSail);
            else SetSail();
        }
    }

    void SetSail()
    {
        seqReturn = Tween.Call(ReturnDelay, OnReturnClick);
        LCMgr.Instance.TryEntryNewSea();
    }
}
