using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Yunfan.ContentBuild;

/// <summary>
/// No layout writes or shrinks words smaller than a player can read. How large they come out in the end, with all scales, is measured by the
/// play test of all pages.
/// </summary>
public static partial class TextSizeCheck
{
    const float Least = 17;

    /// <summary>Only testers see these, and their lists are long.</summary>
    const string ForTesters = "layouts/tools/";

    [Rule]
    public static void Run(Content content)
    {
        foreach (var file in content.Files.Where(f => f.Folder == "layouts").SelectMany(f => f.Files))
        {
            string path = "layouts" + file.Path[file.Path.IndexOf('/')..];
            if (path.StartsWith(ForTesters, StringComparison.Ordinal)) continue;
            content.Problems.AddRange(ProblemsOf(Encoding.UTF8.GetString(file.Bytes), path));
        }
    }

    public static IEnumerable<Problem> ProblemsOf(string layout, string path) =>
        from line in layout.Split('\n').Index()
        from Match size in Size().Matches(line.Item)
        where float.Parse(size.Groups[1].Value, CultureInfo.InvariantCulture) < Least
        select new Problem(path, line.Index + 1, $"{size.Value} is too small to read: at least {Least}");

    [GeneratedRegex(@"\b(?:ShrinkTo|FontSize|font)=([\d.]+)")]
    private static partial Regex Size();
}
