using static Yunfan.Rules.MTDefines;

namespace Yunfan.Tests;

/// <summary>Whole battles, played by pointer from the city and back to it.</summary>
public sealed class BattleTourTests : BattleTest
{
    void AssertBackInCity(E_MTResultType result)
    {
        game.Pass(.2f);
        Assert.Equal((result, EGameState.MainCity, 1), (Mgr.GetLastResultType(), GameStageManager.GameState, Clock.Scale));
        Assert.True(MTMgr.IsCanQuickEntryGame());
        Assert.False(OnServer(player => player.Battle != null));
    }

    /// <summary>The numbers that rise until the tour is over, by unit.</summary>
    List<(int Unit, long Number)> NumbersOf(Action tour)
    {
        List<(int, long)> numbers = [];
        void Note(HPChangeContext text) => numbers.Add((text.pSMID, text.pVal));
        HPChangeMgr.Instance.Created += Note;
        tour();
        HPChangeMgr.Instance.Created -= Note;
        return [.. numbers.Order()];
    }

    [Fact]
    public void A_battle_is_won_by_hand_and_both_its_replays_show_the_same_numbers()
    {
        // What he reads at the end of the first does not lie over the second.
        const string Replay = "click MatchThreeResultUI/Replay\ngone MatchThreeResultUI\nsleep 1\nhold BattleHeroCard#1 1\n"
            + "wait MatchThreePersonBuffSkillUI\nwait MatchThreeResultUI 120\nsleep 3";
        var played = NumbersOf(() => game.Play("battle-won"));
        var casts = Session.ToSavedBattle().FightOprs.SelectMany(reply => reply.SkillDamage).Where(skill => skill.BaseRecord.Id <= 5).ToList();
        Assert.Equal((1, 3), (casts[0].BaseRecord.Id, casts[1].BaseRecord.Id));
        Assert.Equal(2 << 4 | 4, Assert.Single(casts[1].LockStoneInfo));

        Assert.Equal(played, NumbersOf(() => game.Do(Replay)));
        Assert.Equal(played, NumbersOf(() => game.Do(Replay)));
        game.Do("click MatchThreeResultUI/btnConfirm\nwait MainUI");
        AssertBackInCity(E_MTResultType.victory);
    }

    [Theory]
    [InlineData("battle-lost")]
    [InlineData("battle-left")]
    public void A_battle_is_lost(string tour)
    {
        game.Play(tour);
        AssertBackInCity(E_MTResultType.fail);
    }

    [Fact]
    public void Auto_battle_wins_at_double_speed_and_the_next_battle_remembers_both()
    {
        game.Play("battle-auto");
        AssertBackInCity(E_MTResultType.victory);

        game.Do($"gm battle begin {FirstIsland} 3 100\nwait MatchThreeUI");
        game.Until(() => Mgr.pHeroTurn > 0, "it moves by itself");
        Assert.Equal(2 * 1.3f, Clock.Scale);
    }
}
