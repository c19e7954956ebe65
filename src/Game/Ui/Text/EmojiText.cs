using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;

namespace Yunfan.Game;

/// <summary>
/// A label for what players write. <c>[#7]</c> shows picture 7, <c>[-2#商店]</c> the link 2 with this word, and what follows a "$" gives
/// the links' colour and parameter: <c>去 [-2#商店]$#00ff00|equip</c>. Whatever is no known mark stays as it was typed.
/// </summary>
public partial class EmojiText : Label, IPointerClick
{
    record struct Emoji(int At, List<Sprite> Frames);
    record struct Link(int From, int To, int Id, string Params);

    const float UnderlineWidth = 2, EmojiSize = 1.25f;

    readonly List<Emoji> emojis = [];
    readonly List<Link> links = [];
    readonly List<(List<Sprite> Frames, Vector2 Min, Vector2 Max)> pictures = [];
    readonly List<(int Link, Vector2 Min, Vector2 Max)> boxes = [];
    Color lineColor = Color.White;
    string source = "", converted = "";
    (string, float, Vector2, TextAlign) placed;

    /// <summary>An empty text, the link's number and its parameter.</summary>
    public Action<string, int, string> OnHrefClick;

    /// <summary>The size of what is written.</summary>
    public float pWidth => PreferredWidth;
    public float pHeight => PreferredHeight;
    public new float PreferredWidth { get { Convert(); return base.PreferredWidth; } }
    public new float PreferredHeight { get { Convert(); return base.PreferredHeight; } }

    /// <summary>Enlarges the pictures around their middles; the text keeps its places.</summary>
    public float pEmojiScale { get; private set; } = 1;

    /// <summary>Above 1, the room of every picture is so many times as wide as high.</summary>
    public float pEmojiWidth { get; private set; } = 1;

    public void SetEmojiScale(float scale) => (pEmojiScale, placed) = (scale, default);

    public void SetEmojiWidth(float width)
    {
        Convert();
        pEmojiWidth = width;
        SetText(source);
    }

    public void SetText(string text)
    {
        Text = text;
        Convert();
    }

    // ---- Reading the marks ----

    /// <summary>A picture or a link.</summary>
    [GeneratedRegex(@"\[(-?\d*)#(.+?)\]", RegexOptions.Singleline)]
    internal static partial Regex Tag();

    /// <summary>The raw text with nothing but their names for its links.</summary>
    public static string WithoutLinks(string raw) =>
        Tag().Replace(raw.Split('$')[0], static tag => tag.Value.StartsWith("[-") ? $"[{tag.Groups[2].Value}]" : tag.Value);

    // Whoever writes another text than the converted one means a new raw text.
    void Convert()
    {
        if (ReferenceEquals(Text, converted) || Text == converted) return;
        emojis.Clear();
        links.Clear();
        placed = default;      // other emojis convert to the same text
        var text = new StringBuilder();
        Read(source = Text ?? "", text);
        Text = converted = text.ToString();
    }

    /// <summary>Writes what the label shows for a raw text.</summary>
    protected virtual void Read(string raw, StringBuilder text)
    {
        var parts = raw.Split('$');
        var settings = parts.Length > 1 ? parts[1].Split('|') : [];
        var color = settings.ElementAtOrDefault(0) ?? "white";
        var parameter = settings.ElementAtOrDefault(1) ?? "";
        if (!Color.TryParse(color, out lineColor)) (color, lineColor) = ("white", Color.White);

        int done = 0;
        foreach (Match tag in Tag().Matches(parts[0]))
        {
            var digits = tag.Groups[1].Value;
            var name = tag.Groups[2].Value;
            int number = 0;
            // A number beyond all sense comes from someone who tries things out.
            if (digits is not ("" or "-") && !int.TryParse(digits, CultureInfo.InvariantCulture, out number) || number == int.MinValue) continue;
            var frames = EmojiSprites.FramesOf(number, name);
            if (number >= 0 && frames.Count == 0) continue;
            text.Append(parts[0], done, tag.Index - done);
            done = tag.Index + tag.Length;
            if (number < 0)
            {
                text.Append("<color=").Append(color).Append('>');
                int from = text.Length;
                text.Append('[').Append(name).Append(']');
                links.Add(new(from, text.Length, -number, parameter));
                text.Append("</color>");
            }
            else AddPicture(text, frames);
        }
        text.Append(parts[0], done, parts[0].Length - done);
    }

    protected void AddPicture(StringBuilder text, params List<Sprite> frames)
    {
        emojis.Add(new(text.Length, frames));
        float width = pEmojiWidth > 1 ? pEmojiWidth : frames[0].Width / frames[0].Height;
        text.Append(CultureInfo.InvariantCulture, $"<quad size={(int)(FontSize * EmojiSize)} width={width:0.##} />");
    }

    // ---- Drawing ----

    public override void Draw(Brush brush)
    {
        Convert();
        var own = brush.ToScreen;
        base.Draw(brush);
        brush.Use(own);
        Place();
        foreach (var (frames, min, max) in pictures)
        {
            var sprite = EmojiSprites.CurrentOf(frames);
            brush.Rect(sprite.Texture, min, max, sprite.X, sprite.Y, sprite.X + sprite.Width, sprite.Y + sprite.Height, Color.White);
        }
        foreach (var (_, min, max) in boxes)
            brush.Rect(Texture.White, min - new Vector2(0, UnderlineWidth * 2), new(max.X, min.Y - UnderlineWidth), 0, 0, 1, 1, lineColor);
    }

    void Place()
    {
        if (emojis.Count == 0 && links.Count == 0 && pictures.Count == 0 && boxes.Count == 0) return;
        var now = (Text, FontSize, Box.Size, Align);
        if (now == placed) return;
        placed = now;
        pictures.Clear();
        boxes.Clear();
        var down = new Vector2(0, EmojiConfig.DownOffset * FontSize);
        foreach (var emoji in emojis)
            foreach (var (min, max) in PlacesOf(emoji.At, emoji.At + 1))
            {
                Vector2 middle = (min + max) / 2 - down, half = (max - min) / 2 * pEmojiScale * new Vector2(1, MathF.Max(pEmojiWidth, 1));
                pictures.Add((emoji.Frames, middle - half, middle + half));
            }
        for (int i = 0; i < links.Count; i++)
            foreach (var (min, max) in PlacesOf(links[i].From, links[i].To)) boxes.Add((i, min, max));
    }

    public void OnPointerClick(PointerEvent e)
    {
        var at = Node.ToLocal(e.In(Node));
        foreach (var (link, min, max) in boxes)
            if (at.X >= min.X && at.X <= max.X && at.Y >= min.Y && at.Y <= max.Y)
            {
                OnHrefClick?.Invoke("", links[link].Id, links[link].Params);
                return;
            }
    }
}
