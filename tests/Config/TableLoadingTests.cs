using System.Globalization;
using Table;

namespace Yunfan.Config.Tests;

/// <summary>How cells, files and their mistakes are read.</summary>
public sealed class TableLoadingTests : IDisposable
{
    readonly Dictionary<string, string> files = [];
    readonly List<string> errors = [];

    public TableLoadingTests()
    {
        var comma = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        comma.NumberFormat.NumberDecimalSeparator = ",";
        comma.NumberFormat.NumberGroupSeparator = ".";
        CultureInfo.CurrentCulture = comma;                 // a decimal comma must not reach the tables
        TableServices.LoadText = path => files.GetValueOrDefault(path);
        TableServices.Decipher = text => text == "broken" ? null : text;
        TableServices.LogError = errors.Add;
    }

    public void Dispose() => TableServices.LogError = Console.Error.WriteLine;

    T Load<T>(params string[] rows) where T : ITableDao, new()
    {
        var dao = new T();
        files[$"TextAsset/@TableData/{typeof(T).Name[..^3]}.csv"] = string.Join('\n', ["1", "2", "3", "4", "5", .. rows]);
        dao.LoadData("");
        return dao;
    }

    [Fact]
    public void Cells_of_every_kind()
    {
        var fly = Load<TableFlyDao>("5\ta b \t0\t1.5\t101\t1,2\t\t\t\t\t1\t\t\t\t", "5\tlater\t0.99\t-2\t0" + new string('\t', 10),
            "6\t\t2" + new string('\t', 12));
        Assert.Equal(3, fly.CacheList.Count);
        Assert.Equal(("a b ", false, 1.5f, "1,2", 1), (fly.CacheList[0].name, fly.CacheList[0].isAppend, fly.CacheList[0].durTime,
            fly.CacheList[0].flyConfigParam, fly.CacheList[0].timeType));
        Assert.Equal(("later", false), (fly.GetById(5).name, fly.GetById(5).isAppend));
        Assert.Equal((null, true), (fly.GetById(6).name, fly.GetById(6).isAppend));

        var items = Load<TableActivityFirstReChangeDao>("1\t6\t\t\t\t\t\ta&&&&b", "2" + new string('\t', 7));
        Assert.Equal(["a", "", "b"], items.GetById(1).CommodityCode);
        Assert.Null(items.GetById(2).CommodityCode);
    }

    [Fact]
    public void Column_groups_keep_their_places()
    {
        var star = Load<TablePersonUpStarPropsDao>("3\t150\t151\t160\t161\t170\t171\t180\t181\t4\t2\t0\t0\t0\t0\t11&&12").GetById(3);
        Assert.Equal((150, 181, 0, 4), (star.GetAttackRate(2), star.GetHpRate(5), star.GetAttackRate(6), star.OntologyStar));
        Assert.Equal([11, 12], star.CostAnyItemId);

        var element = Load<TableMTElementDao>(string.Join('\t', Enumerable.Range(0, 34))).GetById(0);
        Assert.Equal((12, 0, 16, "23", "33"), (element.GetEffectStickResID(4), element.GetEffectStickResID(3), element.spVrilleFlipbookResID,
            element.GetAnimIdle(0), element.GetAnimUse(5)));
    }

    [Fact]
    public void Settings_keep_what_the_file_does_not_give()
    {
        int attempts = TableWorldBossConfig.ChallengeMaxTimes;
        new TableWorldBossConfigDao().LoadData("");
        Assert.Equal(attempts, TableWorldBossConfig.ChallengeMaxTimes);

        Load<TableKillsCityMultipleConfigDao>("anything\t12", "not read");
        Assert.Equal(12, TableKillsCityMultipleConfig.needSingleStage);
    }

    [Theory]
    [InlineData("TableJump.csv line 7: dontClearUIAndStage \"x\"", "1\t1", "2\tx")]
    [InlineData("TableJump.csv line 6: id \"1,5\"", "1,5\t1")]
    [InlineData("TableJump.csv line 6: 1 cells in place of 2", "1")]
    public void A_bad_row_is_named(string message, params string[] rows) =>
        Assert.StartsWith(message, Assert.Throws<InvalidDataException>(() => Load<TableJumpDao>(rows)).Message);

    [Fact]
    public void A_blank_line_is_skipped_but_a_row_without_its_key_is_not()
    {
        Assert.Equal(2, Load<TableJumpDao>("1\t1", "", "2\t0").CacheList.Count);
        Assert.StartsWith("TableJump.csv line 7", Assert.Single(errors));
        Assert.StartsWith("TableCommodityCode.csv line 6", Assert.Throws<InvalidDataException>(() => Load<TableCommodityCodeDao>("\ta\tb")).Message);
    }

    [Fact]
    public void A_file_that_cannot_be_deciphered_is_named()
    {
        files["TextAsset/@TableData/TableJump.csv"] = "broken";
        Assert.Contains("TableJump.csv", Assert.Throws<InvalidDataException>(() => new TableJumpDao().LoadData("")).Message);
    }

    [Fact]
    public void A_missing_row_is_reported_when_asked()
    {
        Load<TableJumpDao>("1\t1").Publish();
        Assert.True(TableDataManager.GetById<TableJump>(1).dontClearUIAndStage);
        Assert.Null(TableDataManager.GetById<TableJump>(9, false));
        Assert.Empty(errors);
        Assert.Null(TableDataManager.GetById<TableJump>(9));
        Assert.Equal("Table Config doesn't exist~!~!~! Type == Table.TableJump, Id == 9", Assert.Single(errors));
    }
}
