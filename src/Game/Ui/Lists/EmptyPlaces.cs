using System.Numerics;

namespace Yunfan.Game;

/// <summary>Stands beside a list whose entries may not fill it: sunken places follow them to the end of the view.</summary>
public sealed class EmptyPlaces : Component
{
    const float Strength = .2f;

    /// <summary>Also shows them in a list without entries, where most pages say "nothing here" instead.</summary>
    public bool Always;

    /// <summary>Only completes the last row: a choice of a few is no collection to fill.</summary>
    public bool LastRow;

    readonly List<Box> places = [];

    /// <summary>Lays a place at each of these upper left corners of the content.</summary>
    public void Show(Node content, List<Vector2> corners, Vector2 size)
    {
        while (places.Count < corners.Count) places.Add(Make(content));
        foreach (var (i, place) in places.Index())
        {
            place.Node.Active = i < corners.Count;
            if (place.Node.Active) place.Hang(Vector2.UnitY, corners[i], size);
        }
    }

    static Box Make(Node content)
    {
        var node = new Node("EmptyPlace", content);
        var box = node.AddBox();
        var image = node.Add<Image>();
        (image.Sprite, image.Type) = (SpriteManager.GetRankBgEmpty(), ImageType.Sliced);
        (image.Color, image.RaycastTarget) = (Color.White.Alpha(Strength), false);
        return box;
    }
}
