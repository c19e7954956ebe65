using System.Numerics;

namespace Yunfan.Game;

/// <summary>Looks down at a slant on the node that it follows, and draws what it sees: a grid on the water, and the islands' blocks.</summary>
public sealed class Sea3DCamera : Graphic
{
    const float BlockHeight = 1.2f, GridGap = 8, GridLine = .12f, NearestDepth = 4;
    const int GridReach = 12;

    /// <summary>Degrees below the horizon, and the picture's units for one of the world at distance 1.</summary>
    public float Pitch = 52, FocalLength = 1100;

    readonly List<Sea3DCellItem> cells = [];
    Node tsfTarget;
    Tween seqZoom;
    Vector3 eye, forward, up;

    public float zoomDis { get; private set; }

    public void SetTargetTransform(Node target) => tsfTarget = target;

    public void ZoomToTarget(float distance, float seconds)
    {
        seqZoom?.Kill();
        if (seconds <= 0) zoomDis = distance;
        else seqZoom = Tween.To(() => zoomDis, now => zoomDis = now, distance, seconds).SetUnscaled().SetOwner(this);
    }

    public override void Draw(Brush brush)
    {
        if (!tsfTarget) return;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Pitch));
        (forward, up) = (new(0, cos, -sin), new(0, sin, cos));
        eye = tsfTarget.Position - forward * zoomDis;
        DrawGrid(brush);

        cells.Clear();
        foreach (var island in Sea3DMgr.Instance.Islands) cells.AddRange(island.itemList);
        cells.Sort((a, b) => Farness(b).CompareTo(Farness(a)));
        foreach (var cell in cells) DrawBlock(brush, cell);
    }

    float Farness(Sea3DCellItem cell) => Vector2.DistanceSquared(cell.Node.ToWorld(default), eye.AsVector2());

    void DrawGrid(Brush brush)
    {
        var middle = Vector2.Round(tsfTarget.ToWorld(default) / GridGap) * GridGap;
        for (int x = -GridReach; x <= GridReach; x++)
            for (int y = -GridReach; y <= GridReach; y++)
            {
                var corner = new Vector3(middle + new Vector2(x, y) * GridGap, 0);
                Face(brush, corner, Vector3.UnitX * GridGap, Vector3.UnitY * GridLine, Color);
                Face(brush, corner, Vector3.UnitX * GridLine, Vector3.UnitY * GridGap, Color);
            }
    }

    void DrawBlock(Brush brush, Sea3DCellItem cell)
    {
        var size = cell.Info.pCellSize;
        Vector3 corner = new(cell.Node.ToWorld(default) - size / 2, cell.Height), x = new(size.X, 0, 0), y = new(0, size.Y, 0);
        var z = Vector3.UnitZ * BlockHeight;
        Face(brush, eye.X < corner.X ? corner : corner + x, y, z, Color.Lerp(cell.Side, Color.Black, .2f));
        Face(brush, corner, x, z, cell.Side);
        Face(brush, corner + z, x, y, cell.Top);
    }

    void Face(Brush brush, Vector3 corner, Vector3 along, Vector3 across, Color color)
    {
        if (Vector3.Dot(corner - eye, forward) < NearestDepth) return;
        brush.Quad(Texture.White, See(corner), See(corner + across), See(corner + across + along), See(corner + along), .5f, .5f, .5f, .5f,
            color, color);
    }

    Vector2 See(Vector3 place) => new Vector2(place.X - eye.X, Vector3.Dot(place - eye, up)) * FocalLength / Vector3.Dot(place - eye, forward);
}
