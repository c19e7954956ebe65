namespace Yunfan;

/// <summary>Where tests and benches find the project's files.</summary>
static class Repository
{
    public static string Root { get; } = FindRoot();

    /// <summary>What the content build has made.</summary>
    public static string PackagedContent => Path.Combine(Root, "artifacts", "content");

    static string FindRoot()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Yunfan.slnx"))) folder = folder.Parent;
        return folder.FullName;
    }
}
