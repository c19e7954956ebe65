using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Gives a node its part of a tall screen's spare height. The settings say what happens on a page 1600 high; at 1280 nothing does, and in
/// between a part of it.
/// </summary>
public sealed class Tall : Component
{
    const float TallHeight = 1600;

    /// <summary>Added to the height, around the pivot.</summary>
    public float Grow;
    /// <summary>The node moves down.</summary>
    public float Drop;
    /// <summary>Only the upper edge moves down: the node makes room for one above it that grows.</summary>
    public float Inset;
    /// <summary>Added to the scale.</summary>
    public float Zoom;
    /// <summary>How much of the settings is applied, from 0 to 1. It is public so that a copy of the node does not grow again.</summary>
    public float Applied;

    protected override void OnActivated() => Fit();

    public void Fit()
    {
        float spare = GlobalManager.pWillScreenSize.y - GlobalManager.DesignHeight;
        float wanted = Math.Clamp(spare / (TallHeight - GlobalManager.DesignHeight), 0, 1);
        float change = wanted - Applied;
        if (change == 0) return;
        Applied = wanted;
        Box.Height += Grow * change;
        Box.AnchoredPosition -= new Vector2(0, Drop * change);
        Box.OffsetMax -= new Vector2(0, Inset * change);
        Node.LocalScale += new Vector3(Zoom * change, Zoom * change, 0);
    }
}
