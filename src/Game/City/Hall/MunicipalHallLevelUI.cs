namespace Yunfan.Game;

public class MunicipalHallLevelUIView : UIViewBase
{
    public ButtonScaler BtnClose, bgReturn, btnCancel, btnLevelUp, btnOK;
    public Label expNum, curLevel, targetLevel, costName;
    public ExpandTipsCircularScrollView scrollList;
    public Image expIcon;
    public Node RedPoint;
}

/// <summary>Raises the hall: what it brings now and at its next level, and the price.</summary>
public class MunicipalHallLevelUI : UIPageRelateView<MunicipalHallLevelUIView>
{
    BuildingFuncPageParam _buildData;
    List<HallGain> gains = [];

    static MunicipalHallModel Model => MunicipalHallModel.Instance;

    public override bool IsCanOpen(object[] args) => args is [BuildingFuncPageParam { _buildDataVo: not null }, ..];

    public override void OnShow(object[] args)
    {
        if (args is [BuildingFuncPageParam param, ..]) _buildData = param;
        CloseBy(view.BtnClose, view.bgReturn, view.btnCancel, view.btnOK);
        view.btnLevelUp.onClick = RaiseLevel;
        Listen(EventName.EVENT_BUILD_UP_LEVEL, OnRaised);
        Listen(EventName.EVENT_MONEY_UPDATE, _ => ShowCost());
        Listen(EventName.EVENT_BAG_ITEM_UPDATE, _ => ShowCost());

        var now = Model.GetTableMunicipalHallLevelByLevel();
        var next = Model.GetTableMunicipalHallLevelByNextLevel();
        gains = HallGain.Between(now, next ?? now);
        HallGain.Show(this, view.scrollList, gains, striped: true);

        int level = LCModel.Instance.CityHallLevel;
        view.curLevel.Text = $"LV.{level}";
        view.targetLevel.Text = next == null ? "MAX" : $"LV.{level + 1}";
        view.costName.Node.Parent.Active = next != null;
        view.costName.Text = $"{BagConfig.Instance.GetConfig(now.costItemInfo.id)?.name}:";
        view.expIcon.Sprite = SpriteManager.GetItem(now.costItemInfo.id);
        ShowCost();
        view.btnCancel.Node.Active = view.btnLevelUp.Node.Active = next != null;
        view.btnOK.Node.Active = next == null;
    }

    void ShowCost()
    {
        view.expNum.Text = MunicipalHallMainUI.CostText(Model.GetTableMunicipalHallLevelByLevel().costItemInfo);
        view.RedPoint.Active = view.btnLevelUp.Available = Model.CanRaiseHall;
    }

    void RaiseLevel()
    {
        int cost = Model.GetTableMunicipalHallLevelByLevel().costItemInfo.id;
        if (Model.CanRaiseHall) LCPlayerSystem.Instance.SendBuildUpLevel(_buildData._buildDataVo.pObjID);
        else AccessUI.Open(cost);
    }

    void OnRaised(LCCityBuildingVo building)
    {
        if (building.pConfigID != BuildingID_201) return;
        UIManager.Instance.ClosePage(ID);
        UIManager.Instance.OpenPage(nameof(MunicipalHallLevelSuccessUI), gains);
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.MunicipalHallLevelUI_return => new(view.BtnClose.Node),
        E_GuideEnum.MunicipalHallLevelUI_upLevel => new(view.btnLevelUp.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}

public class MunicipalHallLevelSuccessUIView : UIViewBase
{
    public ButtonScaler bgReturn;
    public Image BuildingIcon;
    public Label CurLevel, OriLevel;
    public ExpandTipsCircularScrollView scrollList;
    public Animator AnimCtrl;
}

/// <summary>Celebrates the hall's new level.</summary>
public class MunicipalHallLevelSuccessUI : UIPageRelateView<MunicipalHallLevelSuccessUIView>
{
    public override void OnShow(object[] args)
    {
        int level = LCModel.Instance.CityHallLevel;
        CloseBy(view.bgReturn);
        view.BuildingIcon.Sprite = MunicipalHallMainUI.HallPicture;
        view.CurLevel.Text = $"{level - 1}";
        view.OriLevel.Text = $"{level}";
        HallGain.Show(this, view.scrollList, args.Arg<List<HallGain>>(0) ?? [], striped: false);
        view.AnimCtrl.Play("BuildingUpLevel");
    }
}
