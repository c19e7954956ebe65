namespace Yunfan.Game;

public class DiscountUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose, btn;
    public Label timer, discount, costPrice, price, count;
    public Image img_gifts, icon;
}

/// <summary>A bargain on the dice board. Closed without a purchase, it waits in the board's backlog.</summary>
public class DiscountUI : DiceEventPage<DiscountUIView>
{
    // The places of the event's numbers.
    const int Money = 0, OldPrice = 1, Price = 2, Percent = 3, Gift = 4, Count = 5;
    const int NotEnoughMoney = 10000043;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        var offer = dataVo.datas;
        CloseBy(view.bg_return, view.btnClose);
        view.btn.onClick = Buy;
        (view.discount.Text, view.costPrice.Text, view.price.Text) = ($"{offer[Percent]}%", $"{offer[OldPrice]}", $"{offer[Price]}");
        view.count.Text = offer.Count > Count ? $"x{NumberUtil.Short(offer[Count])}" : "";
        view.icon.Sprite = SpriteManager.GetCurrentTypeByPriceType(offer[Money]);
        view.img_gifts.Sprite = SpriteManager.GetItem(offer[Gift]);
    }

    public override void OnFrame() => view.timer.Text = dataVo.TimeLeft;

    void Buy()
    {
        if (UserDataModel.Instance.GetMoneyCountByType((MONEY_TYPE)dataVo.datas[Money]) < dataVo.datas[Price])
        {
            TipsUIManager.Instance.ShowWordsById(NotEnoughMoney);
            return;
        }
        Answer();
        Leave();
    }
}
