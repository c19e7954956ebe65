namespace Yunfan.Game.Tests;

public class UtilsTests
{
    static string[] Slice(string text, int length)
    {
        List<string> slices = [];
        Utils.SafeSliceString(text, length, false, slices);
        return [.. slices];
    }

    [Fact]
    public void Long_texts_are_cut_without_breaking_their_colours()
    {
        Assert.Equal(["aaaaaaaa", "aaaaaaaa", "aaaa"], Slice(new('a', 20), 8));
        Assert.Equal(
            ["<color=#ff0000></color>", "<color=#ff0000>abcde</color>", "<color=#ff0000>f</color>"],
            Slice("<color=#ff0000>abcdef</color>", 5));
        // A stray end tag before the first colour must not break the log panel.
        Assert.Equal(["x</color>", "y<color=#fff></color>", "<color=#fff>z</color>"], Slice("x</color>y<color=#fff>z", 4));
        Assert.Equal("abc", Utils.SafeSliceStringSummary("abcdef", 3));
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(1, 0, 90)]
    [InlineData(0, -1, 180)]
    [InlineData(-1, 0, 270)]
    public void Bearings(float x, float y, float expected) => Assert.Equal(expected, Utils.getAngle(x, y));

    [Theory]
    [InlineData(10, 3, 3, 2)]
    [InlineData(9, 3, 3, 3)]
    [InlineData(2, 5, 0, 3)]
    [InlineData(10, 1, 10, 1)]
    public void Even_parts(int total, int count, int average, int smaller)
    {
        Utils.IntelliSplitIntegerToList(total, count, out int a, out int s);
        Assert.Equal((average, smaller), (a, s));
    }

    [Fact]
    public void Lists_compare_entry_by_entry()
    {
        Assert.Equal(-1, Utils.CompareMultiIntList([1, 2], [1, 2, 0]));
        Assert.Equal(1, Utils.CompareMultiIntList([2], [1, 9]));
        Assert.Equal(0, Utils.CompareMultiIntList(null, []));
    }

    [Fact]
    public void Two_ints_in_one_key()
    {
        long key = MiscHelper.CombineInteger(-1, 2);
        Assert.Equal(2 * (1L << 32) + 4294967295, key);
        MiscHelper.SplitLongToInteger(key, out int a, out int b);
        Assert.Equal((-1, 2), (a, b));
        MiscHelper.SplitLongToInteger(MiscHelper.CombineInteger(3, -4), out a, out b);
        Assert.Equal((3, -4), (a, b));
    }

    [Fact]
    public void Groups_laid_flat()
    {
        List<int> counts = [];
        MiscHelper.SetIndexCount(counts, 1, 1);
        MiscHelper.SetIndexCount(counts, 0, 2);
        Assert.Equal([3, 2], counts);
        Assert.Equal([0, 4, -1, -1], [
            MiscHelper.GetIndex(counts, 0, 0), MiscHelper.GetIndex(counts, 1, 1),
            MiscHelper.GetIndex(counts, 1, 3), MiscHelper.GetIndex(counts, 2, 0)]);
    }

    [Fact]
    public void A_bad_format_comes_back_as_it_is()
    {
        Assert.Equal("{0}-{1}", Utils.FormatString("{0}-{1}", 5));
        Assert.Equal("007", Utils.FormatString("{0:D3}", 7));
    }

    [Fact]
    public void A_winner_sits_out_once_it_reached_its_limit()
    {
        var draw = new WeightRandomCount(1);
        draw.Add(7, 99);
        draw.Add(8, 1);
        int first = draw.GetRandom();
        for (int i = 1; i < 20; i++) Assert.Equal(i % 2 == 0 ? first : 15 - first, draw.GetRandom());

        var alone = new WeightRandomCount(1, 1);
        Assert.Equal([0, 0], [alone.GetRandom(), alone.GetRandom()]);
        Assert.Equal(2, MathKvo.RandomByWeight([0, 0, 5]));
        Assert.Equal(-1, MathKvo.RandomByWeight([0, 0]));
    }
}
