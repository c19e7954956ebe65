using Yunfan.Engine;

namespace Yunfan.Tests;

public class StoreTests : IDisposable
{
    readonly string old = App.DataPath, folder = Directory.CreateTempSubdirectory("yunfan").FullName;

    public StoreTests() => App.DataPath = folder;

    public void Dispose()
    {
        Loop.Reset();
        App.DataPath = old;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Settings_outlive_the_program_and_a_broken_file_starts_afresh()
    {
        Store.Set("name", "小满");
        Store.Set("volume", .5f);
        Loop.Step(.1f);
        Loop.Reset();
        Assert.Equal(("小满", .5f, 7), (Store.GetText("name"), Store.GetFloat("volume"), Store.GetInt("absent", 7)));
        Loop.Reset();
        File.WriteAllText(System.IO.Path.Combine(folder, "settings.json"), "{ half");
        Assert.False(Store.Has("name"));
    }
}
