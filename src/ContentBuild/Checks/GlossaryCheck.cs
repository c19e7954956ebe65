namespace Yunfan.ContentBuild;

/// <summary>One word for one thing: those words of content/words/README.md that are wrong in any sentence.</summary>
static class GlossaryCheck
{
    static readonly (string Wrong, string Right)[] words =
    [
        ("每分钟收入", "赚钱速度"), ("每分钟收益", "赚钱速度"), ("赚钱能力", "赚钱速度"), ("赚速", "赚钱速度"), ("收入", "收益"),
        ("战斗力", "战力"), ("坐骑", "座驾"), ("收下", "领取"), ("LV.", "Lv."),
    ];

    static readonly (string Folder, string Pattern)[] sources = [("layouts", "*.layout"), ("tables", "*.tsv"), ("words", "*.txt")];

    [Rule]
    public static void Run(Content content)
    {
        string root = content.Folders.Sources;
        var files = sources.SelectMany(source => Directory.GetFiles(Path.Combine(root, source.Folder), source.Pattern, SearchOption.AllDirectories));
        foreach (string path in files.Order(StringComparer.Ordinal))
            foreach (var (index, line) in File.ReadLines(path).Index())
                foreach (var (wrong, right) in words.Where(word => line.Contains(word.Wrong, StringComparison.Ordinal)))
                    content.Problems.Add(new(Path.GetRelativePath(root, path).Replace('\\', '/'), index + 1, $"say {right}, not {wrong}"));
    }
}
