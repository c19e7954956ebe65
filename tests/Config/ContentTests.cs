using System.Text;
using Table;
using Yunfan.ContentBuild;

namespace Yunfan.Config.Tests;

/// <summary>The project's own content, built and then read the way the game reads it.</summary>
public class ContentTests
{
    static readonly string content = Path.Combine(Repository.Root, "content");
    static readonly TableBuild build = TableBuilder.Build(content);

    [Fact]
    public void It_builds_without_a_problem() => Assert.Empty(build.Problems);

    [Fact]
    public void Every_sound_is_heard_beside_the_others_and_on_a_small_speaker() =>
        Assert.Empty(SoundSheet.ShortSounds().Where(static s => s.Fault != "").Select(static s => $"{s.Name}: {s.Fault}"));

    [Fact]
    public void Every_table_loads_under_the_shared_key()
    {
        var key = File.ReadLines(Path.Combine(content, "Config.bytes")).First(l => l.StartsWith("TABLE_KEY="))[10..];
        var assets = build.Assets.ToDictionary(a => a.Path, a => Encoding.UTF8.GetString(a.Bytes));
        TableServices.LoadText = path => assets[path];
        TableServices.Decipher = text => Game.CryptoHelper.DecryptStr(text, key);

        TableDataManager.instance.Init("");

        Assert.Equal(275, TableDataManager.Tables.Length - RuleTables.All.Length);
        Assert.Equal("UI/MainUI", TableDataManager.GetById<TableResource>(TableDataManager.GetById<TablePage>("MainUI").ResourceID).path);
    }
}
