using System.Numerics;
using Yunfan.Engine;

namespace Yunfan.Tests;

public class TextTests : IDisposable
{
    readonly Stage stage = new();
    Node root => stage.Root;

    public void Dispose() => stage.Dispose();

    /// <summary>The visible lines of a label, as its letters' places tell them.</summary>
    static string Lines(Label label) => string.Join('|', Enumerable.Range(0, label.Text.Length)
        .SelectMany(i => label.PlacesOf(i, i + 1).Select(p => (Char: label.Text[i], Y: MathF.Round(p.Min.Y + p.Max.Y))))
        .GroupBy(c => c.Y).Select(line => string.Concat(line.Select(c => c.Char)).TrimEnd()));

    [Theory]
    [InlineData("今晚八点一起去打巨章", 5, "今晚八点一|起去打巨章")]
    [InlineData("今晚八点钟，一起去", 5, "今晚八点|钟，一起去")]              // no comma begins a line
    [InlineData("今晚八点《巨章》", 5, "今晚八点|《巨章》")]                  // no bracket ends one
    [InlineData("one two three", 4, "one two|three")]
    [InlineData("1234567890", 3, "12345|67890")]                              // longer than a line
    [InlineData("收入12345元", 4, "收入|12345元")]
    [InlineData("市政厅三级解锁", 6, "市政厅三级|解锁")]                      // no single character on the last line
    [InlineData("今晚八点打怪。\n好", 5, "今晚八点|打怪。|好")]
    [InlineData("a\nb\n\nc", 5, "a|b|c")]
    public void Lines_break_where_readers_expect_it(string text, int letters, string lines)
    {
        var label = root.Write(text, 0, 0, letters * 20, 200, 20);
        (label.Wrap, label.Bold) = (true, false);
        Assert.Equal(lines, Lines(label));
    }

    static Color[] Painted()
    {
        Pointer.Picture.Take();
        var picture = Pointer.Picture.Paint(Color.White);
        return [.. from y in Enumerable.Range(0, picture.Height) from x in Enumerable.Range(0, picture.Width) select picture.At(x, y)];
    }

    [Fact]
    public void A_letter_that_a_mark_makes_clear_only_keeps_its_room()
    {
        var label = root.Write("<color=#fff0>十</color>", 0, 0, 200, 200, 100);
        (label.OutlineColor, label.OutlineWidth) = (Color.Black, 20);
        Assert.All(Painted(), pixel => Assert.Equal(Color.White, pixel));
        Assert.NotEqual(0, label.PreferredWidth);
    }

    [Fact]
    public void A_faded_letter_does_not_show_its_outline_through_itself()
    {
        var label = root.Write("十", 0, 0, 200, 200, 100);
        (label.Color, label.OutlineColor, label.OutlineWidth) = (Color.White, Color.Black, 20);
        var opaque = Painted();
        label.Node.Add<CanvasGroup>().Alpha = .5f;
        var faded = Painted();
        int muddied = opaque.Zip(faded).Count(pixel => pixel.First == Color.White && pixel.Second.R < 220);
        Assert.InRange(muddied, 0, 100);
    }

    [Theory]
    [InlineData("#4A3B52", "#01FF19", -1)]      // bright green on paper
    [InlineData("#4A3B52", "#EE43EE", -1)]      // magenta on paper
    [InlineData("#4A3B52", "#58BD3F", -1)]      // leaf green on paper
    [InlineData("#4A3B52", "#2E7F38", 0)]
    [InlineData("#FFFFFF", "#FF1515", 1)]       // red on navy
    [InlineData("#FFFFFF", "#01FF19", 1)]       // neon on navy
    [InlineData("#FFFFFF", "#FFC94D", 0)]
    public void A_marked_word_turns_darker_or_paler_where_it_would_not_read(string own, string marked, int brighter)
    {
        root.Write($"<color={marked}>好</color>", 0, 0, 200, 40).Color = Color.Parse(own);
        Pointer.Picture.Take();
        Assert.Equal(brighter, Pointer.Picture.Vertices[0].Color.Luminance.CompareTo(Color.Parse(marked).Luminance));
    }

    [Theory]
    [InlineData("a<color=#F00>b</color>c", "abc")]
    [InlineData("<color='red'>b</color><color=\"#00ff00\">c</color>", "bc")]
    [InlineData("<b><i>x</b>y</i>", "xy</i>")]
    [InlineData("1 < 2 > 1 <x> <color=nope>z", "1 < 2 > 1 <x> <color=nope>z")]
    [InlineData("</b>", "</b>")]
    public void Marks_vanish_and_what_only_looks_like_one_stays(string text, string shown) =>
        Assert.Equal(shown, Lines(root.Write(text, 0, 0, 700, 40)));

    [Fact]
    public void Inline_pictures_and_links_find_their_places()
    {
        const string text = "去 <quad size=30 width=2 /> 买 [商店的东西] 吧";
        var label = root.Write(text, 0, 0, 200, 200, 20);
        (label.Wrap, label.Align) = (true, TextAlign.UpperLeft);
        var picture = Assert.Single(label.PlacesOf(text.IndexOf('<'), text.IndexOf('<') + 1));
        Assert.Equal(new Vector2(60, 30), picture.Max - picture.Min);
        var link = label.PlacesOf(text.IndexOf('['), text.IndexOf(']') + 1);
        Assert.Equal(2, link.Count);
        Assert.True(link[0].Max.X > link[1].Max.X && link[0].Min.Y > link[1].Min.Y, "it goes on in the next line");
    }

    [Fact]
    public void Text_shrinks_until_it_fits_and_not_below_its_limit()
    {
        var label = root.Write("这行文字太长了", 0, 0, 70, 40, 30);
        Assert.Equal(210, label.PreferredWidth, .5f);
        label.ShrinkTo = 5;
        var all = label.PlacesOf(0, 9)[0];
        Assert.Equal(70, all.Max.X - all.Min.X, .5f);
        label.ShrinkTo = 20;
        all = label.PlacesOf(0, 9)[0];
        Assert.Equal(140, all.Max.X - all.Min.X, .5f);
    }

    [Fact]
    public void A_text_looks_the_same_after_the_pages_of_letters_have_been_filled_and_used_again()
    {
        root.Write("云帆岛", 0, 0, 300, 100, 64);
        var before = Pictures.Look("letters-before", 8).Pixels;
        var filler = root.Write("", 0, 200, 300, 200, 160);
        for (int generation = Glyphs.Generation, letter = '一'; Glyphs.Generation < generation + 2; letter++)
        {
            filler.Text = ((char)letter).ToString();
            Pointer.Picture.Take();
        }
        filler.Text = "";
        Assert.Equal(before, Pictures.Look("letters-after", 8).Pixels);
    }

    [Fact]
    public void Letters_are_drawn_at_the_size_of_the_screen()
    {
        // In a window of twice the size an upright stroke has twice the pixels and edges as sharp as before.
        root.Write("|", 0, 0, 100, 100, 64);
        int small = Soft(Pictures.Look("letters-720", 8));
        Screen.Resize(1440, 2560);
        Assert.InRange(Soft(Pictures.Look("letters-1440", 8)), 0, Math.Max(2, small));

        // Pixels of the middle row that are neither ink nor ground.
        static int Soft(Texture t) => Enumerable.Range(0, t.Width).Count(x => t.At(x, t.Height / 2).R is > 20 and < 235);
    }

    [Fact]
    public void All_kinds_of_text_show()
    {
        root.Fill(0, 0, 720, 1280, "#F6E6C8");
        var dark = Color.Parse("#4A3B52");
        var title = root.Write("云帆岛纪 Island 123", 0, 400, 600, 60, 36);
        (title.OutlineColor, title.OutlineWidth, title.BottomColor) = (Color.Parse("#2B3A67"), 7, Color.Parse("#FFE9A8"));
        var body = root.Write("今晚八点一起去打<color=#F4625C>深海巨章</color>，还差两位！《云帆岛纪》的 Latin words wrap 在这里，每分钟收入 +1.28万。", 0, 300, 400, 100);
        (body.Wrap, body.Color, body.Bold, body.Align) = (true, dark, false, TextAlign.UpperLeft);
        var emoji = root.Write("表情 😀👍🏽👨‍👩‍👧🇨🇳❤️☀ ok", 0, 200, 600, 40, 30);
        emoji.Color = dark;
        var hit = root.Write("3520", 0, 60, 300, 80, 56);
        (hit.Color, hit.BottomColor, hit.OutlineColor, hit.OutlineWidth, hit.Node.LocalRotation) =
            (Color.Parse("#FFC94D"), Color.Parse("#FF7A2B"), Color.Parse("#8A1E1E"), 11, 6);
        var rich = root.Write("<b>粗</b>普通<i>斜体 Italic</i> <size=40>大</size><size=16>小</size> <color=red>红</color>", 0, -40, 700, 60, 24);
        (rich.Bold, rich.Color) = (false, dark);
        var shadow = root.Write("战斗胜利", 0, -130, 300, 80, 48);
        (shadow.ShadowColor, shadow.ShadowOffset) = (Color.Parse("#00000080"), new(4, -4));
        var shown = Pictures.Look("text", 8);

        int Count(int fromTop, int height, Func<Color, bool> which) => Enumerable.Range(0, 720 * height)
            .Count(i => which(shown.At(i % 720, fromTop + i / 720)));
        Assert.True(Count(210, 60, c => c is { R: < 60, B: > 90 and < 120 }) > 1000, "the title's outline is navy");
        Assert.True(Count(410, 60, c => c is { R: > 200, G: < 60, B: < 60 }) > 200, "the flag and the heart are red");
        Assert.True(Count(540, 90, c => c is { R: > 240, G: > 120 and < 200, B: < 90 }) > 500, "the digits run from gold to orange");
    }
}
