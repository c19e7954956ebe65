namespace Yunfan.Game;

public static class TileBorderDefines
{
    /// <summary>Shapes of shore pieces by the land around them; the pictures are numbered like this.</summary>
    public enum E_BorderType
    {
        tile, One_Up, One_UpRight, One_Right, One_DownRight, One_Down, One_DownLeft, One_Left, One_UpLeft,
        Two_VerticalLeft, Two_VerticalMiddle, Two_VerticalRight, Two_HorizontalUp, Two_HorizontalMiddle, Two_HorizontalDown,
        Two_LR1, Two_LR2, Two_RL1, Two_RL2, Two_UD1, Two_UD2, Two_DU1, Two_DU2, Two_Diagonal1, Two_Diagonal2,
        Three_CrowdUpLeft, Three_CrowdUpRight, Three_CrowdDownRight, Three_CrowdDownLeft,
        Three_MountainUp, Three_MountainRight, Three_MountainDown, Three_MountainLeft,
        Three_CornerUpRight, Three_CornerDownRight, Three_CornerDownLeft, Three_CornerUpLeft,
        Four_UpRight, Four_DownRight, Four_DownLeft, Four_UpLeft, Four_Split,
        Five_Left, Five_Up, Five_Right, Five_Down, Full, Empty, COUNT,
    }
}

/// <summary>
/// From the land around a piece of water to the shape of its shore. Land is one bit for each neighbour, from bit 0: up-left, up, up-right,
/// right, down-right, down, down-left, left.
/// </summary>
public static class TileBorderHelper
{
    /// <summary>The neighbours in the order of their bits.</summary>
    public static readonly Vector2Int[] Steps = [new(-1, 1), new(0, 1), new(1, 1), new(1, 0), new(1, -1), new(0, -1), new(-1, -1), new(-1, 0)];

    /// <summary>
    /// The corners that each shape has for itself. Land at a side hides the corners beside it, so this one mask stands for all that differ
    /// only there.
    /// </summary>
    static readonly Dictionary<byte, TileBorderDefines.E_BorderType> types = Enumerate();

    static Dictionary<byte, TileBorderDefines.E_BorderType> Enumerate()
    {
        byte[] masks =
        [
            2, 4, 8, 16, 32, 64, 128, 1, 65, 34, 20, 5, 136, 80, 9, 144, 132, 72, 33, 18, 66, 36, 68, 17, 130, 10, 40, 160, 82, 73, 37, 148, 21, 84,
            81, 69, 164, 146, 74, 41, 85, 162, 138, 42, 168, 170, 0,
        ];
        return masks.Select((mask, i) => (mask, i)).ToDictionary(m => m.mask, m => (TileBorderDefines.E_BorderType)(m.i + 1));
    }

    /// <summary>
    /// The shape for this land. Two neighbours that touch only at a corner, with water beside both, have none: such land is a mistake of
    /// its map.
    /// </summary>
    public static TileBorderDefines.E_BorderType GetTileBorderType(byte land)
    {
        int seen = land, corners = 0;
        for (int side = 1; side < 8; side += 2)
            if ((land >> side & 1) == 1) seen &= ~(1 << side - 1 | 1 << (side + 1) % 8);
        for (int corner = 0; corner < 8; corner += 2)
        {
            int before = (corner + 7) % 8, after = corner + 1;
            if ((land >> corner & 1) == 0 && (land >> before & 1) == 1 && (land >> after & 1) == 1) corners++;
        }
        if (corners == 0 && types.TryGetValue((byte)seen, out var type)) return type;
        ZOLogger.LogWarning(E_ZOLogType.SeaIsland, "[TileBorder] 解析异常 左上【{0}】上【{1}】右上【{2}】右【{3}】右下【{4}】下【{5}】左下【{6}】左【{7}】",
            [.. Enumerable.Range(0, 8).Select(i => (object)((land >> i & 1) == 1))]);
        return TileBorderDefines.E_BorderType.Empty;
    }
}
