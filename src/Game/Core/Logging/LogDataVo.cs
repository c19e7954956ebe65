using System.Text;

namespace Yunfan.Game;

/// <summary>One line of the log panel, with the number of its repeats.</summary>
public class LogDataVo(E_ZOLogType zoLogType, string message, string stackTrace, LogLevel type)
{
    const int MESSAGE_SLICE_SUMMARY_LEN = 300, MESSAGE_SLICE_ONE_STR_LEN = 2000;
    const string NameColor = "<color=#7C34FF>", BracketColor = "<color=#7A73FF>", ColorEnd = "</color>";

    string summary;
    List<string> slices;

    public E_ZOLogType pZOLogType => zoLogType;
    public string pMessage { get; } = type == LogLevel.Error ? ColorNames(message) : message;
    public string pStackTrace { get; } = ColorBrackets(stackTrace);
    public LogLevel pType => type;
    public int pCount { get; private set; } = 1;

    public void AppendCollapse() => pCount++;

    /// <summary>The beginning, for the list.</summary>
    public string GetMessageSummary() => summary ??= Utils.SafeSliceStringSummary(pMessage, MESSAGE_SLICE_SUMMARY_LEN);

    /// <summary>The whole of it, in pieces that a label can show.</summary>
    public List<string> GetSliceMessageList()
    {
        if (slices != null) return slices;
        slices = [];
        Utils.SafeSliceString(pMessage, MESSAGE_SLICE_ONE_STR_LEN, false, slices);
        slices.Add("\n");
        Utils.SafeSliceString(pStackTrace, MESSAGE_SLICE_ONE_STR_LEN, false, slices);
        return slices;
    }

    /// <summary>Colours the method names of stack lines: what stands between " at " and the next bracket.</summary>
    static string ColorNames(string text)
    {
        const string At = " at ";
        var sb = new StringBuilder();
        int from = 0;
        for (int at; (at = text.IndexOf(At, from, StringComparison.Ordinal)) >= 0 && at + At.Length < text.Length;)
        {
            int name = at + At.Length, end = text.IndexOf('(', name);
            if (end < 0) end = text.Length;
            sb.Append(text, from, name - from).Append(NameColor).Append(text, name, end - name).Append(ColorEnd);
            from = end;
        }
        return sb.Append(text, from, text.Length - from).ToString();
    }

    static string ColorBrackets(string text)
    {
        var sb = new StringBuilder();
        int open = 0;
        foreach (char c in text)
        {
            if (c == '(') { sb.Append(BracketColor); open++; }
            sb.Append(c);
            if (c == ')' && open > 0) { sb.Append(ColorEnd); open--; }
        }
        while (open-- > 0) sb.Append(')').Append(ColorEnd);
        return sb.ToString();
    }
}
