namespace Yunfan.Tests;

/// <summary>A player in his city who has no alliance yet.</summary>
public abstract class AlliancePlayTest : PlayTest
{
    protected const int Diamonds = 102, Coins = 103, Contribution = 123;

    protected const string CloseReward = """
        wait CommonItemRewardUI
        sleep 1
        leave CommonItemRewardUI/bg_return
        gone CommonItemRewardUI
        """;

    protected static CampModel Model => CampModel.Instance;
    protected static CampSystem Requests => CampSystem.Instance;

    protected AlliancePlayTest()
    {
        game.EnterCity();
        game.Pass(1);
    }

    /// <summary>Joins the first alliance and opens its page.</summary>
    protected void Join()
    {
        OnServer(static player => player.Join(1));
        game.Do("sleep .1\nclick tabAlliance\nwait CampUI\nsleep .5");
    }

    protected void Open(string button, string page) => game.Do($"click CampUI/{button}\nwait {page}\nsleep .5");

    /// <summary>Sends what no page would; the server says why not, and nothing changes hands.</summary>
    protected void AssertRefused(Action send, string why)
    {
        string Purse() => OnServer(static player => string.Join(' ', player.State.Money) + player.State.Items.Sum(static item => item.Count));
        string before = Purse();
        UIManager.Instance.ClosePage(nameof(ToastTipUI));
        game.Pass(.1f);
        send();
        game.Do($"text ToastTipUI {why}");
        Assert.Equal(before, Purse());
    }
}
