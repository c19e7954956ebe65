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

    /// <summary>Everyone who has entered, over all waves.</summary>
    public readonly List<BattleUnit> Fought = [];
    public readonly List<BattleBuff> BoardBuffs = [];
    public readonly List<TalentSetup> Talents = [];
    public int WaveIndex = -1;
    public int Turns;

    /// <summary>HP that the side has lost over all waves.</summary>
    public long Lost;

    /// <summary>What a tester has granted it.</summary>
    public Cheats Cheats;

    /// <summary>What its talents and its board add to everybody.</summary>
    public Rates Rates { get; private set; } = Rates.None;

    public bool HasNextWave => WaveIndex + 1 < setup.Waves.Count;
    public WaveSetup Wave => setup.Waves[WaveIndex];
    public int WaveNumber => Wave.Number ?? WaveIndex + 1;
    public IEnumerable<BattleUnit> Living => Units.Where(u => u.IsAlive);
    public BattleUnit Weakest => Living.MinBy(u => u.Health);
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

    /// <summary>What one gem of each colour does: the attack of all living heroes of that colour, with their luck on average.</summary>
    /// <param name="noColorRate">How much of everybody's attack a gem carries that is of no living hero's colour.</param>
    public void GetGemBlows(Span<Blow> blows, double noColorRate)
    {
        blows.Clear();
        foreach (var unit in Units)
            if (unit.IsAlive) blows[unit.Element] = unit.GemBlow().Plus(blows[unit.Element]);
        for (int element = 1; element < blows.Length; element++)
        {
            if (blows[element].Amount > 0) continue;
            foreach (var unit in Units)
                if (unit.IsAlive) blows[element] = unit.GemBlow(noColorRate, element).Plus(blows[element]);
        }
    }

    /// <summary>The buffs of the living and of the board. It is a copy: they may come and go while it is walked.</summary>
    public List<BattleBuff> AllBuffs()
    {
        List<BattleBuff> buffs = [];
        foreach (var unit in Units) buffs.AddRange(unit.Buffs);
        buffs.AddRange(BoardBuffs);
        return buffs;
    }

    /// <summary>To be called when a buff or talent has changed.</summary>
    public void AddUpRates()
    {
        Rates = Rates.None;
        foreach (var talent in Talents) Rates = Rates.Plus(talent.Rates);
        foreach (var buff in BoardBuffs) Rates = Rates.Plus(buff.Setup.Rates, buff.Count);
        foreach (var unit in Units) unit.AddUpRates();
    }

    /// <summary>The column in which this side's gems meet the other side: the enemy's board is drawn turned by half.</summary>
    public int ColumnAcross(int column) => isEnemy ? DEFAULT_MT_MAX_COL - 1 - column : column;
}
