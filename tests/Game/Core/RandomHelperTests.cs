namespace Yunfan.Game.Tests;

public class RandomHelperTests
{
    [Fact]
    public void The_generator_gives_the_published_numbers()
    {
        var twister = new MersenneTwisterHelper(5489);
        var draws = Enumerable.Range(0, 10_000).Select(_ => twister.Next()).ToArray();
        Assert.Equal(14514284786278117030, draws[0]);
        Assert.Equal(9981545732273789042, draws[^1]);
    }

    [Fact]
    public void Equal_seeds_give_equal_draws()
    {
        RandomHelper a = new(-7), b = new(-7);
        for (int i = 0; i < 1000; i++)
        {
            int n = a.RangeInt(1, 6);
            Assert.InRange(n, 1, 5);
            Assert.Equal(n, b.RangeInt(1, 6));
        }
    }

    [Fact]
    public void An_empty_range_takes_one_draw_and_an_empty_pool_none()
    {
        RandomHelper a = new(1), b = new(1);
        Assert.Equal(3, a.RangeInt(3, 3));
        b.RangeInt(0, 10);

        a.RangePoolReset(0, 4);
        b.RangePoolReset(0, 4);
        var drawn = Enumerable.Range(0, 4).Select(_ => a.RangePool(out int n) ? n : -1).Order();
        for (int i = 0; i < 4; i++) b.RangePool(out _);
        Assert.Equal([0, 1, 2, 3], drawn);
        Assert.False(a.RangePool(out _));
        Assert.Equal(b.RangeFloat(0, 1), a.RangeFloat(0, 1));
    }
}
