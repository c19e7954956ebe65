namespace Yunfan.Game;

public class MunicipalHallMainUIView : UIViewBase
{
    public ButtonScaler btn_close, btnTips, btnLevelUp, expIconBtn;
    public ExpandTipsCircularScrollView scrollList;
    public Label expNum, Level;
    public Image expIcon, BuildingIcon;
    public Node RedPoint;
}

/// <summary>The municipal hall: its level and what the next one costs, and a row for each department.</summary>
public class MunicipalHallMainUI : UIPageRelateView<MunicipalHallMainUIView>
{
    const int HelpWord = 13500009;

    BuildingFuncPageParam _buildData;

    static MunicipalHallModel Model => MunicipalHallModel.Instance;

    public override bool IsCanOpen(object[] args) => args is [BuildingFuncPageParam { _buildDataVo: not null }, ..];

    public override void OnShow(object[] args)
    {
        if (args is [BuildingFuncPageParam param, ..]) _buildData = param;
        view.btn_close.onClick = Leave;
        view.btnLevelUp.onClick = () => UIManager.Instance.OpenPage(nameof(MunicipalHallLevelUI), _buildData);
        view.btnTips.onClick = static () => UIManager.Instance.OpenPage(nameof(KillsCityTipsUI), HelpWord);
        view.expIconBtn.onClick = static () => ItemTipsUIManager.Instance.Show(Model.GetTableMunicipalHallLevelByLevel().costItemInfo.id);
        Listen(EventName.EVENT_BUILD_UP_LEVEL, _ => { ShowRows(); ShowLevel(); });
        Listen(EventName.EVENT_NUNICIPALHALL_STAYIN_CALLBACK, ShowRows);
        Listen(EventName.EVENT_NUNICIPALHALL_PERCENT_CALLBACK, ShowRows);
        Listen(EventName.EVENT_USERDATA_FIGHTDATA, ShowRows);
        Listen(EventName.EVENT_NUNICIPALHALL_SYSTEMITEM_LEVEL_CALLBACK, (_, _) => ShowRows());
        Listen(EventName.EVENT_MONEY_UPDATE, _ => ShowLevel());
        Listen(EventName.EVENT_BAG_ITEM_UPDATE, _ => ShowLevel());

        view.scrollList.Init(static (cell, index) => cell.View<MunicipalHallItem>().SetData(Model.municipalList[index - 1]));
        view.scrollList.ShowList(Model.municipalList.Count);
        SlideIn(view.scrollList);
        ShowLevel();
    }

    void Leave()
    {
        UIManager.Instance.ClosePage(ID);
        var type = _buildData._buildDataVo.GetBuildingType();
        EventManager.TriggerEvent(EventName.EVENT_CLOSE_BUILDINGFUNCPAGE, _buildData.isOpenBagPage, type);
    }

    void ShowRows() => view.scrollList.UpdateList();

    void ShowLevel()
    {
        view.Level.Text = $"市政厅:{LCModel.Instance.CityHallLevel}级";
        view.BuildingIcon.Sprite = HallPicture;
        view.RedPoint.Active = view.btnLevelUp.Available = Model.CanRaiseHall;
        if (Model.GetTableMunicipalHallLevelByLevel() is not { } level) return;
        if (level.costItemInfo.id > 0) view.expIcon.Sprite = SpriteManager.GetItem(level.costItemInfo.id);
        view.expNum.Text = CostText(level.costItemInfo);
    }

    const int HallSkin = 25;

    public static Sprite HallPicture => SpriteManager.GetBuildingIcon(HallSkin, HeadModel.Instance.useCityHallApp);

    /// <summary>What the player has of the next level's price; at the top there is none.</summary>
    public static string CostText(ItemInfo cost)
    {
        long owned = BagConfig.Instance.GetItemNum(cost.id);
        var have = NumberUtil.NumberToString(owned, 0, "f2");
        if (Model.GetTableMunicipalHallLevelByNextLevel() == null) return $"{have}/0";
        return $"<color={(owned < cost.num ? "#FF3901" : "#01FF19")}>{have}</color>/{NumberUtil.NumberToString(cost.num, 0, "f2")}";
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.MunicipalHallMainUI_department => new(FirstShown("btnGoTo")),
        E_GuideEnum.BuildingCityHallUI2022_return => new(view.btn_close.Node),
        E_GuideEnum.BuildingCityHallUI2022_upLevel => new(view.btnLevelUp.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
