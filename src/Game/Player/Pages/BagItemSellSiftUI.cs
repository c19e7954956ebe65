namespace Yunfan.Game;

public class BagItemSellSiftUIView : UIViewBase
{
    public ButtonScaler BtnClose, BgReturn, btnOneChange, btnOK;
    public Node Window, ColorSift, StarSift;
    public Toggle Btn_Color_1, Btn_Color_2, Btn_Color_3, Btn_Color_4, Btn_Color_5, Btn_Star_1, Btn_Star_2, Btn_Star_3, Btn_Star_4;
}

/// <summary>Chooses which ranks and stars the selling or resolving page shows. A change counts at once, the list follows on 确定.</summary>
public class BagItemSellSiftUI : UIPageRelateView<BagItemSellSiftUIView>
{
    public enum E_BagSiftType { Sell = 0, Resolve = 1 }

    const int Goods = 0, Pieces = 1;
    const float WithStars = 440, WithoutStars = 326;

    public override void OnShow(object[] args)
    {
        int tab = args.Arg<int>(0);
        var bag = BagConfig.Instance;
        bool sells = args.Arg(1, E_BagSiftType.Sell) == E_BagSiftType.Sell;
        view.ColorSift.Active = tab is Goods or Pieces;
        view.StarSift.Active = tab == Pieces;
        view.Window.Box.Height = view.StarSift.Active ? WithStars : WithoutStars;
        CloseBy(view.BtnClose, view.BgReturn);
        Bind(sells ? bag.sellSiftColor : bag.resolveSiftColor,
            view.Btn_Color_1, view.Btn_Color_2, view.Btn_Color_3, view.Btn_Color_4, view.Btn_Color_5);
        Bind(sells ? bag.sellSiftStar : bag.resolveSiftStar, view.Btn_Star_1, view.Btn_Star_2, view.Btn_Star_3, view.Btn_Star_4);
        view.btnOneChange.onClick = () =>
        {
            foreach (var type in Enum.GetValues<E_BagSiftType>()) bag.ClearSift(type);
            OnShow(args);
        };
        view.btnOK.onClick = () =>
        {
            UIManager.Instance.ClosePage(ID);
            EventManager.TriggerEvent(EventName.EVENT_ITEM_SIFT);
        };
    }

    /// <summary>The button at place i stands for the value i + 1.</summary>
    static void Bind(HashSet<int> sieve, params Toggle[] buttons)
    {
        for (int i = 0; i < buttons.Length; i++)
        {
            int value = i + 1;
            buttons[i].Show(sieve.Contains(value));
            buttons[i].ValueChanged = on => _ = on ? sieve.Add(value) : sieve.Remove(value);
        }
    }
}
