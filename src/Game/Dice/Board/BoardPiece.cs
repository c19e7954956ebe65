using System.Numerics;

namespace Yunfan.Game;

/// <summary>Something that stands on the board: a flat picture at its foot, the smaller the farther. What is lower on the screen covers.</summary>
public sealed class BoardPiece : Component
{
    public Vector3 Place;

    /// <summary>How many units of the board one unit of the picture is.</summary>
    public float Size = 1;

    public static BoardPiece Create(Node parent, Vector3 place, float size, int order = 0)
    {
        var node = new Node(nameof(BoardPiece), parent);
        node.Add<SortingGroup>().SortingOrder = order;
        var piece = node.Add<BoardPiece>();
        (piece.Place, piece.Size) = (place, size);
        piece.OnLateFrame();
        return piece;
    }

    /// <summary>Makes a resource the piece's picture, and answers its component.</summary>
    public T Carry<T>(int resource) where T : Component
    {
        var look = AssetSystem.Instance.LoadAndInstanceAsset<Node>(resource);
        look.SetParent(Node);
        return look.GetInChildren<T>();
    }

    public Tween MoveTo(Vector3 place, float seconds, Ease ease = Ease.Linear) =>
        Tween.To(() => Place, value => Place = value, place, seconds, ease, Vector3.Lerp).SetOwner(this);

    /// <summary>Where it is among the pages, for what flies from there.</summary>
    public Vector3 OnPage => new(UIManager.Instance.WidgetCamera.ScreenToWorld(Camera.Of(Node).WorldToScreen(Node.Position.AsVector2())), 0);

    protected override void OnLateFrame()
    {
        var lens = RichManCamera.Instance.Lens;
        Node.LocalPosition = new(lens.Project(Place), 0);
        Node.LocalScale = new(lens.Sees(Place) ? lens.ScaleAt(Place) * Size : 0);
    }
}
