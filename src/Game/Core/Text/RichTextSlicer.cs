using System.Text;
using System.Text.RegularExpressions;

namespace Yunfan.Game;

/// <summary>Cuts a long rich text into pieces to be shown one by one. No colour tag is cut, and colours carry over to the next piece.</summary>
static partial class RichTextSlicer
{
    [GeneratedRegex("<color=#([0-9a-f]{0,8})>", RegexOptions.IgnoreCase)]
    private static partial Regex ColorBegin();

    [GeneratedRegex("</color>", RegexOptions.IgnoreCase)]
    private static partial Regex ColorEnd();

    /// <summary>Pieces of about this length; one runs longer where it would cut a tag.</summary>
    public static IEnumerable<string> Slice(string text, int length)
    {
        if (length >= text.Length) return [text];
        var begins = ColorBegin().Matches(text);
        var ends = ColorEnd().Matches(text);
        // Where colours do not pair up there is nothing to carry over.
        return begins.Count > 0 && begins.Count == ends.Count
            ? SliceColored(text, length, [.. begins.Concat(ends).OrderBy(tag => tag.Index)])
            : text.Chunk(length).Select(piece => new string(piece));
    }

    static IEnumerable<string> SliceColored(string text, int length, Match[] tags)
    {
        var open = new Stack<string>();
        int next = 0;
        for (int start = 0; start < text.Length;)
        {
            var slice = new StringBuilder();
            foreach (var color in open.Reverse()) slice.Append($"<color=#{color}>");
            int end = Math.Min(start + length, text.Length);
            for (; next < tags.Length && tags[next].Index < end; next++)
            {
                if (tags[next].Groups[1].Success) open.Push(tags[next].Groups[1].Value);
                else open.TryPop(out _);    // an end tag may stand before its opening one
            }
            if (next > 0) end = Math.Max(end, tags[next - 1].Index + tags[next - 1].Length);
            slice.Append(text, start, end - start);
            foreach (var _ in open) slice.Append("</color>");
            start = end;
            yield return slice.ToString();
        }
    }
}
