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
        var (place, half) = (cell.Node.Matrix, cell.Info.pCellSize / 2);
        Vector3 middle = new(place.Translation, cell.Height), z = Vector3.UnitZ * BlockHeight;
        Vector3 x = Vector2.TransformNormal(new(half.X, 0), place).AsVector3(), y = Vector2.TransformNormal(new(0, half.Y), place).AsVector3();
        DrawSide(x, y);
        DrawSide(-x, y);
        DrawSide(y, x);
        DrawSide(-y, x);
        Face(brush, middle - x - y + z, 2 * x, 2 * y, cell.Top);

        // The more it faces right or left, the darker it is.
        void DrawSide(Vector3 outward, Vector3 along)
        {
            if (Vector3.Dot(eye - middle - outward, outward) <= 0) return;
            float shade = .2f * MathF.Abs(outward.X) / outward.Length();
            Face(brush, middle + outward - along, 2 * along, z, Color.Lerp(cell.Side, Color.Black, shade));
        }
    }

    void Face(Brush brush, Vector3 corner, Vector3 along, Vector3 across, Color color)
    {
        if (Vector3.Dot(corner - eye, forward) < NearestDepth) return;
        brush.Quad(Texture.White, See(corner), See(corner + across), See(corner + across + along), See(corner + along), .5f, .5f, .5f, .5f,
            color, color);
    }

    Vector2 See(Vector3 place) => new Vector2(place.X - eye.X, Vector3.Dot(place - eye, up)) * FocalLength / Vector3.Dot(place - eye, forward);
}
