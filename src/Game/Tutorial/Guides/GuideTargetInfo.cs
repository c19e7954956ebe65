using System.Numerics;

namespace Yunfan.Game;

/// <summary>A page's answer to a guide target: the node to point at, null when the page has no such thing now.</summary>
public readonly record struct GuideTargetInfo(Node pRectTransform, Vector2 pOffset = default, GuideDragHintVo pDragHintVo = null);

/// <summary>A drag that the guide's hand shows.</summary>
public class GuideDragHintVo
{
    /// <summary>Where the drag ends, seen from its start.</summary>
    public Vector2 pDragOffset;
}
