namespace Yunfan.Rules;

/// <summary>One side of a battle.</summary>
public sealed record TeamSetup
{
    /// <summary>The player that the side belongs to; 0 for monsters.</summary>
    public long CharId { get; init; }

    /// <summary>The groups that fight one after the other.</summary>
    public required IReadOnlyList<WaveSetup> Waves { get; init; }

    /// <summary>The side moves gems on a board of its own. Monsters have none: they attack when their countdown ends.</summary>
    public bool HasBoard { get; init; }

    /// <summary>Buffs of the scene, such as its weather, that everybody of this side carries.</summary>
    public IReadOnlyList<BuffSetup> SceneBuffs { get; init; } = [];

    /// <summary>The same side, but the toughest fighter of its last wave has these HP.</summary>
    public TeamSetup WithBossHp(long max, long left)
    {
        var wave = Waves[^1];
        var boss = wave.Fighters.MaxBy(f => f.MaxHp);
        FighterSetup[] fighters = [.. wave.Fighters.Select(f => ReferenceEquals(f, boss) ? f with { MaxHp = max, Hp = left } : f)];
        return this with { Waves = [.. Waves.SkipLast(1), wave with { Fighters = fighters }] };
    }
}
