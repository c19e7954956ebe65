namespace Yunfan.ContentBuild;

/// <summary>Where the build reads and writes. All of it lies in the project's own folder, found from the working directory upwards.</summary>
public sealed record Folders(string Root)
{
    public string Sources => Path.Combine(Root, "content");
    public string Output { get; init; } = Path.Combine(Root, "artifacts", "content");

    /// <summary>What earlier builds made; safe to delete.</summary>
    public string Cache { get; init; } = Path.Combine(Root, "artifacts", "content-cache");

    /// <summary>The updates that the local server offers.</summary>
    public string Updates => Path.Combine(Root, "artifacts", "update");

    public static Folders Find()
    {
        for (var folder = new DirectoryInfo(Environment.CurrentDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Yunfan.slnx"))) return new(folder.FullName);
        throw new DirectoryNotFoundException("Start the content build inside the project's folder");
    }
}
