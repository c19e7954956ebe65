namespace Yunfan.Game;

public class TalentSkipUIView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, BtnOk, BtnCancle;
    public Label Num, myNum;
}

/// <summary>Offers to end the wait for a hero at once. It closes when he has come, in whichever way.</summary>
public class TalentSkipUI : UIPageRelateView<TalentSkipUIView>
{
    TalentCenterVo place;
    int shownPrice;

    int Price => TalentCenterSystem.Instance.SetCostNum(place.time);

    public override bool IsCanOpen(object[] args) => args is [TalentCenterVo, ..];

    public override void OnShow(object[] args)
    {
        place = args.Arg<TalentCenterVo>(0);
        CloseBy(view.BtnClose, view.bg_return, view.BtnCancle);
        view.BtnOk.onClick = Confirm;
        view.myNum.Text = $"x{UserDataModel.Instance.Gold}";
        ShowPrice();
        Listen(EventName.EVENT_TALENTCENTER_ISCANGETREWARD_CALLBACK, () =>
        {
            if (place.isReward) UIManager.Instance.ClosePage(ID);
        });
    }

    /// <summary>It falls while the player thinks.</summary>
    public override void OnFrame()
    {
        base.OnFrame();
        if (Price != shownPrice) ShowPrice();
    }

    void ShowPrice()
    {
        shownPrice = Price;
        view.Num.Text = $"{Price}";
        view.BtnOk.AvailableAtPrice((MoneyItems.Diamonds, Price));
    }

    void Confirm()
    {
        if (UserDataModel.Instance.Gold < Price) TipsUIManager.Instance.Show("钻石不足");
        else TalentCenterSystem.Instance.SendQuickTime(place.Id);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.TalentSkipUI_Btn ? new(view.BtnOk.Node) : base.GetGuideTargetByGuideName(guideEnum);
}
