namespace Yunfan.Game;

public static class SimpleUIHelper
{
    /// <summary>Makes a number or a note for testers of a node; null for no node.</summary>
    public static Label AddTextComponent(Node node, int fontSize)
    {
        if (!node) return null;
        var label = node.GetOrAdd<Label>();
        (label.FontSize, label.Align, label.RaycastTarget) = (fontSize, TextAlign.MiddleCenter, false);
        var edge = node.GetOrAdd<OutlineShadow>();
        (edge.outlineEffectColor, edge.outlineEffectDistance) = (Color.Black, new(1, -1));
        (edge.shadowEffectColor, edge.shadowEffectDistance) = (Color.Black, new(0, -2));
        return label;
    }
}
