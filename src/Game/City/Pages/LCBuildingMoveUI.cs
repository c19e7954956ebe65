namespace Yunfan.Game;

public class LCBuildingMoveUIView : UIViewBase
{
    public LCBuildingUICursorCtrl buildingCursorCtrl;
}

/// <summary>
/// Chooses a building's place on the map: of one that stands (its record), or of a new one (its id). The map shows only its ground meanwhile.
/// </summary>
public class LCBuildingMoveUI : UIPageRelateView<LCBuildingMoveUIView>
{
    const string BuildPage = nameof(MainUIBuildingUI), MainPage = nameof(MainUI);
    const float CloseDelay = .1f, AnswerTime = 5, NearTime = .4f;

    LCModuleBuildingCreate _moduleBuildingCreate;
    LCCityBuildingVo _buildingVo;
    Tween _seqDelayClose;

    bool IsNew => _buildingVo.pServerState == LCDefines.E_CityBuildingServerState.none;
    /// <summary>The second tap of a double tap may arrive when the first has closed the page.</summary>
    bool HasLeft => _buildingVo == null;
    static MainCityDragCtrl Map => MainCityDragCtrl.Instance;

    public override void OnShow(object[] args)
    {
        _buildingVo = args switch
        {
            [LCCityBuildingVo building, ..] => building,
            [int id, ..] => NewBuilding(id),
            _ => null,
        };
        _moduleBuildingCreate = LCMgr.Instance.GetMainModule<LCModuleBuildingCreate>();
        if (_buildingVo == null || _moduleBuildingCreate == null)
        {
            _seqDelayClose = Tween.Call(CloseDelay, () => Close(MainPage, MainUIParam.SlideIn), unscaled: true);
            return;
        }
        Listen(EventName.EVENT_BUILD_MOVE, OnBuildingMove);
        Listen(EventName.EVENT_LAKECITY_CELL_GRID_UPDATE, OnCellGridUpdate);
        LCMgr.Instance.ChangeStage(LCMgr.E_LCStage.buildingMove);
        Map.SetDragEnable(E_SystemID.LCBuildingMove, true);

        var cursor = view.buildingCursorCtrl;
        (cursor._btnCancel.onClick, cursor._btnConfirm.onClick) = (OnCreateCancelClick, OnCreateConfirmClick);
        _moduleBuildingCreate.SetCurCreateBuildingActive(LCDefines.E_BuildingEditMode.buildingMove, _buildingVo, cursor.pPicture);
        _moduleBuildingCreate.ShowCreateGrid(true, _buildingVo);
        int grid = Math.Max(0, _buildingVo.pGridID);
        Map.JumpToMainCityBuildingSwift(_buildingVo, grid);
        // The build menu shows the island from afar, where a finger covers whole plots.
        if (Map.GetZoom() > 0) Map.CameraScale(0, NearTime);
        ZOLogger.Log(E_ZOLogType.City, "在格子【{0}】上快速建造", grid);
        cursor.Show(_moduleBuildingCreate, _buildingVo, LCModel.Instance.pPlayerCityVo.GetGridCoordByGridID(grid));
    }

    static LCCityBuildingVo NewBuilding(int configID)
    {
        var building = LCCityBuildingVo.Get();
        building.FullData(configID);
        return building;
    }

    public override void OnFocus()
    {
        base.OnFocus();
        view.buildingCursorCtrl._bEnable = true;
    }

    public override void OnLoseFocus()
    {
        base.OnLoseFocus();
        view.buildingCursorCtrl._bEnable = false;
    }

    public override void OnClose()
    {
        _seqDelayClose?.Kill();
        view.buildingCursorCtrl.Release();
        Map?.RemoveDragSetting(E_SystemID.LCBuildingMove);
        if (_buildingVo == null) return;
        // Nobody follows the record any more when it goes back to its pool.
        _moduleBuildingCreate.ShowCreateGrid(false, _buildingVo);
        _moduleBuildingCreate.SetCurCreateBuildingActive(LCDefines.E_BuildingEditMode.buildingMove, null, null);
        if (IsNew) _buildingVo.Release();
        _buildingVo = null;
    }

    /// <summary>The hand does not advise to spend on a building that the task did not ask for.</summary>
    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum != E_GuideEnum.BuildingBagUI_Build_Confirm ? base.GetGuideTargetByGuideName(guideEnum)
            : HasLeft || GuideManager.Instance.IsAstray(_buildingVo.pConfigID) ? default
            : new(view.buildingCursorCtrl._btnConfirm.Node);

    void Close(string next, params object[] args)
    {
        UIManager.Instance.ClosePage(ID);
        UIManager.Instance.OpenPage(next, args);
    }

    /// <summary>The ground was made anew, and with it its marks.</summary>
    void OnCellGridUpdate() => _moduleBuildingCreate.SetBuildingShadow(_moduleBuildingCreate.GetCurCreateBuildingGridCoord(), _buildingVo, true);

    void OnCreateConfirmClick()
    {
        if (HasLeft) return;
        int grid = _moduleBuildingCreate.GetCurCreateBuildingGridID();
        if (!_moduleBuildingCreate.IsCurCreateBuildingCanCreate()) TipsUIManager.Instance.ShowWordsById("CityBuildingThisPosCantCreate");
        else if (IsNew) Build(grid);
        else if (grid == _buildingVo.pGridID) StandAgain();
        else LCPlayerSystem.Instance.SendBuildingMove(_buildingVo.pObjID, grid);
    }

    void Build(int grid)
    {
        if (GuideManager.Instance.IsHideMainUIWhenBuilding())
        {
            EventManager.TriggerEvent(EventName.EVENT_DISABLE_MAINUI_CHECK, AnswerTime);
            // Without an answer there is no site that would bring the main page back.
            Tween.Call(AnswerTime, static () =>
            {
                if (!LCModel.Instance.IsAnythingCreating()) EventManager.TriggerEvent(EventName.EVENT_DISABLE_MAINUI_CHECK, 0f);
            }, unscaled: true);
        }
        int building = _buildingVo.pConfigID;
        LCPlayerSystem.Instance.SendBuildCreate(building, grid, 0);
        UIManager.Instance.ClosePage(ID);
        GuideManager.Instance.OnBuild(building);
    }

    /// <summary>Put back where it stood: the server need not know.</summary>
    void StandAgain()
    {
        _buildingVo.SetWillPlayCreateSuccessTime();
        LCModel.Instance.pPlayerCityVo.SetDirtyTrue(LCDefines.E_ModuleType.buildingCreate);
        Leave();
        LCMgr.Instance.TestUpdateMainCity();
    }

    void OnBuildingMove(int objID)
    {
        if (objID == _buildingVo.pObjID) Leave();
    }

    void Leave()
    {
        Map.JumpToMainCityBuildingSwift(_buildingVo, _buildingVo.pGridID);
        OnCreateCancelClick();
    }

    void OnCreateCancelClick()
    {
        if (HasLeft) return;
        if (!IsNew) Close(MainPage, MainUIParam.SlideIn);
        else Close(BuildPage, BuildMenuRows.TabOf(_buildingVo.GetBuildingType()));
    }
}
