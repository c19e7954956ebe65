namespace Yunfan.Server;

/// <summary>What it costs to set out on the world map. It comes back by itself up to its limit; bought stamina may lie above.</summary>
public static class Stamina
{
    const MONEY_TYPE Kind = MONEY_TYPE.CampPower;
    const long Interval = 5 * TimeSpan.MillisecondsPerMinute;

    static long Missing(Player player) => Math.Max(0, TableNWorldBase.EnergyMax - player.Money(Kind));

    [SetUp("world stamina")]
    static void Fill(Player player) => player.Give(Kind, Missing(player));

    /// <summary>Takes it all or nothing.</summary>
    public static bool TryTakeStamina(this Player player, int cost)
    {
        if (cost > 0 && !player.TryTake(Kind, cost)) return false;
        if (player.State.World.NextStamina == 0) Rest(player, player.Realm.Clock.Now + Interval);
        return true;
    }

    static void Rest(Player player, long next)
    {
        bool isRested = Missing(player) == 0;
        player.State.World.NextStamina = isRested ? 0 : next;
        if (!isRested) player.After(TimeSpan.FromMilliseconds(next - player.Realm.Clock.Now), Recover);
    }

    /// <summary>Counts every interval that has passed, also while the server was down.</summary>
    [Timer("world stamina")]
    static void Recover(Player player, long _)
    {
        long due = player.State.World.NextStamina, points = 1 + (player.Realm.Clock.Now - due) / Interval;
        player.Give(Kind, Math.Min(points, Missing(player)));
        Rest(player, due + points * Interval);
    }

    [AllianceRecord]
    static void AddTime(Player player, sm_camp_user_info record) =>
        record.BaseUserInfo.NextRecoverPowerTime = Math.Max(0, player.State.World.NextStamina - player.Realm.Clock.Now);
}
