namespace Yunfan.Tests;

public sealed class DefenceTests : ChallengeTest
{
    const string Defence = nameof(KillsCityMainUI), Before = nameof(KillsCityBattleUI), Talents = nameof(KillsCityTalentUI);
    const string Support = nameof(KillsCitySupportUI);
    const int Island = 3;

    static KillsCityModel Model => KillsCityModel.Instance;

    [Fact]
    public void One_hero_holds_a_round_with_a_talent_and_sweeps_it()
    {
        Enter(Island, Defence);
        game.Do($"text {Defence} 第1场0波\nclick {Defence}/Team\ntext ToastTipUI 完成主线任务“征服第5海域”并通过单人试炼第6场");
        game.Do($"click Panel_one_ScrollList/0/btnCollege\nsleep 0.6");
        game.Do($"click {Before}/btnFight\ntext ToastTipUI 请上阵勇士\nclick PersonList/0");
        game.Do($"text ToastTipUI 暂未获得勇士\nclick {Before}/btnAuto\nshot defence-before");
        game.Do($"click {Before}/btnFight\nfree\nfight\nwait {Talents} 20\nsleep 0.5\nclick {Talents}/btnChose\ntext ToastTipUI 请选择一种天赋");
        game.Do($"click {Talents}/cards/Offered#2\nsleep 0.3\nshot defence-talents");
        int chosen = MTSystem.Instance.pTalentRecordVo.talent_ids[1];
        game.Do($"click {Talents}/btnChose\nsleep 0.5\nshot defence-talent-flies\ngone {Talents}\nfree\nclick MatchThreeUI/btnTalentBag\nsleep 0.5");
        game.Do($"text KillsCityTalentBagUI {Talent.OfDefence(chosen).Name}\nshot defence-talent-bag");
        game.Do("click KillsCityTalentBagUI/ScrollList/0\nsleep 0.4");
        game.Do("shot defence-talent-large\nclick KillsCityTalentBagUI/tips\nsleep 0.4\nclick KillsCityTalentBagUI/btnClose\nsleep 0.4");
        Win(Defence, "defence-won");

        game.Do($"sleep 0.8\ntext {Defence} 第2场0波\nshot defence-lone");
        for (int sweep = 0; sweep < Model.pBasicConfigVo.pSingle.pSweepMaxNum; sweep++)
        {
            game.Do("click Panel_one_ScrollList/0/btnSweep");
            CloseRewards();
        }
        game.Do("click Panel_one_ScrollList/0/btnSweep\ntext ToastTipUI 扫荡次数不足\nclick Panel_one_ScrollList/1/btnCollege\nsleep 0.6");
        game.Do($"text {Before}/curNum 1/1\nclick {Before}/btnFight");
        Lose(Defence);
        Assert.Equal(1, State.LoneDefence.Cleared);

        // A task brings him to the teams before they may fight.
        game.Do($"close {Defence}\nopen {Defence} 2\nclick {Defence}/Panel_all/btnCollege\ntext ToastTipUI 通过单人试炼第6场\ngone {Before} 0");
    }

    [Fact]
    public void A_team_with_a_hired_hero_keeps_its_waves_and_takes_their_reward()
    {
        // Four are his own, and the hired one makes five.
        const string FightWithFour = $"click {Before}/btnFight\ntext MsgBoxUI 上阵人数不足5位\nsleep 0.4\nclick MsgBoxUI/btnYes";
        OnServer(player => player.TiesOf().Friends.AddRange([Cast.FirstId, Cast.FirstId + 1, Cast.FirstId + 9]));
        game.Do("gm challenge defence 6");
        Enter(Island, Defence);
        game.Do($"click {Defence}/Team\nclick {Defence}/btnHelp\nsleep 0.5");
        game.Do("click PanelFriend_ScrollList/1/btnHire\nwait PanelFriend_ScrollList/1/ygy");
        game.Do($"shot defence-hire\nclick {Support}/Lend\nclick PanelMy_ScrollList/0/btnChoose\nsleep 0.4\nclick MsgBoxUI/btnYes\nsleep 0.5");
        game.Do("wait PanelMy_Support/yxz\nshot defence-lend\nclick PanelMy_ScrollList/1/btnChoose\ntext ToastTipUI 今日已援助");
        game.Do($"click {Support}/BtnReturn\nsleep 0.4\nclick {Defence}/Panel_all/btnCollege");
        game.Do($"sleep 0.6\nclick {Before}/btnAuto\nshot defence-team-before");
        game.Do($"{FightWithFour}\nfree");
        var hired = Model.Multiple_DataVo.friend_support_waiter.support_waiter;
        Assert.Contains(OnServer(player => player.Battle.Session.Result.Heroes), hero => hero.Setup.Level == hired.level && hero.Setup.ObjId == 0);

        // The first talent is left to the timer; at the second the player gives up.
        game.Do($"fight\nwait {Talents} 20\nsleep 0.5\nclick {Talents}/btnAutoChose\nsleep 4\nwait {Talents}/btnChose\ngone {Talents} 4");
        game.Do($"fight\nwait {Talents} 20\nsleep 0.5\nclick {Talents}/btnExit\nsleep 6\nclick MsgBoxUI/btnYes\nwait {Defence}\nsleep 0.5");
        game.Do($"text {Defence}/roundTitle 第1场 已守住2/10波\nclick {Defence}/Panel_all/btnCollege\nsleep 0.6\n{FightWithFour}");
        Lose(Defence);
        game.Do($"text {Defence}/roundTitle 第1场 已守住2/10波\nclick {Defence}/Panel_all/btnCollege\nsleep 0.6\n{FightWithFour}");
        game.Do("free\ngm battle win\nwait MatchThreeResultUI 20\nsleep 3");
        game.Do($"shot defence-team-won\nclick MatchThreeResultUI/btnConfirm\nwait {Defence}\nsleep 0.5");

        game.Do($"text {Defence}/roundTitle 第2场\nclick Panel_all/ScrollList/0\nsleep 0.1\nclick markers/Marker#1");
        CloseRewards();
        game.Do($"shot defence-team\nclick {Defence}/btnPreview\nsleep 0.8");
        game.Do("text list/0 2场5波可领\nshot defence-rewards\nclick KillsCityRewardUI/btn_Close");
        game.Do($"sleep 0.4\nclick {Defence}/btnMore\nsleep 0.6\ntext MyRankingItem 2场0波");
        game.Do("shot defence-rank\nclick KillsCityRankUI/btn_Close\nsleep 0.4");
        game.Do($"click {Defence}/btnHerald\nsleep 0.5\nshot defence-herald");
        game.LogInAgain();
        Assert.Equal([GoalState.Claimed, GoalState.Claimable, GoalState.Locked],
            KillsCityModel.RewardsOf(Model.CurrentType).Take(3).Select(Model.StateOf));

        // The next day has another kind, and nobody is hired or lent.
        int next = Model.Multiple_DataVo.next_instance_type;
        game.Skip(TimeSpan.FromDays(1));
        game.Pass(.2f);
        Assert.Equal((next, 0, null), (Model.CurrentType, Model.Multiple_DataVo.support_waiter, Model.Multiple_DataVo.friend_support_waiter));
    }
}
