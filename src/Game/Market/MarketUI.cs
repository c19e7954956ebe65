namespace Yunfan.Game;

public class MarketUIView : UIViewBase
{
    public TabSelection TabSelection;
    public ButtonScaler BtnReturn;
    public Label textTitle;
    public Image TopBg;
    public MarketJobs Jobs;
    public MarketDiscount Discount;
    public Market_ZhanbuCtrl ZhanBu;
    public MarketSeaRover SeaRover;
    public MarketProphetCtrl ProphetCtrl;
    public Node Excusive, RoverShop;
    public Node JobTop, ItemTop, ExcusiveTop, ZhanBuTop, ProphetTop, RoverTop;
    public Node tab_Discount, tab_Excusive, tab_ZhanBu, tab_Prophet;

    /// <summary>Lies over the whole page while it takes no input.</summary>
    public Node RayCast;
}

/// <summary>The market's frame: its tabs, their top bars, and the switch that keeps input away while a draw waits for its answer.</summary>
public class MarketUI : UIPageRelateView<MarketUIView>
{
    public enum PageState { Jobs = 0, Discount = 1, Excusive = 2, ZhanBu = 3, Prophet = 4, SeaRover = 7 }

    record Tab(string Title, Node Content, Node TopBar, bool IsScene = false);

    /// <summary>The page takes input again after so many seconds, also without an answer.</summary>
    public const float LongestWait = 8;

    const int FirstGuidePosition = 101, DoorSound = 31034;

    Dictionary<PageState, Tab> tabs;
    PageState? _pageState;
    Tween inputTimeOut;

    public override void OnShow(object[] args)
    {
        AudioManager.Instance.PlaySound(DoorSound);
        tabs ??= new()
        {
            [PageState.Jobs] = new("招募", view.Jobs.Node, view.JobTop),
            [PageState.Discount] = new("集市", view.Discount.Node, view.ItemTop),
            [PageState.Excusive] = new("信物", view.Excusive, view.ExcusiveTop),
            [PageState.ZhanBu] = new("占卜", view.ZhanBu.Node, view.ZhanBuTop, IsScene: true),
            [PageState.Prophet] = new("先知", view.ProphetCtrl.Node, view.ProphetTop, IsScene: true),
            [PageState.SeaRover] = new("海上商店", view.RoverShop, view.RoverTop),
        };
        view.BtnReturn.onClick = OnBtnReturnClick;
        view.TabSelection.clickDelegate = index => ChangeState((PageState)index);
        Listen(EventName.EVENT_CLOSEOROPEN_MARKETUI_CLICK, SetClick);
        int tab = args.Arg(0, 0);
        view.TabSelection.SetTabIndex(tab);
        ChangeState((PageState)tab);
        SetOpenFun();
        SetClick(true);
    }

    void ChangeState(PageState state)
    {
        if (state == _pageState) return;
        view.ZhanBu.ShowPrizes();
        _pageState = state;
        foreach (var (key, tab) in tabs) tab.Content.Active = tab.TopBar.Active = key == state;
        var shown = tabs.GetValueOrDefault(state);
        view.textTitle.Text = shown?.Title ?? "";
        view.TopBg.Enabled = shown is not { IsScene: true };
        if (state == PageState.SeaRover) view.SeaRover.Open(MarketTypeEnum.SeaRover);
        if (state != PageState.ZhanBu) return;
        MarketSystem.Instance.SendZhanBuRec();
        view.ZhanBu.Init();
    }

    void SetOpenFun()
    {
        var functions = OpenFuncSystem.Instance;
        view.tab_Discount.Active = functions.GetFuncOpen(TableOpenFuncEnum.ChouKa_Dec);
        view.tab_Excusive.Active = functions.GetFuncOpen(TableOpenFuncEnum.ChouKa_Excusive);
        view.tab_ZhanBu.Active = functions.GetFuncOpen(TableOpenFuncEnum.ChouKa_ZhanBu);
        view.tab_Prophet.Active = functions.GetFuncOpen(TableOpenFuncEnum.ChouKa_Prophet) && ActivityModel.Instance.activityProphetMaxId >= 1;
    }

    void SetClick(bool on)
    {
        view.RayCast.Active = !on;
        inputTimeOut?.Kill();
        // As an event, so that whoever switched the input off hears that his draw is over.
        if (!on) inputTimeOut = Tween.Call(LongestWait, static () => AllowInput(true), unscaled: true).SetOwner(sceneNode);
    }

    public static void AllowInput(bool on) => EventManager.TriggerEvent(EventName.EVENT_CLOSEOROPEN_MARKETUI_CLICK, on);

    /// <summary>Whoever has tapped the result of a draw away in haste must not pay for the next one.</summary>
    public void RestDraws()
    {
        foreach (var button in tabs.Values.SelectMany(static tab => tab.Content.GetAllInChildren<ButtonScaler>())) button.Rest(1);
    }

    /// <summary>The maze and the sea rovers open the page without its stage.</summary>
    void OnBtnReturnClick()
    {
        var divination = view.ZhanBu;
        if (GameStageManager.GameState == EGameState.DrawCard) GameStageManager.ChangeStage(EGameState.MainCity);
        else UIManager.Instance.ClosePage(ID);
        divination.ShowPrizes();
    }

    // ---- Tutorial ----

    public override int GetInsideLogicalPosition() =>
        _pageState is >= PageState.Jobs and <= PageState.ZhanBu ? FirstGuidePosition + (int)_pageState : 0;

    protected override Func<bool>[] GuideQuestions =>
    [
        static () => MarketSystem.Instance.pIsWatingBuyCardTimer, static () => MarketProxy.Instance._ZhanBuPersonModelid != 0,
        () => view.ProphetCtrl.Node.GetInChildren<ProphetConvertPanel>(), () => view.ProphetCtrl.HasGem,
    ];

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum)
    {
        var jobs = view.Jobs.view;
        if (guideEnum == E_GuideEnum.MarketUIRecruitSuper) view.Jobs.SetContent();
        return guideEnum switch
        {
            E_GuideEnum.MarketUITab1 => new(view.tab_Discount),
            E_GuideEnum.MarketUITab2 => new(view.tab_Excusive),
            E_GuideEnum.MarketUITab3 => new(view.tab_ZhanBu),
            E_GuideEnum.MarketUIReturn => new(view.BtnReturn.Node),
            E_GuideEnum.MarketUIRecruitFriend => new(jobs.item1.view.buy.Node),
            E_GuideEnum.MarketUIRecruitElite => new(jobs.item2.view.buy.Node),
            E_GuideEnum.MarketUIRecruitSuper => new(jobs.item3.view.buy.Node),
            E_GuideEnum.MarketuiRecruitTen => new(jobs.itemX.view.btn.Node),
            E_GuideEnum.MarketuiLandScape => new(view.Discount.GetRectOneTenDraw(ten: false)),
            E_GuideEnum.MarketuiLandScapeTen => new(view.Discount.GetRectOneTenDraw(ten: true)),
            _ => base.GetGuideTargetByGuideName(guideEnum),
        };
    }
}

/// <summary>Keys that replay an animation, for testers only.</summary>
static class TesterKeys
{
    public static bool Down(Key key) => Keys.Down(key) && GMTools.IsOn;
}
