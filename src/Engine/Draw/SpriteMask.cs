namespace Yunfan.Engine;

/// <summary>
/// Shows sprites only inside its rectangle: those whose order lies above <see cref="BackOrder"/> and not above
/// <see cref="FrontOrder"/>, wherever they stand in the tree. So a figure between two layers of a page stays in its frame.
/// </summary>
public sealed class SpriteMask : Component
{
    static readonly List<SpriteMask> all = [];

    public int BackOrder, FrontOrder;

    internal static List<SpriteMask> All => all;
    internal int Camera;
    internal Clip Shown;

    protected override void OnActivated() => all.Add(this);
    protected override void OnDeactivated() => all.Remove(this);

    /// <summary>What this sprite may show. Where several masks cover its order, the nearest one in the tree counts.</summary>
    internal static Clip Of(Node sprite, int camera, int order)
    {
        var clip = Clip.None;
        int nearest = int.MaxValue;
        foreach (var mask in all)
        {
            if (mask.Camera != camera || order <= mask.BackOrder || order > mask.FrontOrder) continue;
            int steps = all.Count == 1 ? 0 : StepsToShared(sprite, mask.Node);
            if (steps > nearest) continue;
            clip = steps < nearest ? mask.Shown : clip.Join(mask.Shown);
            nearest = steps;
        }
        return clip;
    }

    static int StepsToShared(Node from, Node other)
    {
        int steps = 0;
        for (; from is not null; from = from.Parent, steps++)
            for (var n = other; n is not null; n = n.Parent)
                if (ReferenceEquals(n, from)) return steps;
        return steps;
    }
}
