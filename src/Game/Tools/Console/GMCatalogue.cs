/*
 * Builds the tree of commands from the embedded Catalogue.txt and from game tables. A header line
 * picks the folder that receives the command lines after it, and folders are made on demand by
 * their path. The entries generated from tables come last and join folders of the same path. A
 * node is a folder exactly when its list of children is not null, and all lookups rest on that.
 */
namespace Yunfan.Game;

/// <summary>An entry of the command tree: a ready-made command, or a folder of entries.</summary>
public sealed record GMTipVo(string title, string desc, string code = "", bool pClickTrigger = false, string pGmTips = "")
{
    /// <summary>Folders first, then commands; null for a command.</summary>
    public List<GMTipVo> pChildren { get; init; }

    public static GMTipVo Folder(string name) => new("->", name) { pChildren = [] };

    /// <summary>
    /// A command yields itself and a folder the commands of its whole subtree, so an empty folder
    /// yields nothing.
    /// </summary>
    public IEnumerable<GMTipVo> AllCommands => pChildren?.SelectMany(static child => child.AllCommands) ?? [this];

    /// <summary>The folder at "A/B" below this one, which is made if it is not there.</summary>
    public GMTipVo GetGMTipFolder(string path)
    {
        // Must be called on a folder, as a command has no list to search. An empty path gives this
        // folder itself.
        var folder = this;
        foreach (var name in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            var level = folder.pChildren;
            folder = level.Find(entry => entry.pChildren != null && entry.desc == name);
            // The count of folders is the index just behind the last one: with 2 folders and 5
            // commands the new folder goes to index 2, ahead of the commands.
            if (folder == null) level.Insert(level.Count(static entry => entry.pChildren != null), folder = Folder(name));
        }
        return folder;
    }
}

/// <summary>The commands of Catalogue.txt, and one for every function, jump, passive skill and deployment.</summary>
public static class GMCatalogue
{
    public static GMTipVo Build()
    {
        var root = GMTipVo.Folder("");
        var folder = root;
        using var file = new StreamReader(typeof(GMCatalogue).Assembly.GetManifestResourceStream("Catalogue.txt"));
        while (file.ReadLine() is { } line)
        {
            // "[A/B]" loses its brackets and selects A/B; commands before the first header land in
            // the root.
            if (line.StartsWith('[')) folder = root.GetGMTipFolder(line[1..^1]);
            else if (line is not ("" or ['#', ..])) folder.pChildren.Add(Read(line.Split('\t')));
        }
        ParseClientExcelTableData(root);
        return root;
    }

    static GMTipVo Read(string[] columns)
    {
        // Columns are title, code, usage and tips, the last two optional. "item add!" gives the
        // code "item add" and runs on a click; a closing "…" is cut off as well but sets no
        // trigger.
        var code = columns[1].TrimEnd('!', '…');
        var usage = columns is [_, _, { Length: > 0 } own, ..] ? own : code;
        return new(columns[0], usage, code, pClickTrigger: columns[1].EndsWith('!'), pGmTips: columns.ElementAtOrDefault(3) ?? "");
    }

    static void ParseClientExcelTableData(GMTipVo root)
    {
        foreach (var row in TableDataManager.GetAll<TableOpenFunc>()) Add("功能开启", row.zhushi, $"openFunc open {row.id}");
        foreach (var jump in Enum.GetValues<JumpManager.E_JumpType>()) Add("客户端指令/跳转系统", $"{jump}", $"client jumpToSystem {(int)jump}");
        foreach (var row in TableDataManager.GetAll<TableMTPassiveSkill>()) Add("客户端指令/三消/被动技能", row.name, $"client mtPassiveSkillAdd {row.id}");
        foreach (var row in TableDataManager.GetAll<TableUrl>())
            Add("客户端指令/其他/指定运营渠道", row.chineseName, $"client logSpecificOperation {row.name}", $"{row.id}. {row.name}");

        void Add(string path, string title, string code, string usage = null) =>
            root.GetGMTipFolder(path).pChildren.Add(new(title, usage ?? code, code, pClickTrigger: true));
    }
}
