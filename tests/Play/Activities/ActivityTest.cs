using System.Security.Cryptography;
using static Yunfan.Rules.ActivityId;

namespace Yunfan.Tests;

/// <summary>A grown player whose city is old enough for all buttons, and who pays without being asked.</summary>
public abstract class ActivityTest : MarketTest
{
    protected const int CityLevel = 10;
    protected const string TakeRewards = "wait CommonItemRewardUI\nsleep 1.2\ndrag 360,1200 0,0 0.05\ngone CommonItemRewardUI\nsleep 0.2\n";

    protected static ActivityModel Activities => ActivityModel.Instance;

    protected ActivityTest()
    {
        OnServer(player =>
        {
            player.State.Level = CityLevel;
            player.Reach(Fact.CityLevel, 0, CityLevel);
            player.GiveExperience(1);
        });
        HideDialogsOfPayments();
        game.Pass(1.2f, frame: .1f);
    }

    protected static void HideDialogsOfPayments()
    {
        Lose<sm_player_show_charge>(GAME.G_SMPlayerShowCharge);
        Lose<sm_charge_buy_sync_result>(GAME.G_SMChargeBuySyncResult);
    }

    /// <summary>Pays the order that waits, and gives its price; 0 for none.</summary>
    protected static int PayOrder(Player player)
    {
        if (player.State.Order is not { } order) return 0;
        order.SecretHash = SHA256.HashData("paid"u8);
        Assert.True(Payments.ReportPaid(player.Realm, "paid"));
        return order.Yuan;
    }

    protected void Pay(int yuan)
    {
        game.Pass(.3f, frame: .1f);
        Assert.Equal(yuan, OnServer(PayOrder));
        game.Pass(.2f);
    }

    /// <summary>A claim as the server takes it, with its payment; false when it is refused.</summary>
    protected static bool TryClaim(Player player, ActivityId id, int position)
    {
        if (ActivityCommands.Running(player, (int)id) is not { } activity) return false;
        try { activity.Claim(player, position); }
        catch (Refusal) { return false; }
        PayOrder(player);
        return true;
    }

    protected static List<ActivityId> Calendar =>
    [
        .. TableDataManager.GetAll<RuleActivity>().Select(row => (ActivityId)row.id),
        PerDayGift1, PerDayGift2, PerDayGift3, PerWeekGift, PerMonthGift, ResourceSupplyGift,
    ];

    /// <summary>For claims in bulk: no page tells of them.</summary>
    protected static void StopListening()
    {
        HideDialogsOfPayments();
        Lose<sm_activity_get_reward>(GAME.G_SMActivityGetReward);
    }

    static IEnumerable<int> PositionsOf(ActivityId id) => SignInRules.Calendars.Contains(id)
        ? [SignInRules.Today, SignInRules.Second, .. SignInRules.Boxes(id).Select(box => box.Position)]
        : Enumerable.Range(0, RewardSteps.Of(id).Count + GiftPacks.Of(id).Count + ActivityTask.Of(id).Count + 2);

    /// <summary>Gives the activities that had something. The login system would show each of the many refusals as a toast.</summary>
    protected List<ActivityId> TakeAll()
    {
        ProtocolHandler.GetInstance().UnRegisterListener(LoginSystem.Instance);
        var gave = OnServer(ClaimAll);
        game.Pass(.1f);
        ProtocolHandler.GetInstance().RegisterListener(LoginSystem.Instance);
        return gave;
    }

    /// <summary>Claims every position until it is refused. A purchase and a claim may share one; only packs may be bought more often.</summary>
    static List<ActivityId> ClaimAll(Player player)
    {
        List<ActivityId> gave = [];
        int daysDue = player.State.LoginDays - int.PopCount(ActivityCommands.Find(SevenDaya).Round(player).Taken);
        // Twice, because payments late in the list unlock rewards early in it.
        foreach (var id in Calendar.Concat(Calendar).Where(id => id != KaifuBossSL && ActivityCommands.Running(player, (int)id) != null))
            foreach (int position in PositionsOf(id))
                for (int times = 1; TryClaim(player, id, position); times++)
                {
                    int most = GiftPacks.Of(id).ElementAtOrDefault(position)?.Limit ?? (position == 0 ? 2 : 1);
                    if (id == SevenDaya) most = daysDue;
                    Assert.True(times <= most, $"{id} has granted position {position} {times} times");
                    gave.Add(id);
                }
        return gave;
    }

    /// <summary>Does far more than any task asks.</summary>
    protected static void Advance(Player player)
    {
        player.Give(Diamonds, 10_000);
        foreach (var fact in Enum.GetValues<Fact>().Where(fact => fact is not (Fact.Charged or Fact.Power))) player.Report(fact, 0, 5000);
        player.Reach(Fact.Power, 0, 20_000);
        player.State.Sea.Chapter = 2;
    }

    /// <summary>The days pass while the player is here. He does not look at the packs that they bring.</summary>
    protected void SkipDays(int days)
    {
        game.Skip(TimeSpan.FromDays(days));
        game.Pass(1.2f, frame: .2f);
        Activities.isTanGiftList2 = false;
        UIManager.Instance.ClosePage(nameof(ActivityGiftList2));
        game.Pass(.4f, frame: .2f);
    }

    /// <summary>Touches a button of the main screen's bar, after opening the folder if it lies there.</summary>
    protected void Enter(BusinessActivityType type, string page)
    {
        game.Pass(1.1f, frame: .1f);
        var button = ButtonOf(type);
        if (button.Parent.Name != "Bar" && !Bar.isShow) game.Do("click _btnShow\nsleep 0.4");
        button.Name = $"door{type}";
        game.Do($"click {button.Name}\nwait {page}\nsleep 0.5");
    }

    protected static Engine.Node ButtonOf(BusinessActivityType type) => Bar.ActivityBtns.Find(button => button._type == type).Node;

    static MainUIBusinessActivityCtrl Bar => UIManager.Instance.GetUIPage<MainUI>().sceneNode.GetInChildren<MainUIBusinessActivityCtrl>(true);
}
