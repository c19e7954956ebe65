namespace Yunfan.Game;

/// <summary>The factory's own tab: its level, and the mounts that it produces over time, one kind at a time.</summary>
public class RideFactoryPanel : UIViewBase
{
    /// <summary>From this index on the selected mount lies outside the list's first view.</summary>
    const int CellsInView = 4, FarthestJump = 11;
    const float SecondsPerCell = .1f;

    public ExpandTipsCircularScrollView CarItemList;
    public Image CarImg, CostItemIcon;
    public Label CarName, BaseNeedTime, ProduceNum, LevelTip, UnLockCarName, CostItemNum;
    public OwnedPrice cost1, cost2;
    public ButtonScaler btn_Produce, btn_Uplevel;
    public Node LevelCard, MaxLevel, Unlocks, LevelCost;

    List<RideConfigVo> _ProduceRideTabLis = [];
    int _CurSelectIndex;

    /// <summary>Null while the player has none.</summary>
    static LCCityBuildingVo Building => LCModel.Instance.GetPlayerFirstBuildingByBuildingID(BuildingID_206, false);
    static int Level => Building?.pLevel ?? 1;
    static bool IsMaxLevel => Level >= CityMapConfig.Instance.GetBuildingMaxLevel(BuildingID_206);

    TableRide Selected => _ProduceRideTabLis[_CurSelectIndex].tableData;

    public bool CanStartAny => _ProduceRideTabLis.Exists(static kind => CanStart(kind.tableData));
    public bool MayProduceSelected => Building != null && string.IsNullOrEmpty(WhyNotProduce());
    public bool IsProducingSelected => Building?.GetBuildProductItemVoByRideId(Selected.id) != null;

    public void Init()
    {
        var rows = TableDataManager.GetAll<TableRide>().FindAll(static row => row.IsCanProduce);
        _ProduceRideTabLis = rows.ConvertAll(static row => RideConfig.Instance.GetRideConfigVoByTempId(row.id));
        btn_Uplevel.onClick = RaiseLevel;
        btn_Produce.onClick = Produce;
        CarItemList.Init(Fill, Select);
    }

    /// <summary>Begins at the best mount that the factory's level allows.</summary>
    public void Show()
    {
        _CurSelectIndex = Math.Max(0, _ProduceRideTabLis.FindLastIndex(static kind => kind.tableData.UnLockBuildingLevel <= Level));
        CarItemList.ShowList(_ProduceRideTabLis.Count);
        Refresh();
        int jump = Math.Min(_CurSelectIndex, FarthestJump);
        if (jump >= CellsInView) CarItemList.JumpToIndex(jump, (jump + 1) * SecondsPerCell);
    }

    public void Refresh()
    {
        CarItemList.UpdateList();
        CarImg.Sprite = _ProduceRideTabLis[_CurSelectIndex].Picture;
        CarName.Text = Selected.name;
        BaseNeedTime.Text = $"{Selected.ProduceTime}分钟";
        ProduceNum.Text = $"{Building?.GetBuildProductItemVoByRideId(Selected.id)?.num ?? 0}/{Selected.ProduceNumLimit}";
        OwnedPrice.ShowAll(ItemList.Parse(Selected.ProduceConsumeItem), cost1, cost2);
        btn_Produce.AvailableAtPrice(MayProduceSelected && Selected.UnLockBuildingLevel <= Level, ItemList.Parse(Selected.ProduceConsumeItem));
        LevelCard.Active = Building != null;
        if (Building != null) ShowLevel();
    }

    void ShowLevel()
    {
        var next = Building.GetBuildingNextLevelConfigVo().pTableData;
        var unlocked = IsMaxLevel ? null : RideConfig.Instance.GetRideConfigVoByTempId(next.UnLockCarID);
        string price = "x" + NumberUtil.NumberToString(next.buildItemNum, 1, "f2");
        LevelTip.Text = IsMaxLevel ? $"{Level}级" : $"{Level}级-{Level + 1}级";
        MaxLevel.Active = IsMaxLevel;
        LevelCost.Active = !IsMaxLevel;
        btn_Uplevel.AvailableAtPrice(!IsMaxLevel && LCModel.Instance.CityHallLevel >= next.NeedCityHallLevel, (next.buildItemId, next.buildItemNum));
        Unlocks.Active = unlocked != null;
        UnLockCarName.Text = unlocked?.name ?? "";
        CostItemIcon.Sprite = SpriteManager.GetItem(next.buildItemId);
        CostItemNum.Text = BagConfig.Instance.GetItemNum(next.buildItemId) < next.buildItemNum ? $"<color=#ff0000>{price}</color>" : price;
    }

    // ---- The list ----

    /// <summary>Nothing is being produced, and the player could order this mount.</summary>
    static bool CanStart(TableRide row) => Building is { pProduceItemLis.Count: 0 } && row.UnLockBuildingLevel <= Level
        && OwnedPrice.CanPay(ItemList.Parse(row.ProduceConsumeItem));

    void Fill(Node cell, int index)
    {
        var kind = _ProduceRideTabLis[index - 1];
        var item = cell.Get<ProduceItem>();
        item.SetData(kind, kind.tableData.UnLockBuildingLevel <= Level, Building);
        item._selectEffic.Active = index - 1 == _CurSelectIndex;
        item._redPoint.Active = CanStart(kind.tableData);
    }

    void Select(Node cell, int index)
    {
        _CurSelectIndex = index - 1;
        Refresh();
    }

    // ---- Requests ----

    static void RaiseLevel()
    {
        var next = Building.GetBuildingNextLevelConfigVo().pTableData;
        if (IsMaxLevel) TipsUIManager.Instance.Show("已满级");
        else if (LCModel.Instance.CityHallLevel < next.NeedCityHallLevel) TipsUIManager.Instance.Show($"需要市政厅等级达到{next.NeedCityHallLevel}级");
        else if (next.buildItemId == 0 || OwnedPrice.CanPayOrShowSource((next.buildItemId, next.buildItemNum)))
            LCPlayerSystem.Instance.SendBuildUpLevel(Building.pObjID);
    }

    string WhyNotProduce() => Building.isCanProduceById(Selected.id, Selected.ProduceNumLimit);

    void Produce()
    {
        if (Building == null || !OwnedPrice.CanPayOrShowSource(ItemList.Parse(Selected.ProduceConsumeItem))) return;
        if (MayProduceSelected) LCPlayerSystem.Instance.SendProduceRide(Selected.id);
        else TipsUIManager.Instance.Show(WhyNotProduce());
    }
}

/// <summary>A mount in the factory's list: locked, free, or in production with the time that is left.</summary>
public sealed class ProduceItem : Component
{
    public RideIcon _Icon;
    public Node _selectEffic, _NotUnLock, _Producing, _redPoint;
    public Label _Name, _UnLockTip, _TimeProgress;
    public ButtonScaler _btnRemove;
    public ProgressBar _ProgressBar;

    /// <summary>Null unless this mount is in production.</summary>
    BuildProductItemVo _vo;
    TableRide _tab;

    public void SetData(RideConfigVo kind, bool isUnLock, LCCityBuildingVo factory)
    {
        _tab = kind.tableData;
        _vo = factory?.GetBuildProductItemVoByRideId(_tab.id) is { num: > 0 } order ? order : null;
        _Icon.Show(kind);
        _Icon.rideStars.Node.Active = isUnLock && _vo == null;
        _Name.Text = kind.name;
        _NotUnLock.Active = !isUnLock;
        _UnLockTip.Text = $"升至{_tab.UnLockBuildingLevel}级解锁";
        _Producing.Active = _vo != null;
        _btnRemove.onClick = () =>
            MsgBoxUI.Ask("原料会退还，等过的时间不会。\n确定停止生产吗？", () => LCPlayerSystem.Instance.SendCancelProduceRide(factory.pObjID));
        OnFrame();
    }

    /// <summary>The client finishes nothing: at 0 the cell waits for the server's news.</summary>
    protected override void OnFrame()
    {
        if (_vo == null) return;
        float left = MathF.Max(0, _vo.over_time - TimeHelper.Instance.GetTime());
        _ProgressBar.SetPercentage(left / (_tab.ProduceTime * TimeSpan.SecondsPerMinute));
        _TimeProgress.Text = TextUtil.TotalHours((long)left);
    }
}
