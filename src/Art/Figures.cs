namespace Yunfan.Art;

/// <summary>
/// Templates that put heroes and monsters together, in the game's layout format. A figure's feet are at its node's place; its
/// parts carry the names that the clips of the table "Role" move.
/// </summary>
public static class Figures
{
    /// <summary>How many of them there are; numbers begin at 0.</summary>
    public const int Heroes = 61;
    public static int Monsters => Art.Monsters.Count;

    /// <summary>How much larger a hero stands on his own page.</summary>
    const float Big = 2.4f;

    public static string Templates()
    {
        var text = new System.Text.StringBuilder();
        void Line(int depth, string line) => text.Append(' ', depth * 2).Append(line).Append('\n');

        Line(0, $"define HeroFigure(hero)");
        Line(1, $"node Figure size=0,0");
        Line(2, $"node SceneNode size=0,0 +Animator Clips=Role StartState=idle");
        Line(3, $"node shadow size=84,26 at=0,-1 +Image Sprite=Common/glow Color=#1C254880 RaycastTarget=no");
        Line(3, $"node body size=0,0");
        foreach (var piece in Art.Heroes.Pieces)
        {
            // The weapon hangs in the hand, which the front arm moves; at rest it stands upright all the same
            if (piece.Name == "weapon") continue;
            if (piece.Name != "armFront")
            {
                Piece(4, piece, Name(piece.Name), piece.X, -piece.Y, -piece.Turn);
                if (piece.Name == "head") Piece(4, Art.Heroes.Smile, "smile active=no", piece.X, -piece.Y, 0);
                continue;
            }
            var weapon = Art.Heroes.Pieces.First(p => p.Name == "weapon");
            float turn = piece.Turn * PI / 180, dx = weapon.X - piece.X, dy = piece.Y - weapon.Y;
            Line(4, $"node armRight size=0,0 at={piece.X},{-piece.Y} turn={-piece.Turn}");
            Piece(5, weapon, "weapon", dx * Cos(turn) - dy * Sin(turn), dx * Sin(turn) + dy * Cos(turn), piece.Turn);
            Piece(5, piece, "arm", 0, 0, 0);
        }
        Line(3, $"node effectParent size=0,0");
        for (int i = 0; i < Heroes; i++)
        {
            Line(0, $"part Hero_{i}");
            Line(1, $"HeroFigure hero={i}");
            Line(0, $"part HeroBig_{i}");
            Line(1, $"HeroFigure hero={i} scale={Big}");
        }

        Line(0, $"define MonsterFigure(monster)");
        Line(1, $"node Figure size=0,0");
        Line(2, $"node SceneNode size=0,0 +Animator Clips=Role StartState=idle");
        var monster = BattleAtlases.Monster(0);
        Line(3, $"node body size={monster.Width},{monster.Height} pivot=.5,{monster.Pivot.Y} +Image Sprite=Monster/monster_$monster " +
            "RaycastTarget=no");
        Line(3, $"node effectParent size=0,0");
        for (int i = 0; i < Monsters; i++)
        {
            Line(0, $"part Monster_{i}");
            Line(1, $"MonsterFigure monster={i}");
        }
        return text.ToString();

        void Piece(int depth, Heroes.Piece piece, string name, float x, float y, float turn)
        {
            var f = piece.Frame;
            Line(depth, $"node {name} size={f.Width},{f.Height} pivot={-f.Left / f.Width:0.####},{f.Bottom / f.Height:0.####} " +
                $"at={x:0.##},{y:0.##} turn={turn:0.##} +Image Sprite=Hero_$hero/{piece.Name} RaycastTarget=no");
        }
    }

    static string Name(string piece) => piece switch { "armBack" => "armLeft", "body" => "torso", _ => piece };
}
