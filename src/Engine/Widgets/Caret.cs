using System.Numerics;

namespace Yunfan.Engine;

/// <summary>Where the next letter will stand, or what is selected. It belongs to a text input and stands on its label.</summary>
sealed class Caret : Graphic
{
    static readonly Color selected = new(63, 167, 240, 90);

    readonly List<(Vector2 Min, Vector2 Max)> selection = [];
    (Vector2 Foot, float Height) place;

    public bool Visible = true;

    public Caret() => RaycastTarget = false;

    public void Show(Label label, int index, bool all)
    {
        (place, Visible) = (label.CursorAt(index), true);
        selection.Clear();
        if (all) selection.AddRange(label.PlacesOf(0, label.Text.Length));
    }

    public override void Draw(Brush brush)
    {
        foreach (var (min, max) in selection) brush.Rect(Texture.White, min, max, 0, 0, 4, 4, selected);
        if (selection.Count > 0 || !Visible) return;
        var rise = new Vector2(0, place.Height * .1f);
        brush.Rect(Texture.White, place.Foot - new Vector2(1, 0) - rise, place.Foot + new Vector2(1.5f, place.Height) + rise, 0, 0, 4, 4, Color);
    }
}
