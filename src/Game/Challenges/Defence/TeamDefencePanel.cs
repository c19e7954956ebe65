namespace Yunfan.Game;

public class TeamDefencePanelView : UIViewBase
{
    public Label curTheme, next_timer, roundTitle;
    public Image curTheme_imgType;
    public ButtonScaler btnMore, btnHerald, btnPreview, btnHelp, btnCollege;
    public ExpandTipsCircularScrollView ScrollList;
    public ProgressBar ProgressBar;
    public Node Rank, leaders, markers;
}

/// <summary>The defence by teams: today's kind, its rounds, the rewards along the waves of the selected one, and who leads.</summary>
public sealed class TeamDefencePanel : PageWidget<TeamDefencePanelView>
{
    const int Leaders = 3;

    List<TableKillsCityMultiple> multipleList = [];
    TableKillsCityMultiple selected;

    static KillsCityModel Model => KillsCityModel.Instance;

    /// <summary>The round at which today's kind stands.</summary>
    TableKillsCityMultiple CurrentRound => multipleList.FindLast(static row => row.round <= Model.CurrentStage?.id) ?? multipleList[0];

    public void Open()
    {
        view.btnMore.onClick = static () => UIManager.Instance.OpenPage(nameof(KillsCityRankUI));
        view.btnHerald.onClick = static () => UIManager.Instance.OpenPage(nameof(KillsCityHeraldUI));
        view.btnPreview.onClick = static () => UIManager.Instance.OpenPage(nameof(KillsCityRewardUI));
        view.btnHelp.onClick = static () => UIManager.Instance.OpenPage(nameof(KillsCitySupportUI));
        view.btnCollege.onClick = Challenge;
        view.ScrollList.Init(FillRound, (_, index) => Select(multipleList[index - 1]));
        listeners.Clear();
        listeners.On(EventName.EVENT_KILLSCITY_MULTIPLE_DATE_UPDATE, OnMultipleDataUpdate).On(EventName.EVENT_RANKLIST_UPDATE, ShowLeaders)
            .On(EventName.EVENT_KILLSCITY_MULTIPLE_REWARD_UPDATE, () => Select(selected));
        OnMultipleDataUpdate();
    }

    protected override void OnFrame() => view.next_timer.Text = Model.TimeToNextType;

    void OnMultipleDataUpdate()
    {
        view.curTheme.Text = KillsCityModel.NameOfType(Model.CurrentType);
        view.curTheme_imgType.Sprite = SpriteManager.GetPersonType(Model.CurrentType);
        multipleList = DefenceRules.RoundsOf(Model.CurrentType);
        view.btnCollege.Available = Model.IsMultipleOpen && !IsAllHeld;
        view.ScrollList.ShowList(multipleList.Count);
        view.ScrollList.JumpToIndex(Math.Max(multipleList.IndexOf(CurrentRound) - 1, 0));
        Select(CurrentRound);
        ShowLeaders();
        RankListSystem.Instance.SendSortList(DefenceRules.RankingOf(Model.CurrentType));
    }

    void FillRound(Node cell, int index) => cell.View<KillsCity_MultipleItem>().SetData(multipleList[index - 1], multipleList[index - 1] == selected);

    void Select(TableKillsCityMultiple round)
    {
        selected = round;
        view.ScrollList.UpdateList();
        int waves = Model.WavesHeldIn(round);
        view.roundTitle.Text = $"第{round.round}场 已守住{waves}/{round.totleStage}波";
        view.ProgressBar.SetPercentage((float)waves / round.totleStage);

        var rewards = KillsCityModel.RewardsOf(round);
        view.markers.ShowCopies<KillsCity_MultipleStage>(rewards.Count, (marker, index) =>
        {
            marker.SetData(rewards[index]);
            marker.Box.AnchoredPosition = new(view.markers.Box.Width * rewards[index].stage / round.totleStage, 0);
        });
        EventManager.TriggerEvent(EventName.EVENT_KILLSCITY_MULTIPLE_ITEM_CLICK, round.round);
    }

    void ShowLeaders()
    {
        var ranking = DefenceRules.RankingOf(Model.CurrentType);
        var rows = RankListModel.Instance.GetRankListDataBySortType(ranking);
        view.Rank.Active = rows.Count > 0;
        view.leaders.ShowCopies<UIBinder>(Math.Min(rows.Count, Leaders), (line, index) =>
        {
            var leader = line.Node.View<DefenceLeaderView>();
            leader.place.SetData(index + 1);
            (leader.playerName.Text, leader.round.Text) = (rows[index].Name, rows[index].ValueText(ranking));
        });
    }

    bool IsAllHeld => Model.WavesHeldIn(multipleList[^1]) >= multipleList[^1].totleStage;

    /// <summary>The fight is always for the current round, whichever is selected. A task may bring the player here before teams may fight.</summary>
    void Challenge()
    {
        if (!Model.IsMultipleOpen) TipsUIManager.Instance.Show(FunctionRules.TextOfOpener((int)TableOpenFuncEnum.KillsCityMultiple));
        else if (IsAllHeld) TipsUIManager.Instance.Show("您已通关，无法继续挑战");
        else UIManager.Instance.OpenPage(nameof(KillsCityBattleUI), CurrentRound);
    }
}

public class DefenceLeaderView : UIViewBase
{
    public RankPlace place;
    public Label playerName, round;
}

/// <summary>A round of the defence by teams.</summary>
public class KillsCity_MultipleItem : UIViewBase
{
    public Label round, curStage;
    public FigureStand bossImg;
    public Node lockObj, selected, redPoint;

    public void SetData(TableKillsCityMultiple row, bool isSelected)
    {
        var model = KillsCityModel.Instance;
        round.Text = $"第{row.round}场";
        curStage.Text = $"{model.WavesHeldIn(row)}/{row.totleStage}";
        bossImg.ShowBoss(row.fightId, moves: isSelected);
        lockObj.Active = row.round > (model.GetMultipleStageVoByType(row.type)?.id ?? 1);
        selected.Active = isSelected;
        redPoint.Active = KillsCityModel.RewardsOf(row).Exists(model.IsClaimable);
    }
}

/// <summary>A reward at its wave on the bar. A tap takes it when it waits, and tells of its first item otherwise.</summary>
public sealed class KillsCity_MultipleStage : Component
{
    public Label stage;
    public Image itemImg;
    public Node waiting, ylq;

    public void SetData(TableKillsCityReward reward)
    {
        var state = KillsCityModel.Instance.StateOf(reward);
        int item = StrParser.ItemsOf(reward.rewards)[0].id;
        stage.Text = $"{reward.stage}波";
        itemImg.Sprite = SpriteManager.GetItem(item);
        (waiting.Active, ylq.Active) = (state == GoalState.Claimable, state == GoalState.Claimed);
        Get<ButtonScaler>().onClick = () =>
        {
            if (state == GoalState.Claimable) KillsCitySystem.Instance.cm_instalce_multiple_stage_reward_collect(reward.id);
            else ItemTipsUIManager.Instance.Show(item);
        };
    }
}
