namespace Yunfan.Game;

/// <summary>The three rankings of the opening week. It begins with the latest that has opened.</summary>
public class ActivityKaifuRank : ActivityTabPage<ActivityTabPageView>
{
    protected override int FirstTab => Math.Max(0, view.tabs.Areas.FindLastIndex(area => area.Refusal == null));
}

public class KaifuRankAreaView : UIViewBase
{
    public Label MyRank;
    public CountdownLabel ActivityRemainTime;
    public Node places;
    public ExpandTipsCircularScrollView TaskitemScollList;
}

/// <summary>One ranking of the opening week: what its places bring, who holds them, and its chains of tasks.</summary>
public sealed class KaifuRankArea : ActivityArea<KaifuRankAreaView>
{
    const int RewardRows = 4;

    public ActivityId activity;

    /// <summary>What a touch on its tab says before it opens.</summary>
    public string notYet = NotOpen;

    TableActivityKaiFuRank Row => TableDataManager.GetById<TableActivityKaiFuRank>((int)activity);
    ActivityId[] Chains => Array.ConvertAll(Row.TaskIdLis, id => (ActivityId)id);

    public override string Refusal => Model.isOpenActivity(activity) ? null : notYet;
    public override bool HasRedPoint => Model.HasRedPoint(Chains);

    protected override void Listen() => listeners.On(EventName.EVNET_UPDATE_ACTIVITY_INFO, id =>
    {
        if (Chains.Contains(id)) ActivitySystem.Instance.RequestActivityRankData(activity);
    });

    public override void Open()
    {
        ActivitySystem.Instance.RequestActivityRankData(activity);
        Show();
    }

    public override void Show()
    {
        var ranking = Model.GetRankListDataByMainId(activity);
        List<ActivityCollectVo> chains = [.. Chains.Select(Model.Find<ActivityCollectVo>).Where(chain => chain?.CurrentTask != null)];
        view.MyRank.Text = ranking == null ? "" : ranking.OwnPlace > 0 ? $"{ranking.OwnPlace}" : "未上榜";
        view.places.ShowCopies<KaifuRankItem>(RewardRows, (cell, i) => cell.SetData(Row, i + 1, ranking?.Rows.ElementAtOrDefault(i)));
        view.TaskitemScollList.ShowRows<KaifuRankTaskItem, ActivityCollectVo>(chains, (cell, chain) => cell.SetData(chain.CurrentTask, chain));
        if (chains is not [{ RemainTime: { IsOver: false } time }, ..]) view.ActivityRemainTime.Say("活动剩余时间:00:00:00");
        else if (ranking is { IsSettled: true }) view.ActivityRemainTime.Say("活动已结算");
        else view.ActivityRemainTime.Follow(() => time.Seconds);
    }
}

/// <summary>What one of the first three places brings and who holds it, or what all other places bring.</summary>
public sealed class KaifuRankItem : Component
{
    const int Podium = 3;

    public RankPlace place;
    public Node OtherRank;
    public Label Name, Value;
    public ItemCellRow ItemsPopUp;
    public ButtonScaler btnWatch;

    public void SetData(TableActivityKaiFuRank ranking, int rank, RankListDataVo holder)
    {
        bool isHeld = rank <= Podium && holder != null;
        (place.Node.Active, OtherRank.Active) = (rank <= Podium, rank > Podium);
        place.SetData(rank);
        ItemsPopUp.Show(rank switch { 1 => ranking.FirstReward, 2 => ranking.SecondReward, 3 => ranking.ThirdReward, _ => ranking.otherReward });
        (Name.Text, Value.Text) = isHeld ? (holder.Name, ValueText((SORT_TYPE)ranking.RankTypeId, holder)) : ("", "");
        btnWatch.Node.Active = !isHeld;
        btnWatch.onClick = () => UIManager.Instance.OpenPage(nameof(ActivityKaifuRankDetail), ranking.id);
    }

    static string ValueText(SORT_TYPE type, RankListDataVo holder) => type switch
    {
        SORT_TYPE.TeamPower => $"团队实力:{holder.value}",
        SORT_TYPE.Wealth => $"挣钱能力:{holder.value}/分钟",
        _ => holder.ValueText(type),
    };
}

public class ActivityKaifuRankDetailView : UIViewBase
{
    public ButtonScaler btn_close, bg_return;
    public Label Title;
    public RankBoard board;
}

/// <summary>The whole list of a ranking of the opening week. Argument: its activity.</summary>
public class ActivityKaifuRankDetail : UIPageRelateView<ActivityKaifuRankDetailView>
{
    ActivityId curmainId;

    public override void OnShow(object[] args)
    {
        curmainId = (ActivityId)args.Arg(0, (int)ActivityId.KaifuRankGuanka);
        CloseBy(view.btn_close, view.bg_return);
        view.Title.Text = curmainId switch
        {
            ActivityId.KaifuRankZhanLi => "最强团队实力榜",
            ActivityId.KaifuRankMoney => "挣钱能力排行榜",
            _ => "开服闯关排行榜",
        };
        Listen(EventName.EVENT_UPDATE_ACTIVITYRANKDATA, OnRankListUpdate);
        ActivitySystem.Instance.RequestActivityRankData(curmainId);
        OnRankListUpdate();
    }

    void OnRankListUpdate()
    {
        var ranking = ActivityModel.Instance.GetRankListDataByMainId(curmainId);
        view.board.Node.Active = ranking != null;
        if (ranking == null) return;
        view.board.ShowFixed(ranking.Type, ranking.Rows, OwnValue(ranking.Type));
        if (ranking.OwnPlace == 0) view.board.view.MyRankingItem.View<RankingItem>().place.textRank.Text = "未上榜";
    }

    static long OwnValue(SORT_TYPE type) => type switch
    {
        SORT_TYPE.TeamPower => Enumerable.Range(0, HeroRules.Teams).Max(PersonModel.Instance.GetTeamPowerById),
        SORT_TYPE.Wealth => UserDataModel.Instance.GetBusiness,
        _ => SeaRules.Progress(SeaModel.Instance.pCurChapter, SeaModel.Instance.GetCurrentFloorInChapter()),
    };
}
