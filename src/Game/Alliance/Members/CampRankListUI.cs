namespace Yunfan.Game;

public class CampDevoteRankUIView : UIViewBase
{
    public ButtonScaler btn_Close;
    public ExpandTipsCircularScrollView ScrollList;
    public Node myInfo, img_empty;
}

public class CampRankListUIView : CampDevoteRankUIView
{
    public TabSelection tab;
    public Node timerObj;
}

/// <summary>A ranking of the alliance's members, with the player's own row apart from it.</summary>
public abstract class CampRankingPage<T> : UIPageRelateView<T> where T : CampDevoteRankUIView, new()
{
    protected const int AllTimeWord = 30800039, WeekWord = 30800040;

    IReadOnlyList<CampRankRow> rows = [];

    protected static CampModel Model => CampModel.Instance;

    protected override void BindView()
    {
        base.BindView();
        CloseBy(view.btn_Close);
        view.ScrollList.Init((cell, rank) => cell.View<CampRankListUI_Item>().SetData(rows[rank - 1], rank));
        ShowOwnRow(CampRankRow.Contribution(PlayerAsMember(0), AllTimeWord), 0);
    }

    protected void ShowRows(IEnumerable<CampRankRow> ranked)
    {
        rows = [.. ranked];
        view.ScrollList.ShowList(rows.Count);
        view.img_empty.Active = rows.Count == 0;
    }

    protected void ShowOwnRow(CampRankRow row, int rank) => view.myInfo.View<CampRankListUI_Item>().SetData(row, rank);

    protected void ShowContributions(CampContriRankInfoVo ranking, int word)
    {
        ShowOwnRow(CampRankRow.Contribution(PlayerAsMember(ranking.me_contri), word), ranking.me_contri_rank);
        ShowRows(ranking.member_list.Select(member => CampRankRow.Contribution(member, word)));
    }

    static CampMemberInfoVo PlayerAsMember(int contribution)
    {
        var own = CampRankRow.AsMember(RankListDataVo.OfPlayer());
        own.contri = contribution;
        return own;
    }
}

/// <summary>The five rankings within the alliance.</summary>
public class CampRankListUI : CampRankingPage<CampRankListUIView>
{
    const int WealthWord = 30800041;

    enum Tab { AllTime, Power, Level, Wealth, Week }

    Tab _curSelectedTabIndex;

    /// <summary>Null on the tabs of contribution. Each of the others has one list for each alliance.</summary>
    SORT_TYPE? SortType => !Model.HasCamp ? null : _curSelectedTabIndex switch
    {
        Tab.Power => SORT_TYPE.Camp1Power + Model.pSelfCampID - 1,
        Tab.Level => SORT_TYPE.Camp1Level + Model.pSelfCampID - 1,
        Tab.Wealth => SORT_TYPE.Camp1Wealth + Model.pSelfCampID - 1,
        _ => null,
    };

    protected override void BindView()
    {
        base.BindView();
        view.tab.clickDelegate = index => ShowTab((Tab)index);
        Listen(EventName.EVENT_RANKLIST_UPDATE, ShowRankList);
        Listen(EventName.EVENT_CAMP_HISTORY_CONTRILIST_UPDATE, () =>
        {
            if (_curSelectedTabIndex == Tab.AllTime) ShowContributions(Model.CampHistoryRankInfoVo, AllTimeWord);
        });
        Listen(EventName.EVENT_CAMP_CONTRILIST_UPDATE, () =>
        {
            if (_curSelectedTabIndex == Tab.Week) ShowContributions(Model.CampContriRankInfoVo, WeekWord);
        });
        Listen(EventName.EVENT_CAMP_OFFCIAL_UPDATE, AskForRows);      // each row shows its member's office
    }

    public override void OnShow(object[] args)
    {
        view.tab.SetTabIndex((int)Tab.AllTime);
        ShowTab(Tab.AllTime);
    }

    void ShowTab(Tab tab)
    {
        _curSelectedTabIndex = tab;
        ShowRows([]);
        view.timerObj.Active = tab == Tab.AllTime;
        AskForRows();
    }

    void AskForRows()
    {
        if (_curSelectedTabIndex == Tab.AllTime) CampSystem.Instance.SendCampHistoryContriList();
        else if (_curSelectedTabIndex == Tab.Week) CampSystem.Instance.SendCampContriList();
        else if (SortType is { } type) RankListSystem.Instance.SendSortList(type);
    }

    void ShowRankList()
    {
        var lists = RankListModel.Instance;
        if (SortType != lists.CurSortType) return;
        ShowOwnRow(RowOf(lists.GetMyRankData()), Math.Max(0, lists.GetMyRankPos()));
        ShowRows(lists.GetRankListDataBySortType(lists.CurSortType).Select(RowOf));
    }

    CampRankRow RowOf(RankListDataVo row) => new(CampRankRow.AsMember(row), _curSelectedTabIndex switch
    {
        Tab.Level => row.value + WordConfig.GetText(WordIds.Level),
        Tab.Wealth => WordConfig.GetText(WealthWord, NumberUtil.Short(row.value)),
        _ => $"{row.value}",
    });
}

/// <summary>The week's ranking by itself. Only testers open it: the game has <see cref="CampRankListUI"/>.</summary>
public class CampDevoteRankUI : CampRankingPage<CampDevoteRankUIView>
{
    public override void OnShow(object[] args)
    {
        Listen(EventName.EVENT_CAMP_CONTRILIST_UPDATE, () => ShowContributions(Model.CampContriRankInfoVo, WeekWord));
        CampSystem.Instance.SendCampContriList();
    }
}

/// <summary>A member and what he is ranked by. Contributions have a caption that says which they are.</summary>
public sealed record CampRankRow(CampMemberInfoVo Member, string Value, string Caption = "")
{
    public static CampRankRow Contribution(CampMemberInfoVo member, int word) => new(member, $"{member.contri}", WordConfig.GetText(word));

    public static CampMemberInfoVo AsMember(RankListDataVo row) => new()
    {
        char_id = row.Id, name = row.Name, offcial_id = row.CampOffical, head_id = row.headIcon, headframe = row.headframe, vip = row.vipLevel,
    };
}

public class CampRankListUI_Item : CampMemberFace
{
    public RankPlace rank;
    public Label devoteObj, value;

    public void SetData(CampRankRow row, int place)
    {
        ShowFace(row.Member);
        rank.SetData(place);
        devoteObj.Node.Active = row.Caption != "";
        (devoteObj.Text, value.Text) = (row.Caption, row.Value);
    }
}
