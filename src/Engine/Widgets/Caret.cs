using System.Numerics;

namespace Yunfan.Engine;

/// <summary>Where the next letter will stand, what is selected, and what is being composed. It stands on the label of a text input.</summary>
sealed class Caret : Graphic
{
    static readonly Color selected = new(63, 167, 240, 90);

    readonly List<(Vector2 Min, Vector2 Max)> selection = [], composed = [];

    public (Vector2 Foot, float Height) Place { get; private set; }

    public bool Visible = true;

    public Caret() => RaycastTarget = false;

    public void Show(Label label, int index, int composing, bool all)
    {
        (Place, Visible) = (label.CursorAt(index + composing), true);
        composed.Clear();
        if (composing > 0) composed.AddRange(label.PlacesOf(index, index + composing));
        selection.Clear();
        if (all) selection.AddRange(label.PlacesOf(0, label.Text.Length));
    }

    public override void Draw(Brush brush)
    {
        foreach (var (min, max) in selection) brush.Rect(Texture.White, min, max, 0, 0, 4, 4, selected);
        foreach (var (min, max) in composed) brush.Rect(Texture.White, min with { Y = min.Y - 3 }, max with { Y = min.Y - 1 }, 0, 0, 4, 4, Color);
        if (selection.Count > 0 || !Visible) return;
        var rise = new Vector2(0, Place.Height * .1f);
        brush.Rect(Texture.White, Place.Foot - new Vector2(1, 0) - rise, Place.Foot + new Vector2(1.5f, Place.Height) + rise, 0, 0, 4, 4, Color);
    }
}
