using ProtocPacket;
using Yunfan.Game;
using static Yunfan.Game.LCMgr;

namespace Yunfan.Tests;

public sealed class VoyageTests : SeaPlay
{
    static int Grids => LCModel.Instance.pPlayerCityVo.pGridNum;

    [Fact]
    public void An_island_is_struck_fought_and_taken_in()
    {
        Begin();
        SailOut();
        var starts = new Tap(GAME.G_SMFightStart, sm_fight_start.Parser, MTSystem.Instance);
        int grids = Grids;
        game.Do("shot sea-start\nsail\nwait SeaBattleUI\nsleep 3.5\nshot sea-duel\nclick btnFight\nwait MatchThreeUI\nfight");
        int struck = Sea.pCollisionIsland.pSeaIslandVo.pID;
        game.Do("wait btnConfirm 30\nsleep 2\nshot sea-won\nclick btnConfirm");
        AwaitStage(E_LCStage.bomb);
        game.Do("sleep .3\nshot sea-burst1\nsleep .5\nshot sea-burst2");
        Assert.Equal(grids, Grids);
        AwaitStage(E_LCStage.waitingAbsorb);
        game.Shoot("sea-drops");
        AwaitStage(E_LCStage.absorb);
        game.Do("sleep .7\nshot sea-flight1\nsleep .7\nshot sea-flight2");
        TakeTheDrops();
        game.Do("sleep 1\nshot sea-grown");

        Assert.Equal((1, grids + 4), (starts.Count, Grids));
        Assert.DoesNotContain(struck, IslandIDs);
        Assert.Equal(1, Model.GetCurrentFloorInChapter());
        game.Do("click btnReturn\nwait MainUI\nsleep 1.5\nshot sea-home\nclick btnBag\nwait BagUI");
        Assert.Equal(E_LCStage.mainCity, Sea.pLCStage);
    }

    [Fact]
    public void The_boss_falls_last_and_the_portal_leads_on()
    {
        Begin(beaten: 4);
        SailOut();
        BeatNearestIsland();
        game.Do("sleep 1\nshot sea-warning\nwait SeaBossUI\nsleep .6\nshot sea-boss\nclick SeaBossUI/btnFight\nsleep 1\nshot sea-incoming");
        game.Do("wait SeaBattleUI 20\nclick SeaBattleUI/btnFight\nwait MatchThreeUI\nsleep 3");
        WinAtOnce();
        TakeTheDrops();
        game.Do("wait objNextWordMapTip\nsleep 1\nshot sea-portal\nsail\nwait SeaWorldMapUI\nsleep 1.7\nshot sea-chart");
        AwaitStage(E_LCStage.seaShowTime);
        game.Do("sleep 1.5\nshot sea-arrival");
        AwaitStage(E_LCStage.sea);
        game.Do("text textSeaChapterName 蟹钳礁\nsleep 1\nshot sea-chapter2");
        Assert.Equal([201, 202, 203, 204, 205, 207], IslandIDs.Order());
    }
}
