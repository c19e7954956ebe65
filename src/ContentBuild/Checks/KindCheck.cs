using System.Text.RegularExpressions;

namespace Yunfan.ContentBuild;

/// <summary>Every kind that layouts define is used by one of them or by the code.</summary>
static partial class KindCheck
{
    const string Define = "define ";

    [Rule]
    public static void Run(Content content)
    {
        string root = content.Folders.Sources;
        var used = new HashSet<string>();
        List<(string Kind, Problem Problem)> defined = [];
        foreach (string path in TableBuilder.Files(root, "layouts", "*.layout", SearchOption.AllDirectories))
            foreach (var (index, line) in File.ReadLines(path).Index())
            {
                var words = Word().Matches(line).Select(static word => word.Value);
                if (!line.StartsWith(Define, StringComparison.Ordinal)) used.UnionWith(words);
                else defined.Add((words.ElementAt(1), new(Path.GetRelativePath(root, path).Replace('\\', '/'), index + 1, "nothing uses this kind")));
            }
        foreach (var (kind, problem) in defined)
            if (!used.Contains(kind) && !content.Code.Any(file => file.Text.Contains(kind, StringComparison.Ordinal))) content.Problems.Add(problem);
    }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
