using System.Globalization;

namespace Yunfan.Game;

/// <summary>How the testers' panels take what is typed and ticked.</summary>
public static class TestInputs
{
    /// <summary>Calls back after every change that leaves a number in the field.</summary>
    public static void TakeNumber(this TextInput input, Action<float> take) => input.ValueChanged = text =>
    {
        if (float.TryParse(text, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number)) take(number);
    };

    /// <summary>Shows a number without telling the field's listener.</summary>
    public static void ShowNumber(this TextInput input, float number)
    {
        var listener = input.ValueChanged;
        input.ValueChanged = null;
        input.Text = number.ToString(CultureInfo.InvariantCulture);
        input.ValueChanged = listener;
    }

    /// <summary>Null unless the field holds a whole number.</summary>
    public static int? Number(this TextInput input) => int.TryParse(input.Text, out int number) ? number : null;

    public static void Bind(this Toggle toggle, bool isOn, Action<bool> changed)
    {
        toggle.Show(isOn);
        toggle.ValueChanged = changed;
    }

    /// <summary>Tab i shows the i-th child of <paramref name="pages"/>, and no tab none.</summary>
    public static void ShowTab(this TabSelection tabs, Node pages, int index)
    {
        tabs.SetTabIndexIgnoreEmptyCheck(index, bForce: true);
        foreach (var (i, page) in pages.Children.Index()) page.Active = i == index;
    }

    /// <summary>Letters, digits, "_" and "-": a typed name of this kind cannot lead out of its folder.</summary>
    public static bool IsPlainName(string name) => name != "" && name.All(static c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-');
}
