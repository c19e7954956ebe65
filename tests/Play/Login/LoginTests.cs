namespace Yunfan.Tests;

/// <summary>The way of players through the login, over real sockets.</summary>
public class LoginTests
{
    const string Ready = "wait LoginNewUI 20\ntext LoginNewUI/ServerName 听潮港\n";
    const string Agree = Ready + "click LoginNewUI/btn_selectBar\n";
    const string Begin = "click LoginNewUI/Button_Login\nwait CreateRoleUI\n";
    static string SwitchAccount(string choice) => $"open SetUI\nclick SetUI/btn_Switch\nclick LocalAccountsUI/{choice}\ngone LocalAccountsUI\n";
    const string VerifyAgain = """
        click LoginNewUI/btnChangeAccount
        click ChangeAccountUI/btnChangeAccount
        click LocalAccountsUI/btnKeep
        """;
    const int Wood = 101018;

    static string Player => $"{UserDataModel.Instance.userName} {UserDataModel.Instance.UID}";
    static int? Chapter => TaskModel.Instance.GetTaskChapter()?.pChapterID;

    [Fact]
    public void A_new_player_reaches_the_city_and_finds_it_again()
    {
        using var run = new GameRun();
        run.Play("new-account");
        Assert.Equal(EGameState.MainCity, GameStageManager.GameState);
        var player = Player;

        run.Restart();
        run.Play("log-in");
        Assert.Equal((EGameState.MainCity, player), (GameStageManager.GameState, Player));
    }

    [Fact]
    public void A_refused_name_can_be_changed_until_it_is_a_good_one()
    {
        using var run = new GameRun();
        var taken = run.Server.Realm.Ask(realm => realm.Cast.Members[0].State.Name);
        run.Do($"""
            {Agree}
            {Begin}
            open CreateRoleNameUI
            sleep 0.5
            click CreateRoleNameUI/btnConfirm
            text ToastTipUI 角色名称不能为空
            click CreateRoleNameUI/inputName
            type 小 满
            click CreateRoleNameUI/btnConfirm
            text ToastTipUI 不能有空格
            """);
        var field = UIManager.Instance.GetUIPage<CreateRoleNameUI>().view.inputName;
        foreach (var (name, tip) in new[] { ("九个字的名字太长了呀", "不能超过"), (taken, "名字冲突"), ("官方客服", "敏感字") })
        {
            field.Text = name;
            run.Do($"click CreateRoleNameUI/btnConfirm\ntext ToastTipUI {tip}");
        }
        Assert.Matches("^[^官]+$", field.Text);      // the server has proposed another
        run.Do("""
            click CreateRoleNameUI/btnDice
            sleep 0.3
            """);
        field.Text = "八个字的名字真好";
        run.Do("""
            click CreateRoleNameUI/btnConfirm
            text CreateRoleNameUI/commonWaiting 正在登记
            click CreateRoleNameUI/btnConfirm
            wait MainUI 30
            """);
        Assert.Equal("八个字的名字真好", UserDataModel.Instance.userName);
        Assert.Equal(1, run.Server.Realm.Ask(realm => realm.Players.Count));
    }

    [Fact]
    public void The_next_account_finds_nothing_of_the_last_and_the_last_finds_all_again()
    {
        using var run = new GameRun();
        run.EnterCity("云端旅人");
        long atFirst = UserDataModel.Instance.Gold;
        run.Server.Realm.Ask(realm =>
        {
            var player = realm.Players.Values.Single();
            player.Give(Wood, 7);
            player.Give(MONEY_TYPE.Gold, 5000);
            player.PushChanges();
            player.State.Tasks.DoneChapter = 2;
            TaskCommands.PushProgress(player);
            return true;
        });
        run.Until(() => BagConfig.Instance.GetItemNum(Wood) == 7 && Chapter == 3, "the bag is filled and the third chapter has begun");
        ActivitySystem.Instance.SendReceive(Yunfan.Rules.ActivityId.PerWeekGift, 0);
        MarketSystem.Instance.SendZhanBuSelectPerson(201009);
        run.Do("wait CommonItemRewardUI\nclose CommonItemRewardUI");
        var first = Player;
        long rich = UserDataModel.Instance.Gold;

        run.Do($"""
            {SwitchAccount("btnNew")}
            {Agree}
            {Begin}
            open CreateRoleNameUI 初来乍到
            click CreateRoleNameUI/btnConfirm
            wait MainUI 30
            """);
        Assert.StartsWith("初来乍到", Player);
        Assert.Equal(0, BagConfig.Instance.GetItemNum(Wood));
        Assert.True(ActivityModel.Instance.isHave2022WeekGiftRedPoint());
        Assert.Equal(0, MarketProxy.Instance._ZhanBuPersonItemid);
        Assert.Equal((atFirst, 1), (UserDataModel.Instance.Gold, Chapter));

        run.Do(SwitchAccount("textPlayers#2"));
        run.Play("log-in");
        Assert.Equal((first, 7, rich, 3), (Player, BagConfig.Instance.GetItemNum(Wood), UserDataModel.Instance.Gold, Chapter));
    }

    [Fact]
    public void A_refused_account_enters_nothing_until_it_is_pardoned()
    {
        using var run = new GameRun();
        run.Do(Agree);
        Judge(run, new() { CanPlay = -1 });
        run.Do($"""
            {VerifyAgain}
            text ToastTipUI 账号登录认证失败
            sleep 3
            click LoginNewUI/Button_Login
            text ToastTipUI 账号登录认证失败
            """);
        Assert.Equal((EGameState.Login, ""), (GameStageManager.GameState, LoginSystem.Instance.UserName));
        Judge(run, new());
        run.Do($"""
            click LoginNewUI/Button_Login
            text LoginNewUI/ServerName 听潮港
            {Begin}
            """);
    }

    [Fact]
    public void Who_has_not_said_who_he_is_does_so_before_he_plays()
    {
        using var run = new GameRun();
        run.Do(Agree);
        Judge(run, new() { Mode = 0 });
        run.Do($"""
            {VerifyAgain}
            text LoginNewUI/ServerName 听潮港
            click LoginNewUI/Button_Login
            wait IdentificationUI
            click IdentificationUI/btnSubmit
            text IdentificationUI/tips 身份证号输入有误
            click IdentificationUI/Input_Name
            type 王小明
            click IdentificationUI/Input_CardId
            type 110105194912310021
            click IdentificationUI/btnSubmit
            text IdentificationUI/tips 姓名或身份证号有误
            text IdentificationUI/desc 姓名与证件号码不符
            click IdentificationUI/Input_CardId
            key End
            key Backspace
            type X
            click IdentificationUI/btnSubmit
            gone IdentificationUI
            {Begin}
            """);
    }

    [Fact]
    public void A_minor_sees_how_long_he_may_play_and_can_say_that_he_is_none()
    {
        using var run = new GameRun();
        run.EnterCity();
        run.Do("gm account mode 4\nsleep 0.2");
        run.LogInAgain();
        run.Do("gm account minutes 90\nwait MainUI/fcm_timerObj\nsleep 1.5\ntext MainUI/fcm_timer 89分钟\nshot minor");
        run.Do("click MainUI/fcm_timerObj\nwait IdentificationUI\nclick IdentificationUI/btnReturn\nwait LoginNewUI");
    }

    [Fact]
    public void A_notice_that_asks_for_it_opens_by_itself_even_if_it_comes_late()
    {
        using var run = new GameRun(new() { Notice = "早安#OPEN#晚安" });
        run.Do("wait LoginNoticeUI\nclose LoginNoticeUI\nclose LoginNewUI");
        (LoginSystem.noticeData, LoginSystem.noticeOpens) = ("", false);
        Background.Started -= GameRun.Await;
        UIManager.Instance.OpenPage(nameof(LoginNewUI));
        Background.Started += GameRun.Await;
        EventManager.TriggerEvent(EventName.EVENT_VIRIFY_LOGIN_SUCC);
        Assert.False(UIManager.Instance.isOpenPage(nameof(LoginNoticeUI)));
        run.Until(() => UIManager.Instance.isOpenPage(nameof(LoginNoticeUI)), "the notice opens");
        Assert.Equal("早安", UIManager.Instance.GetUIPage<LoginNoticeUI>().view.NoticeText.Text);
    }

    [Fact]
    public void Servers_that_are_closed_away_or_moved_do_not_hold_a_player_up()
    {
        using var run = new GameRun(new() { Servers = [new(1, "云帆湾", IsOpen: false), new(2, "听潮港")] });
        run.Do($"""
            {Agree}
            click LoginNewUI/btn_SelectServer
            click SelectServerUI/tabList/2
            sleep 0.3
            click SelectServerUI/serverList/0
            gone SelectServerUI
            text LoginNewUI/ServerName 云帆湾
            click LoginNewUI/Button_Login
            text ToastTipUI 服务器正在维护
            click LoginNewUI/btn_SelectServer
            click SelectServerUI/serverList/0
            text LoginNewUI/ServerName 听潮港
            """);
        LoginModel.Instance.UpdateUrlVo(LoginModel.Instance.GetSelectUrlVo() with { Port = 1 });      // it has moved since the list came
        run.Do("""
            click LoginNewUI/Button_Login
            text MsgBoxUI 服务器维护中
            click MsgBoxUI/btnYes
            wait CreateRoleUI
            """);

        run.Server.Realm.IsInMaintenance = true;
        run.Restart();
        run.Do(Ready + "click LoginNewUI/Button_Login\ntext ToastTipUI 服务器正在维护");
        run.StopServer();
        run.Restart();
        run.Do("text MsgBoxUI 当前网络不可用\nclick MsgBoxUI/btnOK");
        run.Until(() => App.Quitting, "the game ends");
    }

    [Fact]
    public void A_login_server_that_is_lost_while_the_button_is_pressed_holds_nobody_up()
    {
        using var run = new GameRun();
        run.Do(Agree + "sleep 0.1");
        Background.Started -= GameRun.Await;      // the question for the server's state is still open at the press
        NetManager.Instance.errorDelegate();
        Background.Started += GameRun.Await;
        UIManager.Instance.GetUIPage<LoginNewUI>().view.Button_Login.onClick();
        run.Do("wait CreateRoleUI\nsleep 1");
        Assert.False(UIManager.Instance.isOpenPage(nameof(MsgBoxUI)));
    }

    [Fact]
    public void A_connection_that_breaks_just_after_the_press_on_the_new_name_lets_it_be_confirmed_again()
    {
        using var run = new GameRun();
        run.Do($"{Agree}{Begin}open CreateRoleNameUI 云端旅人\nsleep 0.5\nclick CreateRoleNameUI/btnConfirm");
        run.Cut();      // the button acts a moment after its press
        run.Do("click MsgBoxUI/btnYes\ngone MsgBoxUI\nsleep 1\nclick CreateRoleNameUI/btnConfirm\nwait MainUI 30");
        Assert.Equal("云端旅人", UserDataModel.Instance.userName);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_is_thrown_out_on_the_way_comes_back_in(bool byTheServer)
    {
        using var run = new GameRun();
        void ThrowOut()
        {
            if (byTheServer) run.Server.Realm.Ask(realm => { realm.SendAway(ABORT_REASON.TokenOvertime); return true; });
            else run.Server.DropConnections();
            run.Until(() => !NetManager.Instance.IsHasConnect(), "it is noticed", timeStands: true);
        }
        var again = byTheServer ? $"sleep 0.5\n{Ready}\nclick LoginNewUI/Button_Login" : "click MsgBoxUI/btnYes";

        run.Do(Agree + Begin);
        ThrowOut();
        run.Do($"""
            {again}
            wait CreateRoleUI
            open CreateRoleNameUI 云端旅人
            sleep 0.5
            """);
        ThrowOut();
        var later = byTheServer ? again : "click MsgBoxUI/btnNo\ngone MsgBoxUI\nclick LoginNewUI/Button_Login";
        run.Do($"""
            {later}
            wait CreateRoleUI
            open CreateRoleNameUI 云端旅人
            click CreateRoleNameUI/btnConfirm
            wait MainUI 30
            """);

        run.Restart();
        run.Do(Ready + "click LoginNewUI/Button_Login");
        run.Until(() => LoginModel.Instance.pPlayerOnlineFinish, "the city loads", timeStands: true);
        ThrowOut();
        run.Pass(5);
        Assert.NotEqual(EGameState.MainCity, GameStageManager.GameState);
        run.Do($"{again}\nwait MainUI 30");
        if (!byTheServer) return;       // a connection lost in the city is ReconnectTests' matter
        ThrowOut();
        run.Do($"{again}\nwait MainUI 30");
        Assert.StartsWith("云端旅人", Player);
    }

    [Fact]
    public void Who_takes_another_account_after_a_broken_entry_finds_islands_in_its_sea()
    {
        using var run = new GameRun();
        run.EnterCity();
        run.Restart();
        run.Do(Agree + "click LoginNewUI/Button_Login");
        run.Until(() => UIManager.Instance.GetUIPage<LoginNewUI>().IsCityReady, "the city is built");
        run.Cut();
        run.Do($"""
            click MsgBoxUI/btnNo
            gone MsgBoxUI
            {VerifyAgain.Replace("btnKeep", "btnNew")}
            {Ready}
            {Begin}
            open CreateRoleNameUI 初来乍到
            click CreateRoleNameUI/btnConfirm
            wait MainUI 30
            """);
        Assert.NotEmpty(LCMgr.Instance.GetAllNPCIslandList());
    }

    [Fact]
    public void Who_gives_up_a_broken_entry_and_is_cut_off_once_more_finds_islands_in_his_sea()
    {
        using var run = new GameRun();
        run.EnterCity();
        run.Restart();
        run.Do(Agree + "click LoginNewUI/Button_Login");
        run.Until(() => UIManager.Instance.GetUIPage<LoginNewUI>().IsCityReady, "the city is built");
        run.Cut();
        run.Do("click MsgBoxUI/btnNo\ngone MsgBoxUI\nclick LoginNewUI/Button_Login\nsleep 0.5");
        run.Cut();
        run.Do("click MsgBoxUI/btnYes\nwait MainUI 30");
        Assert.NotEmpty(LCMgr.Instance.GetAllNPCIslandList());
    }

    /// <summary>What the login server thinks of the account that plays.</summary>
    static void Judge(GameRun run, AccountState opinion)
    {
        var account = UserDataModel.Instance.JsonData.userID;
        run.Server.Realm.Ask(realm => realm.State.Accounts[account] = opinion);
    }
}
