namespace Yunfan.Game;

public class BuildingPageView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return;
    public Image BuildingIcon, BuildingType;
    public Label BuildingName, Desc;
    [Optional] public ButtonScaler btn_Move, btn_Destroy, btn_Left, btn_Right;
}

/// <summary>
/// What the pages of single buildings share: the building with its picture, the ways to move and to sell it, and the step to the player's
/// next building of the same type.
/// </summary>
public abstract class BuildingPage<T> : UIPageRelateView<T> where T : BuildingPageView, new()
{
    const float WayTime = .7f, LookTime = .3f;
    const int FirstVersion = 1;

    readonly List<LCCityBuildingVo> _voTypeLis = [];
    BuildingFuncPageParam _param;
    int _curBuildingIndex;
    bool isSwitchPage;

    protected LCCityBuildingVo _buildDataVo;

    protected TableBuilding _tableBuilding => _buildDataVo.GetBuildingTableData();

    /// <summary>The level by which the building looks.</summary>
    protected virtual int LookLevel => 1;

    public override bool IsCanOpen(object[] args) => args is [BuildingFuncPageParam { _buildDataVo: not null }, ..];

    public override void OnShow(object[] args)
    {
        isSwitchPage = false;
        if (args is [BuildingFuncPageParam param, ..]) _param = param;
        _buildDataVo = _param._buildDataVo;

        view.btn_Close.onClick = view.bg_return.onClick = Leave;
        if (view.btn_Move) view.btn_Move.onClick = Move;
        if (view.btn_Destroy) view.btn_Destroy.onClick = () => UIManager.Instance.OpenPage(nameof(BuildingDestroyUI), _buildDataVo);
        Listen(EventName.EVENT_BUILD_BROKEN, OnSold);
        FindOthers();
        Refresh();
        // The sheet hangs the close button at its own corner.
        MainCityDragCtrl.Instance.ShowAbove(view.btn_Close.Node.Parent.Box, MainCityDragCtrl.MiddleOf(_buildDataVo), LookTime);
    }

    /// <summary>Shows the building as it is now.</summary>
    protected virtual void Refresh()
    {
        view.BuildingIcon.Sprite = CityMapConfig.Instance.GetBuildingSkin(_buildDataVo.pConfigID, LookLevel, FirstVersion);
        view.BuildingType.Sprite = SpriteManager.GetBuildingUI2022($"Buildinfo_{_tableBuilding.BuildingRank}");
        view.Desc.Text = _tableBuilding.buildingExplain ?? "";
    }

    /// <summary>Takes a building's new state when it is the one that is shown.</summary>
    protected void Take(LCCityBuildingVo building)
    {
        if (building.pObjID != _buildDataVo.pObjID) return;
        _buildDataVo = building;
        Refresh();
    }

    // ---- Ways out ----

    protected void Leave()
    {
        UIManager.Instance.ClosePage(ID);
        if (isSwitchPage) return;
        EventManager.TriggerEvent(EventName.EVENT_CLOSE_BUILDINGFUNCPAGE, _param.isOpenBagPage, _buildDataVo.GetBuildingType());
    }

    /// <summary>Until a slow server has answered, a sold building stands, and its page or that of the next one can be opened.</summary>
    void OnSold(int sold)
    {
        if (_buildDataVo.pUUID == 0) UIManager.Instance.ClosePage(ID);
        else FindOthers();
    }

    void Move()
    {
        UIManager.Instance.ClosePage(ID);
        LCMgr.Instance.MainCityMoveBuilding(_buildDataVo);
    }

    // ---- The others of its type ----

    void FindOthers()
    {
        if (!view.btn_Left || !view.btn_Right) return;
        LCModel.Instance.GetPlayerBuildingListByBuildingType(_buildDataVo.GetBuildingType(), _voTypeLis, false);
        view.btn_Left.Node.Active = view.btn_Right.Node.Active = _voTypeLis.Count > 1;
        // A site is not in the list: from there the steps begin at the list's ends.
        _curBuildingIndex = _voTypeLis.FindIndex(b => b.pObjID == _buildDataVo.pObjID);
        view.btn_Left.onClick = () => Switch(_curBuildingIndex > 0 ? _curBuildingIndex - 1 : _voTypeLis.Count - 1);
        view.btn_Right.onClick = () => Switch((_curBuildingIndex + 1) % _voTypeLis.Count);
    }

    void Switch(int index)
    {
        isSwitchPage = true;
        Leave();
        MainCityDragCtrl.Instance.FocusBuildingThenOpenPage(new(_voTypeLis[index], _param.isOpenBagPage), WayTime);
    }
}
