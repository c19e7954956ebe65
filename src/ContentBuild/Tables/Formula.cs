using System.Globalization;

namespace Yunfan.ContentBuild;

/// <summary>
/// The arithmetic of the table sources: + - * / % ^, comparisons (1 or 0), parentheses, names of the row's columns, and
/// round(x, step), nice(x) (two leading digits), floor(x), min(...), max(...), if(condition, then, else), pick(n, first, second, ...).
/// </summary>
public sealed class Formula(string text, Func<string, double> column)
{
    int at;

    public double Value()
    {
        var value = Comparison();
        if (Peek() != '\0') throw new FormatException($"\"{text[at..]}\" is left over in {{{text}}}");
        return value;
    }

    double Comparison()
    {
        var left = Sum();
        if (Take("<=")) return left <= Sum() ? 1 : 0;
        if (Take(">=")) return left >= Sum() ? 1 : 0;
        if (Take("<")) return left < Sum() ? 1 : 0;
        if (Take(">")) return left > Sum() ? 1 : 0;
        if (Take("=")) return left == Sum() ? 1 : 0;
        return left;
    }

    double Sum()
    {
        var left = Product();
        while (true)
        {
            if (Take("+")) left += Product();
            else if (Take("-")) left -= Product();
            else return left;
        }
    }

    double Product()
    {
        var left = Power();
        while (true)
        {
            if (Take("*")) left *= Power();
            else if (Take("/")) left /= Power();
            else if (Take("%")) left %= Power();
            else return left;
        }
    }

    double Power()
    {
        if (Take("-")) return -Power();
        var left = Operand();
        return Take("^") ? Math.Pow(left, Power()) : left;
    }

    double Operand()
    {
        if (Take("("))
        {
            var inner = Comparison();
            Expect(")");
            return inner;
        }
        Peek();
        int start = at;
        while (at < text.Length && (char.IsLetterOrDigit(text[at]) || text[at] is '.' or '_' or '$')) at++;
        var word = text[start..at];
        if (word == "") throw new FormatException($"a value is missing in {{{text}}}");
        if (char.IsDigit(word[0])) return double.Parse(word, CultureInfo.InvariantCulture);
        return Take("(") ? Call(word, Arguments()) : column(word);
    }

    List<double> Arguments()
    {
        var list = new List<double> { Comparison() };
        while (Take(",")) list.Add(Comparison());
        Expect(")");
        return list;
    }

    double Call(string name, List<double> a) => (name, a.Count) switch
    {
        ("round", 2) => Math.Round(a[0] / a[1], MidpointRounding.AwayFromZero) * a[1],
        ("nice", 1) => Nice(a[0]),
        ("floor", 1) => Math.Floor(a[0]),
        ("min", _) => a.Min(),
        ("max", _) => a.Max(),
        ("if", 3) => a[0] != 0 ? a[1] : a[2],
        ("pick", _) when a[0] >= 1 && a[0] < a.Count => a[(int)a[0]],
        _ => throw new FormatException($"{name} with {a.Count} values is unknown or out of its range in {{{text}}}"),
    };

    /// <summary>Keeps two leading digits, as a person would set a price.</summary>
    static double Nice(double x)
    {
        if (Math.Abs(x) < 100) return Math.Round(x, MidpointRounding.AwayFromZero);
        var step = Math.Pow(10, Math.Floor(Math.Log10(Math.Abs(x))) - 1);
        return Math.Round(x / step, MidpointRounding.AwayFromZero) * step;
    }

    char Peek()
    {
        while (at < text.Length && text[at] == ' ') at++;
        return at < text.Length ? text[at] : '\0';
    }

    bool Take(string sign)
    {
        Peek();
        if (string.CompareOrdinal(text, at, sign, 0, sign.Length) != 0) return false;
        at += sign.Length;
        return true;
    }

    void Expect(string sign)
    {
        if (!Take(sign)) throw new FormatException($"\"{sign}\" is missing in {{{text}}}");
    }
}
