namespace Yunfan.Game;

public class MarketZhanRateUIView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return;
    public ExpandTipsCircularScrollView scrollItemList;
}

public class DivinationRateCell : UIViewBase
{
    public PropItem RewardItem;
    public Label Name, Num, Rate;
}

/// <summary>The odds of the divination: all common prizes, and the hero wished for.</summary>
public class MarketZhanRateUI : UIPageRelateView<MarketZhanRateUIView>
{
    List<TableMarketZhanBuPersonPool> _tabLis;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_Close, view.bg_return);
        int wish = MarketProxy.Instance._ZhanBuPersonItemid;
        _tabLis = TableDataManager.GetAll<TableMarketZhanBuPersonPool>().FindAll(row => row.type == MarketIds.CommonPrize || row.id == wish);
        view.scrollItemList.Init(Fill);
        view.scrollItemList.ShowList(_tabLis.Count);
        AddScrollRectPreventSlippery(view.scrollItemList.ScrollRectView);
    }

    void Fill(Node node, int number)
    {
        var row = _tabLis[number - 1];
        var cell = node.View<DivinationRateCell>();
        cell.RewardItem.SetData(row.id, 1, scrollRect: view.scrollItemList.ScrollRectView);
        cell.Name.Text = cell.RewardItem.config.name;
        cell.Num.Text = $"x{row.Num}";
        cell.Rate.Text = $"{row.Rate}%";
    }
}
