namespace Yunfan.Game;

public enum EModelNodeType { HP = 0, Head = 1, BulletHit = 2, Effect = 3, Bubbing = 4 }

/// <summary>On a figure's root: the nodes at which bars, hits and bubbles appear.</summary>
public sealed class BodyMask : Component
{
    public Node HeadMask, BulletHitMask, HpMask, BubbingMask;

    /// <summary>The node that the figure's clips move.</summary>
    public Node ObjSkin => Node.GetInChildren<Animator>(inactive: true)?.Node;

    public Node NodeOf(EModelNodeType type) => type switch
    {
        EModelNodeType.HP => HpMask,
        EModelNodeType.Head => HeadMask,
        EModelNodeType.BulletHit => BulletHitMask,
        EModelNodeType.Bubbing => BubbingMask,
        _ => ObjSkin,
    };
}
