using System.Numerics;

namespace Yunfan.Game;

/// <summary>A picture that lies flat on the board: ground, or a square.</summary>
public sealed class BoardPatch : Graphic, ISorted
{
    /// <summary>A quad stretches its picture evenly, which perspective does not; pieces of this length hide the difference.</summary>
    const float LongestPiece = 5;

    public Sprite Sprite;
    public Vector3 Place;

    /// <summary>Across and along its heading, which is in degrees from z towards x.</summary>
    public Vector2 Size;
    public float Heading;

    public string SortingLayer { get; set; } = "Default";
    public int SortingOrder { get; set; }

    public BoardPatch() => RaycastTarget = false;

    public override void Draw(Brush brush)
    {
        if (Sprite is not { Texture.Alive: true } || !RichManCamera.Instance) return;
        var lens = RichManCamera.Instance.Lens;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Heading));
        Vector3 across = new Vector3(cos, 0, -sin) * Size.X, along = new Vector3(sin, 0, cos) * Size.Y;
        int columns = (int)MathF.Ceiling(Size.X / LongestPiece), rows = (int)MathF.Ceiling(Size.Y / LongestPiece);
        brush.Use(brush.FromWorld);
        for (int column = 0; column < columns; column++)
            for (int row = 0; row < rows; row++)
                Piece((float)column / columns, (float)row / rows, (column + 1f) / columns, (row + 1f) / rows);

        void Piece(float left, float near, float right, float far)
        {
            Vector3 a = At(left, near), b = At(left, far), c = At(right, far), d = At(right, near);
            if (!lens.Sees(a) || !lens.Sees(b) || !lens.Sees(c) || !lens.Sees(d)) return;
            brush.Quad(Sprite.Texture, lens.Project(a), lens.Project(b), lens.Project(c), lens.Project(d),
                Sprite.X + Sprite.Width * left, Sprite.Y + Sprite.Height * (1 - far),
                Sprite.X + Sprite.Width * right, Sprite.Y + Sprite.Height * (1 - near), Color, Color);
        }

        Vector3 At(float x, float y) => Place + across * (x - .5f) + along * (y - .5f);
    }

    public static BoardPatch Lay(Node parent, Sprite sprite, Vector3 place, Vector2 size, Color color, int order, float heading = 0)
    {
        var patch = new Node(nameof(BoardPatch), parent).Add<BoardPatch>();
        patch.Sprite = sprite;
        patch.Place = place;
        patch.Size = size;
        patch.Color = color;
        patch.SortingOrder = order;
        patch.Heading = heading;
        return patch;
    }
}
