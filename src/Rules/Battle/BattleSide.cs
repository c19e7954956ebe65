using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

/// <summary>One side of a running battle: the wave that stands, the turns it has taken, and its board if it has one.</summary>
sealed class BattleSide(TeamSetup setup, bool isEnemy)
{
    public TeamSetup Setup => setup;
    public long CharId => setup.CharId;
    public readonly MTFullStoneDataVo Board = setup.HasBoard ? new() : null;

    /// <summary>Everyone of the current wave, the dead included, in the order of their places.</summary>
    public readonly List<BattleUnit> Units = [];
    public int WaveIndex = -1;
    public int Turns;

    /// <summary>HP that the side has lost over all waves.</summary>
    public long Lost;

    public bool HasNextWave => WaveIndex + 1 < setup.Waves.Count;
    public WaveSetup Wave => setup.Waves[WaveIndex];
    public IEnumerable<BattleUnit> Living => Units.Where(u => u.IsAlive);
    public bool IsWaveBeaten => !Units.Exists(u => u.IsAlive);
    public bool IsBeaten => IsWaveBeaten && !HasNextWave;

    /// <summary>Whom a gem from this column hits: the first living unit that covers it, front row first.</summary>
    public BattleUnit FirstIn(int column)
    {
        BattleUnit first = null;
        foreach (var unit in Units)
            if (unit.IsAlive && unit.Covers(column) && (first == null || unit.Place[0].x < first.Place[0].x)) first = unit;
        return first;
    }

    /// <summary>The attack that one gem of each colour carries.</summary>
    public void GetAttackByElement(Span<long> attack, double noColorRate)
    {
        attack.Clear();
        long all = 0;
        foreach (var unit in Units)
        {
            if (!unit.IsAlive) continue;
            attack[unit.Setup.Element] += unit.Attack;
            all += unit.Attack;
        }
        foreach (ref long one in attack)
            if (one == 0) one = Math.Max(1, (long)(all * noColorRate));
    }

    /// <summary>The column in which this side's gems meet the other side: the enemy's board is drawn turned by half.</summary>
    public int ColumnAcross(int column) => isEnemy ? DEFAULT_MT_MAX_COL - 1 - column : column;
}
