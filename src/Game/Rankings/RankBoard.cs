namespace Yunfan.Game;

public class RankBoardView : UIViewBase
{
    [Optional] public Node no1, no2, no3;
    public ExpandTipsCircularScrollView rows;
    public Node nobody, MyRankingItem;
}

/// <summary>One ranking: the first three on a podium, the whole list, and the player's own row. It asks for its rows and follows them.</summary>
public sealed class RankBoard : PageWidget<RankBoardView>
{
    long ownValue;
    Action<Node, int> fillMore;
    List<RankListDataVo> fixedRows;

    public SORT_TYPE Type { get; private set; }

    List<RankListDataVo> Rows => fixedRows ?? RankListModel.Instance.GetRankListDataBySortType(Type);

    /// <param name="type">The ranking.</param>
    /// <param name="ownValue">What the player's row shows while he is not listed, packed as the ranking packs it.</param>
    /// <param name="fillMore">Fills what a page has added to the rows. It gets the row and its place, 0 for none.</param>
    public void Open(SORT_TYPE type, long ownValue = 0, Action<Node, int> fillMore = null)
    {
        (Type, this.ownValue, this.fillMore) = (type, ownValue, fillMore);
        listeners.Clear();
        listeners.On(EventName.EVENT_RANKLIST_UPDATE, OnRankListUpdate);
        view.rows.Init((cell, place) => Fill(cell, Rows[place - 1], place));
        Show();
        view.rows.JumpToTop();
        RankListSystem.Instance.SendSortList(type);
    }

    /// <summary>Shows rows that came in another way, and asks for nothing.</summary>
    public void ShowFixed(SORT_TYPE type, List<RankListDataVo> rows, long ownValue)
    {
        (Type, fixedRows, this.ownValue) = (type, rows, ownValue);
        view.rows.Init((cell, place) => Fill(cell, Rows[place - 1], place));
        Show();
        view.nobody.Active = rows.Count == 0;
    }

    void OnRankListUpdate()
    {
        if (RankListModel.Instance.CurSortType != Type) return;
        Show();
        view.nobody.Active = Rows.Count == 0;
    }

    void Show()
    {
        view.nobody.Active = false;
        view.rows.ShowList(Rows.Count);

        foreach (var (index, step) in new[] { view.no1, view.no2, view.no3 }.Index())
        {
            if (!step) continue;
            step.Active = index < Rows.Count;
            if (step.Active) step.View<RankingItem>().SetData(Type, Rows[index], index + 1);
        }

        int own = Rows.FindIndex(row => row.IsOwn(Type));
        Fill(view.MyRankingItem, own < 0 ? RankListDataVo.OfPlayer(ownValue) : Rows[own], own + 1);
    }

    void Fill(Node cell, RankListDataVo row, int place)
    {
        cell.View<RankingItem>().SetData(Type, row, place);
        fillMore?.Invoke(cell, place);
    }
}

/// <summary>A row of a ranking, or a step of its podium.</summary>
public class RankingItem : UIViewBase
{
    /// <summary>By the numbers of their pictures.</summary>
    static readonly SORT_TYPE[] pictured = [SORT_TYPE.Tower, SORT_TYPE.Power, SORT_TYPE.Level, SORT_TYPE.Wealth];

    public ButtonScaler btn;
    public HeadCtrlNew head;
    public Label playerName, value;
    public VipInfoCtrl vip;
    /// <summary>What the value counts.</summary>
    [Optional] public Image kind;
    [Optional] public RankPlace place;
    [Optional] public CampinfoCtrl CampInfo;
    [Optional] public Node ownBack;

    public void SetData(SORT_TYPE type, RankListDataVo row, int rank)
    {
        bool isPlayer = type != SORT_TYPE.Guild;
        (playerName.Text, value.Text) = (row.Name, row.ValueText(type));
        head.SetData(row.headframe, row.headIcon);
        vip.SetData(row.vipLevel);
        btn.onClick = isPlayer ? () => OtherPlayerInfoUI.Open(row.Id) : null;
        if (kind)
        {
            int icon = Array.IndexOf(pictured, type) + 1;
            kind.Node.Active = icon > 0 && value.Text != "";
            if (icon > 0) kind.Sprite = SpriteManager.GetRanklistItemIcon(icon);
        }
        if (place) place.SetData(rank);
        if (ownBack) ownBack.Active = row.IsOwn(type);
        if (!CampInfo) return;
        CampInfo.SetData(row.camp_id);
        if (row.curMember > 0) CampInfo._CampName.Text = $"{row.curMember}位成员";
    }
}
