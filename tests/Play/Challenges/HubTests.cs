using Table;
using Yunfan.Game;

namespace Yunfan.Tests;

public sealed class HubTests : ChallengeTest
{
    [Fact]
    public void Each_island_leads_to_its_mode_and_back_to_the_city()
    {
        game.Do("click MainUI/tabChallenges\nwait WaitanUI\nsleep 0.5\nshot hub");
        Visit(2, "CityCollegeMainUI", "BtnReturn");
        Visit(4, "WorldBossUI", "btn_Close");
        game.Do("drag WaitanUI/Sea 400,0 0.3\nsleep 1\nshot hub-left");
        Visit(3, "KillsCityMainUI", "BtnReturn");
        Visit(6, "PersonalBossUI", "BtnReturn");
        game.Do("drag WaitanUI/Sea -340,0 0.3\nsleep 0.3\ndrag WaitanUI/Sea -340,0 0.3\nsleep 1\nshot hub-right");
        Visit(1, "PvpArenaUI", "BtnReturn");
        Visit(5, "RLM_EnterUI", "btnClose");
        game.Do("open EnterFuBenUI\nsleep 0.6\ntext FuBen2 1-1关\nshot hub-list\nclick EnterFuBenUI/btn_close\nsleep 0.5");
        game.Do("click WaitanUI/tabCity\nwait MainUI");
        Assert.False(IsOpen(nameof(WaitanUI)));

        void Visit(int island, string page, string back) =>
            game.Do($"click WaitanUI/building{island}\nwait {page}\nsleep 0.6\nclick {page}/{back}\ngone {page}\nsleep 0.4");
    }

    [Fact]
    public void A_locked_island_says_what_opens_it_and_the_locked_arena_offers_the_choice()
    {
        TableOpenFuncEnum[] locked = [TableOpenFuncEnum.WorldBoss, TableOpenFuncEnum.PvpArena, TableOpenFuncEnum.LadderPvp];
        OnServer(player => player.State.Functions.ExceptWith(locked.Select(function => (int)function)));
        game.LogInAgain();
        game.Do("click MainUI/tabChallenges\nwait building4/Lock\ngone building4/Waiting");
        game.Do("click building4\ntext ToastTipUI 完成主线任务后开启\nshot hub-locked");
        Assert.False(IsOpen(nameof(WorldBossUI)));

        game.Do("wait building2/Waiting\nclick building2\nsleep 0.6\nclick CityCollegeMainUI/BtnReturn\nsleep 0.5\ngone building2/Waiting");
        game.Do("drag WaitanUI/Sea -340,0 0.3\nsleep 1\nclick building1\nwait WaitanPvpUI\nsleep 0.4\nshot hub-pvp\nclick WaitanPvpUI/pvpArenaItem");
        Assert.False(IsOpen("PvpArenaUI"));
    }
}
