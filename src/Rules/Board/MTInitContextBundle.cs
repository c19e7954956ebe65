using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

/// <summary>What a dungeon brings to the boards of its battles.</summary>
public sealed class MTInitContextBundle(Random random)
{
    public int GetRow() => DEFAULT_MT_MAX_ROW;
    public int GetColumn() => DEFAULT_MT_MAX_COL;
    public MTInitCellContext pInitCellContext { get; } = new(random);

    /// <summary>The start boards of the battle that runs; null before it starts.</summary>
    public MTFullStoneDataVo pOwnerFullStoneDataVo { get; set; }
    public MTFullStoneDataVo pEnemyFullStoneDataVo { get; set; }

    /// <summary>The seed of the battle's random source; 0 draws one.</summary>
    public int Seed { get; set; }

    public void NewGame()
    {
        pOwnerFullStoneDataVo = pEnemyFullStoneDataVo = null;
        pInitCellContext.NewGame();
    }
}
