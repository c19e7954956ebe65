namespace Yunfan.Game;

/// <summary>Takes the colours out of pictures, to say "not now", and gives them back.</summary>
public static class UIGray
{
    public static Material GetGrayMat() => Material.Grayed;

    public static void SetUIGray(Graphic graphic)
    {
        if (graphic) graphic.Material = Material.Grayed;
    }

    public static void Recovery(Graphic graphic)
    {
        if (graphic) graphic.Material = null;
    }

    /// <summary>A whole branch. Buttons have <see cref="ButtonScaler.Available"/> instead.</summary>
    public static void SetGray(Node node, bool gray)
    {
        if (!node) return;
        foreach (var graphic in node.GetAllInChildren<Graphic>(inactive: true)) graphic.Material = gray ? Material.Grayed : null;
    }
}
