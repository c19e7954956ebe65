namespace Yunfan.Game;

public class FirstChargeActivityView : UIViewBase
{
    public ButtonScaler btn_close, bg_return, btn_Charge;
    public HeroStand roleItem;
    public Node center, Tip2, OriPrice;
    public Label CostNum, heroName;
    public MiscStars stars;
    public TabSelection TabSelection;
    public ItemCellRow ItemsPopUp;
}

/// <summary>One payment, a hero, and presents on three days. Its one button first pays and then collects.</summary>
public class FirstChargeActivity : UIPageRelateView<FirstChargeActivityView>
{
    const float _AnimTime = .3f, HeroWay = 500, WordsWay = 100;

    int curSelectDay;

    /// <summary>The page has not been shown since the game began.</summary>
    public static bool pPageVirgin { get; private set; } = true;

    static FirstChargeVo Record => ActivityModel.Instance._FirstChargeVo;
    RewardStep Day => Record.Steps[curSelectDay];

    public override bool IsCanOpen(object[] args) => Record != null;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close, view.bg_return);
        view.btn_Charge.onClick = OnFirstChargeClick;
        view.TabSelection.clickDelegate = OnTabSelectTab;
        Listen(EventName.EVNET_UPDATE_ACTIVITY_INFO, _ => OnTabSelectTab(curSelectDay));
        OnTabSelectTab(0);
        SetAnim();
    }

    public override void OnShowed(object[] args) => pPageVirgin = false;

    void SetAnim()
    {
        view.center.Box.AnchoredPosition = new(HeroWay, 0);
        view.Tip2.Box.AnchoredPosition = new(0, -WordsWay);
        view.Tip2.GetOrAdd<CanvasGroup>().Alpha = 0;
        var stars = view.stars.Node.GetOrAdd<StarAnimCtrl>();
        stars._Stars = view.stars.PersonStars;
        foreach (var star in stars._Stars) star.Active = false;
        Tween.Sequence().Append(view.center.Box.SlideTo(default, _AnimTime)).Join(view.Tip2.Box.SlideTo(default, _AnimTime))
            .Join(view.Tip2.Get<CanvasGroup>().FadeTo(1, _AnimTime)).SetOwner(view.roleItem)
            .OnComplete(view.roleItem.Cheer).OnComplete(() => stars.PlayStarAnim());
    }

    void OnTabSelectTab(int day)
    {
        curSelectDay = day;
        view.TabSelection.SetTabIndex(day);
        foreach (var step in Record.Steps) view.TabSelection.GetTabHelper(step.Position).pointRed.Active = Record.Waits(step);

        var hero = TableDataManager.GetById<TablePerson>(RewardSteps.FirstCharge(Record.Id).PersonID);
        view.roleItem.Show(hero);
        view.heroName.Text = hero.personName;
        view.stars.SetPersonStar(hero.starNum);
        view.ItemsPopUp.Show(Day.Rewards);
        view.OriPrice.Active = !Record.isComplete;
        ShowButton();
        view.CostNum.Text = !Record.isComplete ? $"￥{RewardSteps.Price(Record.Id)}" : WhyNot() ?? "领取";
    }

    /// <summary>Amber pays, green collects.</summary>
    void ShowButton()
    {
        view.btn_Charge.Available = true;      // the slate look lies over the face and ink that are set here
        view.btn_Charge.Get<Image>().Sprite = SpriteManager.GetCommonSprite(Record.isComplete ? "btn_leaf" : "btn_amber");
        view.CostNum.OutlineColor = Record.isComplete ? UIColors.LeafInk : UIColors.AmberInk;
        view.btn_Charge.Available = WhyNot() == null;
    }

    /// <summary>Null when the button would do something.</summary>
    string WhyNot() => !Record.isComplete || Record.Waits(Day) ? null : Record.IsTaken(Day) ? "已领取" : $"首充第{Day.Need}天领取";

    void OnFirstChargeClick()
    {
        if (WhyNot() is { } why) TipsUIManager.Instance.Show(why);
        else ActivitySystem.Instance.SendReceive(Record.Id, Record.isComplete ? Day.Position : 0);
        if (!Record.isComplete) OfferAnalytics.FirstChargeBought(Record.Id, curSelectDay);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.FirstChargeActivity_Return ? new(view.btn_close.Node) : base.GetGuideTargetByGuideName(guideEnum);
}
