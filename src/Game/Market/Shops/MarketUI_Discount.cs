namespace Yunfan.Game;

public class DiscountItemView : UIViewBase
{
    public Node openning;
    public Label timer, luckScore, btnText;
    public ProgressBar progessBar;
    public ButtonScaler btn;
}

/// <summary>The way into the half-price zone: the lucky value that opens it, and how long it stays open.</summary>
public sealed class MarketUI_Discount : PageWidget<DiscountItemView>
{
    static MarketTypeShopVo Zone => MarketProxy.Instance.GetTypeShopVo(MarketTypeEnum.Discount);
    static int Cost => TableDataManager.GetById<TableMarketTypeShop>((int)MarketTypeEnum.Discount).openCostValue;

    public static bool IsOpen => Zone is { pFreshTime.IsOver: false };

    protected override void OnCreated()
    {
        view.btn.onClick = OnBtnClick;
        listeners.On(EventName.EVENT_MONEY_UPDATE, _ => SetInit());
        SetInit();
        MarketSystem.Instance.RequestMarketTypeList(MarketTypeEnum.Discount);
    }

    void SetInit()
    {
        long lucky = UserDataModel.Instance.LuckyValue;
        view.luckScore.Text = $"{lucky}/{Cost}";
        view.progessBar.SetPercentage(Cost > 0 ? (float)lucky / Cost : 0);
    }

    protected override void OnFrame()
    {
        view.openning.Active = IsOpen;
        view.btnText.Text = IsOpen ? "查看" : "开启5折专区";
        if (IsOpen) view.timer.Text = MarketTips.TimeLeft(Zone);
    }

    /// <summary>The page asks the server to open a zone that is closed.</summary>
    static void OnBtnClick()
    {
        bool canOpen = Cost > 0 && UserDataModel.Instance.LuckyValue >= Cost;
        if (IsOpen || canOpen) UIManager.Instance.OpenPage(nameof(MarketDiscountUI));
        else MarketTips.Say(MarketTips.NotEnoughLuck);
    }
}
