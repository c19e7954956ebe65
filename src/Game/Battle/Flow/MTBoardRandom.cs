namespace Yunfan.Game;

/// <summary>Lets the board's rules draw from the battle's own random source.</summary>
sealed class MTBoardRandom(RandomHelper source) : Random
{
    public override int Next(int maxValue) => source.RangeInt(0, maxValue);
    public override int Next(int minValue, int maxValue) => source.RangeInt(minValue, maxValue);
}
