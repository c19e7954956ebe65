using Yunfan.Engine;
using Yunfan.Game;

[assembly: AssemblyFixture(typeof(Yunfan.Tests.ContentFixture))]

namespace Yunfan.Tests;

/// <summary>Reads the packaged tables before the first test: a server works with them also where no client runs.</summary>
public sealed class ContentFixture
{
    public static string Folder { get; } = Find();

    public ContentFixture()
    {
        App.ContentPath = Folder;
        TableFiles.LoadPackaged();
    }

    static string Find()
    {
        var at = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(at.FullName, "content"))) at = at.Parent;
        return Path.Combine(at.FullName, "content");
    }
}
