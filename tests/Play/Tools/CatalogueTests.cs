namespace Yunfan.Tests;

/// <summary>Every command of the catalogue, in a scene where it makes sense: it has its effect, prints, or is refused with a word.</summary>
public sealed class CatalogueTests : TesterTest
{
    /// <summary>The line may hold "{0}" for a number that only the running game knows. Given makes the state that the command needs.</summary>
    sealed record Case(string Line, Func<bool> Effect = null, string Words = null, bool IsRefused = false, Func<object> Number = null)
    {
        public Action Given { get; init; }

        /// <summary>In tenths of a second. Short for an effect that time would bring too.</summary>
        public int Patience { get; init; } = 200;
    }

    const int Wood = 101018, Ticket = 112, Bakery = 102, Captain = 1005;

    /// <summary>The effect must not be there before the command.</summary>
    static Case Does(string line, Func<bool> effect, Func<object> number = null) => new(line, effect, Number: number);
    static Case Says(string line, string words, Func<object> number = null) => new(line, Words: words, Number: number);
    static Case Refused(string line, string words) => new(line, Words: words, IsRefused: true);
    static Case Opens(string line, string page) => Does(line, () => Pages.isOpenPage(page));
    static Case Sends(string line, GAME command) => Says(line, $"( {command} )");

    static Case Closes(string page) => Does($"client UIClosePage {page}", () => !Pages.isOpenPage(page));

    Case Changes(string line, Func<PlayerState, bool> effect, Func<object> number = null) => Does(line, () => OnServer(p => effect(p.State)), number);

    /// <summary>For a command that takes back what the player has done.</summary>
    Case Resets(string line, Action<PlayerState> use, Func<PlayerState, bool> isReset) =>
        Changes(line, isReset) with { Given = () => game.OnServer(player => use(player.State)) };

    /// <summary>For a command that changes something, to whatever.</summary>
    static Case Alters(string line, Func<object> measure, Action given = null)
    {
        object before = null;
        return Does(line, () => !Equals(measure(), before)) with
        {
            Given = () =>
            {
                given?.Invoke();
                before = measure();
            },
        };
    }

    static Case Walks(string line, int count)
    {
        List<LCCarnivalNPCItem> before = [];
        return Does(line, () => All<LCCarnivalNPCItem>().Except(before).Count() == count)
            with
        { Given = () => before = All<LCCarnivalNPCItem>(), Patience = 1 };
    }

    static UserDataModel User => UserDataModel.Instance;
    static LCCityVo City => LCModel.Instance.pPlayerCityVo;
    static MTMgr Battle => MTMgr.Instance;
    static PersonVo Hero(int id) => PersonModel.Instance.GetPerson(id);
    static MTMonsterItem Monster => Battle.pBattleMgr.pAllMonsters[0];
    static MTHeroItem Fighter => Battle.pHeroMgr.GetHeroList()[0];
    static bool IsFighterOnTop() => Fighter == Battle.pHeroMgr.GetHeroList().MaxBy(static hero => hero.GetBasicSortingOrder());
    static int BakeryId() => City.GetBuildingVoListByConfigID(Bakery)[0].pObjID;
    static MainCityDragCtrl Eye => MainCityDragCtrl.Instance;
    static Node CityNode => LCMgr.Instance.pMainCityCtrl.Node;
    static string IslandPlaces() => Tools.Commands.Run("seaIslandPrintAll").Text;
    bool Cheats(Cheats cheats) => OnServer(player => player.Battle.Session.Cheats == cheats);

    static List<MTBuffVo> BoardBuffs()
    {
        List<MTBuffVo> buffs = [];
        Battle.pBuffMgr.GetBuffVoListOnBoard(allBuffs: true, buffs);
        return buffs;
    }

    static void CopyCityMap()
    {
        var data = MapFiles.Read<LCMapSo.Data>(LCDefines.CITY_MAP_PATH, "0");
        data.mapID = 1;
        LCConfig.Instance.Replace(new(data));
    }

    Dictionary<string, Case[]> Scenes => new()
    {
        ["player"] =
        [
            Does($"item add {Wood} 7000", () => ShownCount(Wood) >= 7000),
            Refused("item add 999999999 1", "没有道具"), Refused($"item add {Wood} many", "参数有误"), Refused("item add", "参数有误"),
            Refused("no such thing", "未知的GM指令"), Refused("Client showCharID", "未知的GM指令"), Refused("client noSuchThing", "未知的客户端指令"),
            Does("item clear", () => ShownCount(Wood) == 0),
            Does("client getAllItems",
                () => BagConfig.Instance.GetItemConfigList((int)TableItemTypeEnum.equip).TrueForAll(i => ShownCount((int)i.id) > 0)),
            Does("money add 0 90000", () => User.GetMoneyCountByType(MONEY_TYPE.Gold) >= 90000),
            Does("score add 1 900", () => User.GetMoneyCountByType(MONEY_TYPE.CampPower) >= 900),
            Does("exp level 7", () => User.Exp >= 7),
            Changes("onlinereward setts 30", s => s.OnlineTime >= 30 * 60_000), Changes("online add 10", s => s.OnlineTime >= 40 * 60_000),
            Resets("onlinereward reset", s => s.OnlineRewards = 1, s => s.OnlineRewards == 0),
            Opens("client UIOpenPage OnLineRewardUI", nameof(OnLineRewardUI)),
            Alters("client playerOnLineSetPlayTime 0", () => All<OnLineRewardItemNew>()[1].filling.LocalScale),
            Resets("time zero", s => s.ChargedToday = 1, s => s.ChargedToday == 0),
            Refused("client playerOnLineSetPlayTime soon", "参数有误"),
            Does("set starTime 1800000000000", () => OnServer(p => p.Realm.State.Opened == 1800000000000)),
            Does("activity day 2", () => OnServer(p => p.Realm.State.Opened > 1800000000000)),
            Changes("mail add 港务局 标题 正文 60 102 5", s => s.Mails.Exists(mail => mail is { Title: "标题", Life: 60_000 } && mail.Items[102] == 5)),
            Changes("charge 6", s => s.ChargedToday == 6),
            Does("account minutes 30", () => Tour.Find("MainUI/fcm_timerObj")),
            Does("account mode 0", () => OnServer(p => p.Realm.State.Accounts.GetValueOrDefault(p.State.Account)?.Mode == 0)),
            Does("task addtask 1003", () => TaskModel.Instance.pCurrentTaskID == 1003),
            Does("task finishtask 1003", () => TaskModel.Instance.CurrentShowTask.isFinish),
            Does("task clearandaddtask 1003", () => !TaskModel.Instance.CurrentShowTask.isFinish),
            Does("client taskFinishMainTask", () => TaskModel.Instance.CurrentShowTask.isFinish),
            Resets("task re_daily", s => s.Tasks.Day.Start[-1] = 1, s => !s.Tasks.Day.Start.ContainsKey(-1)),
            Says("client showAllTask", "--- TaskDaliy ---"),
            Does("task settitle 2", () => TaskModel.Instance.pCurTaskTitleLevel == 2),
            Says("client showCharID", "charID【"), Says("client printDebugInfo", "gameState: MainCity"),
            Says("client printSomePath", "persistentDataPath: "),
            Says("client Numdispose 864000", "864,000"), Says("client printObjectPoolStats", "LCCityBuildingVo: "),
            Refused("client miscTempFunc", "没有临时调用"), Says("client chatChannel", "0：世界"), Says("client sendChat 0 abc 1", "abc_1"),
            Does("client upToEighteen", () => LoginSystem.Instance.Acc_mode == UserAccMode.Autonym_18),
            Does("client earnMoneyChange 4321", () => User.serverHighData.MaxAddWealth == 4321),
            Does("client setPreferServerID 3", () => PrefsManager.Instance.GetInt(PrefsType.PreferServerID) == 3),
            Does("client logSpecificOperation local", () => Store.GetText(GlobalConfig.JUST_ONCE_SPECIFIC_OPERATION_KEY) == "2"),
            Does("client logSpecificChannel shop", () => Store.GetText(GlobalConfig.JUST_ONCE_SPECIFIC_CHANNEL_KEY) == "shop"),
            Does("client setTargetFrameRate 5", () => App.TargetFrameRate == 10),
            Does("client TIMESCALE  2", () => Clock.Scale == 2), Refused("client timeScale -2", "大于0"),
            Does("client timeScale", () => Clock.Scale == 1),
            Refused("client findNewAccount tester 1", "请在登录界面"),
            Does("item plenty", () => ShownCount(Ticket) >= 30),
            Does("client accountLogout", () => GameStageManager.GameState == EGameState.Login),
            Does("client setCharID 77", () => User.UID == 77),
        ],
        ["functions"] =
        [
            Changes("ladder setopen 1", s => s.Functions.Contains((int)TableOpenFuncEnum.LadderPvp)),
            Does("openFunc open Person", () => OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.Person)),
            Changes("client openFuncAll", s => s.Functions.Count == TableDataManager.GetAll<TableOpenFunc>().Count),
            Says("client openFuncPrintAll", "勇士"),
            Opens("client jumpToSystem {0}", nameof(BagUI)) with { Number = () => (int)JumpManager.E_JumpType.BagUI },
            Does("client UICloseCurrentPage", () => !Pages.isOpenPage(nameof(BagUI))),
            Does("client playGuide 1001", () => GuideManager.Instance.GetDoingGuideID() == 1001), Says("client showGuide", "正在引导【1001】"),
            Does("client controlCloseStory", () => !GuideManager.Instance.IsPanelStroyShow()),
            Does("client controlCloseGuide", () => !GuideManager.Instance.IsGuiding()),
            Does("client blink hightLightOn 1 0 0 200 200", () => ScreenHighlightHelper.Instance.Color.A > 0),
            Does("client controlCloseScreenHightLightCutOff", () => ScreenHighlightHelper.Instance.Color.A == 0),
            Says("client triggerGuidePrintAll", "引导【4001】：引导完成"),
            Does("client triggerGuideRemove 4001", () => !GuideManager.IsEventTriggerGuideSaved(4001)),
            Does("client triggerGuideClear", () => !GuideManager.IsEventTriggerGuideSaved(4009)),
            Says("client startUpAdd client  showCharID", "[0]: client showCharID"), Says("client startUpInsert 0 exp add 1", "插入成功：[0]: exp add 1"),
            Says("client startUpModify 0 exp add 2", "修改成功：[0]: exp add 2"), Says("client startUpEnable 0 0", "[0]: False"),
            Says("client startUpPrintAll", "0: <color=#FF0000>exp add 2"), Refused("client startUpRemove 2", "没有这条"),
            Does("client startUpRemove", () => StartUpMgr.Instance.Commands is [("client showCharID", true)]),
            Does("client startUpClear", () => StartUpMgr.Instance.Commands is []),
            Says("client protocolReplay 0", "下次启动时回放"),
            Says("client protocolPrintReplayList", "序号【1】"), Says("client protocolPrintReplayListVerbose", "文件："),
            Refused("client protocolReplayByName ../store", "没有这条"), Says("client protocolReplayByNameAlways", "已取消回放"),
            Refused("client protocolJumpToIndex 3", "没有在回放"),
            Alters("client protocolReplayResetPos", () => ProtocolRecorderCtrl.Instance._tsfPanel.AnchoredPosition,
                () => ProtocolRecorderCtrl.Instance._tsfPanel.AnchoredPosition = default),
            Does("client addTestReturn 100", () => GMTestReturnHelper.IsReturn((GMTestReturnHelper.E_TestType)100)),
            Does("client addTestReturn 7", () => GMTestReturnHelper.IsReturn((GMTestReturnHelper.E_TestType)7)),
            Says("client printTestReturn", "SeaBattleUI_OnShow_1, 7, "),
            Does("client removeTestReturn 7", () => !GMTestReturnHelper.IsReturn((GMTestReturnHelper.E_TestType)7)),
            Does("client clearTestReturn", () => !GMTestReturnHelper.IsReturn((GMTestReturnHelper.E_TestType)100)),
        ],
        ["screen"] =
        [
            Opens("client UIOpenPage BuildingBusinessUI2022", "BuildingBusinessUI2022"), Says("client UIPrintAll", "【BuildingBusinessUI2022】"),
            Does("client UIClosePage BuildingBusinessUI2022", () => !Pages.isOpenPage("BuildingBusinessUI2022")),
            Refused("client UIOpenPage NoSuchUI", "没有界面"), Opens("client UIOpenPageWith ItemTipPanel 112", nameof(ItemTipPanel)),
            Does("client UISetBGColor 102030", () => Screen.Background.G == 0x20),
            Does("client UISetBGColor 000000", () => Screen.Background.G == 0),
            Opens("client showItemAwardUI 3", nameof(CommonItemRewardUI)), Closes(nameof(CommonItemRewardUI)),
            Opens("client chapterRevenue 2 50", nameof(CommonItemRewardUI)), Refused("client chapterRevenue 奖励个数 经验", "参数有误"),
            Opens($"client flyItem 1 {Wood} 1", nameof(FlyItemUI)), Opens("client flyItem 5 101 9", nameof(CoinFlyUI)),
            Refused($"client flyItem 6 {Wood} 1", "没有这种道具对应的货币类型"), Does("client hpChange 1 4321", () => Shows("4321")),
            Opens("client showSpriteList ItemIcon", nameof(MiscSpritePreviewUI)), Closes(nameof(MiscSpritePreviewUI)),
            Does("client effectCreateByEffectID 6 5000", () => Tools.Commands.EffectCount == 1),
            Does("client effectCreateByResID 270348", () => Tools.Commands.EffectCount == 2),
            Refused("client effectCreateByEffectID 999999", "没有这个特效"), Does("client effectClearTestEffect", () => Tools.Commands.EffectCount == 0),
            Opens("client UIOpenPage UniqueGetPop", nameof(UniqueGetPop)), Refused("client playClip UniqueGetPop show", "UniqueGetPop_show、"),
            Does("client playClip UniqueGetPop UniqueGetPop_show", () => HasHeard("动画回调触发：30")), Closes(nameof(UniqueGetPop)),
            Does("client testReturnHideMainUI", () => Tour.Find("MainUI") == null), Does("client testReturnShowMainUI", () => Tour.Find("MainUI")),
            Refused("client sendmsgint EVENT_GM_DEBUG_UPDATE 1", "没有带1个整数参数"),
            Does("client sendmsgint EVENT_STORY_SHOW {0}", () => GuideManager.Instance.IsPanelStroyShow(),
                () => TableDataManager.GetAll<TableStoryDialog>()[0].id),
            Does("client controlCloseStory", () => !GuideManager.Instance.IsPanelStroyShow()),
            Opens("client mtRetUI 0 3 50", nameof(MatchThreeResultUI)), Closes(nameof(MatchThreeResultUI)),
            Opens("client mtRetUI 2", nameof(MatchThreeResultUI)),
            Alters("client pvpRankRet 2 1 10", () => PvpRankResultPanelCtrl.Instance._textRankName.Text),
            Does("client pvpRankBlockSystem 1", () => PvpRankSystem.Instance.pTestMissServerProtoc),
        ],
        ["heroes"] =
        [
            Does($"hero add {Captain}", () => Hero(4) != null), Does("waiter setstar 4 7", () => Hero(4).star == 7),
            Does("waiter setlevel 4 25", () => Hero(4).GetCurLevel() == 25), Refused("waiter setlevel 99 25", "没有这位勇士"),
            Does("waiter setskill 4-2001", () => OnServer(p => p.Fighter(p.Hero(4)).WaiterSkills is [2001])),
            Refused("waiter setskill 4-1|x", "没有这个技能"),
            Says("client showPersonList", "4("), Opens("client personOpenStatsUI 4", nameof(PersonStatsUI)),
            Does("waiter AllWaiterCreatAndSetStarLevel 5 20", () => Hero(20)?.GetCurLevel() == 20),
            Changes("client personUpToFight 20 3", s => s.Teams[0][3] == 20),
            Does("waiter GmClearAllWaiter", () => PersonModel.Instance.GetPersonList().Count == 4),
            Changes("hero team 30", s => s.Teams[0][4] > 0),
            Does("skillfolder fulljobskill 700105", () => ShownCount(Outfit.GreenManual) == 1),
            Does("gear all", () => ShownCount(Outfit.DragonHat) == 1),
            Does("mount all", () => RideConfig.Instance.GetRideList().Count > 0),
            Changes("towerchallenge set 5", s => s.Challenges.Tower.Cleared == 5),
            Changes("towerchallenge reset", s => s.Challenges.Tower.Cleared == 0),
            Changes("towerdungeon set 2", s => s.Challenges.College.Cleared == 2),
            Changes("towerdungeon setstar 3", s => s.Challenges.College.Results.Sum(result => result.Stars()) == 6),
            Resets("towerdungeon resetstarreward", s => s.Challenges.College.Claimed.Add(1), s => s.Challenges.College.Claimed.Count == 0),
            Changes("towerdungeon reset", s => s.Challenges.College.Results is []),
            Changes("instancesingle set 3", s => s.Challenges.LoneDefence.Cleared == 3),
            Changes("instancemultiple set 2", s => s.Challenges.TeamDefence.Progress.Values.Any(held => held.Round == 2)),
            Does("boss addBossPerson", () => PersonalBossModel.Tickets == 1),
            Resets("boss refreshBossTask", s => s.Challenges.PersonalBoss.UsedToday = 2, s => s.Challenges.PersonalBoss.UsedToday == 0),
            Does("ladder set_grade_level 3 1 10", () => OnServer(p => LadderStanding.At(p.LadderPoints()) == new LadderStanding(3, 1, 10))),
            Does("ladder points 5", () => OnServer(p => p.LadderPoints() == 5)),
            Does("arena place 3", () => OnServer(p => p.Realm.State.ArenaRooms.IndexOf(p.State.Id) == 2)),
            Refused("dungeon addtalent 1", "请先进入迷宫"), Changes("maze start", s => s.Maze != null),
            Changes("dungeon addtalent 1", s => s.Maze.Talents is [1]),
            Changes("dungeon cleartalent", s => s.Maze.Talents is []), Changes("maze to 1 1", s => s.Maze.Chapter == 1),
            Changes("dungeon reset", s => s.Maze == null),
            Does("rich tochapter 1", () => GameStageManager.GameState == EGameState.Chapter), Changes("rich throw 3", s => s.Dice.Step == 3),
        ],
        ["city"] =
        [
            Does($"build add {Bakery}", () => City.GetBuildingVoListByConfigID(Bakery).Count == 1),
            Says($"client cityBuildingCount {Bakery}", "建筑数量：1"),
            Says("client cityPrintAll", "building touch Count: 2"),
            Says("client cityBuildingCreateSuggestGridID 101", "建筑位置gridID："), Says("client cityBuildingIsCanBuilding 101", "可建造"),
            Opens("client blink cityFocusBuilding {0}", "BuildingBusinessUI2022") with { Number = () => BakeryId() },
            Does("client UICloseCurrentPage", () => !Pages.isOpenPage("BuildingBusinessUI2022")),
            Walks("client buildingOneRefugee -1 -1 -1 3", 1), Walks("client buildingRefugee {0} 3 0.01", 3) with { Number = () => BakeryId() },
            Does("client cityCameraFarNearSwitch 0.1", () => MainCityDragCtrl.Instance is var eye && eye.GetZoom() == eye.GetZoomRange().X),
            Does("client cityCameraFarNearSwitch", () => MainCityDragCtrl.Instance is var eye && eye.GetZoom() == eye.GetZoomRange().Y),
            Does("client blink cityFocusMainCityCenter", () => Eye.GetPos() == LCMgr.Instance.pMainCityCtrl.GetWorldPos()),
            Does("client blink cityTestUpdateMainCity", () => All<LCGridRoadItem>().Exists(road => road._spriteRenderer.Sprite.Name.Contains("Lane")))
                with { Given = () => CityMapConfig.Instance.pBasicConfigVo.pBasicInfo.pEnableRoadLane = true },
            Alters("client cityDayModeSwitch", () => CityMapModel.Instance.pDayMode),
            Does("build buildremove {0}", () => City.pBuildings.Count == 1, () => BakeryId()), Refused("build buildremove 1", "无法拆除"),
            Changes("client cityRemoveAllRoad", s => s.City.Roads.Count == 0), Changes("build openroadto 2", s => s.City.Roads.Count > 0),
            Changes("client cityGetAllFloor", s => s.City.Grids == CityPlan.Home.Count - CityPlan.Home.Offset),
            Does("client cityGetAllBuildMaterial", () => ShownCount(101) > 1_000_000),
            Does("client cityCreateAllBuilding 1", () => City.pBuildings.Count == TableDataManager.GetAll<TableBuilding>().Count),
            Does("client cityRemoveAllBuilding", () => City.pBuildings.Count == 1), Does("city fill 3", () => City.pBuildings.Count > 1),
            Does("client cityDOIT", () => City.pBuildings.Count > 40),
            Refused("client citySpecificVersion", "没有城市地图1"),
            Does("client citySpecificVersion", () =>
                City.GetMapSo() == LCConfig.GetLCMapSo(1) && CityNode.ActiveInScene) with { Given = CopyCityMap },
            Does("client citySpecificVersion 0", () => City.GetMapVersion() == 0),
            Does("client testReturnHideCity", () => !LCMgr.Instance.pMainCityCtrl.Node.ActiveInScene),
            Does("client testReturnShowCity", () => LCMgr.Instance.pMainCityCtrl.Node.ActiveInScene),
            Does("client testReturnHideWaterRoot", () => !LCMainCtrl.Instance._tsfWater.Active),
            Does("client testReturnShowWaterRoot", () => LCMainCtrl.Instance._tsfWater.Active),
            Does($"client blink cityCreateOtherCity {Cast.FirstId}", () => LCMgr.Instance.pLCStage == LCMgr.E_LCStage.otherCity),
            Does("client cityBlockSystem 1", () => LCPlayerSystem.Instance.pTestMissServerProtoc),
        ],
        ["sea"] =
        [
            Refused("client seaIslandBackPrevCapter", "没有上一章"), Does("island tochapter 303", () => SeaModel.Instance.pCurChapter == 3),
            Changes("island refreshFogEvent", s => s.Sea.FogEvents.Count == 3), Refused("client jump 2", "请先打开海域总览"),
            Opens("client UIOpenPageWith SeaChapterMainUI", nameof(SeaChapterMainUI)),
            Does("client jump 1 0.1 0", () => SCMgr.Instance.pMapDragCtrl is var eye && eye.GetZoom() == eye.GetZoomRange().X),
        ],
        ["prototype"] =
        [
            Refused("client sea3DBounceTest", "请先进入"),
            Does("client sea3DBounceTest", () => All<Sea3DCellItem>().Exists(cell => cell.Height > 0))
                with { Given = () => game.Do("sea3d\nwait Sea3DUI\ngone MapLoadingUI") },
            Does("client sea3DPhysEnableTest 1", () => Sea3DMgr.Instance.Islands.TrueForAll(island => island.IsPhysEnable)),
        ],
        ["third chapter"] =
        [
            Opens("client cityDirectEntrySeaIsland", nameof(SeaMainUI)),
            Says("client seaIslandPrintAll", "当前章：3"), Alters("client seaIslandResetNPCIslandPos", IslandPlaces),
            Opens("client blink mtRequestIslandEvent 303", nameof(SeaBattleUI)), Closes(nameof(SeaBattleUI)),
            Says("client blink mtReopenSeaBattleUI", "副本ID：1033"), Closes(nameof(SeaBattleUI)),
            Does("client seaIslandBackPrevCapter", () => LCMgr.Instance.pCurNPCIslandChapter == 2),
            Opens("client seaIslandTestCrossChapter", nameof(SeaWorldMapUI)),
        ],
        ["world"] =
        [
            Refused("campfinca lostPlot", "请先加入联盟"), Does("camp choose 1", () => CampModel.Instance.pSelfCampID == 1),
            Does("alliance office 2", () => OnServer(p => p.Office() == 2)),
            Alters("alliance merit 10", () => OnServer(p => p.Membership().Contribution)),
            Changes("farm plots 2", s => s.World.Farm.Plots.Count == 5),
            Alters("farm hurry 10", () => OnServer(p => p.State.World.Farm.Collected)),
            Changes("campfinca lostPlot", s => s.World.Farm.Plots.Count == 3),
            Resets("campbattle clearnum", s => s.World.Today.TeamsLed = 2, s => s.World.Today.TeamsLed == 0),
            Does("camp camp_boss_end", () => OnServer(p => p.Realm.State.BeastGoneOn > 0)),
            Does("camp camp_boss_start", () => OnServer(p => p.Realm.State.BeastGoneOn == 0)),
            Resets("worldbattle resetboss", s => s.World.BossDay = 1, s => s.World.BossDay != 1),
            Does("client cCampStartLine {0} 1 0 1 2 999", () => OnServer(p => p.MarchesOf().Any()),
                () => TableDataManager.GetAll<TableNWResPointInfo>()[0].id),
            Says("client showCampLine", "1: 线ID"), Does("world hurry", () => OnServer(p => p.MarchesOf().First().State == Line_State.LineWait)),
            Does("worldbattle resetall", () => OnServer(p => p.MarchesOf().First().State == Line_State.LineReward)),
            Does("client cCampLineReward {0}", () => OnServer(p => !p.MarchesOf().Any()), () => OnServer(p => p.MarchesOf().First().Id)),
            Says("client cCampMemberAllData 101001 101002", "请求目标数据：101001, 101002, "), Changes("farm raid", s => s.World.Raids.Count == 1),
            Alters("world race", () => OnServer(p => p.Realm.State.Marches.Count)),
            Does("trade sail", () => OnServer(p => p.State.Trade.Tasks.Exists(task => task.Crew.Count > 0))),
            Changes("campfinca falseManyFight {0}", s => s.World.Mass?.Members.Count == 3,
                () => OnServer(p => p.Realm.Cast.Members.First(other => other.AllianceId() == 2).State.Id)),
        ],
        ["battle"] =
        [
            Refused("set GmMode StoneKill", "不在战斗中"), Refused("client findPath", "路径测试，请先进入三消"), Says("battle battlestatis 2", "2场"),
            Says("client mtMatchStatistics 20", "<color=#FFFB00>20</color> 次"), Says("client mtSpecialTypeInfo", "1：炸弹"),
            Says("client mtProtocolColorSet add_buff ff8800", "<color=#ff8800>"), Says("client mtProtocolColorPrintAll", "<color=#ff8800>"),
            Says("client mtProtocolColorRemove add_buff", "移除自定义颜色成功"), Says("client mtProtocolColorClear", "清空自定义颜色成功"),
            Does("client mtSetClientSeed 42", () => Battle.gmDebugSeed == 42),
            Does("battle begin 1011 3 100", () => Battle is { pRunning: true, pRandom.pSeed: 42, gmDebugSeed: 0 } && Battle.IsFree()),
            Says("client mtShowBasicInfo", "smID: "), Says("client mtReadCheck", "格子：【】"), Says("client mtShowStatisticInfo", "最大连消次数: 0"),
            Does("set GmMode StoneKill", () => Cheats(Rules.Cheats.StoneKill)), Does("set GmMode Clear", () => Cheats(Rules.Cheats.Clear)),
            Does("set GmMode SkillKill", () => Cheats(Rules.Cheats.SkillKill)), Does("set GmMode Clear", () => Cheats(Rules.Cheats.Clear)),
            Does("set GmMode SkillMiss", () => Cheats(Rules.Cheats.SkillMiss)),
            Does("battle owner_full_power", () => Fighter.GetEntityVo().IsFullRage()),
            Does("client mtStealEnergy {0}", () => Fighter.GetEntityVo().pRage == 0, () => $"{Fighter.GetUUID()} {Monster.GetUUID()}"),
            Says("client mtPrintStats {0}", "configID: 1", () => Fighter.GetSMID()), Refused("client mtPrintStats 99", "没有这个单位"),
            Does("client mtHeroOnTop {0} 1", IsFighterOnTop, () => Fighter.GetSMID()),
            Does("client mtHeroOnTop {0}", () => !IsFighterOnTop(), () => Fighter.GetSMID()),
            Does("client mtPassiveSkillAdd 102", () => Fighter.GetEntityVo().GetBuffs().Any(buff => buff.pBuffID == 102)),
            Says("client mtPassiveSkillShow", "【飘忽如风, 】"), Says("client mtPassiveSkillClear", "列表【】"),
            Does("client blink mtActionAddBuff person {0} 101 3 1", () => Monster.GetEntityVo().GetBuffs().Any(), () => Monster.GetSMID()),
            Does("client blink mtActionAddBuff board {0} 101 3 1", () => BoardBuffs().Count == 1, () => Fighter.GetSMID()),
            Says("client mtShowBuffInfo", "棋盘:</color> buff列表：\n\t"), Says("client reloadConfig", "重新加载配置"),
            Does("client controlCloseMTGuide", () => MTGuideMgr.Instance.pActiveGuide == null)
                with { Given = () => MTGuideMgr.Instance.ForcePlayGuide(MTGuideModel.Instance.pGuideDic.GetAt(0).Value) },
            Does("client blink mtHordeChangeColor {0} 4", () => Battle.pBattleMgr.pAllMonsters.Any(m => m.GetHP() == 122), () => Monster.GetSMID()),
            Does("client blink mtRefreshHorde {0} 20110", () => Battle.pBattleMgr.pAllMonsters.Any(m => m.GetPersonOrMonsterID() == 20110),
                () => Monster.GetSMID()),
            Does("client blink mtSummonHorde 20106 3 0", () => Battle.pBattleMgr.pAllMonsters.Any(m => m.GetPersonOrMonsterID() == 20106)),
            Refused("client blink mtSummonHorde 7 1", "未找到怪物【7】"),
            Does("client mtElementConvert 0 0 2 1", () => Battle.GetGrid(0, 0).GetData().pSpecialType == E_Stone_Effect.TypeBomb),
            Says("client findPath 9", "路径测试：("),
            Does("client mtAllElementSwitchColor 3", () => MTHelper.AllCells.All(cell => Battle.GetGrid(cell).GetElementID() == 3)),
            Does("client mtRandomChangeSpType 2",
                () => MTHelper.AllCells.Any(cell => Battle.GetGrid(cell).GetSpecialType() == E_Stone_Effect.TypeMagnet)),
            Does("client blink mtGuidePopMsg {0} 你好呀 2", () => Shows("你好呀"), () => Monster.GetSMID()),
            Does("client blink mtGuideUIMiddlePop 看这里", () => Shows("看这里")),
            Does("client mtMultiKill 20110 3", () => Battle.pUIMiscCtrl.IsMultiKillInfoRunning()),
            Alters("client mtUISetPos 0 50 0 0.2", () => Pages.GetUIPage<MatchThreeUI>().view.uiCtrl.Box.Pivot),
            Does("client mtSetWTF 1", () => Battle.pWTFMode), Does("client mtRemainTurnDebug 1", () => Battle.pBuffRemainTurnDebug),
            Does($"client blink mtSummonAlliance {Captain}", () => Battle.pHeroMgr.GetHeroList().Count == 6),
            Does("client mtBlockSystem 1", () => MTSystem.Instance.pTestMissServerProtoc), Sends("client mtSendEmptyFightOpr", GAME.G_CMFightOpr),
        ],
        ["battles"] =
        [
            Does("client mtQuickFightStart", () => Battle.pRunning), Opens("battle lose", nameof(MatchThreeResultUI)),
            Sends("client mtRequestReplayList", GAME.G_CMFightRecordList), Closes(nameof(MatchThreeResultUI)),
            Does("client mtReplay {0}", () => Battle.pReplayMode, () => OnServer(player => player.State.Replays[^1].Id)),
        ],
        ["ladder"] = [Does("fight pvpfight", () => Battle is { pRunning: true, pFightType: E_Fight_Type.FightFightPvp }),
            Opens("battle win", nameof(MatchThreeResultUI))],
        ["on and on"] =
        [
            Changes("hero team 60", s => s.Teams[0][4] > 0),
            Does("client mtStartContinueKill", () => OnServer(player => player.IslandsBeaten(1) >= 2)),
            Does("client mtStopContinueKill", () => !Battle.IsGMContinueKillMTRoutineRunning()),
        ],
    };

    [Theory]
    [InlineData("player"), InlineData("functions"), InlineData("screen"), InlineData("heroes"), InlineData("city"), InlineData("sea")]
    [InlineData("third chapter"), InlineData("prototype")]
    [InlineData("world"), InlineData("battle"), InlineData("battles"), InlineData("ladder"), InlineData("on and on")]
    public void Each_command_does_what_it_says(string scene)
    {
        if (scene == "functions")
        {
            // The first start leaves a recording.
            game.Skip(TimeSpan.FromSeconds(5));
            game.Restart();
            game.EnterAsNewPlayer();
        }
        else game.EnterCity();
        game.Pass(1, frame: .1f);
        if (scene == "functions") Array.ForEach([4001, 4009], GuideManager.Instance.SaveEventTriggerGuide);
        LoginSystem.Instance.Acc_mode = UserAccMode.Autonym_15;
        if (scene == "third chapter")
        {
            game.Do("gm island tochapter 3 2");
            game.LogInAgain();
        }
        List<string> faults = [.. Scenes[scene].SelectMany(row => Try(row).Select(fault => $"{row.Line}: {fault}"))];
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    IEnumerable<string> Try(Case row)
    {
        row.Given?.Invoke();
        if (row.Effect?.Invoke() == true) yield return "its effect is there before it";
        heard.Clear();
        var result = Tools.FullCmd(string.Format(row.Line, row.Number?.Invoke()));
        bool HasEffect() => row.Effect?.Invoke() != false;
        bool wasThereAtOnce = HasEffect();
        game.Pass(.2f, frame: .1f);
        for (int i = 0; i < row.Patience && !wasThereAtOnce && !HasEffect(); i++) game.Step(.1f);

        var refusal = result.IsDone ? heard.Find(line => line.StartsWith(Notice)) : result.Text;
        if (row.IsRefused ? refusal?.Contains(row.Words) != true : refusal != null && !refusal.Contains(row.Words ?? "\0"))
            yield return $"the refusal is '{refusal}'";
        if (!wasThereAtOnce && !HasEffect()) yield return "it has no effect";
        if (row.Words != null && !HasHeard(row.Words)) yield return $"it does not say '{row.Words}' but '{result.Text}'";
        foreach (var problem in game.TakeProblems()) yield return problem;
    }

    [Fact]
    public void No_command_of_the_catalogue_or_the_parser_goes_untried()
    {
        static string Words(string line) => string.Join(' ', line.Replace("blink ", "").Split(' ').Take(2)).ToLowerInvariant();
        var tried = Scenes.Values.SelectMany(cases => cases).Select(row => Words(row.Line)).ToHashSet();
        var all = GMCatalogue.Build().AllCommands.Select(entry => entry.code).Concat(DebugCommands.Words.Select(word => $"client {word}"));
        Assert.DoesNotContain(all.Select(Words), words => !tried.Contains(words) && words != "charge ");
    }

    // ---- The entries that tables and the list of jumps make ----

    static List<GMTipVo> Generated(string words) =>
        [.. GMCatalogue.Build().AllCommands.Where(entry => entry.pClickTrigger && entry.code.StartsWith(words + " "))];

    static int NumberOf(GMTipVo entry) => int.Parse(entry.code.Split(' ')[^1]);

    void TryAll(IEnumerable<Case> cases) => Assert.Empty(cases.SelectMany(row => Try(row).Select(fault => $"{row.Line}: {fault}")).ToList());

    [Fact]
    public void Every_function_deployment_and_passive_skill_has_its_entry()
    {
        game.EnterAsNewPlayer();
        var functions = Generated("openFunc open").Select(entry => Changes(entry.code, s => s.Functions.Contains(NumberOf(entry))));
        TryAll(functions.Where(row => !row.Effect()));
        Assert.Equal(TableDataManager.GetAll<TableOpenFunc>().Count, OnServer(player => player.State.Functions.Count));
        TryAll(Generated("client logSpecificOperation").Select(entry =>
            Does(entry.code, () => entry.desc.StartsWith(Store.GetText(GlobalConfig.JUST_ONCE_SPECIFIC_OPERATION_KEY) + ". "))));
        game.Do("gm battle begin 1011 3 100\nfree");
        TryAll(Generated("client mtPassiveSkillAdd").Select(entry =>
            Does(entry.code, () => Battle.pHeroMgr.GetHeroList().SelectMany(hero => hero.GetEntityVo().GetBuffs())
                .Any(buff => buff.pBuffID == NumberOf(entry)))));
    }

    [Fact]
    public void Every_jump_leads_away_from_the_main_screen_or_is_refused()
    {
        game.EnterCity();
        game.Do("gm alliance join 1\ngm client cityCreateAllBuilding 1\nsleep 0.2");
        static bool IsAway() => Pages.GetCurrentFocusPage() is not (null or MainUI) || GuideManager.Instance.IsGuiding();
        List<string> stayed = [], refused = [];
        foreach (var entry in Generated("client jumpToSystem"))
        {
            bool isDone = Tools.FullCmd(entry.code).IsDone;
            for (int i = 0; i < 20 && isDone && !IsAway(); i++) game.Step(.1f);
            if (!IsAway()) (isDone ? stayed : refused).Add(entry.title);
            game.Step(.1f);
            GuideManager.Instance.StopGuide();
            Tools.DebugCmd($"jumpToSystem {(int)JumpManager.E_JumpType.MainUI}");
            game.Pass(.2f, frame: .1f);
            game.Until(() => !IsAway(), $"the main screen is back after {entry.title}");
        }

        // The jump to the world boss only checks its function.
        Assert.Equal(["MainUI", "NWorld_WorldBoss"], stayed);
        Assert.InRange(refused.Count, 1, 20);
    }

    // ---- Beside the table ----

    [Fact]
    public void A_blocked_system_takes_no_message_until_it_is_let_go()
    {
        game.EnterCity();
        game.Do($"gm client cityBlockSystem 1\ngm build add {Bakery}\nsleep 0.2\ngm client cityBlockSystem 0\ngm build add 101\nsleep 0.2");
        Assert.Equal((0, 1), (City.GetBuildingVoListByConfigID(Bakery).Count, City.GetBuildingVoListByConfigID(101).Count));
    }

    [Fact]
    public void On_the_login_page_nothing_is_sent_and_no_command_fails()
    {
        game.Until(() => LoginModel.Instance.GetSelectUrlVo() != null, "a server is chosen");
        string[] workThere = ["findNewAccount", "sendmsgint", "UIOpenPageWith"];
        var lines = Scenes.Values.SelectMany(cases => cases).Select(row => string.Format(row.Line, 1));
        Assert.All(lines.Where(line => !line.Split(' ').Intersect(workThere).Any()), line =>
        {
            heard.Clear();
            bool isDone = Tools.FullCmd(line).IsDone;
            game.Step();
            Assert.False(HasHeard(ZOLogType.pZOLogTypeNameList[(int)E_ZOLogType.protocol_send]) || isDone && !line.StartsWith("client "));
            Assert.Empty(game.TakeProblems());
        });
    }
}

public sealed class WithoutTheSwitchTests() : TesterTest(isOn: false)
{
    [Fact]
    public void Nothing_shows_and_client_and_server_refuse_every_command()
    {
        StartUpMgr.Instance.AddStartUpCmd("client setCharID 77");
        game.EnterCity();
        game.Do("key BackQuote\nsleep 1");
        Assert.Null(Tools.Overlay);
        Assert.False(Pages.isOpenPage(nameof(LogManager)) || ProtocolRecorderMgr.Instance.IsRecording || UserDataModel.Instance.UID == 77);

        var codes = GMCatalogue.Build().AllCommands.Select(entry => entry.code).ToList();
        heard.Clear();
        Assert.All(codes, code => Assert.Equal(CommandResult.Refusal("测试工具未开启"), Tools.FullCmd(code)));
        Assert.False(HasHeard($"{GAME.G_CMGmCmd}"));

        codes.ForEach(code => GMTools.SendGMString(code));
        game.Step();
        Assert.Equal(codes.Count, heard.Count(line => line == Notice + "服务器未开启GM指令"));

        game.Do("open RoleInfoNewUI\nsleep 0.4");
        var buttons = Scene.Roots.SelectMany(root => root.GetAllInChildren<ButtonScaler>());
        Assert.DoesNotContain(buttons, button => button.onClick == Tools.ToggleGMPanel);
    }
}
