using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Perspective for the flat engine. The board lies in the plane of x and z, with y upwards; its places become units of a page, from the
/// middle of the screen.
/// </summary>
public readonly struct Lens
{
    /// <summary>One unit of the board at a distance of one is so many units of the page. Nothing nearer than <see cref="Near"/> is seen.</summary>
    const float Focal = 1300, Near = 4;

    public readonly Vector3 Eye, Forward, Right, Up;

    public Lens(Vector3 eye, Vector3 gaze)
    {
        Eye = eye;
        Forward = Vector3.Normalize(gaze - eye);
        Right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, Forward));
        Up = Vector3.Cross(Forward, Right);
    }

    float Depth(Vector3 place) => Vector3.Dot(place - Eye, Forward);

    public bool Sees(Vector3 place) => Depth(place) > Near;

    /// <summary>How large a unit of the board is on the page at this place.</summary>
    public float ScaleAt(Vector3 place) => Focal / MathF.Max(Depth(place), Near);

    public Vector2 Project(Vector3 place) => new Vector2(Vector3.Dot(place - Eye, Right), Vector3.Dot(place - Eye, Up)) * ScaleAt(place);
}
