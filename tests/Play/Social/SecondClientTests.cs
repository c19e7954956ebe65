namespace Yunfan.Tests;

public sealed class SecondClientTests : PlayTest
{
    // Without an await: the client stays on the thread that started it.
    WireClient EnterOther() => Task.Run(() => WireClient.Enter(game.Server, "other", "小满")).Result;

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
}
