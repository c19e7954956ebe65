using Yunfan.ContentBuild;

namespace Yunfan.Config.Tests;

/// <summary>The short ways to write rows, and how their mistakes are told.</summary>
public sealed class TableSourceTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("tables").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    string[] Rows(string table, string text, out List<Problem> problems)
    {
        Directory.CreateDirectory(Path.Combine(folder, "tables"));
        File.WriteAllText(Path.Combine(folder, "tables", table + ".tsv"), text);
        return [.. TableBuilder.Tables(folder, problems = []).Single(t => t.Row.Name == table).Text().Split('\n').Skip(5).SkipLast(1)];
    }

    [Fact]
    public void Spans_formulas_stand_ins_and_other_tables()
    {
        Assert.Equal(["1\t10\t300", "2\t11\t300", "3\t12\t300", "9\t7\t300", "10\t20\t5"], Rows("TableWorldMapEnergyBuy", """
            id	costGold=7	getEnergy=300
            # costs grow by an eighth
            1..3	{floor(10*1.125^(id-1))}

            9
            id	getEnergy	costGold={id*2}
            10	5
            """, out var problems));
        Assert.Empty(problems);
        Assert.Equal(["1\t100\t1", "2\t110\t2", "3\t120\t3", "9\t70\t4", "10\t200\t5"], Rows("TableNWorldEnergyBuy", """
            $other	id	costGold	getEnergy
            @TableWorldMapEnergyBuy	{$other}	{TableWorldMapEnergyBuy.costGold*10}	{$row}
            """, out _));
    }

    [Theory]
    [InlineData("{2+3*4^2/8-1}", "7")]
    [InlineData("{-2^2+(1+1)*2}", "0")]
    [InlineData("{nice(12749)}|{round(7.5,5)}|{pick(2,8,9)}|{if(3>=3,1,2)}", "13000|10|9|1")]
    [InlineData("第{0}波，{1/8:0.00}，{id+1:一|二}星", "第{0}波，0.13，二星")]
    public void Formulas(string cell, string expected) =>
        Assert.Equal($"1\t{expected}", Rows("TableLoadingText", $"id\tdesc\n1\t{cell}", out _).Single());

    [Theory]
    [InlineData("id\tnoSuch\n1\t2", 1, "no column noSuch")]
    [InlineData("id\tcostGold\n\n1\tten", 3, "costGold holds \"ten\"")]
    [InlineData("id\tcostGold\n1\t{price*2}", 2, "no column price")]
    [InlineData("id\tcostGold\n1\t{(1+2}", 2, "\")\" is missing")]
    [InlineData("id\tcostGold\n1\t{costGold}", 2, "made of itself")]
    [InlineData("id\tcostGold\n1\t2\t3", 2, "3 cells under 2 columns")]
    [InlineData("id\tcostGold\tgetEnergy\tcostGold\n1\t2", 1, "costGold is named twice")]
    [InlineData("id\tcostGold\n@TableWorldMapEnergyBye\t2", 2, "no table TableWorldMapEnergyBye")]
    [InlineData("id\tcostGold\n1\t2\n@TableNWorldEnergyBuy\t2", 3, "made of themselves")]
    [InlineData("id\tcostGold\n9..5\t2", 2, "9..5 counts backwards")]
    public void Mistakes_name_their_line(string text, int line, string what)
    {
        Rows("TableNWorldEnergyBuy", text, out var problems);
        var problem = Assert.Single(problems);
        Assert.Equal(("tables/TableNWorldEnergyBuy.tsv", line), (problem.File, problem.Line));
        Assert.Contains(what, problem.Text);
    }
}
