using System.Numerics;

namespace Yunfan.Game;

/// <summary>A city's board: it lays the squares along its route, and puts the figure and the die on it.</summary>
public sealed class RichManChapterBase : Component
{
    /// <summary>From one square to the next.</summary>
    public const float Pitch = 4.4f;
    const int DieResource = 320102;
    const float RoleSize = 2.3f;

    /// <summary>A letter for the step from each square to the next, and from the last back to the first: Up the screen, Down, Left, Right.</summary>
    public string route;
    public Node gridObjsParent;
    public RichManCamera richManCamera;

    /// <summary>The board that is shown.</summary>
    public static RichManChapterBase Instance { get; private set; }

    public List<GridPathCtrl> GridPaths { get; } = [];
    public RichManRole RichManRole { get; private set; }
    public BoardPiece RolePiece { get; private set; }
    public RichManDice Dice { get; private set; }

    protected override void OnFirstFrame()
    {
        Instance = this;
        // The city may have come to its end while its board was loading; the stage then goes on to the choice of cities.
        if (RichManModel.Instance.ChapterId == 0) return;
        LaySquares();
        Get<DiceTown>().Build([.. GridPaths.Select(static square => square.Pos)]);

        RolePiece = BoardPiece.Create(Node, GridPaths[0].Pos, RoleSize);
        RolePiece.Node.Name = "Walker";
        RichManRole = RichManRole.Create(RolePiece.Node);
        richManCamera.Follow(RolePiece);

        var die = AssetSystem.Instance.LoadAndInstanceAsset<Node>(DieResource);
        die.SetParent(Node);
        die.Active = false;
        Dice = die.Get<RichManDice>();
    }

    void LaySquares()
    {
        // The camera looks along x, so z grows to the left.
        List<Vector3> steps = [.. route.Select(static letter => Pitch * letter switch
        {
            'U' => Vector3.UnitX,
            'D' => -Vector3.UnitX,
            'L' => Vector3.UnitZ,
            _ => -Vector3.UnitZ,
        })];
        List<Vector3> places = [Vector3.Zero];
        foreach (var step in steps.SkipLast(1)) places.Add(places[^1] + step);
        var middle = (places.Aggregate(Vector3.Min) + places.Aggregate(Vector3.Max)) / 2;

        var kinds = DiceRules.Kinds(RichManModel.Instance.TableRichManScene);
        for (int i = 0; i < places.Count; i++)
        {
            var square = new Node($"Square{i}", gridObjsParent).Add<GridPathCtrl>();
            square.Lay(places[i] - middle, float.RadiansToDegrees(MathF.Atan2(steps[i].X, steps[i].Z)), kinds[i]);
            GridPaths.Add(square);
        }
    }
}
