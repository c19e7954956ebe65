namespace Yunfan.Game;

public class DiscountUIView : WaitingEventView
{
    public Label discount, costPrice, price;
    public PropItem img_gifts;
    public Image icon;
}

/// <summary>A bargain by the road.</summary>
public class DiscountUI : WaitingEventPage<DiscountUIView>
{
    // The places of the event's numbers.
    const int Money = 0, OldPrice = 1, Price = 2, Percent = 3, Gift = 4, Count = 5;

    protected override string NoEventTip => "数据错误，折扣礼包不存在";

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        var offer = dataVo.datas;
        (view.discount.Text, view.costPrice.Text, view.price.Text) = ($"{offer[Percent]}%", $"{offer[OldPrice]}", $"{offer[Price]}");
        view.icon.Sprite = SpriteManager.GetCurrentTypeByPriceType(offer[Money]);
        view.img_gifts.SetData(offer[Gift], offer.ElementAtOrDefault(Count));
        AskPrice((MONEY_TYPE)offer[Money], offer[Price]);
    }
}
