namespace Yunfan.Game;

public class MarketBoxXYUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btn;
    public BoxPoints points;
    public Label desc;
    public ExpandTipsCircularScrollView list;
}

/// <summary>A hero's card that can be ticked.</summary>
public class HeroPickCell : UIViewBase
{
    public BasePersonItem card;
    public ButtonScaler btn;
    public Node selected;

    public void SetData(TablePerson hero, bool isPicked, Action pick, ScrollRect list)
    {
        card.SetData(hero);
        selected.Active = isPicked;
        btn.onClick = pick;
        btn.baseScrollRect = list;
    }
}

/// <summary>The box of favourites: the player picks three heroes of different colours, and gets one of them. Its argument is the box's row.</summary>
public class MarketBoxXYUI : UIPageRelateView<MarketBoxXYUIView>
{
    /// <summary>The picked hero items; 0 is an empty slot.</summary>
    readonly int[] selectedItemIds = new int[MarketIds.BoxPicks];

    TableMarket m_tableMarket;

    public override bool IsCanOpen(object[] args) => args is [TableMarket, ..];

    public override void OnShow(object[] args)
    {
        m_tableMarket = args.Arg(0, m_tableMarket);
        CloseBy(view.bg_return, view.btn_Close);
        view.btn.onClick = OnClickOpen;
        view.points.SetData(m_tableMarket);
        view.btn.Available = view.points.Boxes > 0;
        view.desc.Text = StrParser.Unescape(m_tableMarket.desc ?? "");
        view.list.Init(Fill);
        view.list.ShowList(m_tableMarket.awardIdList.Length);
        AddScrollRectPreventSlippery(view.list.ScrollRectView);
    }

    static TablePerson HeroOf(int item) => TableDataManager.GetById<TablePerson>(BagConfig.Instance.GetConfig(item).subType);

    void Fill(Node cell, int number)
    {
        int item = m_tableMarket.awardIdList[number - 1];
        cell.View<HeroPickCell>().SetData(HeroOf(item), selectedItemIds.Contains(item), () => Pick(item), view.list.ScrollRectView);
    }

    void Pick(int item)
    {
        int own = Array.IndexOf(selectedItemIds, item), free = Array.IndexOf(selectedItemIds, 0);
        bool isColourTaken = selectedItemIds.Any(other => other != 0 && HeroOf(other).personRank == HeroOf(item).personRank);
        if (own >= 0) selectedItemIds[own] = 0;
        else if (isColourTaken) TipsUIManager.Instance.Show("已存在相同颜色勇士，请选择其他颜色");
        else if (free < 0) MarketTips.Say(MarketTips.AllPicked);
        else selectedItemIds[free] = item;
        view.list.UpdateList();
    }

    void OnClickOpen()
    {
        if (view.points.Boxes < 1) MarketTips.Say(MarketTips.NotEnoughPoints);
        else if (selectedItemIds.Contains(0)) MarketTips.Say(MarketTips.PickThree);
        else
        {
            MarketSystem.Instance.RequestMarketBuy(m_tableMarket.id, 1, free: true, selectedItemIds);
            UIManager.Instance.ClosePage(ID);
        }
    }
}
