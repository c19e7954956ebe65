using System.Numerics;

namespace Yunfan.Engine;

/// <summary>
/// The bare ground of a map: it shows nothing, lies below everything and takes every touch that nothing else takes, wherever the
/// camera looks.
/// </summary>
public sealed class Ground : Graphic, ISorted
{
    // Its place is fixed, whoever tries to give it another.
    public string SortingLayer { get => "Default"; set { } }
    public int SortingOrder { get => -(1 << 30); set { } }

    public override void Draw(Brush brush) { }
    public override bool Hit(Vector2 local) => true;
}
