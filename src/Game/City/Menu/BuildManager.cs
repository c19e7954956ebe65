namespace Yunfan.Game;

/// <summary>The build menu: cards of shops and works, and of decorations by their types, of which one is unfolded at a time.</summary>
public sealed class BuildManager : Component
{
    const int HeadingResID = 305087, CardResID = 305088;
    const int Tabs = 3, DecorationTab = 2, CardsInRow = 3;
    const float Gap = 10, FoldTime = .2f;

    public TabSelection TabsCtrl;
    public FreeAppendScrollView tipsCircularScrollView;

    readonly EventListeners listeners = new();
    List<BuildingItemVo> BuildingItemVoList = [];
    bool hasScrolled;

    public int pIndex { get; private set; }

    protected override void OnCreated() => listeners
        .On(EventName.EVENT_GUIDE_CUTOF_ENABLE, guide => tipsCircularScrollView.ScrollRectView.Enabled = guide < 1)
        .On(EventName.EVENT_CHANGE_WATCH_DECBUILGING_SHOW, ShowGroups)
        .On(EventName.EVENT_UPDATE_BUILDING_FUNCTIONSTATE, Refresh)
        .On(EventName.EVENT_BAG_ITEM_UPDATE, _ => Refresh());

    protected override void OnDisposed() => listeners.Clear();

    /// <summary>Opens on this tab; without a lock rather on the first one with something to do. A building that is sought comes into sight.</summary>
    public void Init(int startIndex, bool isLockTag, int sought)
    {
        TabsCtrl.clickDelegate = OnTeamTabIndexChange;
        ShowNews();
        if (!isLockTag) startIndex = Math.Max(0, TabsCtrl.tabList.FindIndex(static tab => tab.pointRed.Active));
        TabsCtrl.SetTabIndex(startIndex, true);
        OnTeamTabIndexChange(startIndex);
        if (sought > 0) ShowBuilding(sought);
    }

    void ShowNews()
    {
        for (int tab = 0; tab < Tabs; tab++) TabsCtrl.GetTabHelper(tab).pointRed.Active = BuildMenuRows.Of(tab).Exists(static r => r.HasNews);
    }

    /// <summary>What can be done has changed: something was built, or can be paid now.</summary>
    void Refresh()
    {
        ShowNews();
        ShowRows();
    }

    /// <summary>Opens its group and scrolls to its card.</summary>
    void ShowBuilding(int id)
    {
        CityMapModel.Instance.OpenGroup = (BuildType?)TableDataManager.GetById<TableBuilding>(id)?.buildingType;
        ShowRows();
        int card = BuildingItemVoList.FindIndex(r => r.tableBuilding?.id == id);
        if (card >= 0 && !tipsCircularScrollView.IsInSight(0, card)) tipsCircularScrollView.JumpToIndex(0, card);
    }

    void OnTeamTabIndexChange(int index)
    {
        pIndex = index;
        CityMapModel.Instance.OpenGroup = index == DecorationTab ? BuildMenuRows.Decorations[0] : null;
        ShowRows();
        tipsCircularScrollView.JumpToTop();
    }

    void ShowGroups()
    {
        if (pIndex != DecorationTab) return;
        ShowRows();
        int open = BuildingItemVoList.FindIndex(static r => r.isBuildTypeManager && r._BuildType == CityMapModel.Instance.OpenGroup);
        if (open >= 0) tipsCircularScrollView.JumpToIndex(0, open, FoldTime);
    }

    void ShowRows()
    {
        var rows = BuildMenuRows.Of(pIndex);
        if (pIndex == DecorationTab) rows.RemoveAll(static r => !r.isBuildTypeManager && r._BuildType != CityMapModel.Instance.OpenGroup);
        var shown = BuildingItemVoList;
        BuildingItemVoList = BuildMenuRows.Sort(rows);
        hasScrolled = false;
        // A cell that stays is only filled anew: taking it away would call off a press on it.
        if (!BuildingItemVoList.Select(IsHeading).SequenceEqual(shown.Select(IsHeading))) LayRows();
        tipsCircularScrollView.ShowList();

        static bool IsHeading(BuildingItemVo row) => row.isBuildTypeManager;
    }

    void LayRows()
    {
        tipsCircularScrollView.Init(Fill);
        foreach (var (index, row) in BuildingItemVoList.Index())
        {
            if (row.isBuildTypeManager) tipsCircularScrollView.Append(HeadingResID, index, 1, 0, Gap);
            else tipsCircularScrollView.Append(CardResID, index, CardsInRow, Gap, Gap);
        }
    }

    void Fill(Node cell, int resource, int index)
    {
        var row = BuildingItemVoList[index];
        if (row.isBuildTypeManager) cell.View<BuildingTypeItem>().SetData(row._BuildType);
        else cell.View<BuildingItem>().SetData(row);
    }

    // ---- What guides point at ----

    public Node GetTabByBuildType(int tab) => TabsCtrl.GetTabHelper(tab)?.Node;

    public Node GetListTsfByBuildType(BuildType type) =>
        Reveal(r => r.isBuildTypeManager && r._BuildType == type)?.View<BuildingTypeItem>().btnShow.Node;
    public Node GetListTsfByBuildingID(int id) => CellOf(r => r.tableBuilding?.id == id);
    public Node GetListTsfBtnLevelByBuildingID(int id) =>
        CellOf(r => r.isCanUpLevel && r.tableBuilding?.id == id)?.View<BuildingItem>().btnUpLevel.Node;

    public Node GetListTsfBtnBuildByBuildingID(int id) => Reveal(r => r.isCanBuild && r.tableBuilding?.id == id)?.View<BuildingItem>().btnBuild.Node;

    /// <summary>Scrolls to the first such entry, but only once: after that the list is the player's.</summary>
    Node Reveal(Predicate<BuildingItemVo> match)
    {
        int index = BuildingItemVoList.FindIndex(match);
        if (index >= 0 && !hasScrolled && !tipsCircularScrollView.IsInSight(0, index))
        {
            hasScrolled = true;
            tipsCircularScrollView.JumpToIndex(0, index);
        }
        return CellOf(match);
    }

    /// <summary>The cell of the first such entry, while it is in sight.</summary>
    Node CellOf(Predicate<BuildingItemVo> match) =>
        BuildingItemVoList.FindIndex(match) is >= 0 and var index ? tipsCircularScrollView.GetCell(0, index) : null;
}
