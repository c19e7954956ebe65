[assembly: AssemblyFixture(typeof(Yunfan.Tests.ContentFixture))]

namespace Yunfan.Tests;

/// <summary>Reads the packaged tables before the first test: a server works with them also where no client runs.</summary>
public sealed class ContentFixture
{
    public static string Folder => Repository.PackagedContent;

    public ContentFixture()
    {
        App.ContentPath = Folder;
        TableFiles.LoadPackaged();
    }
}
