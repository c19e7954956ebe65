using System.Numerics;

namespace Yunfan.Engine;

/// <summary>Where the next letter will stand, or what is selected. It belongs to a text input and stands on its label.</summary>
sealed class Caret : Graphic
{
    static readonly Color selected = new(63, 167, 240, 90);

    // Measures parts of the text; the label itself keeps its own.
    readonly Label ruler = new() { RichText = false };
    Label label;
    Vector2 at;
    float selection;

    public bool Visible = true;

    public Caret() => RaycastTarget = false;

    /// <summary>The foot of the letter at this index, in the label's own units.</summary>
    public Vector2 PlaceOf(Label of, int index)
    {
        (ruler.FontSize, ruler.Bold) = (of.FontSize, of.Bold);
        int start = of.Text.LastIndexOf('\n', Math.Max(index - 1, 0)) + 1, end = of.Text.IndexOf('\n', index);
        var line = of.Text[Math.Min(start, index)..(end < 0 ? of.Text.Length : end)];
        int lines = of.Text.Count(c => c == '\n'), row = of.Text.AsSpan(0, index).Count('\n');
        float height = of.FontSize * of.LineSpacing, width = Width(line), left = Width(of.Text[Math.Min(start, index)..index]);
        int across = (int)of.Align % 3, down = (int)of.Align / 3;
        float x = of.Box.Min.X + (of.Box.Width - width) * across / 2 + left;
        float top = of.Box.Max.Y - (of.Box.Height - height * (lines + 1)) * down / 2;
        return new(x, top - height * (row + 1));
    }

    float Width(string text)
    {
        ruler.Text = text;
        return text == "" ? 0 : ruler.PreferredWidth;
    }

    public void Show(Label of, int index, bool all)
    {
        (label, Visible) = (of, true);
        at = PlaceOf(of, all ? 0 : index);
        selection = all ? PlaceOf(of, of.Text.Length).X - at.X : 0;
    }

    public override void Draw(Brush brush)
    {
        if (!label) return;
        float height = label.FontSize * label.LineSpacing;
        if (selection > 0) brush.Rect(Texture.White, at, at + new Vector2(selection, height), 0, 0, 4, 4, selected);
        else if (Visible) brush.Rect(Texture.White, at - new Vector2(1, 0), at + new Vector2(1.5f, height), 0, 0, 4, 4, label.Color);
    }
}
