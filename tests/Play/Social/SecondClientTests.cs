namespace Yunfan.Tests;

public sealed class SecondClientTests : PlayTest
{
    // Without an await: the client stays on the thread that started it.
    WireClient EnterOther(string account = "other", int sid = 1) =>
        Task.Run(() => WireClient.Enter(game.Server, account, "小满", sid: sid)).Result;

    WireClient BringToLoginPage(string account) => Task.Run(() => WireClient.LogIn(game.Server, account)).Result;

    [Fact]
    public async Task A_client_without_an_account_does_not_take_over_somebody_who_is_playing()
    {
        await using var other = EnterOther();
        game.Until(() => LoginSystem.Instance.UserName != "", "the client's first login is over");
        Store.Set("LOCAL_ACCOUNTS", "");
        game.Restart();
        game.EnterCity("云端旅人");
        Assert.Equal("云端旅人", UserDataModel.Instance.userName);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whoever_is_thrown_out_by_his_own_account_reads_why_and_can_come_back(bool hears)
    {
        game.EnterCity("云端旅人");
        if (!hears) game.Server.DropConnections();      // as after a long sleep
        await using var other = EnterOther(LoginSystem.Instance.UserName, LoginModel.Instance.pSelectServerID);
        game.Do("text ReConnectUI/failedContenct 您的账号在别处登录，您已被迫下线\nsleep 5\nclick btnConfirm\ngone ReConnectUI");
        Assert.False(App.Quitting);      // who hosts the game must not end it for the other
        game.EnterCity();
    }

    [Fact]
    public async Task Who_chooses_an_account_cannot_take_one_that_is_playing()
    {
        game.EnterCity("云端旅人");
        await using var other = EnterOther();
        game.Do("open SetUI\nclick SetUI/btn_Switch\nwait LocalAccountsUI\nsleep .4\nshot login-accounts-taken");
        game.Do("click LocalAccountsUI/=游戏中\ntext ToastTipUI 正在游戏中\nclick LocalAccountsUI/btnKeep");
    }

    [Theory, InlineData(true), InlineData(false)]
    public async Task A_guest_on_somebody_else_s_server_begins_anew_and_is_offered_no_host_s_city(bool isHostInHisCity)
    {
        game.EnterCity("云端旅人");
        await using var other = EnterOther();
        if (!isHostInHisCity) other.Leave(game.Server);
        await using var atLoginPage = BringToLoginPage("other");
        Store.Set("LOCAL_ACCOUNTS", "other");      // he has forgotten to take a folder of his own
        UrlConfig.IsGuest = true;
        try
        {
            game.Restart();
            game.EnterCity("后来者");
            Assert.Equal("后来者", UserDataModel.Instance.userName);
            game.Do("open SetUI\nclick SetUI/btn_Switch\nwait LocalAccountsUI\nsleep .4\ntext LocalAccountsUI 后来者");
            Assert.DoesNotContain(TextsOf(Tour.Find("LocalAccountsUI")), static text => text.StartsWith("小满") || text.StartsWith("云端旅人"));
        }
        finally { UrlConfig.IsGuest = false; }
    }

    [Fact]
    public void Whoever_closes_his_game_before_he_has_a_name_does_not_come_back_into_his_guest_s_city()
    {
        game.Until(() => LoginSystem.Instance.UserName != "", "he has an account");
        UrlConfig.IsGuest = true;
        try
        {
            game.Restart();
            game.EnterCity("小满");
        }
        finally { UrlConfig.IsGuest = false; }
        Store.Set("GUEST_ACCOUNT", "");      // the guest has a folder of his own
        game.Restart();
        game.EnterCity("云端旅人");
        Assert.Equal("云端旅人", UserDataModel.Instance.userName);
    }

    [Theory]
    [InlineData("LOCAL_ACCOUNTS", true)]      // as earlier versions kept a guest's account
    [InlineData("GUEST_ACCOUNT", false)]      // his server ran alone, with himself as its guest
    public async Task Whoever_was_a_guest_or_is_one_now_finds_his_city(string key, bool isGuest)
    {
        await using (EnterOther("guest-1")) Store.Set(key, "guest-1");
        UrlConfig.IsGuest = isGuest;
        try
        {
            game.Restart();
            game.EnterCity("后来者");
            Assert.StartsWith("小满", UserDataModel.Instance.userName);
        }
        finally { UrlConfig.IsGuest = false; }
    }

    [Fact]
    public void Whoever_plays_on_his_server_that_runs_alone_can_choose_his_city_after_he_has_begun_another()
    {
        game.EnterCity("云端旅人");
        UrlConfig.IsGuest = true;
        try
        {
            game.Restart();
            game.EnterCity();
            game.EnterAsAnother();
            game.Do("open SetUI\nclick SetUI/btn_Switch\nwait LocalAccountsUI\nsleep .4\nclick LocalAccountsUI/accountList/1\nsleep 1");
            game.EnterCity();
            Assert.Equal("云端旅人", UserDataModel.Instance.userName);
        }
        finally { UrlConfig.IsGuest = false; }
    }

    [Fact]
    public void A_guest_waits_at_the_login_page_until_the_game_that_he_wants_to_join_runs_again()
    {
        UrlConfig.IsGuest = true;
        try
        {
            game.Restart();
            game.Until(() => LoginSystem.Instance.UserName != "", "he is let in");
            int port = game.Server.Port;
            game.StopServer();
            string again = "text MsgBoxUI 没有游戏服务器\nsleep .5\nclick MsgBoxUI/btnOK\nsleep 1\n";
            game.Do(again + "wait MsgBoxUI");
            game.StartServer(port);
            game.Do(again + "gone MsgBoxUI");
            game.EnterCity();
        }
        finally { UrlConfig.IsGuest = false; }
    }
}
