namespace Yunfan.Game;

public class BuildingBusinessUI2022View : BuildingLevelPageView
{
    public Label BaseMakeMoney, CityHallAddRate1, ProfitAddAdd;
    public PicTextCtrl ToTalMakeMoney;
    public ButtonScaler btn_ProfitAddDetail, btnMakeMoneyTip;
    public Node MakeMoneyTips;
}

/// <summary>A shop or home: the money that it makes in a minute.</summary>
public class BuildingBusinessUI2022 : BuildingLevelPage<BuildingBusinessUI2022View>
{
    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.MakeMoneyTips.Active = false;
        view.btn_ProfitAddDetail.onClick = () => view.MakeMoneyTips.Active = true;
        view.btnMakeMoneyTip.onClick = () => view.MakeMoneyTips.Active = false;
    }

    protected override void Refresh()
    {
        base.Refresh();
        view.BaseMakeMoney.Text = $"{_tableBuildingLevel.secondMoney}/分钟";
        view.CityHallAddRate1.Text = view.ProfitAddAdd.Text = $"+{HallRate}%";
        view.ToTalMakeMoney.SetData(BuildingYield.Money(_tableBuildingLevel));
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.BuildingBusinessUI2022_return => new(view.btn_Close.Node),
        E_GuideEnum.BuildingBusinessUI2022_upLevel => new(view.btn_UpLevel.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
