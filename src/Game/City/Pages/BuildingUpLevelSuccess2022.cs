namespace Yunfan.Game;

public class BuildingUpLevelSuccess2022View : UIViewBase
{
    public ButtonScaler bg_return;
    public Label Title, OriLevel, CurLevel, MakeMoneyAddValue;
    public Image BuildingIcon;
    public Node CurMakeMoneyArea;
    public PicTextCtrl SetMakeMoney;
    /// <summary>What the level has brought: more money, more steel, or a new mount. One of them shows.</summary>
    public Node BusinessMakeMoney, ProduceProfit, UnLockRide;
    public Animator AnimCtrl;
    public AnimationDelegate AnimDela;
}

/// <summary>Celebrates a building's new level.</summary>
public class BuildingUpLevelSuccess2022 : UIPageRelateView<BuildingUpLevelSuccess2022View>
{
    const float _SliderTime = .25f, Away = -720;
    const int FirstVersion = 1;

    Node line;

    public override bool IsCanOpen(object[] args) => args is [LCCityBuildingVo, ..];

    public override void OnShow(object[] args)
    {
        if (args is not [LCCityBuildingVo building, ..]) return;
        CloseBy(view.bg_return);
        view.AnimDela.animationDelegateEnum = type =>
        {
            if (type == AnimationDelegate.AnimationType.PageIn && line != null) SlideIn(line);
        };
        var now = building.GetBuildingLevelConfigVo().pTableData;
        var before = CityMapConfig.Instance.GetBuildingLevelTableData(building.pConfigID, building.pLevel - 1);
        view.Title.Text = $"{now.buildingName}等级：";
        view.OriLevel.Text = before.buildLevel.ToString();
        view.CurLevel.Text = now.buildLevel.ToString();
        view.BuildingIcon.Sprite = CityMapConfig.Instance.GetBuildingSkin(building.pConfigID, now.buildLevel, FirstVersion);

        bool earns = building.pConfigID != BuildingID_106 && building.GetBuildingType() == BuildType.BuildBusiness;
        view.CurMakeMoneyArea.Active = earns;
        if (earns)
        {
            view.SetMakeMoney.SetData(now.secondMoney);
            view.MakeMoneyAddValue.Text = $"+{now.secondMoney - before.secondMoney}";
        }
        line = ShowGain(building.pConfigID, earns, before, now);
        if (line == null) return;
        line.Active = false;
        view.AnimCtrl.Play(earns ? "BuildingUpLevel" : "BuildingUpLevel2");
    }

    static void SlideIn(Node line)
    {
        line.Active = true;
        line.Box.AnchoredPosition = new(Away, 0);
        line.Box.SlideTo(System.Numerics.Vector2.Zero, _SliderTime);
    }

    /// <summary>Fills the one line that says what has been gained; null for a building that only looks better.</summary>
    Node ShowGain(int id, bool earns, TableBuildingLevel before, TableBuildingLevel now)
    {
        view.BusinessMakeMoney.Active = view.ProduceProfit.Active = view.UnLockRide.Active = false;
        if (id == BuildingID_206 && TableDataManager.GetById<TableRide>(now.UnLockCarID, false) is { } ride)
            return Show(view.UnLockRide, ride.name, "", SpriteManager.GetIconRideSprite(ride.picId.ToString()));
        if (id == BuildingID_106)
            return Show(view.ProduceProfit, $"{before.BaseProduce}/分钟", $"{now.BaseProduce}/分钟", SpriteManager.GetItem(now.ProductId));
        return earns ? Show(view.BusinessMakeMoney, before.secondMoney.ToString(), now.secondMoney.ToString()) : null;

        static Node Show(Node row, string last, string next, Sprite icon = null)
        {
            row.Active = true;
            UpLevelSuccessItem.SetData(row, last, next, icon);
            return row;
        }
    }
}
