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
        Store.Set("volume", 5);
        Loop.Step(.1f);
        Loop.Reset();
        Assert.Equal(("小满", 5, 7), (Store.GetText("name"), Store.GetInt("volume"), Store.GetInt("absent", 7)));
        Loop.Reset();
        File.WriteAllText(System.IO.Path.Combine(folder, "settings.json"), "{ half");
        Assert.False(Store.Has("name"));
        Loop.Reset();
        File.WriteAllText(System.IO.Path.Combine(folder, "settings.json"), """{ "name": null, "volume": "7" }""");
        Assert.Equal(("", 7), (Store.GetText("name"), Store.GetInt("volume")));
    }

    [Fact]
    public void The_last_of_many_quick_changes_is_on_the_disk_when_the_program_ends()
    {
        for (int volume = 1; volume <= 200; volume++)
        {
            Store.Set("volume", volume);
            Loop.Step(.01f);
        }
        App.Quit();
        Assert.Contains("\"200\"", File.ReadAllText(System.IO.Path.Combine(folder, "settings.json")));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("/dev/full")]
    [InlineData("/dev/null")]      // takes everything, and fails only when it is flushed
    public void A_last_save_that_fails_is_logged(string disk)
    {
        Assert.SkipUnless(disk == null || OperatingSystem.IsLinux(), "there is no such disk");
        List<LogLevel> logged = [];
        void Note(string message, string stack, LogLevel level) => logged.Add(level);
        string fresh = System.IO.Path.Combine(folder, "settings.json.new");
        if (disk == null) Directory.CreateDirectory(fresh);
        else File.CreateSymbolicLink(fresh, disk);
        Store.Set("volume", 1);
        Log.Written += Note;
        App.Quit();
        Log.Written -= Note;
        Assert.Single(logged);
    }
}
