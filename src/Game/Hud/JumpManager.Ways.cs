using To = Yunfan.Game.JumpManager.E_JumpType;

namespace Yunfan.Game;

// The ways to everything that is no building.
public partial class JumpManager
{
    /// <summary>A jump: why it may not be made, or null, and what it does with its parameter.</summary>
    sealed record Way(Func<string> Check, Action<int> Go);

    const int HeroesToSell = 5, MarketRow = 3;

    static readonly Dictionary<E_JumpType, Way> ways = new()
    {
        [To.MainUI] = new(null, static _ => MainUI.OpenMainUIWithAnim()),
        [To.SeaUI] = new(CheckSea, static _ => Instance.JumpToSea()),
        [To.SeaRover] = AtSea(static () => Unless(SeaRoverModel.Grades.Exists(SeaRoverModel.IsUnlocked), "海盗还没有出现"), nameof(SeaRoverUI)),
        [To.SeaUISeaChapterRevenueUI] = new(Built(BuildingID_201, TableOpenFuncEnum.GovBuild), static _ =>
        {
            MainUI.OpenMainUIWithAnim();
            UI.OpenPage(nameof(SeaChapterRevenueRewardUI));
        }),

        // Heroes
        [To.PersonUI] = new(Function(TableOpenFuncEnum.Person), static tab => GameStageManager.ChangeStage(EGameState.Person, tab)),
        [To.PersonMapUI] = new(Function(TableOpenFuncEnum.PersonMap), static tab => Open(EGameState.Person, nameof(PersonMapUI), [], tab)),
        [To.PersonEquipUpLevel] = new(
            static () => UnlessOpen(TableOpenFuncEnum.zhuangbeicao) ?? CheckGearWearer(),
            static _ => Open(EGameState.Person, nameof(PersonFunctionUI2022),
                [new PersonFuncParam(PersonModel.Instance.GetCanUpLevelEquipPerson(), null, true, E_PersonToInfoStage.fight)])),
        [To.Person_Sell] = new(CheckSale, static _ => Open(EGameState.Person, nameof(PersonRecyclingUINew))),
        [To.RideUI_Produce] = Garage, [To.RideUI_HeCheng] = Garage, [To.RideUI_Garage] = Garage,

        // Player, bag and tasks
        [To.RoleInfo] = In(EGameState.MainCity, TableOpenFuncEnum.RoleInfo, nameof(RoleInfoNewUI)),
        [To.FriendUI] = In(EGameState.MainCity, TableOpenFuncEnum.Friend, nameof(FriendUI)),
        [To.SecretaryUI] = Closed,      // she has no page, and no table leads to her
        [To.ProsperRoad] = In(EGameState.MainCity, nameof(TrainDuelUI)),
        [To.CityLevelUp] = In(EGameState.MainCity, nameof(UplevelDesUI)),
        [To.PinTuUI] = In(EGameState.MainCity, TableOpenFuncEnum.PinTu, nameof(CollectFragement)),
        [To.TaskTitleUI] = In(EGameState.MainCity, nameof(TaskTitleUI)),
        [To.DayTaskUI] = In(EGameState.MainCity, () => Unless(IsOpen(TableOpenFuncEnum.TaskDaily), "日常任务未开启"), nameof(TaskUI), 0),
        [To.WeekTaskUI] = In(EGameState.MainCity, TableOpenFuncEnum.TaskWeek, nameof(TaskUI), 1),
        [To.ActiveTaskUI] = In(EGameState.MainCity, TableOpenFuncEnum.TaskActive, nameof(TaskUI), 2),
        [To.BagUI] = In(EGameState.MainCity, nameof(BagUI)),
        [To.BagUI_person] = In(EGameState.MainCity, nameof(BagUI), 1),
        [To.BagUI_Equip] = In(EGameState.MainCity, nameof(BagUI), 2),
        [To.BagUI_Ride] = In(EGameState.MainCity, nameof(BagUI), 3),
        [To.BagUI_KeepSake] = In(EGameState.MainCity, nameof(BagUI), 4),
        [To.Equip_Resolve] = new(null, static _ => UI.OpenPage(nameof(BagItemResolveUI), 2)),
        [To.BagEquip_FenJi] = new(CheckGear, static _ =>
        {
            Open(EGameState.MainCity, nameof(BagUI), [2]);
            UI.OpenPage(nameof(BagItemResolveUI), 2);
        }),
        [To.AccessUI2_2] = new(null, static _ => UI.OpenPage(nameof(AccessUI2), 2)),
        [To.UpExpAccessUI] = new(null, static _ => UI.OpenPage(nameof(UpExpAccessUI), BagConfig.Instance.GetConfig(EXP_ITEM_ID))),
        [To.ItemMinuteCard] = Card(IncomeCards.MinuteCard, "未拥有分钟卡"),
        [To.ItemHourCard] = Card(IncomeCards.HourCard, "未拥有小时卡"),

        // Offers and shops
        [To.ActivityVIP] = In(EGameState.MainCity, nameof(ActivityGiftList2022), 2),
        [To.ActivityGiftList_Recharge] = In(EGameState.MainCity, nameof(ActivityGiftList2022), 2),
        [To.ActivityListNew_MonthCard] = new(null, static _ => UI.OpenPage(nameof(ActivityListNew), 0, 1)),
        [To.ActivityListNew] = new(null, static _ => UI.OpenPage(nameof(ActivityListNew))),
        [To.ActivityListNew_SpecialCard] = new(null, static _ => UI.OpenPage(nameof(ActivityListNew), 1, 0)),
        [To.ActivityIntegral] = new(CheckPoints, static _ => UI.OpenPage(nameof(ActivityIntegral))),
        [To.Activity_Gift] = In(EGameState.MainCity, CheckGifts, nameof(ActivityGiftList2022), 0, 0),
        [To.Activity_GiftMonth] = In(EGameState.MainCity, CheckGifts, nameof(ActivityGiftList2022), 0, 2),
        [To.PointGoldUI] = new(null, static _ => UI.OpenPage(nameof(PointGoldUI))),
        [To.SevenDayLogin] = In(EGameState.MainCity, CheckSevenDays, nameof(SevenDaysMainUI)),
        [To.MarketUI] = new(Built(BuildingID_202, TableOpenFuncEnum.ChouKa_Tab), static _ => GameStageManager.ChangeStage(EGameState.DrawCard, 0)),
        [To.Market_Dec] = In(EGameState.MainCity, CheckMarket, nameof(ActivityGiftList2022), 1),
        [To.MarketUI_Dis] = Shop(0), [To.MarketUI_Person] = Shop(6), [To.MarketUI_Equip] = Shop(5),
        [To.Shop_ShenMi] = Shop(0), [To.Shop_ShiLian] = Shop(1), [To.Shop_Items] = Shop(2), [To.Shop_Pvp] = Shop(3), [To.Shop_Camp] = Shop(4),
        [To.TalentCenter] = In(EGameState.MainCity, TableOpenFuncEnum.TalentCenter, nameof(TalentCenterUI)),
        [To.ChouKa_Person] = Draws(TableOpenFuncEnum.ChouKa_Tab, 0),
        [To.ChouKa_DecBuilding] = Draws(TableOpenFuncEnum.ChouKa_Dec, 1),
        [To.ChouKa_XinWu] = Draws(TableOpenFuncEnum.ChouKa_Excusive, 2),
        [To.ChouKa_ZhanBu] = Draws(TableOpenFuncEnum.ChouKa_ZhanBu, 3),
        [To.ChouKa_Prophet] = Draws(TableOpenFuncEnum.ChouKa_Prophet, 4),

        // City
        [To.BusinessBuildingGetReward] = new(CheckShops, static _ => GuideManager.Instance.PlayGuide(TEMP_GUIDE_ID_BUSINESS_GET_REWARD, true)),
        [To.MunicipalHangUp] = new(Function(TableOpenFuncEnum.SeaChapterRevenue), static _ =>
        {
            GameStageManager.ChangeStage(EGameState.MainCity);
            MainCityDragCtrl.Instance.FocusBuildingThenOpen(LCModel.Instance.GetPlayerFirstBuildingByBuildingID(BuildingID_201, false), .5f,
                static () => UI.OpenPage(nameof(SeaChapterRevenueRewardUI)));
        }),
        [To.LifeTree] = new(Function(TableOpenFuncEnum.HofSlot), static _ => Instance.Jump(LowestOf(BuildingID_204))),
        [To.CityClimbTower] = new(Function(TableOpenFuncEnum.CityClimbTower), static _ => Instance.Jump(LowestOf(BuildingID_205))),

        // World and alliance
        [To.NWorldUI] = Closed, [To.NWorld_TradeWar] = Closed, [To.NWorld_FarmWar] = Closed, [To.NWorld_Res] = Closed,
        [To.Carnival] = Closed,
        [To.NWorld_TeamBoss] = new(Function(TableOpenFuncEnum.SeaTeam), static mode =>
            EventManager.TriggerEvent(EventName.EVENT_NWORLD_GAMESTATE, 4, Math.Max(mode, 1))),
        [To.NWorld_WorldBoss] = new(Function(TableOpenFuncEnum.WorldBoss), static _ => { }),
        [To.NWorld_TradePort] = AtSea(Function(TableOpenFuncEnum.SeaTrade), nameof(TradePortUINew)),
        [To.NWorld_Map] = OnWorldMap(), [To.NWorld_FarmShop] = OnWorldMap(nameof(NWorldFarmsShopUI)),
        [To.CampUI] = Alliance(EGameState.Camp, EventName.EVENT_CAMP_OPENUI),
        [To.CampDonateUI] = Alliance(EGameState.Camp, EventName.EVENT_CAMPDONATE_OPENUI),
        [To.CampSupportUI] = Alliance(EGameState.Camp, EventName.EVENT_CAMPSUPPORT_OPENUI),
        [To.CampShopUI] = Alliance(EGameState.MainCity, EventName.EVENT_CAMPSHOPUI_OPENUI),
        [To.CampTeamBoss] = Alliance(EGameState.Camp, EventName.EVENT_CAMPTEAMBOSS_OPENUI),

        // Challenges
        [To.CampWorldBoss] = In(EGameState.FuBen, TableOpenFuncEnum.WorldBoss, nameof(WorldBossUI)),
        [To.PvpArenaUI] = In(EGameState.FuBen, TableOpenFuncEnum.PvpArena, nameof(PvpArenaUI)),
        [To.PvpArenaMarketUI] = In(EGameState.MainCity, TableOpenFuncEnum.PvpArena, nameof(PvpShopUI)),
        [To.LadderPvp] = In(EGameState.FuBen, TableOpenFuncEnum.LadderPvp, nameof(PvpRankUI)),
        [To.RogerLikeMap] = In(EGameState.FuBen, TableOpenFuncEnum.PersonTalent, nameof(RLM_EnterUI)),
        [To.CityCollege] = In(EGameState.FuBen, TableOpenFuncEnum.CityCollege, nameof(CityCollegeMainUI)),
        [To.KillCity] = In(EGameState.FuBen, TableOpenFuncEnum.KillsCity, nameof(KillsCityMainUI)),
        [To.KillsCity_Person] = In(EGameState.FuBen, TableOpenFuncEnum.KillsCity, nameof(KillsCityMainUI), 1),
        [To.KillsCity_Multiple] = In(EGameState.FuBen, TableOpenFuncEnum.KillsCity, nameof(KillsCityMainUI), 2),
        [To.Boss_Person] = In(EGameState.FuBen, TableOpenFuncEnum.SoloBoss, nameof(PersonalBossUI)),
        [To.RichManEnterUI] = new(Function(TableOpenFuncEnum.RichMan), static _ =>
        {
            GameStageManager.ChangeStage(EGameState.FuBen);
            HubMode.Of(WaitanType.RichMan).Enter();
        }),
    };

    // ---- Ways of the same kind ----

    static Way In(EGameState stage, string page, params object[] args) => In(stage, (Func<string>)null, page, args);
    static Way In(EGameState stage, TableOpenFuncEnum function, string page, params object[] args) => In(stage, Function(function), page, args);
    static Way In(EGameState stage, Func<string> check, string page, params object[] args) => new(check, _ => Open(stage, page, args));

    static Way AtSea(Func<string> check, string page) => new(check, _ =>
    {
        UI.ClosePage(nameof(MainUI));
        LCMgr.Instance.ChangeStage(LCMgr.E_LCStage.sea);
        UI.OpenPage(MainCityStage.SeaPage);
        UI.OpenPage(page);
    });

    /// <summary>Who has no alliance yet is shown the choice of one.</summary>
    static Way OnWorldMap(string page = null) => new(Function(TableOpenFuncEnum.Union), _ =>
    {
        GameStageManager.ChangeStage(EGameState.Camp);
        UI.ClosePage(nameof(CampUI));
        if (page != null && CampModel.Instance.HasCamp) UI.OpenPage(page);
    });

    static Way Shop(int tab) => In(EGameState.MainCity, () => CheckMarket() ?? CheckShopTab(tab), nameof(ActivityGiftList2022), 1, tab);
    static Way Draws(TableOpenFuncEnum function, int tab) => new(Function(function), _ => Instance.Jump(LowestOf(BuildingID_202), tab));

    static Way Card(int item, string missing) => new(
        () => Unless(BagConfig.Instance.GetItemNum(item) > 0, missing),
        _ => Open(EGameState.MainCity, nameof(ItemUsePanel), [BagConfig.Instance.GetConfig(item)]));

    static Way Alliance(EGameState stage, EventId opens) => new(Function(TableOpenFuncEnum.Union), _ =>
    {
        GameStageManager.ChangeStage(stage);
        EventManager.TriggerEvent(opens);
    });

    static Way Garage => new(Built(BuildingID_206, TableOpenFuncEnum.Carbarn), static _ =>
    {
        if (LCModel.Instance.GetPlayerFirstBuildingByBuildingID(BuildingID_206, false) is not { } garage) return;
        GameStageManager.ChangeStage(EGameState.MainCity);
        LCMgr.Instance.OpenBuildingPageUI(new(garage));
    });

    static Way Closed => new(static () => "", static _ => { });

    /// <summary>The number of the jump to the player's building of this model with the lowest level.</summary>
    public static int LowestOf(int model) => (int)To.BuildingUpStart + 1000 + model;

    static void Open(EGameState stage, string page, object[] args = null, params object[] stageArgs)
    {
        GameStageManager.ChangeStage(stage, stageArgs);
        UI.OpenPage(page, args ?? []);
    }

    // ---- Conditions ----

    static bool IsOpen(TableOpenFuncEnum function) => OpenFuncSystem.Instance.GetFuncOpen(function);

    static string Unless(bool allowed, string why) => allowed ? null : why;
    static string UnlessOpen(TableOpenFuncEnum function) => IsOpen(function) ? null : FunctionRules.TextOfOpener((int)function) ?? "";

    static Func<string> Function(TableOpenFuncEnum function) => () => UnlessOpen(function);

    /// <summary>Who has no such building is told first what opens it.</summary>
    static Func<string> Built(int model, TableOpenFuncEnum function) => () =>
        LCModel.Instance.GetPlayerFirstBuildingByBuildingID(model, false) != null ? null : UnlessOpen(function) ?? Missing(model);

    static string Missing(int model) => "没有" + TableDataManager.GetById<TableBuilding>(model, false)?.buildingName;

    static string CheckGearWearer()
    {
        var heroes = PersonModel.Instance;
        int level = TableConfig.PersonEquip2022UnLockLevel;
        if (heroes.GetCanUpLevelEquipPerson() != null) return null;
        return heroes.GetMaxPersonLevel() < level ? $"需要勇士达到{level}级开启装备系统" : WordConfig.GetText("PleasePersonFight");
    }

    static string CheckGear() => Unless(BagConfig.Instance.GetItemNumByType((int)TableItemTypeEnum.PersonNewEquip) > 0, "没有可分解的装备");

    static string CheckSevenDays() => UnlessOpen(TableOpenFuncEnum.SevenLogin) ?? Unless(ActivityModel.Instance.IsSevenDayValid(), "活动已结束");
    static string CheckGifts() => Unless(ActivityModel.Instance.isOpenActivityByLevelLimit((int)BusinessActivityType.GiftList), "特惠礼包未开启");

    static string CheckPoints()
    {
        bool isLevelReached = ActivityModel.Instance.isOpenActivityByLevelLimit((int)BusinessActivityType.Integral);
        return Unless(isLevelReached && ActivityModel.Instance.isOpenActivity(ActivityId.IntegralTarget3), ActivityArea.NotOpen);
    }

    static string CheckMarket()
    {
        int level = TableDataManager.GetById<TableActivityIconShow>(MarketRow, false)?.StartLevel ?? 0;
        return Unless(UserDataModel.Instance.Level >= level, $"城市等级达到{level}级开启");
    }

    static string CheckShopTab(int tab) => ActivityGiftList2022.FunctionOf(tab) is { } function ? UnlessOpen(function) : null;

    static string CheckShops() =>
        Unless(LCModel.Instance.IsPlayerBuildingHasBuildingByType(BuildType.BuildBusiness, 0, false), "请先建造商业建筑");

    static string CheckSale() => Unless(PersonModel.Instance.GetAllPersonCount() >= HeroesToSell, "当前总勇士数量不足5人，无法回收")
        ?? Unless(PersonModel.Instance.GetIsHaveCanResolveTips(), "没有可回收的勇士");

    static string CheckSea()
    {
        if (UnlessOpen(TableOpenFuncEnum.MainLine) is { } why) return why;
        var stage = TaskModel.Instance.GetTaskCityStage();
        bool isAllowed = stage is null or { canEntrySea: true } || string.IsNullOrEmpty(stage.banFuncTipsTextID);
        return isAllowed ? null : WordConfig.GetText(stage.banFuncTipsTextID);
    }
}
