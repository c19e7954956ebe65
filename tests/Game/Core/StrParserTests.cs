namespace Yunfan.Game.Tests;

public class StrParserTests
{
    [Theory]
    [InlineData("2.5", 2)]
    [InlineData("3.5", 4)]
    [InlineData("-2.5", -2)]
    [InlineData("1e3", 1000)]
    [InlineData("16777217", 16777217)]
    [InlineData("31200001", 31200001)]
    [InlineData("9999999999", -1)]
    [InlineData("abc", -1)]
    [InlineData("", -1)]
    [InlineData(null, -1)]
    public void A_whole_number_may_be_written_as_a_real_one(string text, int expected) => Assert.Equal(expected, StrParser.ParseDecInt(text, -1));

    [Fact]
    public void Strict_numbers_take_their_own_form_only()
    {
        Assert.Equal(42, StrParser.ParseDecIntEx(" 42 ", 0));
        Assert.Equal(-1, StrParser.ParseDecIntEx("2.5", -1));
        Assert.Equal(255, StrParser.ParseHexInt("ff", 0));
        Assert.Equal(-1, StrParser.ParseHexInt("FFFFFFFF", 0));
        Assert.Equal(7, StrParser.ParseHexInt("0xff", 7));
        Assert.Equal(7, StrParser.ParseFloat("1e99", 7));
    }

    [Fact]
    public void Lists_keep_the_place_of_a_bad_piece_and_fills_drop_it()
    {
        Assert.Equal([1, 0, 2], StrParser.parseIntListWithToken("1||2", '|', 0));
        Assert.Equal([9], StrParser.ParseFloatList("", 9));
        Assert.Empty(StrParser.ParseDecIntList("", 9));
        Assert.Equal([[1, 2], [0], [3]], StrParser.parseIntListListWithTokenToken("1|2,,3", ',', '|', 0));

        List<int> numbers = [];
        StrParser.ParseStrToIntList("1||x|2", '|', numbers);
        Assert.Equal([1, 2], numbers);
        StrParser.ParseStrToIntList("", '|', numbers);
        Assert.Equal([1, 2], numbers);

        List<List<List<int>>> deep = [];
        StrParser.ParseStrToIntListListList("1|2,x;x;3", ';', ',', '|', deep);
        Assert.Equal([[[1, 2]], [[3]]], deep);
    }

    [Theory]
    [InlineData("101|5,102,103|7|9,104|x", "101x5")]
    [InlineData("101||5", "101x5")]
    [InlineData("101|3000000000", "101x3000000000")]
    [InlineData("99999999999|5,2|1", "2x1")]
    public void Item_lists_take_whole_pairs_of_any_amount(string text, string expected)
    {
        List<ItemInfo> items = [];
        StrParser.ParseStrToItemInfoList(text, items);
        Assert.Equal(expected, string.Join(",", items.Select(i => $"{i.id}x{i.num}")));
    }

    [Theory]
    [InlineData("101|7", 101, 7)]
    [InlineData("101|", 101, 0)]
    [InlineData("101", 0, 0)]
    [InlineData("101|2|3", 0, 0)]
    public void One_pair(string text, int id, long num) => Assert.Equal((id, num), StrParser.ParseItemNum(text));

    [Fact]
    public void Merging_adds_to_known_items_and_moves_the_others()
    {
        List<ItemInfo> have = [new(1, 5)], more = [new(1, 2), new(3, 1)];
        StrParser.MergeItemList(have, more);
        Assert.Equal([(1, 7), (3, 1)], have.Select(i => (i.id, i.num)));
        Assert.Same(more[1], have[1]);
    }

    [Fact]
    public void A_vector_needs_its_numbers_each_time_anew()
    {
        Assert.True(StrParser.ParseStrToVector3("1|2|3|4", '|', out var v));
        Assert.Equal(new(1, 2, 3), v);
        Assert.False(StrParser.ParseStrToVector3("", '|', out v));
        Assert.Equal(default, v);
        StrParser.ParseStrToVector2Int("3", '|', out var cell);
        Assert.Equal(default, cell);
    }

    [Fact]
    public void Texts()
    {
        Assert.Equal("a<b>", StrParser.ParseStr("a#lt#b#gt#", "", true));
        Assert.Equal("", StrParser.ParseStr("", "x", false));
        Assert.Equal("云帆Ab1", StrParser.FilterChar("云帆 A-b!1★Ａ"));
        Assert.Equal("云", StrParser.GetTextWithoutBOM([0xEF, 0xBB, 0xBF, 0xE4, 0xBA, 0x91]));
    }
}
