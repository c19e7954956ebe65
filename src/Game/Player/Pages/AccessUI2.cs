namespace Yunfan.Game;

public class AccessUI2View : UIViewBase
{
    public ButtonScaler bg_return, btn_close, Item1, Item2, btn_Minus, btn_Add, btn_Max, btn_use;
    public Node Frame1, Frame2;
    public PropItem card1, card2;
    public Label UseTip, Num, textCount;
    public ExpandTipsCircularScrollView AccessItemScrollList;
}

/// <summary>Ways to come by sea coins, among them the cards that pay the city's income at once. An argument chooses one: 1 minute, 2 hour.</summary>
public class AccessUI2 : UIPageRelateView<AccessUI2View>
{
    record Card(int Item, int Use, string Tip);

    static readonly Card[] cards =
    [
        new(IncomeCards.MinuteCard, IncomeCards.MinuteUse, "使用后可获得1分钟海洋币收益"),
        new(IncomeCards.HourCard, IncomeCards.HourUse, "使用后可获得1小时海洋币收益"),
    ];

    const int MinuteCardWay = 12, HourCardWay = 13;

    /// <summary>How many of each card are chosen.</summary>
    readonly Dictionary<Card, int> chosen = [];
    Card card = cards[0];

    int num => chosen[card];

    static int Have(Card card) => (int)Math.Min(BagConfig.Instance.GetItemNum(card.Item), int.MaxValue);

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_close);
        view.Item1.onClick = () => Select(cards[0]);
        view.Item2.onClick = () => Select(cards[1]);
        view.btn_Minus.onClick = () => Choose(Math.Max(num - 1, 0));
        view.btn_Add.onClick = () =>
        {
            if (num < Have(card)) Choose(num + 1);
            else TipsUIManager.Instance.Show("已达到最大使用数量");
        };
        view.btn_Max.onClick = () => Choose(Have(card));
        view.btn_use.onClick = Use;
        Listen(EventName.EVENT_USE_MINUTEORHOUR_CARD, Refresh);
        Listen(EventName.EVENT_USERDATA_FIGHTDATA, () => Choose(num));
        // The cards stand above; the list has the other ways.
        var ways = BagConfig.Instance.GetConfig(MoneyItems.SeaCoins).tableData.goToAccess ?? [];
        AccessUI.ShowWays(this, view.AccessItemScrollList, [.. ways.Where(way => way is not (MinuteCardWay or HourCardWay))]);
        card = cards[args.Arg(0, 1) == 1 ? 0 : 1];
        Refresh();
    }

    void Refresh()
    {
        foreach (var each in cards) chosen[each] = Math.Min(Have(each), 1);
        Select(card);
    }

    void Select(Card selected)
    {
        card = selected;
        (view.Frame1.Active, view.Frame2.Active) = (card == cards[0], card == cards[1]);
        view.card1.SetData(cards[0].Item, Have(cards[0]), false);
        view.card2.SetData(cards[1].Item, Have(cards[1]), false);
        view.UseTip.Text = card.Tip;
        Choose(num);
    }

    void Choose(int count)
    {
        chosen[card] = count;
        view.textCount.Text = num.ToString();
        view.btn_use.Available = num > 0;
        view.Num.Text = "+" + NumberUtil.NumberToString(num * UserDataModel.Instance.GetBusiness * IncomeCards.MinutesOf(card.Use), -1, "f2");
    }

    void Use()
    {
        if (UserDataModel.Instance.GetBusiness == 0) TipsUIManager.Instance.Show("当前赚钱速度为0，无法使用道具");
        else if (Have(card) < 1) TipsUIManager.Instance.Show($"没有足够的{BagConfig.Instance.GetConfig(card.Item).name}");
        else if (num > 0) BagSystem.Instance.SendMerge(card.Use, BagConfig.Instance.GetItemList(card.Item)[0].id, num, 0);
    }
}
