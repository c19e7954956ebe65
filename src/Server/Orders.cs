using System.Security.Cryptography;

namespace Yunfan.Server;

/// <summary>
/// Orders whose payment is awaited. The publisher reports a payment over HTTP by the order's secret name: only a waiting one can be paid,
/// and only once.
/// </summary>
public sealed class Orders
{
    readonly Dictionary<string, (Player Player, string Product)> waiting = [];

    /// <summary>Opens the publisher's payment page for the player.</summary>
    public void Ask(Player player, string product)
    {
        string name = Convert.ToHexString(RandomNumberGenerator.GetBytes(8));
        waiting[name] = (player, product);
        player.Push(GAME.G_SMPlayerShowCharge, new sm_player_show_charge { ChargeUrl = $"{name}|{product}" });
    }

    /// <summary>Takes the news of a payment; false when nobody waits for it.</summary>
    public bool Pay(string name)
    {
        if (!waiting.Remove(name, out var order)) return false;
        order.Player.Push(GAME.G_SMChargeBuySyncResult, new sm_charge_buy_sync_result { ProductId = order.Product });
        return true;
    }
}
