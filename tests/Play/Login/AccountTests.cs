namespace Yunfan.Tests;

public sealed class AccountTests : PlayTest
{
    [Theory, InlineData("{\"LOCAL_ACC"), InlineData(""), InlineData(null)]
    public void Lost_settings_do_not_cut_the_player_off_from_his_city(string damaged)
    {
        game.EnterCity("云端旅人");
        App.Quit();
        var settings = Path.Combine(game.Folder, "settings.json");
        if (damaged == null) File.Delete(settings);
        else File.WriteAllText(settings, damaged);
        game.Expect("settings cannot be read");

        game.Restart();
        game.EnterCity("别人");
        Assert.StartsWith("云端旅人", UserDataModel.Instance.userName);
        Assert.Equal(damaged, Directory.GetFiles(game.Folder, "*.unreadable").Select(File.ReadAllText).SingleOrDefault());
    }

    [Fact]
    public void A_damaged_name_in_the_settings_is_nobodys_and_the_city_goes_on()
    {
        game.EnterCity("云端旅人");
        App.Quit();
        var settings = Path.Combine(game.Folder, "settings.json");
        string own = UserDataModel.Instance.JsonData.userID, text = File.ReadAllText(settings);
        Assert.Contains(own, text);
        File.WriteAllText(settings, text.Replace(own, "x" + own[1..]));
        game.Restart();
        game.EnterCity("别人");
        Assert.StartsWith("云端旅人", UserDataModel.Instance.userName);
    }

    [Fact]
    public void Who_has_tried_a_new_account_finds_his_city_by_its_name()
    {
        game.EnterCity("云端旅人");
        string own = UserDataModel.Instance.JsonData.userID;
        game.Restart();
        foreach (var (choice, isOwn) in new[] { ("btnNew", false), ("textPlayers", true) })
        {
            game.Until(() => LoginSystem.Instance.pServerVerifyState == LoginSystem.E_ServerVerifyState.verifySuccess, "he is signed in");
            game.Do($"""
                click LoginNewUI/btnChangeAccount
                click ChangeAccountUI/btnChangeAccount
                text LocalAccountsUI/textPlayers 云端旅人
                click LocalAccountsUI/{choice}
                gone LocalAccountsUI
                """);
            Assert.Equal(isOwn, UserDataModel.Instance.JsonData.userID == own);
        }
    }
}
