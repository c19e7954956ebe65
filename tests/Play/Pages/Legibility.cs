using System.Numerics;

namespace Yunfan.Tests;

/// <summary>Measures words as a player sees them: their size, whether they keep to their place, and how they stand out from their ground.</summary>
static class Legibility
{
    const float LeastSize = 17, LeastContrast = 3, Slack = 4;

    record struct Letter(Label Label, Vector2 Place, Color Color);

    /// <summary>Looks at this page alone, or else at the whole screen.</summary>
    public static List<string> Faults(Node page = null)
    {
        Take(page);
        var words = LettersInSight().GroupBy(letter => letter.Label).ToArray();
        var ground = PaintWithoutWords(page, words.Select(word => word.Key));
        List<string> faults = [];
        foreach (var word in words)
        {
            var label = word.Key;
            float size = SizeOf(label);
            if (size < LeastSize - .1f) faults.Add($"small, {size:0.0}: {label.Node.Path} '{label.Text}'");
            if (Excess(label) is > Slack and var excess) faults.Add($"beyond its place by {excess:0}: {label.Node.Path} '{label.Text}'");
            if (label.OutlineWidth > 0 && label.OutlineColor.A > 0) continue;
            var (contrast, letter, below) = word.Select(letter => Seen(letter, ground)).MinBy(seen => seen.Contrast);
            if (contrast < LeastContrast) faults.Add($"faint, {contrast:0.0}: {label.Node.Path} '{label.Text}' {letter} on {below}");
        }
        return [.. faults.Distinct()];
    }

    /// <summary>Takes the picture of this page alone: the city behind it would be dear to paint.</summary>
    public static void Take(Node page)
    {
        if (page is null)
        {
            Pointer.Picture.Take();
            return;
        }
        var cameras = Camera.All.Select(camera => (Camera: camera, camera.Root)).ToArray();
        var own = Camera.Of(page);
        var nothing = new Node("Nothing");
        foreach (var (camera, _) in cameras) camera.Root = camera == own ? page : nothing;
        Pointer.Picture.Take();
        foreach (var (camera, root) in cameras) camera.Root = root;
        nothing.Destroy();
    }

    static List<Letter> LettersInSight()
    {
        var picture = Pointer.Picture;
        var screen = new Clip(0, 0, Screen.Width, Screen.Height);
        List<Letter> letters = [];
        for (int i = 0; i < picture.Count; i++)
        {
            var item = picture[i];
            // Chat labels draw pictures, too, which come from files, and lines below their links.
            if (item.Graphic is not Label label || item.Texture?.Pixels is null || item.Texture == Texture.White) continue;
            for (int quad = item.FirstQuad; quad < item.FirstQuad + item.Quads; quad++)
            {
                // Its corner shows the ground, also where a price is crossed out.
                var corner = picture.Vertices[quad * 4 + 1];
                if (item.Clip.Cut(screen).Contains(corner.X, corner.Y)) letters.Add(new(label, new(corner.X, corner.Y), corner.Color));
            }
        }
        return letters;
    }

    static Texture PaintWithoutWords(Node page, IEnumerable<Label> labels)
    {
        var colors = labels.Select(label => (label, label.Color)).ToArray();
        foreach (var (label, _) in colors) label.Color = Color.Clear;
        Take(page);
        foreach (var (label, color) in colors) label.Color = color;
        return Pointer.Picture.Paint();
    }

    static (float Contrast, Color Letter, Color Ground) Seen(Letter letter, Texture ground)
    {
        int pixel = ((int)letter.Place.Y * ground.Width + (int)letter.Place.X) * 4;
        var below = new Color(ground.Pixels[pixel], ground.Pixels[pixel + 1], ground.Pixels[pixel + 2]);
        var color = Color.Lerp(below, letter.Color with { A = 255 }, letter.Color.A / 255f);
        float bright = MathF.Max(color.Luminance, below.Luminance), dark = MathF.Min(color.Luminance, below.Luminance);
        return ((bright + .05f) / (dark + .05f), color, below);
    }

    /// <summary>How far a text that has shrunk as much as it may still reaches beyond its place.</summary>
    static float Excess(Label label)
    {
        if (label.ShrinkTo == 0) return 0;
        var lines = label.PlacesOf(0, label.Text.Length);
        if (lines is []) return 0;
        float width = lines.Max(line => line.Max.X - line.Min.X), height = lines[0].Max.Y - lines[^1].Min.Y;
        return MathF.Max(width - label.Box.Width, height - label.Box.Height);
    }

    /// <summary>The size of its smallest line in design units.</summary>
    static float SizeOf(Label label)
    {
        float scale = MathF.Sqrt(MathF.Abs(label.Node.Matrix.GetDeterminant())) / Camera.Of(label.Node).UnitsPerPixel;
        return label.PlacesOf(0, label.Text.Length).Select(line => line.Max.Y - line.Min.Y).DefaultIfEmpty(LeastSize).Min() * scale;
    }
}
