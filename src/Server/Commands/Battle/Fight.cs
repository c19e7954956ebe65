namespace Yunfan.Server;

/// <summary>
/// A battle as a mode asks for it; <see cref="Fights"/> shows how. Without further words it is the player's team against the monsters of
/// the dungeon.
/// </summary>
/// <param name="BattleId">The row of TableMTDungeon: background, music, monsters and their power.</param>
public sealed record Fight(E_Fight_Type Type, int BattleId)
{
    /// <summary>
    /// The dungeon whose scene and rules a battle borrows when its mode has no row of its own: that of the second island, since the first
    /// one hides buttons.
    /// </summary>
    public const int PlainDungeon = 1012;

    /// <summary>Whatever the mode wants back at the end: an island, a layer, a plot.</summary>
    public object About { get; init; }

    /// <summary>Null for the player's team. Wounds and power from earlier battles travel in <c>OtherData</c>.</summary>
    public IReadOnlyList<arena_waiter_data> Heroes { get; init; }

    /// <summary>The monsters' power in all; 0 for the dungeon's.</summary>
    public long Power { get; init; }

    /// <summary>Waves as "formation|monster|monster,formation|monster"; null for the dungeon's.</summary>
    public string Monsters { get; init; }

    /// <summary>Another player's heroes in place of monsters.</summary>
    public Rival Rival { get; init; }

    /// <summary>The HP of the last wave's strongest monster, for a boss whose bars the mode counts itself.</summary>
    public (long Max, long Left)? BossHp { get; init; }

    /// <summary>Turns for each wave; 0 for no limit.</summary>
    public int TurnLimit { get; init; }
    public bool WinsAtTurnLimit { get; init; }

    /// <summary>Rows of RuleTalent that the team holds from the start. One named twice counts twice.</summary>
    public IReadOnlyList<int> Talents { get; init; } = [];

    /// <summary>Three talents are offered between two waves.</summary>
    public bool OffersTalents { get; init; }

    /// <summary>Rows of RuleBuff that lie on the whole battle.</summary>
    public IReadOnlyList<int> SceneBuffs { get; init; } = [];

    /// <summary>The mode's own word on skipping; null for the common rule: all teams together are as strong as the dungeon.</summary>
    public bool? MaySkip { get; init; }

    /// <summary>For what none of the above can say.</summary>
    public Func<BattleSetup, BattleSetup> Change { get; init; }
}

/// <summary>
/// The other player of a battle, moved by the server. In a fight type with an enemy board he takes turns on it; otherwise his heroes
/// attack as monsters do.
/// </summary>
/// <param name="Heroes"><see cref="BattleTables.InventTeam"/> makes those of an invented player.</param>
public sealed record Rival(long Id, IReadOnlyList<arena_waiter_data> Heroes)
{
    /// <summary>The cards of both players, which the ladder shows.</summary>
    public IReadOnlyList<ladder_match_fight_info> Cards { get; init; }

    /// <summary>After so long a turn on two boards is played for the player.</summary>
    public double TurnSeconds { get; init; } = 20;
}
