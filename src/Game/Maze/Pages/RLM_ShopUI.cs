namespace Yunfan.Game;

public record RLM_ShopVo(int ItemId, int Num, MONEY_TYPE PriceType, int Price, bool HasBuy)
{
    public static List<RLM_ShopVo> AllOf(DungeonPlotVo shop) =>
        [.. shop.event_data.Records(5).Select(static goods => new RLM_ShopVo(goods[0], goods[1], (MONEY_TYPE)goods[2], goods[3], goods[4] == 1))];

    public Sprite Currency => SpriteManager.GetCurrentTypeByPriceType((int)PriceType);
    public bool IsAffordable => UserDataModel.Instance.GetMoneyCountByType(PriceType) >= Price;
}

public sealed class RlmShopItem : Component
{
    public PropItem _item;
    public Image consumeIcon;
    public Label consumeNum;
    public Node _mask;

    public void SetData(RLM_ShopVo goods)
    {
        _item.SetData(goods.ItemId, goods.Num, bEnableOpenTips: false);
        consumeIcon.Sprite = goods.Currency;
        consumeNum.Text = goods.Price.ToString();
        consumeNum.Color = goods.IsAffordable || goods.HasBuy ? UIColors.Text : UIColors.Loss;
        _mask.Active = goods.HasBuy;
    }
}

public class RLM_ShopUIView : PlotView
{
    public ButtonScaler btnGoto;
    public Node goods;
}

/// <summary>The merchant, who sells each of his goods once. The party goes on when it gives up, or when nothing is left.</summary>
public class RLM_ShopUI : PlotPage<RLM_ShopUIView>
{
    bool isSoldOut, isLeaving;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.btnGoto.onClick = () =>
        {
            RLM_System.Instance.cm_dungeon_lock_next_plot(_plotVo.plot_id);
            Leave();
        };
        Listen(EventName.EVENT_RLM_LOCK_NEXT_PLOT, (_, _) => UpdateData());
        Listen(EventName.EVENT_RLM_UPDATE_PLOT, (_, _) => UpdateData());
        Listen(EventName.EVENT_MONEY_UPDATE, _ => UpdateData());
        UpdateData();
    }

    void UpdateData()
    {
        var all = RLM_ShopVo.AllOf(_plotVo);
        view.btnGoto.Node.Active = !_plotVo.is_lock;
        view.goods.ShowCopies<RlmShopItem>(all.Count, (cell, index) =>
        {
            cell.SetData(all[index]);
            cell.Get<ButtonScaler>().onClick = () => Choose(all[index], index);
        });
        isSoldOut = all.TrueForAll(static goods => goods.HasBuy);
    }

    void Choose(RLM_ShopVo goods, int index)
    {
        if (goods.HasBuy) return;
        if (_canOpr) UIManager.Instance.OpenPage(nameof(RLM_ShopBuyUI), goods, _plotVo, index);
        else ItemTipsUIManager.Instance.Show(goods.ItemId);
    }

    public override void OnFrame()
    {
        if (!_canOpr || !isSoldOut || isLeaving) return;
        isLeaving = true;
        GiveUp();
    }
}
