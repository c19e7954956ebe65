using System.Numerics;
using static Yunfan.Game.SeaDefines;

namespace Yunfan.Game;

/// <summary>The fixed islands of the prototype.</summary>
public class Sea3DModel : Proxy<Sea3DModel>
{
    public Sea3DIslandVo playerIslandVo { get; private set; }
    public List<Sea3DIslandVo> npcIslandList { get; private set; } = [];

    public void PrepareTestData()
    {
        playerIslandVo = new(1, E_IslandType.Player, default, 3);
        npcIslandList =
        [
            new(2, E_IslandType.NPC, new(47, 0), 8), new(3, E_IslandType.NPC, new(-4, 47), 4), new(4, E_IslandType.NPC, new(-22, -21), 4),
            new(5, E_IslandType.NPC, new(-19, 8.7f), 4), new(6, E_IslandType.NPC, new(15, -21), 4),
        ];
    }
}

/// <summary>A square of cells, so many along each side, at a place of the water's plane.</summary>
public sealed record Sea3DIslandVo(int id, E_IslandType islandType, Vector2 tendPos, int side)
{
    /// <summary>The cell that lies on the island's own place.</summary>
    public Vector2Int centerPos => new((side - 1) / 2, (side - 1) / 2);
    public IEnumerable<Vector2Int> dataList => Enumerable.Range(0, side * side).Select(i => new Vector2Int(i / side, i % side));
    public Sea3DBasicConfigVo.IslandInfo Info => Sea3DConfig.Instance.pBasicConfigVo.GetIslandInfo(islandType);
}
