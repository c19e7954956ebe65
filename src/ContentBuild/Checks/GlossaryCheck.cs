using System.Text.RegularExpressions;

namespace Yunfan.ContentBuild;

/// <summary>
/// One word for one thing: those words of content/words/README.md that are wrong in any sentence. Pages say 您; 你 belongs to people, in
/// quotation marks or in the files that hold nothing but their speech.
/// </summary>
static partial class GlossaryCheck
{
    static readonly (string Wrong, string Right)[] words =
    [
        ("每分钟收入", "赚钱速度"), ("每分钟收益", "赚钱速度"), ("赚钱能力", "赚钱速度"), ("赚速", "赚钱速度"), ("收入", "收益"),
        ("战斗力", "战力"), ("坐骑", "座驾"), ("收下", "领取"), ("LV.", "Lv."),
        ("英雄", "勇士"), ("名勇士", "位勇士"), ("副本", "挑战"), ("招募券", "招募令"), ("磨石", "强化石"), ("友情之心", "爱心"), ("居民", "岛民"),
        ("风光建筑", "景观建筑"), ("风光抽奖", "景观抽奖"), ("世界地图", "大洋"), ("攻下", "征服"), ("城市收益", "挂机收益"), ("快速收益", "快速征税"),
        ("遣散", "回收"),
    ];

    static readonly (string Folder, string Pattern)[] sources =
        [("configs", "*.xml"), ("layouts", "*.layout"), ("tables", "*.tsv"), ("words", "*.txt")];

    static readonly string[] speech = ["CreateRole.layout", "TableGuideHelp.tsv", "TableMTBSpecialShow.tsv", "TableStoryDialog.tsv"];

    [GeneratedRegex("“[^”]*”")]
    private static partial Regex Quotation();

    [Rule]
    public static void Run(Content content)
    {
        string root = content.Folders.Sources;
        foreach (string path in sources.SelectMany(source => TableBuilder.Files(root, source.Folder, source.Pattern, SearchOption.AllDirectories)))
        {
            bool isSpeech = speech.Contains(Path.GetFileName(path));
            foreach (var (index, line) in File.ReadLines(path).Index())
            {
                foreach (var (wrong, right) in words.Where(word => line.Contains(word.Wrong, StringComparison.Ordinal))) Refuse(wrong, right);
                if (!isSpeech && Quotation().Replace(line, "").Contains('你')) Refuse("你", "您");

                void Refuse(string wrong, string right) =>
                    content.Problems.Add(new(Path.GetRelativePath(root, path).Replace('\\', '/'), index + 1, $"say {right}, not {wrong}"));
            }
        }
    }
}
