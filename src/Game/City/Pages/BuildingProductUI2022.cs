namespace Yunfan.Game;

public class BuildingProductUI2022View : BuildingLevelPageView
{
    public Image Icon1, Icon2, Icon3;
    public ButtonScaler btnIcon1, btnIcon4, btnIcon5;
    public Label BaseProfit, ProfitAddRate, CurProducevalue;
}

/// <summary>The steel works: what they make in a minute.</summary>
public class BuildingProductUI2022 : BuildingLevelPage<BuildingProductUI2022View>
{
    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.btnIcon1.onClick = view.btnIcon4.onClick = view.btnIcon5.onClick = ShowProduct;
    }

    protected override void Refresh()
    {
        base.Refresh();
        view.Icon1.Sprite = view.Icon2.Sprite = view.Icon3.Sprite = SpriteManager.GetItem(_tableBuildingLevel.ProductId);
        view.BaseProfit.Text = $"{_tableBuildingLevel.BaseProduce}/分钟";
        view.ProfitAddRate.Text = $"+{HallRate}%";
        view.CurProducevalue.Text = $"{BuildingYield.Product(_tableBuildingLevel)}/分钟";
    }

    void ShowProduct()
    {
        if (_tableBuildingLevel.ProductId > 0) ItemTipsUIManager.Instance.Show(_tableBuildingLevel.ProductId);
    }
}
