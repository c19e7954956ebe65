namespace Yunfan.Game;

public class BuildingCityHallUI2022View : BuildingPageView
{
    public ButtonScaler btn_ChangePiFu, btn_watch, btn_UpLevel;
    public Label BuildingLevel, Tip1, Tip2, CostMoneyNum;
    public Image CostMoneyIcon;
    // Money, sailors, steel, gold and oil.
    public CityHallAttributeItem AddAttribute1, AddAttribute2, AddAttribute3, AddAttribute4, AddAttribute5;
    public Node NoAttribute, MaxLevelObj;
    public Node duihao1, YesTip1, NoTip1, duihao2, YesTip2, NoTip2;
}

/// <summary>
/// The city hall: what its looks add, and what its next level asks for. Only testers open it: the game has <see cref="MunicipalHallMainUI"/>.
/// </summary>
public class BuildingCityHallUI2022 : BuildingPage<BuildingCityHallUI2022View>
{
    const int HallLooksTab = 5;

    TableCityHallLevel _tableBuildingLevel, _tableBuildingLevelNext;
    bool isMaxLevel;

    bool CityIsReady => UserDataModel.Instance.Level >= _tableBuildingLevelNext.NeedCityLevel;
    bool MoneyIsReady => UserDataModel.Instance.GetBusiness >= _tableBuildingLevelNext.CurLevelMaxMakeMoney;
    static ItemInfo Cost => MunicipalHallModel.Instance.GetTableMunicipalHallLevelByLevel().costItemInfo;
    static bool CanPay => BagConfig.Instance.GetItemNum(Cost.id) >= Cost.num;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.btn_ChangePiFu.onClick = ChangeLook;
        view.btn_watch.onClick = () => UIManager.Instance.OpenPage(nameof(WatchCityHallUI2022), _tableBuildingLevel.id);
        view.btn_UpLevel.onClick = RaiseLevel;
        Listen(EventName.EVENT_BUILD_UP_LEVEL, Take);
        Listen(EventName.EVENT_CHARACTER_BAG, _ => Refresh());
        Listen(EventName.EVENT_MONEY_UPDATE, _ => ShowCost(Cost.num.ToString()));
    }

    protected override void Refresh()
    {
        base.Refresh();
        int level = _buildDataVo.pLevel, top = TableDataManager.GetAll<TableCityHallLevel>().Count;
        isMaxLevel = level >= top;
        _tableBuildingLevel = TableDataManager.GetById<TableCityHallLevel>(level);
        _tableBuildingLevelNext = isMaxLevel ? _tableBuildingLevel : TableDataManager.GetById<TableCityHallLevel>(level + 1);

        bool stands = !_buildDataVo.IsServerStateInPack();
        view.btn_ChangePiFu.Node.Active = stands;
        view.btn_UpLevel.Node.Active = stands && !isMaxLevel;
        view.MaxLevelObj.Active = stands && isMaxLevel;
        view.BuildingIcon.Sprite = MunicipalHallMainUI.HallPicture;
        view.BuildingName.Text = _tableBuilding.buildingName;
        view.BuildingLevel.Text = $"+{_tableBuildingLevel.id}";
        ShowBonuses();

        var next = _tableBuildingLevelNext;
        view.Tip1.Text = $"城市等级达到{next.NeedCityLevel}级";
        view.Tip2.Text = $"赚钱速度达到{next.CurLevelMaxMakeMoney}/分钟";
        view.duihao1.Active = view.YesTip1.Active = CityIsReady;
        view.NoTip1.Active = !CityIsReady;
        view.duihao2.Active = view.YesTip2.Active = MoneyIsReady;
        view.NoTip2.Active = !MoneyIsReady;
        if (!isMaxLevel) view.CostMoneyIcon.Sprite = SpriteManager.GetItem(Cost.id);
        ShowCost(NumberUtil.NumberToString(Cost.num, 1, "f2"));
    }

    /// <summary>All looks that the player owns count, not only the one that shows.</summary>
    void ShowBonuses()
    {
        var looks = HeadModel.Instance.CityHallAppeList.Select(static id => TableDataManager.GetById<TableRoleCityHallAppearance>(id)).ToList();
        int[] sums = [looks.Sum(static l => l.MakeMoneyAdd), looks.Sum(static l => l.ShuiShou), looks.Sum(static l => l.GangTieAdd),
            looks.Sum(static l => l.HaungjinAdd), looks.Sum(static l => l.LianYouAdd)];
        CityHallAttributeItem[] lines = [view.AddAttribute1, view.AddAttribute2, view.AddAttribute3, view.AddAttribute4, view.AddAttribute5];
        foreach (var (line, sum) in lines.Zip(sums)) line.SetData(sum);
        view.NoAttribute.Active = sums.All(static sum => sum <= 0);
    }

    void ShowCost(string count)
    {
        view.CostMoneyNum.Text = CanPay ? $"x{count}" : $"<color=#ff0000>x{count}</color>";
        view.btn_UpLevel.Available = CityIsReady && MoneyIsReady && CanPay;
    }

    void ChangeLook()
    {
        Leave();
        UIManager.Instance.OpenPage(nameof(RoleInfoNewUI), HallLooksTab);
    }

    void RaiseLevel()
    {
        var next = _tableBuildingLevelNext;
        if (isMaxLevel) TipsUIManager.Instance.ShowWordsById(WordIds.TopLevel);
        else if (!CityIsReady)
        {
            AccessUI.Open(ItemIds.Experience);
            TipsUIManager.Instance.Show($"需要城市等级达到{next.NeedCityLevel}级");
        }
        else if (!MoneyIsReady)
        {
            UIManager.Instance.OpenPage(nameof(UpMakeMoneyAccessUI));
            TipsUIManager.Instance.Show($"需要挣钱能力达到{next.CurLevelMaxMakeMoney}/分钟");
        }
        else if (!CanPay) AccessUI.Open(Cost.id);
        else LCPlayerSystem.Instance.SendBuildUpLevel(_buildDataVo.pObjID);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.BuildingCityHallUI2022_return => new(view.btn_Close.Node),
        E_GuideEnum.BuildingCityHallUI2022_upLevel => new(view.btn_UpLevel.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
