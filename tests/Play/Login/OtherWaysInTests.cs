using System.Text.RegularExpressions;

namespace Yunfan.Tests;

/// <summary>The pages of the login that its usual road does not pass.</summary>
public sealed class OtherWaysInTests : PlayTest
{
    const string Ready = "wait LoginNewUI 20\ntext LoginNewUI/ServerName 听潮港\n";

    static string Account => UserDataModel.Instance.JsonData.userID;

    void UntilVerified(string account) => game.Until(() => LoginSystem.Instance.UserName == account, "the account is verified");

    [Fact]
    public void A_phone_lets_in_with_its_code_only_and_the_next_code_has_to_wait()
    {
        game.Do(Ready + """
            open LoginPlatformUI
            click LoginPlatformUI/btnGetCode
            text ToastTipUI 请输入手机号
            click LoginPlatformUI/btnNext
            text ToastTipUI 手机号、验证码不能为空
            click LoginPlatformUI/inputPhone
            type 1380000
            click LoginPlatformUI/btnGetCode
            text ToastTipUI 手机号输入有误
            click LoginPlatformUI/inputPhone
            key End
            type 1234
            click LoginPlatformUI/btnGetCode
            text MsgBoxUI 验证码是
            """);
        var shown = string.Concat(Scene.Roots.SelectMany(root => root.GetAllInChildren<Label>()).Select(label => label.Text + " "));
        string code = Regex.Match(shown, "验证码是 ([0-9]{6})").Groups[1].Value, first = Account;

        game.Do("""
            sleep 0.5
            click MsgBoxUI/btnOK
            gone MsgBoxUI
            sleep 3
            shot login-platform
            click LoginPlatformUI/inputCode
            type x
            click LoginPlatformUI/btnNext
            text ToastTipUI 验证码不正确
            click LoginPlatformUI/btnQQ
            sleep 3
            """);
        Assert.Equal(first, Account);

        game.Do($"""
            click LoginPlatformUI/inputCode
            key End
            key Backspace
            type {code}
            click LoginPlatformUI/btnNext
            gone LoginPlatformUI
            """);
        Assert.NotEqual(first, Account);
        UntilVerified(Account);

        game.Do("open LoginPlatformUI\ngone LoginPlatformUI/btnGetCode\ntext LoginPlatformUI/textCodeCountdown 5");
        game.Pass(60, frame: 1);
        game.Do("wait LoginPlatformUI/btnGetCode\nclick LoginPlatformUI/btnWechat\ngone LoginPlatformUI");
        UntilVerified("local-wechat");
    }

    [Fact]
    public void The_film_opening_leads_to_the_name_and_into_the_city()
    {
        game.Do(Ready + """
            click LoginNewUI/btn_selectBar
            click LoginNewUI/Button_Login
            wait CreateRoleUI
            close CreateRoleUI
            open CreateRole2UI 云端旅人
            wait CreateRole2UI/objVideo
            gone CreateRole2UI/btnSkip
            wait CreateRole2UI/btnSkip
            shot login-film
            click CreateRole2UI/btnSkip
            sleep 2
            text CreateRole2UI/textName 云端旅人
            shot login-letter
            click CreateRole2UI/btnBg
            click CreateRoleNameUI/btnConfirm
            wait MainUI 30
            gone CreateRole2UI
            """);
        Assert.StartsWith("云端旅人", UserDataModel.Instance.userName);
    }

    [Fact]
    public void The_update_notice_leads_to_the_choice_of_a_server_and_the_advice_back_to_the_login()
    {
        game.Do(Ready + "open UpdateNoticeUI\nsleep 0.5\nshot login-update\nclick UpdateNoticeUI/btn_close\ngone UpdateNoticeUI");
        Assert.Equal(EGameState.SelectServer, GameStageManager.GameState);

        game.Do("open AdmonishUI\nsleep 1\nshot login-advice\ngone AdmonishUI\n" + Ready);
        Assert.Equal(EGameState.Login, GameStageManager.GameState);
    }

    [Fact]
    public void A_tester_names_the_account_himself()
    {
        game.Do(Ready + "gone LoginNewUI/Input_Puid\ntester\nclick LoginNewUI/Input_Puid\ntype anna\nkey Enter");
        UntilVerified("anna");
    }

    [Fact]
    public void The_second_platform_ends_the_wait_and_tells_of_payments_and_of_orders_that_are_left()
    {
        var sdk = MireloSDK.Instance;
        game.Do(Ready + "open LoadingUI\nwait LoadingUI");
        sdk.PayFaild("""{"error_code":"2"}""");
        game.Do("gone LoadingUI\ntext ToastTipUI 支付失败!");

        List<string> found = [];
        sdk.searchCallback = found.Add;
        foreach (string answer in new[] { "", """{"productId":""}""", """{"productId":"day.720.0"}""", "{" }) sdk.OnGetUnFinishOrders(answer);
        sdk.searchCallback = null;
        Assert.Equal([null, null, "day.720.0", null], found);
        game.Do("text ToastTipUI 订单解析出错！");
    }

    [Fact]
    public void Impatient_taps_lead_through_the_secretarys_entrance_and_then_change_nothing()
    {
        game.Do(Ready + "open CreateRoleSecretaryUI 云端旅人");
        var page = UIManager.Instance.GetUIPage<CreateRoleSecretaryUI>();
        Tap(15);
        Assert.True(page.view.btnSecretaryAnswer2.Node.Active);
        Tap(1);
        Assert.Equal(1, page.sceneNode.FindDeep("bubble").LocalScale.X);

        void Tap(int times)
        {
            for (; times > 0; times--)
            {
                Pointer.Press(Screen.Size / 2);
                game.Pass(.05f);
                Pointer.Release(Screen.Size / 2);
                game.Pass(.25f);
            }
        }
    }
}
