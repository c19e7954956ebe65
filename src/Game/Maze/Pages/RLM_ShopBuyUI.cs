namespace Yunfan.Game;

public class RLM_ShopBuyUIView : UIViewBase
{
    public ButtonScaler bg_return, btnReturn, btnOk;
    public Image imgConsume;
    public Label textConsumeNum, haveNum, itemName, itemDesc;
    public PropItem buyItemInfo;
}

/// <summary>Buys one of the merchant's goods. It is opened with the goods, the plot and the goods' place there.</summary>
public class RLM_ShopBuyUI : UIPageRelateView<RLM_ShopBuyUIView>
{
    const int OwnedWord = 31300003;

    public override bool IsCanOpen(object[] args) => args is [RLM_ShopVo, DungeonPlotVo, int, ..];

    public override void OnShow(object[] args)
    {
        var goods = args.Arg<RLM_ShopVo>(0);
        var item = BagConfig.Instance.GetConfig(goods.ItemId);
        CloseBy(view.bg_return, view.btnReturn);
        Listen(EventName.EVENT_RLM_UPDATE_ALLDATA, _ => UIManager.Instance.ClosePage(ID));
        view.buyItemInfo.SetData(goods.ItemId, 0, bEnableOpenTips: false);
        view.itemName.Text = $"{item.name}x{goods.Num}";
        view.itemDesc.Text = item.tableData.desc;
        view.haveNum.Text = WordConfig.GetText(OwnedWord, BagConfig.Instance.GetItemNum(goods.ItemId));
        view.imgConsume.Sprite = goods.Currency;
        view.textConsumeNum.Text = NumberUtil.NumberToString(goods.Price, -1, "f2", false);
        view.btnOk.Available = goods.IsAffordable;
        view.btnOk.onClick = () => Buy(goods, args.Arg<DungeonPlotVo>(1), args.Arg<int>(2));
    }

    void Buy(RLM_ShopVo goods, DungeonPlotVo plot, int index)
    {
        if (!goods.IsAffordable)
        {
            TipsUIManager.Instance.ShowWordsById(WordIds.TooLittleMoney);
            return;
        }
        // Sent together: the player may buy more, or leave, before the first answer.
        RLM_System.Instance.cm_dungeon_lock_next_plot(plot.plot_id);
        RLM_System.Instance.cm_dungeon_next_plot_opr(plot.plot_id, value1: index);
        UIManager.Instance.ClosePage(ID);
    }
}
