using System.Numerics;

namespace Yunfan.Game;

/// <summary>The die: a cube that tumbles and bounces for as long as its clip plays, and comes to rest with the thrown number on top.</summary>
public sealed class RichManDice : Graphic, ISorted, IClipListener
{
    public const float HalfSide = 1.25f;

    /// <summary>The part of the clip in which it moves; for the rest it lies still to be read.</summary>
    const float Rolling = .68f, Turns = 3.5f, FirstBounce = 6;

    /// <summary>Where the faces 1 to 6 look.</summary>
    static readonly Vector3[] normals = [Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY];
    static readonly Vector3 light = Vector3.Normalize(new(-.3f, 1, .45f)), spinAxis = Vector3.Normalize(new(1, .3f, .7f));

    public Sprite[] faces;
    public Sprite shadow;

    /// <summary>Where it touches the board.</summary>
    public Vector3 Place;
    public Action OnAnimEndBack;

    Quaternion rest = Quaternion.Identity;

    public string SortingLayer { get; set; } = "Default";
    public int SortingOrder { get; set; }

    /// <summary>The number that lies on top.</summary>
    public int Shown => 1 + Array.IndexOf(normals, normals.MaxBy(normal => Vector3.Transform(normal, rest).Y));

    /// <summary>Starts the roll.</summary>
    public void SetResult(int number)
    {
        var up = normals[number - 1];
        var axis = up.Y == 0 ? Vector3.Cross(up, Vector3.UnitY) : Vector3.UnitX;
        rest = Quaternion.CreateFromAxisAngle(Vector3.UnitY, SharedRandom.Range(.3f, 1.2f)) * Quaternion.CreateFromAxisAngle(axis, MathF.Acos(up.Y));
        Node.Active = true;
        Get<Animator>().Play("RichManDice");
    }

    public Tween MoveTo(Vector3 place, float seconds) => Tween.To(() => Place, value => Place = value, place, seconds, Ease.Linear, Vector3.Lerp);

    public void OnAnimation(int number) => OnAnimEndBack?.Invoke();

    public override void Draw(Brush brush)
    {
        var lens = RichManCamera.Instance.Lens;
        float left = 1 - MathF.Min(1, Get<Animator>().NormalizedTime / Rolling);
        var turn = Quaternion.CreateFromAxisAngle(spinAxis, left * left * Turns * MathF.Tau) * rest;
        var centre = Place + Vector3.UnitY * (HalfSide + MathF.Abs(MathF.Sin((1 - left) * MathF.PI * 3)) * left * left * FirstBounce);

        brush.Use(brush.FromWorld);
        Face(shadow, Place, Vector3.UnitZ * HalfSide * 2.4f, Vector3.UnitX * HalfSide * 2.4f, UIColors.DeepNavy.Alpha(.7f));
        for (int i = 0; i < normals.Length; i++)
        {
            var normal = Vector3.Transform(normals[i], turn);
            var across = Vector3.Transform(normals[i].Y == 0 ? Vector3.UnitY : Vector3.UnitX, turn);
            var middle = centre + normal * HalfSide;
            if (Vector3.Dot(normal, lens.Eye - middle) <= 0) continue;
            var shade = Color.Lerp(new(160, 160, 205), Color.White, MathF.Max(0, Vector3.Dot(normal, light)));
            Face(faces[i], middle, across * HalfSide, Vector3.Cross(normal, across) * HalfSide, shade);
        }

        void Face(Sprite s, Vector3 middle, Vector3 x, Vector3 y, Color color) => brush.Quad(s.Texture,
            lens.Project(middle - x - y), lens.Project(middle - x + y), lens.Project(middle + x + y), lens.Project(middle + x - y),
            s.X, s.Y, s.X + s.Width, s.Y + s.Height, color, color);
    }
}
