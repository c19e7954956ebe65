namespace Yunfan.Game;

public class ExclusiveLuckBoxUIView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return, btn;
    public ProgressBar progressBar;
    public Label progressText, count, desc;
    public ExpandTipsCircularScrollView list;
}

/// <summary>The box that egg coins buy: the player names three keepsakes, and it holds one of them.</summary>
public class ExclusiveLuckBoxUI : UIPageRelateView<ExclusiveLuckBoxUIView>
{
    const int selectMaxCount = 3;

    /// <summary>Item ids, in the order in which they were picked.</summary>
    readonly List<int> selectList = [];
    TableMarket m_tableMarket;

    int Cost => m_tableMarket.costNum[0];
    long Boxes => UserDataModel.Instance.EggCoin / Cost;

    public override void OnShow(object[] args)
    {
        m_tableMarket = TableDataManager.GetById<TableMarket>(MarketIds.LuckBox);
        CloseBy(view.btn_Close, view.bg_return);
        view.btn.onClick = OpenBox;
        view.btn.Available = Boxes > 0;
        view.list.Init(Fill, Pick);
        view.list.ShowList(m_tableMarket.awardIdList.Length);
        AddScrollRectPreventSlippery(view.list.ScrollRectView);

        long towardsNext = UserDataModel.Instance.EggCoin % Cost;
        view.count.Text = $"×{Boxes}";
        view.progressText.Text = $"{towardsNext}/{Cost}";
        view.progressBar.SetPercentage((float)towardsNext / Cost);
        view.desc.Text = StrParser.Unescape(m_tableMarket.desc);
    }

    void Fill(Node cell, int index)
    {
        int item = m_tableMarket.awardIdList[index - 1];
        var reward = cell.Get<PickableItem>();
        reward.SetData(item, m_tableMarket.awardNumList[index - 1], bEnableOpenTips: false);
        reward.SetEquipInfoByItemId(item);
        reward.SetSelect(selectList.Contains(item));
    }

    void Pick(Node cell, int index)
    {
        int item = m_tableMarket.awardIdList[index - 1];
        if (selectList.Contains(item)) selectList.Remove(item);
        else if (selectList.Count < selectMaxCount) selectList.Add(item);
        else TipsUIManager.Instance.Show("选择已经足够");
        view.list.UpdateList();
    }

    void OpenBox()
    {
        if (selectList.Count < selectMaxCount) TipsUIManager.Instance.Show("请选择三个奖励");
        else if (Boxes <= 0) TipsUIManager.Instance.Show("心仪宝箱数量不足");
        else
        {
            MarketSystem.Instance.RequestMarketBuy(m_tableMarket.id, 1, free: true, [.. selectList]);
            UIManager.Instance.ClosePage(ID);
        }
    }
}
