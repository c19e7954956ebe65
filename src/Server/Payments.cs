using System.Security.Cryptography;
using System.Text;

namespace Yunfan.Server;

/// <summary>Marks a method (Player, int id, int position) that hands out what was paid for. Its name is saved with waiting orders.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class GoodsAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>
/// The one way to sell for money. A command checks that the player may buy and calls <see cref="AskToPay"/>; the publisher reports the
/// payment over HTTP by the order's secret; then the goods are handed out, once. No money moves: the publisher is a stand-in.
/// </summary>
public static class Payments
{
    const int VipExpPerYuan = 10;

    static readonly Dictionary<string, Action<Player, int, int>> goods =
        Marked.With<GoodsAttribute, Action<Player, int, int>>().ToDictionary(m => m.Mark.Name, m => m.Method);

    /// <summary>
    /// Opens the publisher's payment for the player. The order replaces the one that he has left unpaid, so that nobody can order a
    /// limited pack twice and then pay both.
    /// </summary>
    public static void AskToPay(this Player player, int yuan, string product, Action<Player, int, int> deliver, int id = 0, int position = 0)
    {
        string name = goods.FirstOrDefault(known => known.Value.Method == deliver.Method).Key
            ?? throw new ArgumentException($"{deliver.Method.Name} is not marked [Goods]", nameof(deliver));
        string secret = Convert.ToHexString(RandomNumberGenerator.GetBytes(16));
        player.State.Order = new() { SecretHash = Hash(secret), Yuan = yuan, Product = product, Goods = name, Id = id, Position = position };
        player.Push(GAME.G_SMPlayerShowCharge, new sm_player_show_charge { ChargeUrl = $"{secret}|{product}（￥{yuan}）" });
    }

    /// <summary>Takes the publisher's news of a payment; false when no order waits for it.</summary>
    public static bool ReportPaid(Realm realm, string secret)
    {
        byte[] hash = Hash(secret);
        if (realm.Players.Values.FirstOrDefault(p => p.State.Order?.SecretHash.SequenceEqual(hash) == true) is not { } player) return false;
        var order = player.State.Order;
        player.State.Order = null;
        bool isDelivered = realm.Guard(order.Goods, () =>
        {
            player.AddCharge(order.Yuan);
            goods[order.Goods](player, order.Id, order.Position);
            player.Push(GAME.G_SMChargeBuySyncResult, new sm_charge_buy_sync_result { ProductId = order.Product });
        });
        player.Settle();
        realm.SaveNow();
        return isDelivered;
    }

    /// <summary>Moves everything that counts charges.</summary>
    public static void AddCharge(this Player player, int yuan)
    {
        var state = player.State;
        state.Recharged = int.CreateSaturating(state.Recharged + (long)yuan * VipExpPerYuan);
        state.VipLevel = TableDataManager.GetAll<TableActivityVIPLevel>().Count(level => level.NeedExp <= state.Recharged);
        player.Report(Fact.Charged, 0, yuan);
        ActivityCommands.CountCharge(player, yuan);
        player.PushVip();
        player.PushBonuses();
    }

    static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    /// <summary>Nothing is left to restore: an order is either paid and delivered, or not paid.</summary>
    [Command(GAME.G_CMReloadChargeOrder)]
    static void Restore(Player player, cm_reload_charge_order request) => player.Notify("没有需要补发的订单");

    /// <summary>"pay 6": asks for a payment of so many yuan, which buys nothing.</summary>
    [Gm("pay")]
    static void AskForNothing(Player player, GmText text) => player.AskToPay((int)Math.Clamp(text.Number(1), 1, 10_000), "测试订单", DeliverNothing);

    [Goods("nothing")]
    static void DeliverNothing(Player player, int id, int position) { }

    /// <summary>"charge 30": counts so many yuan as paid.</summary>
    [Gm("charge")]
    static void Charge(Player player, GmText text) => player.AddCharge((int)Math.Clamp(text.Number(1), 1, 1_000_000));
}
