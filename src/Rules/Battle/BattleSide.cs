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

    /// <summary>What one gem of each colour does: the attack of all living heroes of that colour, and their luck.</summary>
    public void GetGemForces(Span<GemForce> forces, double noColorRate)
    {
        forces.Clear();
        double all = 0;
        foreach (var unit in Units)
        {
            if (!unit.IsAlive) continue;
            double attack = unit.Attack * (1 + unit.Setup.GemDamage);
            ref var force = ref forces[unit.Setup.Element];
            force.Critical += (unit.Setup.GemCritical - force.Critical) * attack / Math.Max(1, force.Attack + attack);
            force.Attack += attack;
            all += attack;
        }
        foreach (ref var force in forces)
            if (force.Attack == 0) force.Attack = all * noColorRate;
    }

    /// <summary>The column in which this side's gems meet the other side: the enemy's board is drawn turned by half.</summary>
    public int ColumnAcross(int column) => isEnemy ? DEFAULT_MT_MAX_COL - 1 - column : column;
}
