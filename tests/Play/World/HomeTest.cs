namespace Yunfan.Tests;

/// <summary>The base of tests about the player's farm, his raids and his teams.</summary>
public abstract class HomeTest : WorldTest
{
    protected const int Wheat = 101081, Coins = WorldRules.FarmIncomeItem;

    protected static NWorldSystem Requests => NWorldSystem.Instance;
    protected static List<NWIslandCellVo> Plots => World.pSelfAllDataVo.pIslandVo.pFarmVo.pCellList;

    /// <summary>In steps of a tenth of a second.</summary>
    protected void Wait(float seconds) => game.Pass(seconds, frame: .1f);

    protected void Skip(double minutes)
    {
        game.Skip(TimeSpan.FromMinutes(minutes));
        game.Pass(.1f);
    }
}
