using System.Globalization;
using System.Text;

namespace Yunfan.Game;

public static partial class StrParser
{
    /// <summary>
    /// Turns \n, \t, \r, \xHH and \uHHHH into their characters; a backslash before anything else gives that character. Texts come from
    /// servers and word tables, so nothing in them may be an error.
    /// </summary>
    public static string Unescape(string text)
    {
        if (string.IsNullOrEmpty(text) || !text.Contains('\\')) return text ?? "";
        var plain = new StringBuilder(text.Length);
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] != '\\' || i + 1 == text.Length) { plain.Append(text[i]); continue; }
            char c = text[++i];
            int digits = c switch { 'u' => 4, 'x' => 2, _ => 0 };
            if (digits > 0 && i + digits < text.Length
                && ushort.TryParse(text.AsSpan(i + 1, digits), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort code))
            {
                plain.Append((char)code);
                i += digits;
            }
            else plain.Append(c switch { 'n' => '\n', 't' => '\t', 'r' => '\r', _ => c });
        }
        return plain.ToString();
    }
}
