using System.Numerics;

namespace Yunfan.Game;

/// <summary>Stretches and turns a line of light from one point to another.</summary>
public sealed class ScaleLineCtrl : Component
{
    public enum E_Axis { x = 0, y = 1, z = 2 }

    public E_Axis _scaleAxis;
    /// <summary>How long the line is at its own size.</summary>
    public float _oneScaleLen = 100;

    (Vector2, Vector2)? last;

    public void SetPos(Vector2 begin, Vector2 end, bool bForce = false)
    {
        if (_oneScaleLen <= 0 || (!bForce && last == (begin, end))) return;
        last = (begin, end);
        var way = end - begin;
        var scale = Vector3.One;
        scale[(int)_scaleAxis] = way.Length() / _oneScaleLen;
        Node.Position = new(begin, 0);
        Node.LocalScale = scale;
        Node.LocalRotation = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
    }
}

/// <summary>For whoever tunes a line: keeps it stretched between two nodes.</summary>
public sealed class ScaleLineTestCtrl : Component
{
    public ScaleLineCtrl line;
    public Node begin, end;

    protected override void OnFrame()
    {
        if (line && begin && end) line.SetPos(begin.ToWorld(default), end.ToWorld(default));
    }
}
