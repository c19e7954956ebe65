namespace Yunfan.Game;

public class RideBuildUIView : UIViewBase
{
    public ButtonScaler BtnReturn;
    public TabSelection ToggleGroup;
    public Node MaterialHeCheng, Production, Garage;
    public TypedShop RideShop;
}

/// <summary>
/// The page of the mount factory, with four tabs: production over time, making at once, the player's mounts, and the shop. Opened with
/// the building's parameters or the number of a tab.
/// </summary>
public class RideBuildUI : UIPageRelateView<RideBuildUIView>
{
    const int FactoryTab = 0, MakingTab = 1, GarageTab = 2, ShopTab = 3;

    BuildingFuncPageParam _param;

    RideFactoryPanel Factory => view.MaterialHeCheng.View<RideFactoryPanel>();
    ProductionItem Making => view.Production.View<ProductionItem>();
    GarageItem Garage => view.Garage.View<GarageItem>();

    public override void OnShow(object[] args)
    {
        _param = args.Arg<BuildingFuncPageParam>(0);
        view.BtnReturn.onClick = Leave;
        view.ToggleGroup.clickDelegate = ShowTab;
        Factory.Init();
        Making.Init();
        Listen(EventName.EVENT_BUILD_UP_LEVEL, _ => OnFactoryChanged());
        Listen(EventName.EVEVT_BUILD_CAR_PRODUCE_INFO_UPDATE, _ => OnFactoryChanged());
        Listen(EventName.EVENT_RED_POINT_UPDATE, _ => OnGoodsChanged());
        Listen(EventName.EVENT_MONEY_UPDATE, _ => OnGoodsChanged());
        Listen(EventName.EVENT_RIDE_ACTIVE, OnMade);
        Listen(EventName.EVENT_RIDE_ACTIVE, Garage.Show);
        Listen(EventName.EVENT_RIDE_LEVEL_UP, Garage.Refresh);
        Listen(EventName.EVENT_RIDE_RESET, Garage.Refresh);
        Listen(EventName.EVENT_PERSON_UNEQUIPRIDE_UPDATE, Garage.Refresh);

        int tab = _param?._tabIndex ?? args.Arg(0, FactoryTab);
        view.ToggleGroup.SetTabIndex(tab);
        ShowTab(tab);
        ShowRedPoints();
    }

    void ShowTab(int tab)
    {
        view.MaterialHeCheng.Active = tab == FactoryTab;
        view.Production.Active = tab == MakingTab;
        view.Garage.Active = tab == GarageTab;
        view.RideShop.OnHide();
        if (tab == FactoryTab) Factory.Show();
        else if (tab == MakingTab) Making.Refresh();
        else if (tab == GarageTab) Garage.Show();
        else if (tab == ShopTab) view.RideShop.Open(MarketTypeEnum.Ride);
    }

    void OnFactoryChanged()
    {
        Factory.Refresh();
        ShowRedPoints();
    }

    void OnGoodsChanged()
    {
        Making.Refresh();
        OnFactoryChanged();
    }

    void OnMade()
    {
        TipsUIManager.Instance.Show("制造成功");
        Making.Refresh();
    }

    void ShowRedPoints()
    {
        view.ToggleGroup.GetTabHelper(FactoryTab).pointRed.Active = Factory.CanStartAny;
        view.ToggleGroup.GetTabHelper(MakingTab).pointRed.Active = RideConfig.Instance.GetRedPointBuild();
    }

    void Leave()
    {
        GuideManager.Instance.SaveEventTriggerGuide((int)GuideDefines.E_EventTriggerGuideId.Ride_CreateCar);
        UIManager.Instance.ClosePage(ID);
        if (_param?._buildDataVo is { } building)
            EventManager.TriggerEvent(EventName.EVENT_CLOSE_BUILDINGFUNCPAGE, _param.isOpenBagPage, building.GetBuildingType());
    }

    // ---- The tutorial ----

    protected override Func<bool>[] GuideQuestions => [() => Factory.MayProduceSelected, () => Factory.IsProducingSelected];

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.RideBuildUI_Return => new(view.BtnReturn.Node),
        E_GuideEnum.RideBuildUI_SuggestTab => new(Making.GetSuggestTab()),
        E_GuideEnum.RideBuildUI_SuggestRide => new(Making.GetSuggestRide()),
        E_GuideEnum.RideBuildUI_Build => new(Making.btnBuild.Node),
        E_GuideEnum.RideBuildUI_FirstRide => new(Garage.TempGuideRect),
        E_GuideEnum.RideBuildUI_RideBuild => new(Factory.btn_Produce.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
