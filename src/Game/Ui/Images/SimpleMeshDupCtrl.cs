using System.Numerics;

namespace Yunfan.Game;

/// <summary>A picture that repeats itself in rows and columns, without a node for each copy.</summary>
public sealed class SimpleMeshDupCtrl : Image
{
    const int MAX_TRI_COUNT = 65535 * 3, CornersOfOne = 6;

    /// <summary>The gap between neighbours.</summary>
    public Vector2 _offset;

    Vector2Int _lastDupV3;

    /// <summary>Adds so many copies to the right and upwards; below 0 to the left and downwards.</summary>
    public void DuplicateMesh(Vector2Int counts)
    {
        long copies = (Math.Abs((long)counts.x) + 1) * (Math.Abs((long)counts.y) + 1);
        if (copies * CornersOfOne < MAX_TRI_COUNT) _lastDupV3 = counts;
        else ZOLogger.LogWarning(E_ZOLogType.meshDupCtrl, "原始模型包含【{0}】个三角形，复制参数【{1}】将要复制【{2}】个，超出顶点【{3}】数量限制!",
            CornersOfOne, counts, copies, MAX_TRI_COUNT);
    }

    public override void Draw(Brush brush)
    {
        var own = brush.ToScreen;
        var step = ((Box?.Size ?? Sprite.Size) + _offset) * new Vector2(MathF.Sign(_lastDupV3.x), MathF.Sign(_lastDupV3.y));
        for (int x = 0; x <= Math.Abs(_lastDupV3.x); x++)
            for (int y = 0; y <= Math.Abs(_lastDupV3.y); y++)
            {
                brush.Use(Matrix3x2.CreateTranslation(step * new Vector2(x, y)) * own);
                base.Draw(brush);
            }
    }
}
