using Yunfan.Engine;

namespace Yunfan.Tests;

public sealed class MipmapsTests
{
    [Theory]
    [InlineData(2, new uint[] { 0xFF000010, 0xFF00FF20, 0xFFFF0030, 0x03FF0040 }, new uint[] { 0xC0804028 })]
    [InlineData(1, new uint[] { 10, 20, 30, 50 }, new uint[] { 15, 40 })]
    [InlineData(5, new uint[] { 10, 20, 99, 30, 50 }, new uint[] { 15, 40 })]
    public void A_smaller_copy_holds_the_means_of_each_channel_and_keeps_both_edges(int width, uint[] pixels, uint[] expected)
    {
        var half = new uint[expected.Length];
        Mipmaps.Halve(pixels, width, half);
        Assert.Equal(expected, half);
    }
}
