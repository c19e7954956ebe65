namespace Yunfan.Game;

public class BuildingLevelPageView : BuildingPageView
{
    public ButtonScaler btn_UpLevel;
    public Node MaxLevelObj;
    public Image CostMoneyIcon;
    public Label BuildingLevel, CostMoneyNum;
}

/// <summary>A building that earns something and can be raised: what the next level costs, and the button for it.</summary>
public abstract class BuildingLevelPage<T> : BuildingPage<T> where T : BuildingLevelPageView, new()
{
    protected TableBuildingLevel _tableBuildingLevel, _tableBuildingLevelNext;
    bool isMaxLevel;

    protected override int LookLevel => _tableBuildingLevel.buildLevel;

    bool HallIsReady => LCModel.Instance.CityHallLevel >= _tableBuildingLevelNext.NeedCityHallLevel;

    bool CanPay => _tableBuildingLevelNext.buildItemId == 0
        || BagConfig.Instance.GetItemNum(_tableBuildingLevelNext.buildItemId) >= _tableBuildingLevelNext.buildItemNum;

    /// <summary>What the municipal hall adds, in percent.</summary>
    protected static float HallRate => UserDataModel.Instance.GetCityHallAddRate;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.btn_UpLevel.onClick = RaiseLevel;
        Listen(EventName.EVENT_BUILD_UP_LEVEL, Take);
        Listen(EventName.EVENT_MONEY_UPDATE, _ => ShowCost());
        Listen(EventName.EVENT_BAG_ITEM_UPDATE, _ => ShowCost());
    }

    protected override void Refresh()
    {
        _tableBuildingLevel = _buildDataVo.GetBuildingLevelConfigVo().pTableData;
        _tableBuildingLevelNext = _buildDataVo.GetBuildingNextLevelConfigVo().pTableData;
        isMaxLevel = _buildDataVo.pLevel >= CityMapConfig.Instance.GetBuildingMaxLevel(_buildDataVo.pConfigID);
        base.Refresh();
        view.btn_UpLevel.Node.Active = !isMaxLevel;
        view.MaxLevelObj.Active = isMaxLevel;
        view.BuildingName.Text = _tableBuildingLevel.buildingName;
        view.BuildingLevel.Text = $"+{_buildDataVo.pLevel}";
        view.CostMoneyIcon.Sprite = SpriteManager.GetItem(_tableBuildingLevelNext.buildItemId);
        ShowCost();
    }

    void ShowCost()
    {
        long owned = BagConfig.Instance.GetItemNum(_tableBuildingLevelNext.buildItemId), needed = _tableBuildingLevelNext.buildItemNum;
        var have = NumberUtil.NumberToString(owned, 0, "f2");
        view.btn_UpLevel.Available = HallIsReady && CanPay;
        if (owned < needed) have = $"<color=#ff0000>{have}</color>";
        view.CostMoneyIcon.Node.Active = HallIsReady;
        view.CostMoneyNum.Text = HallIsReady
            ? $"{have}/{NumberUtil.NumberToString(needed, 0, "f2")}"
            : $"需要市政厅{_tableBuildingLevelNext.NeedCityHallLevel}级";
    }

    void RaiseLevel()
    {
        var next = _tableBuildingLevelNext;
        if (isMaxLevel) TipsUIManager.Instance.ShowWordsById(WordIds.TopLevel);
        else if (!HallIsReady) TipsUIManager.Instance.Show($"需要市政厅等级达到{next.NeedCityHallLevel}级");
        else if (!CanPay) AccessUI.Open(next.buildItemId);
        else LCPlayerSystem.Instance.SendBuildUpLevel(_buildDataVo.pObjID);
    }
}
