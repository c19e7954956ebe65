using System.Numerics;

namespace Yunfan.Game;

/// <summary>Guide lines around its node, so that the empty cells of an editor can be seen. Its first child is the template of a line.</summary>
public sealed class GizmosGridLineCtrl : Component
{
    const float Thickness = 3;

    /// <summary>So many lines run each way, this far apart. All of them are turned by the angle, in degrees.</summary>
    public int _lineCount;
    public float _size, _angle;

    protected override void OnCreated()
    {
        Node.LocalRotation = _angle;
        float length = _size * (_lineCount - 1);
        Node.ShowCopies<Image>(2 * _lineCount, (line, i) =>
        {
            float place = _size * (i / 2) - length / 2;
            bool isUpright = i % 2 == 0;
            line.Box.Size = isUpright ? new Vector2(Thickness, length) : new(length, Thickness);
            line.Box.AnchoredPosition = isUpright ? new Vector2(place, 0) : new(0, place);
        });
    }
}
