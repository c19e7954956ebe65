namespace Yunfan.Tests;

public sealed class StatisticsTests : PlayTest
{
    /// <summary>A phone's activity, which is its own ad reporter.</summary>
    sealed class Phone : IPlatformObject
    {
        public readonly List<string> Calls = [];

        public object Call(string method, params object[] args)
        {
            Calls.Add($"{method}({string.Join(", ", args)})");
            if (method == "queryUpdate") throw new NotSupportedException("this phone knows no updates");
            return method == "getDataReport" ? this : null;
        }
    }

    readonly List<string> lines = [];

    public StatisticsTests() => ZOLogger.Sink += (_, line) => { lock (lines) lines.Add(line); };

    string[] LinesWith(string text)
    {
        lock (lines) return [.. lines.Where(line => line.Contains(text)).Select(line => line[line.IndexOf(text, StringComparison.Ordinal)..])];
    }

    [Fact]
    public void The_way_into_the_city_and_to_an_offer_is_told_step_by_step()
    {
        game.Play("new-account");
        Assert.Equal("1 2 3 4 5 6 7 8", string.Join(' ', LinesWith("plot_id=").Select(line => line["plot_id=".Length])));
        Assert.Single(LinesWith("时间记录"));

        game.Do("open ActivityGiftList2022 0 1");
        Assert.Equal(["Event_SalePkg_Icon_Type(activity_id=715)"], LinesWith("Event_SalePkg_Icon_Type"));
    }

    [Fact]
    public void The_ad_platform_hears_of_role_account_and_payment_only_through_its_reporter()
    {
        game.EnterCity();
        var phone = new Phone();
        GameAndroidSDK.Instance.mainActivity = phone;
        void Happen()
        {
            phone.Calls.Clear();
            LoginSystem.Instance.OnRecvMireloFlag(new sm_player_sync_mirelo_flag { CreatRole = true, CreatAcc = true });
            AdjustSdk.Instance.RechargeSucceed("""{"amount":6.9,"productName":"周卡"}""");
        }
        Happen();
        Assert.Empty(phone.Calls);

        Config.Override("AD_CHANNEL_WORD", GlobalConfig.channelName);
        GameAndroidSDK.Instance.Init();
        Happen();
        var user = UserDataModel.Instance;
        string[] expected =
        [
            $"tarqoCallCreateGameRoleEvent({user.UID})", $"setUserUniqueID({user.JsonData.userID})", "tarqoCallRegisterEvent(mirelo, True)",
            "tarqoCallPurchaseEvent(钻石, 周卡, 周卡, 1, wechat, ￥, True, 6)",
        ];
        Assert.Equal(expected, phone.Calls);
    }

    [Fact]
    public void A_phone_is_asked_for_a_newer_program_when_the_connection_breaks_and_may_fail_at_it()
    {
        game.EnterCity();
        var phone = new Phone();
        GameAndroidSDK.Instance.updateService = phone;
        game.Cut();
        game.Until(() => IsOpen(nameof(ReConnectUI)), "the break is noticed");
        Assert.Equal(["queryUpdate(, , )"], phone.Calls);
    }

    [Fact]
    public void What_crosses_to_the_publisher_has_the_agreed_form()
    {
        Assert.Equal("""{"type":110445,"extParams":{"para":"-3","para1":"","para2":""},"state":0,"kind":"E3","code":1,"step":"05"}""",
            JsonHelper.ToJson(new ApmFailInfo(MLApmType.APM_GAME_SERVICE_LIST, "-3")));
        Assert.Equal("openId=a%26b%3Dc&amount=", DebugPointMgr.Query(("openId", "a&b=c"), ("amount", "")));

        foreach (var key in new[] { "ShowLogo", "102001", "showlogo", "999" }) AdjustSdk.Instance.StatisticsPoint(key);
        Assert.Equal(["999】未添加对应的描述"], LinesWith("999】"));
    }
}
