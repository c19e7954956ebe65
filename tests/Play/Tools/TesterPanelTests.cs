namespace Yunfan.Tests;

public sealed class TesterPanelTests : TesterTest
{
    const string Open = "click Floating/GM\nwait Console\nsleep 0.1";

    public TesterPanelTests()
    {
        game.EnterCity();
        game.Pass(2, frame: .1f);
    }

    static string Row(int index) => $"listGMTips/{index}";

    [Fact]
    public void Commands_are_typed_picked_and_remembered()
    {
        game.Do($"shot tools-float\n{Open}\nshot tools-console");
        Type("inputCode", "money add 0 500");
        long before = UserDataModel.Instance.GetMoneyCountByType(MONEY_TYPE.Gold);
        game.Do("click Console/btnSend\ntext successCanvasGroup 发送成功\nclick Console/btnSend\nclick btnSendTenTimes\nclick inputCode\n"
            + "key Enter\nsleep 0.1");
        Assert.Equal(before + 13 * 500, UserDataModel.Instance.GetMoneyCountByType(MONEY_TYPE.Gold));

        // A folder: its way back, its three commands, then one for each function.
        game.Do($"click {Row(3)}\ntext {Row(0)} 功能开启\ntext {Row(4)} openFunc open 1\ntext btnBack 返 回\nclick {Row(1)}\nsleep 0.6\nshot tools-folder");
        Assert.Equal(["client openFuncPrintAll", "money add 0 500"], GMHistory.Lines());
        game.Do($"click {Row(0)}\ndrag listGMTips 0,700 0.2\nsleep 1.5\nclick {Row(21)}\nclick {Row(1)}\ntext inputCode money add 0 500\n"
            + "shot tools-history");
        game.Do("click Console/btnBack\nclick Console/btnBack\ntext btnBack 显 示\ngone listGMTips\nshot tools-console-hidden");

        Type("inputCode", "client blink showCharID");
        game.Do("click Console/btnSend\ngone Console\ngone SwitchRow");
    }

    [Fact]
    public void The_history_keeps_the_last_hundred()
    {
        for (int i = 1; i <= 101; i++) GMHistory.Add($"c{i}");
        Assert.Equal((100, "c101", "c2"), (GMHistory.Lines().Count, GMHistory.Lines()[0], GMHistory.Lines()[^1]));
    }

    [Fact]
    public void Items_are_filtered_and_given()
    {
        game.Do($"{Open}\nclick {Row(0)}\nclick dropDownMainType/Bar\nsleep 0.4\nshot tools-items\nclick dropDownMainType/Choice#3\nsleep 0.3");
        Type("inputItemSearch", "10101");
        game.Do($"key Enter\nsleep 0.1\nclick btnGetAll\nclick {Row(0)}\nsleep 0.1");
        var given = OnServer(player => player.State.Items.Where(item => item.Template / 10 == 10101).Select(item => item.Template).ToList());
        Assert.Contains(101018, given);
        Assert.DoesNotContain(101016, given);      // of another main type
        Assert.True(HasHeard("item addmore") && HasHeard("item add 10101"));
    }

    [Fact]
    public void Cells_show_the_ids_of_their_items_in_debug_mode()
    {
        game.Do($"gm item add 101018 50\n{Open}\nclick toggleDebug\nclick SwitchRow/Prev\nclick MainUI/btnBag\nsleep 0.5\n"
            + "text BagUI 101018\nshot tools-ids");
        Tools.pGMDebug = false;
        game.Do("click BagUI/Pieces\nclick BagUI/Goods\nsleep 0.3\ngone TestIdShow");
    }

    [Fact]
    public void The_big_lucky_button_opens_a_fresh_account_once()
    {
        game.Do($"{Open}\nclick btnFishPoint\nclick btnBigFishLucky\ntext successCanvasGroup lucky dog.\nsleep 3");
        Assert.True(PersonModel.Instance.GetPersonList().Count > 20 && CampModel.Instance.HasCamp);
        Assert.Equal(SeaConfig.Instance.pMaxChapter, SeaModel.Instance.pCurChapter);
        game.Do("click btnFishLucky\ntext successCanvasGroup sorry! old man.");
    }

    [Fact]
    public void The_floating_button_is_dragged_hidden_and_brought_back_by_the_log_panel()
    {
        var body = Tour.Find("FloatBody");
        game.Do("drag Grip 200,0 0.3");
        Assert.InRange(body.Box.AnchoredPosition.X, 150, 200);
        game.Do("hold Floating/GM 1.2\nclick HideFloat\ngone FloatBody\nkey BackQuote\nwait LogManager\nwait FloatBody");
        Tools.DebugCmd("printDebugInfo");
        game.Do("click LogManager/btnRefresh\ntext LogManager/list gameState\nclick btnMenu\nsleep 0.2\nshot tools-log\nclick btnMenu");
        Type("inputFilter", "GAMESTATE");
        game.Do("click btnFilter\nsleep 0.1\ntext LogManager/list/0 gameState\nclick LogManager/btnClear\nclick btnMenu\nsleep 0.2");
        game.Do("click btnVerboseSettingSwitch\nclick Switches/0\nshot tools-verbose");
        Assert.True(GMVerboseLog.IsVerboseLog(GameDefines.E_SystemID.Guide));
        game.Do("click btnClearAndCloseVerboseAllData\ngone Switches/0/Tick\nclick btnLogPanelSwitch\nclick btnMenu\n"
            + "click LogManager/btnGM\nwait Console");
        game.Do("click SwitchRow/Prev\ngone SwitchRow");
    }

    [Fact]
    public void Three_fingers_open_the_log_but_both_buttons_of_the_mouse_do_not()
    {
        Touch(0, Pointer.SecondButton);
        Assert.False(IsOpen(nameof(LogManager)));
        Touch(0, 1, 2);
        Assert.True(IsOpen(nameof(LogManager)));

        void Touch(params int[] fingers)
        {
            foreach (int finger in fingers) Pointer.Press(Screen.Size / 2, finger);
            game.Pass(.2f);
            foreach (int finger in fingers.Reverse()) Pointer.Cancel(finger);
            game.Pass(.2f);
        }
    }

    [Fact]
    public void The_city_camera_is_tuned()
    {
        game.Do($"{Open}\nclick SwitchRow/Next\ntext Tuning MainUI\nclick Tuning/0/Slide\nshot tools-tuning");
        Assert.Equal(5, MainCityDragCtrl.Instance._inertiaTime, tolerance: .1);
        Type("Tuning/0/Max", "3");
        Assert.Equal(3, MainCityDragCtrl.Instance._inertiaTime);
        Assert.Equal(CityMapConfig.Instance.pBasicConfigVo.pZoomInfo.pCityZoomStrength, float.Parse(TextOf("Tuning/4/Now")));
    }

    [Fact]
    public void The_camera_writes_its_traces_while_their_switches_are_on()
    {
        void Pinch()
        {
            Pointer.Press(new(300, 500), finger: 1);
            Pointer.Press(new(420, 500), finger: 2);
            game.Pass(.05f);
            Pointer.Move(new(480, 500), finger: 2);
            game.Pass(.05f);
            Array.ForEach([1, 2], finger => Pointer.Release(new(400, 500), finger));
            game.Do("sleep 0.1");
        }
        game.Do("sleep 0.1");
        Pinch();
        Assert.False(HasHeard("verbose"));
        GMVerboseLog.ToggleVerboseLogImpl(GameDefines.E_SystemID.MapDragCtrl_zoom);
        GMVerboseLog.ToggleVerboseLogImpl(GameDefines.E_SystemID.MapDragCtrl_calRatio);
        Pinch();
        Assert.Equal((true, true), (HasHeard("newZoom: "), HasHeard("pixelPosToWorldPos: ")));
    }

    [Fact]
    public void A_jump_to_a_kind_of_building_is_followed()
    {
        const int LowestHall = (int)JumpManager.E_JumpType.BuildingUpStart + 1000 + GameDefines.BuildingID_201;
        game.Do($"{Open}\nclick SwitchRow/Next\nclick SwitchRow/Next");
        Type("inputCode_jump", $"{LowestHall}");
        game.Do("click btnSend_jump\nwait MunicipalHallMainUI");
    }

    [Fact]
    public void Any_guide_plays_and_the_others_are_given_back()
    {
        var undone = GuideConfig.Instance.GetGuideHelp(1002);
        undone.SetGuideStateEnum(GuideConfig.GuideStateEnum.Undone);
        var before = GuideConfig.Instance.GetSettingInfo();
        game.Do($"{Open}\nclick SwitchRow/Next\nclick SwitchRow/Next");
        Type("inputCode_task", "1001");
        game.Do("click btnSend_task\ntext Trials/btnGuideSwitch 禁用引导\nsleep 0.5\nshot tools-guides");
        Assert.True(undone.IsDone);
        game.Do("click Trials/btnGuideSwitch\ntext Trials/btnGuideSwitch 无引导\nclick Trials/tabSelection/node#2\nsleep 0.3\nshot tools-entries");
        game.Do("click Trials/tabSelection/node#3\nclick Pager/Last\ntext Numbers 20\nclick Degree\nsleep 2\nshot tools-widgets\n"
            + "click SwitchRow/Next\ngone Trials");
        Assert.Equal(before, GuideConfig.Instance.GetSettingInfo());
    }

    [Fact]
    public void Every_test_entry_runs()
    {
        game.Do("gm alliance join 1\nsleep 0.1");
        static IReadOnlyList<GMTestEntry.EntryInfo> Entries() => Tools.Overlay.Node.GetInChildren<GMTestEntry>(inactive: true).Entries;
        Dictionary<string, Func<bool>> quiet = new()
        {
            ["测试SeqParallel"] = () => HasHeard("seqID: 1"),
            ["测试SeqParallelFast3"] = () => HasHeard("seqID: 3"),
            ["定时器测试-一次"] = () => HasHeard("定时器触发"),
            ["定时器测试-循环"] = () => HasHeard("定时器触发"),
            ["三消-测试收不到协议-开启"] = () => MTSystem.Instance.pTestMissServerProtoc,
            ["三消-测试收不到协议-关闭"] = () => !MTSystem.Instance.pTestMissServerProtoc,
            ["三消-本地天梯"] = () => game.TakeProblems() is [var error] && error.Contains("暂不支持模拟 pvp"),
            ["三消-准备完毕"] = () => Shows("请先进入三消"),
            ["道路车道"] = () => All<LCGridRoadItem>().Exists(road => road._spriteRenderer.Sprite.Name.Contains("roadLane")),
        };
        List<string> faults = [];
        for (int i = 0; i < Entries().Count; i++)
        {
            var entry = Entries()[i];
            var before = (Pages: Pages._pagesDic.Keys.ToList(), Nodes: Pages.GetCurrentFocusPage().sceneNode.ChildCount);
            heard.Clear();
            GMTestEntry.Run(entry);
            game.Pass(entry.pName.StartsWith("定时器") ? 3.2f : 1.5f, frame: .1f);
            var opened = Pages._pagesDic.Keys.Except(before.Pages).Where(page => page != nameof(ToastTipUI)).ToList();
            bool hasDrawn = Pages.GetCurrentFocusPage().sceneNode.ChildCount > before.Nodes;
            bool hasWorked = quiet.TryGetValue(entry.pName, out var effect) ? effect() : opened.Count > 0 || hasDrawn;
            if (!hasWorked) faults.Add($"{entry.pName}: nothing");
            faults.AddRange(game.TakeProblems().Select(problem => $"{entry.pName}: {problem}"));
            if (entry.pImmediateCloseGM) game.Shoot("entry-" + entry.pName);
            if (!Pages.isOpenPage(nameof(MainUI)) || entry.pName.Contains("Fast") || MTMgr.Instance.pRunning) game.LogInAgain();
            else opened.ForEach(Pages.ClosePage);
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void The_start_up_list_runs_once_a_login_and_keeps_each_flag_with_its_command()
    {
        foreach (var command in (string[])["exp add 1", "exp add 10", "exp add 100"]) Tools.DebugCmd($"startUpAdd {command}");
        Tools.DebugCmd("startUpEnable 1 0");
        PrefsManager.Instance.SaveString(PrefsType.StartupCmdList, "", "0");
        game.LogInAgain();
        LoginModel.Instance.SetLoginGameState(LoginModel.E_LoginGameState.enterGame);
        game.Pass(.1f);
        Assert.Equal([("exp add 10", false), ("exp add 100", true)], StartUpMgr.Instance.Commands);
        Assert.Equal(100, OnServer(player => player.State.Exp));
    }

    [Fact]
    public void A_free_account_is_found_on_the_login_page()
    {
        game.Restart();
        game.Until(() => LoginModel.Instance.GetSelectUrlVo() != null, "a server is chosen");
        int server = LoginModel.Instance.pSelectServerID;
        Assert.True(Tools.DebugCmd($"findNewAccount tester {server}").IsDone);
        game.Until(() => HasHeard("找到空账号【tester1】"), "the first name is free");
        game.EnterCity("第一位");
        Assert.Contains("tester1", OnServer(player => player.State.Account));

        game.Restart();
        game.Until(() => LoginModel.Instance.GetSelectUrlVo() != null, "a server is chosen");
        Tools.DebugCmd($"findNewAccount tester {server}");
        game.Until(() => HasHeard("找到空账号【tester2】"), "the second name is free");
    }

    [Fact]
    public void A_run_is_recorded_without_its_token_and_played_back()
    {
        game.Do("gm item add 101018 4321\nkey BackQuote\nclick btnMenu\nclick btnProtocolRecorderEntry\nclick Recordings/0\nsleep 0.3\n"
            + "shot tools-recordings");
        var (token, wood) = (UserDataModel.Instance.Token, BagConfig.Instance.GetItemNum(101018));
        game.Skip(TimeSpan.FromSeconds(5));
        game.Restart();
        var recorder = ProtocolRecorderMgr.Instance;
        Assert.Equal(-1, File.ReadAllBytes(recorder.pReplayProtocolName).AsSpan().IndexOf(System.Text.Encoding.UTF8.GetBytes(token)));

        game.Do("text Replay 协议回放\nclick NextMessage\nshot tools-replay");
        while (recorder.GetNextProtocolDataVo() != null)
        {
            Tools.DebugCmd($"protocolJumpToIndex {recorder.pCurReplayIndex + 1}");
            game.Step(.1f);
        }
        game.Do("wait MainUI\ntext NextInfo 无\nsleep 1\nshot tools-replayed");
        Assert.Equal(wood, BagConfig.Instance.GetItemNum(101018));
        game.Restart();
        Assert.False(ProtocolRecorderMgr.Instance.pReplayMode);
    }

    // ---- The pages' test panels ----

    const string Switch = "tester\nclick toggleTestPanel\nwait objPanel";

    [Fact]
    public void In_a_battle_a_click_puts_the_chosen_gem_on_both_boards()
    {
        game.Do($"gm battle begin 1011 3 100\nfree\n{Switch}\nclick MTTestPanel/tab/node#1\nclick elements/node#5\nclick specialTypes/node#2");
        var battle = MTMgr.Instance;
        var place = Camera.Of(battle.GetGrid(2, 3).Node).WorldToScreen(battle.GetGrid(2, 3).Node.ToWorld(default));
        game.Do($"drag {place.X},{place.Y} 0,0 0.05\nsleep 0.5\nshot tools-battle");
        var bomb = new MTCellInfo(5, E_Stone_Effect.TypeBomb);
        Assert.Equal(bomb, battle.GetGrid(2, 3).GetData());
        Assert.Equal(bomb, OnServer(player => player.Battle.Session.ReEnter([]).Owners.StoneResult).ToBoard().GetCellInfo(new(2, 3)));

        game.Do("click MTTestPanel/tab/node#3\nclick toggleWTF\nshot tools-battle-switches");
        Tools.pGMDebug = false;
        Assert.Equal((null, false, true), (battle.pGMStone, battle.pDebugInfoCellInfo, battle.pWTFMode));
        game.Do("gone MTTestPanel/objPanel\nmove\nfree");
        Assert.Contains("连消【1】：出现【<color=#FFFB00>1<", Tools.DebugCmd("mtShowStatisticInfo").Text);
    }

    [Fact]
    public void City_ladder_and_chapters_have_their_panels()
    {
        game.Do($"{Switch}\nclick toggleInfoCityBigCoord\nsleep 0.2\nshot tools-city-panel");
        game.Do($"open PvpRankUI\nsleep 0.5\n{Switch}\nclick toggleChangeBaseInfo\nclick btnAddHundredExp\nclick btnAddGrade\nsleep 0.5\n"
            + "shot tools-ladder-panel");
        Assert.Equal((2, 0), (PvpRankModel.Instance.pServerMockBaseInfoData.GradeLevel, PvpRankModel.Instance.pServerMockBaseInfoData.Exp));
        game.Do($"close PvpRankUI\nopen SeaChapterMainUI\nsleep 1.5\n{Switch}\nclick btnTestMultiButton\nclick btnTestDebug");
        Type("inputMaxSize", "50");
        game.Do("shot tools-chapters-panel");
        Assert.Equal((50, true), (SCMgr.Instance.pMapDragCtrl.GetZoomRange().Y, SCMgr.Instance.pMapHelper.pDebug));
        game.Do($"close SeaChapterMainUI\ngm client cityDirectEntrySeaIsland\nwait SeaMainUI\nsleep 2\n{Switch}\nshot tools-sea-panel\n"
            + "click btnGMSkipAnimation\nfree");
    }

    [Fact]
    public void The_world_map_is_steered_locked_and_tuned()
    {
        game.Do("gm alliance join 1\nsleep 0.1");
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.NWorld_Map);
        game.Do($"wait NWorldMainUI\nsleep 2\n{Switch}\nclick toggleScreenLock\nclick toggleInfo\nclick btnTestMove");
        var camera = NWMgr.Instance.GetMapDragCtrl();
        float before = camera.GetPos().Y;
        game.Do("hold testPanelMove/node 0.3\nsleep 0.2\nshot tools-world-panel");
        Assert.Equal((true, false), (camera.GetPos().Y > before, camera.pIsEnableDrag));
        game.Do("click toggleScreenLock");
        Tools.ShowArgDebugPanel();
        game.Do("click Tuning/4/Slide");
        Assert.Equal((true, 500), (camera.pIsEnableDrag, MathF.Round(camera._zoomStrength / 10) * 10));
    }
}
