using System.Numerics;

namespace Yunfan.Game;

/// <summary>How nodes change their place in the tree.</summary>
public static class GameTools
{
    /// <summary>Puts the child exactly on its new parent's origin: not turned, not scaled.</summary>
    public static void SetParentNormal(Node child, Node parent)
    {
        child.SetParent(parent);
        child.LocalScale = Vector3.One;
        child.LocalRotation = 0;
        child.LocalPosition = default;
        if (child.Box is { } box) box.AnchoredPosition = default;
    }

    // Hangs an interface node on a side or corner of its parent.
    public static void SetLeft(Node node) => Hang(node, new(0, 1), new(0, .5f));
    public static void SetLeftTop(Node node) => Hang(node, new(0, 1), new(0, 1));
    public static void SetTop(Node node) => Hang(node, new(.5f, 1), new(.5f, 1));

    static void Hang(Node node, Vector2 anchor, Vector2 pivot)
    {
        if (node?.Box is { } box) (box.AnchorMin, box.AnchorMax, box.Pivot) = (anchor, anchor, pivot);
    }

    public static List<List<T>> GroupListBySize<T>(List<T> list, int size) => [.. list.Chunk(size).Select(group => group.ToList())];

    public static void RandomSort<T>(List<T> list)
    {
        for (int i = list.Count - 1; i > 0; i--)
        {
            int j = SharedRandom.Range(0, i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }
}
