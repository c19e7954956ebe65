using System.Reflection;

namespace Yunfan.Game;

/// <summary>
/// The palette. Layouts and texts call its colours by the same names: <c>color=gain</c>, <c>&lt;color=loss&gt;</c>, <c>ink=rank4</c>.
/// </summary>
public static class UIColors
{
    // Text on paper, also where it is sunken
    public static readonly Color Text = Of("#4A3B52"), Soft = Of("#7A6682"), Gain = Of("#2E7F38"), Loss = Of("#D8403F");

    /// <summary>What an empty text field asks for: paler than anything typed.</summary>
    public static readonly Color Hint = Of("#94859E");

    // Text on navy, on plates and on pictures
    public static readonly Color GainLight = Of("#8EF07A"), LossLight = Of("#FF9C93"), GoldLight = Of("#FFE08A"), SoftLight = Of("#C9D6F2");

    // Grounds
    public static readonly Color Paper = Of("#FFF9EC"), DeepPaper = Of("#F6E6C8"), PaperLine = Of("#E0C79C");
    public static readonly Color Navy = Of("#2B3A67"), DeepNavy = Of("#1C2548"), Gold = Of("#FFC94D");

    // The tones of buttons and ribbons, each with the outline of the words on it
    public static readonly Color Amber = Of("#FFA62B"), AmberInk = Of("#822305");
    public static readonly Color Leaf = Of("#5CC24E"), LeafInk = Of("#1B632A");
    public static readonly Color Sky = Of("#3FA7F0"), SkyInk = Of("#102A7A");
    public static readonly Color Violet = Of("#9A6BF2"), VioletInk = Of("#3B267B");
    public static readonly Color Coral = Of("#F4625C"), CoralInk = Of("#7C1E3A");
    public static readonly Color Slate = Of("#9DA8BD"), SlateInk = Of("#434C6B");

    static readonly Color[] ranks = [Of("#5DC36B"), Of("#3FA0F5"), Of("#A56BF4"), Of("#FF9A30"), Of("#F2545B"), Of("#FF6FB0")];
    static readonly Color[] elements = [Of("#55C843"), Of("#2F9DF4"), Of("#A45BF0"), Of("#FFA41F"), Of("#F24A4F")];

    /// <summary>Ranks count from 1; any other number is slate.</summary>
    public static Color Rank(int rank) => Numbered(ranks, rank);

    /// <summary>Elements count from 1; any other number is slate.</summary>
    public static Color Element(int element) => Numbered(elements, element);

    static Color Numbered(Color[] colors, int number) => number >= 1 && number <= colors.Length ? colors[number - 1] : Slate;

    static Color Of(string hex) => Color.Parse(hex);

    internal static void AddNames()
    {
        foreach (var field in typeof(UIColors).GetFields(BindingFlags.Public | BindingFlags.Static))
            Color.AddName(field.Name, (Color)field.GetValue(null));
        for (int rank = 1; rank <= ranks.Length; rank++) Color.AddName($"rank{rank}", Rank(rank));
        for (int element = 1; element <= elements.Length; element++) Color.AddName($"element{element}", Element(element));
    }
}
