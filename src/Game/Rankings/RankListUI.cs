namespace Yunfan.Game;

public class RankListUIView : UIViewBase
{
    public ButtonScaler btn_close, btnWorship;
    public ExpandTipsCircularScrollView TabItemList;
    public RankBoard board;
    public Node worshiped;
}

/// <summary>
/// All rankings, each under a tab, with a daily reward for paying respects. The argument is the first tab, from 0. Testers may add the
/// number of any ranking, also of one that has no tab.
/// </summary>
public class RankListUI : UIPageRelateView<RankListUIView>
{
    TableRankList selected;

    static List<TableRankList> Tabs => TableDataManager.GetAll<TableRankList>();

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close);
        view.btnWorship.onClick = () => RankListSystem.Instance.SendMoBaiReward(view.board.Type);
        Listen(EventName.EVENT_MOBAI_UPDATE, SetMobaiData);
        view.TabItemList.Init((cell, index) => cell.View<RankingTabItem>().SetData(Tabs[index - 1], selected), OnTabClick);
        view.TabItemList.ShowList(Tabs.Count);
        if (args is [_, int type]) Select(Tabs.Find(tab => tab.SORT_TYPE == type) ?? new() { SORT_TYPE = type });
        else Select(Tabs.ElementAtOrDefault(args.Arg<int>(0)) ?? Tabs[0]);
    }

    void OnTabClick(Node cell, int index)
    {
        Select(Tabs[index - 1]);
        cell.View<RankingTabItem>().Bounce();
    }

    void Select(TableRankList tab)
    {
        selected = tab;
        view.board.Open((SORT_TYPE)tab.SORT_TYPE, OwnValue((SORT_TYPE)tab.SORT_TYPE));
        SetMobaiData();
    }

    void SetMobaiData()
    {
        view.worshiped.Active = RankListModel.Instance.isGetMoBaiReward(view.board.Type);
        view.btnWorship.Node.Active = !view.worshiped.Active && Tabs.Contains(selected);
        view.TabItemList.UpdateList();
    }

    static long OwnValue(SORT_TYPE type) => type switch
    {
        SORT_TYPE.Power => PersonModel.Instance.GetTeamPower,
        SORT_TYPE.Tower => SeaRules.Progress(SeaModel.Instance.pCurChapter, SeaModel.Instance.GetCurrentFloorInChapter()),
        SORT_TYPE.Level => UserDataModel.Instance.Level,
        SORT_TYPE.Wealth => UserDataModel.Instance.GetBusiness,
        _ => 0,
    };
}

public class RankingTabItem : UIViewBase
{
    public Node select, RedPoint;
    public Image icon;
    public Label rankName;

    public void SetData(TableRankList tab, TableRankList selected)
    {
        select.Active = tab == selected;
        rankName.Text = tab.rankName;
        icon.Sprite = SpriteManager.GetRanklistTabIcon(select.Active ? tab.SelectIconID : tab.NotSelectIconID);
        RedPoint.Active = !RankListModel.Instance.isGetMoBaiReward((SORT_TYPE)tab.SORT_TYPE);
    }

    public void Bounce()
    {
        var label = rankName.Node;
        label.KillTweens();
        label.LocalScale = new(0, 1, 1);
        Tween.Sequence().Append(Widen(1.2f, .1f)).Append(Widen(1, .07f)).Append(Widen(1.2f, .1f)).Append(Widen(1, .04f)).SetOwner(label);

        Tween Widen(float width, float seconds) => label.ScaleTo(new System.Numerics.Vector3(width, 1, 1), seconds);
    }
}
