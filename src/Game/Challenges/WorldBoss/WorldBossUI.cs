namespace Yunfan.Game;

public class WorldBossUIView : UIViewBase
{
    public ButtonScaler btn_Close, btnTips, btnChallenge, btnSweep, btnRank, btnReward;
    public Label name, timer, award_hurt_curNum, award_hurt_nextNum, award_rank, fightTimes, btnRewardRedPointText;
    public FigureStand bossImg;
    public ProgressBar hurtBar;
    public ItemCellRow award_hurt_items, award_rank_items;
    public Node skillScrollList, btnRewardRedPoint, unranked;
}

public class BossSkillView : UIViewBase
{
    public ButtonScaler btn;
    public Image skillBg, skillIcon;
}

/// <summary>The boss of this period, the player's damage and place with what they earn, and his challenges.</summary>
public class WorldBossUI : UIPageRelateView<WorldBossUIView>
{
    const int RulesWord = 13600001;
    const float RankRefreshTime = 10;

    float _localTime;

    static WorldBossDataVo Period => WorldBossModel.Instance.pWorldBossDataVo;

    public override bool IsCanOpen(object[] args) => Period is { Steps.Count: > 0 };

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_Close);
        view.btnTips.onClick = static () => UIManager.Instance.OpenPage(nameof(KillsCityTipsUI), RulesWord);
        view.btnRank.onClick = static () => UIManager.Instance.OpenPage(nameof(WorldBossRankUI));
        view.btnReward.onClick = static () => UIManager.Instance.OpenPage(nameof(WorldBossRewardUI));
        view.btnChallenge.onClick = Challenge;
        view.btnSweep.onClick = Sweep;
        Listen(EventName.EVENT_WORLDBOSS_INFO_UPDATE, OnWorldBossInfoUpdate);
        Listen(EventName.EVENT_WORLDBOSS_REWARD_UPDATE, OnWorldBossRewardUpdate);
        Listen(EventName.EVENT_RANKLIST_UPDATE, OnRankListUpdate);
        ShowBoss(TableDataManager.GetById<TableWorldBoss>(Period.id).fightId);
        OnWorldBossInfoUpdate();
        OnRankListUpdate();
    }

    public override void OnFrame()
    {
        view.timer.Text = TimeHelper.Instance.GetRemainDurTimeByTime(Period.next_interval);
        _localTime += Clock.Delta;
        if (_localTime >= RankRefreshTime) AskForRanking();
    }

    void AskForRanking()
    {
        _localTime = 0;
        RankListSystem.Instance.SendSortList(SORT_TYPE.Worldboss);
    }

    void ShowBoss(int battleId)
    {
        if (Foes.Monster(battleId) is not { } boss) return;
        view.bossImg.Show(boss.roleResID);
        view.name.Text = boss.name;
        var skills = PersonConfig.Instance.GetMonsterSkillVo(boss.id);
        view.skillScrollList.ShowCopies<UIBinder>(skills.Count, (cell, index) =>
        {
            var (icon, skill) = (cell.Node.View<BossSkillView>(), skills[index].personSkillConfigVo);
            (icon.skillBg.Sprite, icon.skillIcon.Sprite) = (skill.GetSkillBgIcon(), skill.GetSkillIcon());
            int level = skill.tableData.skillMaxLv;
            icon.btn.onClick = () => UIManager.Instance.OpenPage(nameof(PersonSkillInfoUI),
                boss.id, boss.elementTypeID, skill.GetID(), level, level, E_PersonSkillTipsPos.PersonFunctionUINew);
        });
    }

    void OnWorldBossInfoUpdate()
    {
        var next = Period.Steps.Find(static step => step.hurtStage > Period.damage) ?? Period.Steps[^1];
        view.award_hurt_curNum.Text = NumberUtil.Short(Period.damage);
        view.award_hurt_nextNum.Text = NumberUtil.Short(next.hurtStage);
        view.hurtBar.SetPercentage((float)Period.damage / next.hurtStage);
        view.award_hurt_items.Show(StrParser.ItemsOf(next.rewards));

        bool hasChallenges = Period.ChallengesLeft > 0;
        view.fightTimes.Text = $"{Period.ChallengesLeft}/{TableWorldBossConfig.ChallengeMaxTimes}";
        view.fightTimes.Color = hasChallenges ? UIColors.GainLight : UIColors.LossLight;
        view.btnSweep.Node.Active = Period.challenge_times > 0;
        view.btnSweep.Available = view.btnChallenge.Available = hasChallenges;
        OnWorldBossRewardUpdate();
        AskForRanking();
    }

    void OnWorldBossRewardUpdate()
    {
        view.btnRewardRedPoint.Active = Period.WaitingRewards > 0;
        view.btnRewardRedPointText.Text = $"{Period.WaitingRewards}";
    }

    /// <summary>A player who is not listed sees what the last place earns.</summary>
    void OnRankListUpdate()
    {
        var ranking = RankListModel.Instance.GetRankListDataBySortType(SORT_TYPE.Worldboss);
        int place = WorldBossModel.Instance.Place;
        view.award_rank.Text = place > 0 ? $"{place}" : "---";
        view.unranked.Active = place == 0;
        view.award_rank_items.Show(StrParser.ItemsOf(BossRules.RewardOfPlace(place > 0 ? place : Math.Max(ranking.Count, 1))));
    }

    static bool IsOpen => OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.WorldBoss);

    static void Challenge()
    {
        if (!IsOpen) OpenFuncSystem.Instance.ShowOpenFunTips((int)TableOpenFuncEnum.WorldBoss);
        else if (Period.ChallengesLeft < 1) TipsUIManager.Instance.Show("挑战次数不足");
        else
        {
            SplitBars();
            WorldBossSystem.Instance.cm_world_boss_challenge();
        }
    }

    /// <summary>In the battle, each of the boss's bars reaches from one step of damage to the next.</summary>
    static void SplitBars()
    {
        var bars = MTMgr.Instance.pMultiHpPartList;
        bars.Clear();
        foreach (var step in Period.Steps) bars.Add(step.hurtStage - bars.Sum());
    }

    static void Sweep()
    {
        if (!IsOpen) TipsUIManager.Instance.Show("功能84未开启");
        else if (Period.ChallengesLeft < 1) TipsUIManager.Instance.Show("挑战次数不足");
        else WorldBossSystem.Instance.cm_world_boss_quick_challenge();
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.WaiTan_WorldBossUI_BtnFight ? new(view.btnChallenge.Node) : base.GetGuideTargetByGuideName(guideEnum);
}
