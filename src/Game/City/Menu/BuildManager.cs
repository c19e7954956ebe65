namespace Yunfan.Game;

/// <summary>The list of the build menu: shops, works, and decorations by their types, of which one is unfolded at a time.</summary>
public sealed class BuildManager : Component
{
    const int Tabs = 3, DecorationTab = 2, RowsInSight = 4;

    public TabSelection TabsCtrl;
    public ExpandTipsCircularScrollView tipsCircularScrollView;

    /// <summary>The cells by building, headings by their type. A cell that has moved on to another row shows it by its own.</summary>
    readonly Dictionary<int, BuildingItem> buildingIDObjDic = [];
    readonly EventListeners listeners = new();
    List<BuildingItemVo> BuildingItemVoList = [];
    bool hasScrolled;

    public int pIndex { get; private set; }

    protected override void OnCreated() => listeners
        .On(EventName.EVENT_GUIDE_CUTOF_ENABLE, guide => tipsCircularScrollView.ScrollRectView.Enabled = guide < 1)
        .On(EventName.EVENT_CHANGE_WATCH_DECBUILGING_SHOW, ShowRows);

    protected override void OnDisposed() => listeners.Clear();

    /// <summary>Opens on this tab; without a lock rather on the first one with something to do.</summary>
    public void Init(int startIndex, bool isLockTag)
    {
        TabsCtrl.clickDelegate = OnTeamTabIndexChange;
        tipsCircularScrollView.Init(Fill);
        bool[] news = [.. Enumerable.Range(0, Tabs).Select(static tab => BuildMenuRows.Of(tab).Exists(static r => r.HasNews))];
        for (int tab = 0; tab < Tabs; tab++) TabsCtrl.GetTabHelper(tab).pointRed.Active = news[tab];
        if (!isLockTag) startIndex = Math.Max(0, Array.IndexOf(news, true));
        TabsCtrl.SetTabIndex(startIndex, true);
        OnTeamTabIndexChange(startIndex);
    }

    void OnTeamTabIndexChange(int index)
    {
        pIndex = index;
        CityMapModel.Instance.OpenGroup = null;
        ShowRows();
    }

    void ShowRows()
    {
        var rows = BuildMenuRows.Of(pIndex);
        if (pIndex == DecorationTab) rows.RemoveAll(static r => !r.isBuildTypeManager && r._BuildType != CityMapModel.Instance.OpenGroup);
        BuildingItemVoList = BuildMenuRows.Sort(rows);
        hasScrolled = false;
        tipsCircularScrollView.ShowList(BuildingItemVoList.Count);
    }

    void Fill(Node cell, int index)
    {
        var row = BuildingItemVoList[index - 1];
        var item = cell.View<BuildingItem>();
        item.SetData(row);
        buildingIDObjDic[row.isBuildTypeManager ? (int)row._BuildType : row.tableBuilding.id] = item;
    }

    // ---- What guides point at ----

    public Node GetTabByBuildType(int tab) => TabsCtrl.GetTabHelper(tab)?.Node;

    public Node GetBuildScenItem(BuildType type) => HeadingOf(type)?.ManagerInfo.Parent;
    public Node GetListTsfByBuildType(BuildType type) => HeadingOf(type)?.btnShow.Node;
    public Node GetListTsfByBuildingID(int id) => RowOf(id)?.DetailInfo.Parent;
    public Node GetListTsfBtnBuildByBuildingID(int id) => InSight(id) is { vo.isCanBuild: true } row ? row.btnBuild.Node : null;
    public Node GetListTsfBtnLevelByBuildingID(int id) => RowOf(id) is { vo.isCanUpLevel: true } row ? row.btnUpLevel.Node : null;

    BuildingItem HeadingOf(BuildType type) =>
        buildingIDObjDic.GetValueOrDefault((int)type) is { vo.isBuildTypeManager: true } item && item.vo._BuildType == type ? item : null;

    /// <summary>Scrolls to a building that may be built, but only once: after that the list is the player's.</summary>
    BuildingItem InSight(int id)
    {
        int index = BuildingItemVoList.FindIndex(row => row.isCanBuild && row.tableBuilding?.id == id);
        if (index >= RowsInSight && !hasScrolled)
        {
            hasScrolled = true;
            tipsCircularScrollView.JumpToIndex(index - 1);
        }
        return RowOf(id);
    }

    BuildingItem RowOf(int id) => buildingIDObjDic.GetValueOrDefault(id) is { } item && item.vo.tableBuilding?.id == id ? item : null;
}
