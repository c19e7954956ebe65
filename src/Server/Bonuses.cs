namespace Yunfan.Server;

/// <summary>The one message in which the client learns what all features add to the player.</summary>
static class Bonuses
{
    static readonly (BonusAttribute Mark, Action<Player, sm_player_fight_data> Add)[] shares =
        Marked.With<BonusAttribute, Action<Player, sm_player_fight_data>>();

    /// <summary>To be called whenever a feature's share may have changed.</summary>
    public static void PushBonuses(this Player player) => player.Push(GAME.G_SMPlayerFightData, player.AllBonuses());

    /// <summary>After a change of what all heroes get: their power has changed with it.</summary>
    public static void PushHeroBonuses(this Player player)
    {
        player.PushBonuses();
        player.PushPower();
    }

    public static sm_player_fight_data AllBonuses(this Player player)
    {
        var bonuses = new sm_player_fight_data { BaseData = new(), HighData = new() { AutoFight = 1, FightSpeed = 1 } };
        foreach (var share in shares) share.Add(player, bonuses);
        return bonuses;
    }
}
