namespace Yunfan.Game;

/// <summary>Finds the shore of an island: every cell of water that touches land, and its shape.</summary>
public class TileGridHelper
{
    readonly HashSet<Vector2Int> land = [];

    public Dictionary<Vector2Int, TileBorderDefines.E_BorderType> pBorderDic { get; } = [];

    public bool IsDataTrue(Vector2Int cell) => land.Contains(cell);

    public void SetData(IEnumerable<Vector2Int> cells)
    {
        land.Clear();
        land.UnionWith(cells);
        pBorderDic.Clear();
        foreach (var cell in land)
            foreach (var step in TileBorderHelper.Steps)
                if (!land.Contains(cell + step) && !pBorderDic.ContainsKey(cell + step)) pBorderDic[cell + step] = TypeOf(cell + step);
    }

    TileBorderDefines.E_BorderType TypeOf(Vector2Int water)
    {
        int mask = 0;
        for (int i = 0; i < 8; i++)
            if (land.Contains(water + TileBorderHelper.Steps[i])) mask |= 1 << i;
        return TileBorderHelper.GetTileBorderType((byte)mask);
    }
}
