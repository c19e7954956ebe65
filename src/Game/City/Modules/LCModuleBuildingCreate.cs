using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>
/// Places buildings: marks the ground under the one that is held and says whether it can stand there. It also shows the sites of those that
/// go up, and celebrates when they stand.
/// </summary>
public class LCModuleBuildingCreate() : LCModule<LCModuleBuildingCreate>(E_ModuleType.buildingCreate)
{
    readonly Dictionary<int, LCBuildingCreateItem> _buildingCreateItemDic = [];
    bool _curCreateBuildingAreaCanBuilding, _curCreateBuildingPosDirty = true, _bCreateGridShow;
    LCCityBuildingVo _curWillSwitchBuilding, _curEditBuilding;
    Vector2Int _curCreateBuildingGridCoord;
    Graphic _curCreateBuildingImage;
    E_BuildingEditMode _editMode = E_BuildingEditMode.buildingCreate;

    LCModuleCellGrid Grid => Sibling<LCModuleCellGrid>();
    static LCBasicConfigVo.BuildingCreateInfo Settings => Config.pBuildingCreateInfo;

    // ---- The building that is held ----

    public bool IsCurCreateBuildingActive() => _curEditBuilding != null;
    public bool IsCurCreateBuildingCanCreate() => _curCreateBuildingAreaCanBuilding;
    public bool IsCurCreateBuildingCanSwitch(TableBuilding building) =>
        LCConfig.IsShowBuildingWhenCreate(_curWillSwitchBuilding?.GetBuildingTableData(), building);
    public LCCityBuildingVo GetCurWillSwitchBuilding() => _curWillSwitchBuilding;
    public LCCityBuildingVo GetCurEditBuildingVo() => _curEditBuilding;
    public int GetCurCreateBuildingObjID() => _curEditBuilding?.pObjID ?? 0;
    public Vector2Int GetCurCreateBuildingGridCoord() => _curCreateBuildingGridCoord;
    public int GetCurCreateBuildingGridID() => _cityVo != null && _cityVo.TryGetGridIDByGridCoord(_curCreateBuildingGridCoord, out int id) ? id : 0;
    public E_BuildingEditMode GetEditMode() => _editMode;

    /// <summary>Follows a building from now on, or none; its picture takes the colour of the answer.</summary>
    public void SetCurCreateBuildingActive(E_BuildingEditMode editMode, LCCityBuildingVo buildingVo, Graphic image)
    {
        (_editMode, _curCreateBuildingImage) = (editMode, image);
        if (buildingVo == _curEditBuilding) return;
        (_curEditBuilding, _curCreateBuildingPosDirty) = (buildingVo, true);
        if (_bCreateGridShow) Grid?.TryShowGrid();
    }

    /// <summary>Clears the map for placing: only the ground shows, and nothing on it can be tapped.</summary>
    public void ShowCreateGrid(bool bShow, LCCityBuildingVo buildingVo)
    {
        if (bShow == _bCreateGridShow) return;
        (_bCreateGridShow, _curCreateBuildingPosDirty, _curCreateBuildingAreaCanBuilding, _curWillSwitchBuilding) = (bShow, true, false, null);
        LCModuleBasic[] others = [Sibling<LCModuleBuildingTouchCtrl>(), Sibling<LCModuleRoadBasic>(), Sibling<LCModuleBeautyStoneBasic>()];
        foreach (var hidden in others)
            if (bShow) hidden?.AppendEnableSetting(E_SystemID.LCModule_buildingCreate, false);
            else hidden?.RemoveEnableSetting(E_SystemID.LCModule_buildingCreate);
        Sibling<LCModuleBuildingBasic>()?.ShowBuilding(!bShow, bShow && _editMode == E_BuildingEditMode.buildingCreate ? buildingVo : null);
        if (bShow)
        {
            Grid?.AppendEnableSetting(E_SystemID.LCModule_buildingCreate, true);
            Grid?.TryShowGrid();
        }
        else Grid?.RemoveEnableSetting(E_SystemID.LCModule_buildingCreate);
    }

    /// <summary>Moves the held building: the middle of its plot lies there.</summary>
    public void SetCreateBuildingPos(Vector2 worldPos, bool bForce = false)
    {
        if (_curEditBuilding == null) return;
        var front = pCityCtrl.pTsfParentCell.ToLocal(worldPos) - new Vector2(0, FrontToMiddle(_curEditBuilding));
        var coord = SeaGridHelper.LocalPosXYToCellCoord(_cityVo.GetCellSize() / 2, front)
            - new Vector2Int(Settings.pGridOffset, Settings.pGridOffset);
        SetBuildingShadow(coord, _curEditBuilding, bForce);
    }

    /// <summary>Where on the map the middle of a building's plot lies when its front is on this grid.</summary>
    public Vector2 GetPlotWorldPos(LCCityBuildingVo building, Vector2Int gridCoord) =>
        pCityCtrl.pTsfParentCell.ToWorld(_cityVo.GetLocalPosByGridCoord(gridCoord) + new Vector2(0, FrontToMiddle(building)));

    float FrontToMiddle(LCCityBuildingVo building) =>
        building.GetBuildingTableData()?.spaceArea is [var width, ..] ? (width - 1) * _cityVo.GetCellSize().Y / 4 : 0;

    /// <summary>Marks the plot that begins at a grid and finds out whether it is free.</summary>
    public void SetBuildingShadow(Vector2Int gridCoord, LCCityBuildingVo building, bool bForce)
    {
        if (!bForce && !_curCreateBuildingPosDirty && gridCoord == _curCreateBuildingGridCoord) return;
        if (Grid is not { } grid || !_bCreateGridShow || building == null
            || _curEditBuilding?.GetBuildingTableData()?.spaceArea is not [var width, var depth, ..]) return;
        _curWillSwitchBuilding = null;
        _curCreateBuildingPosDirty = false;
        _curCreateBuildingAreaCanBuilding = true;
        _curCreateBuildingGridCoord = gridCoord;
        grid.ResetSPGridShow();
        bool conflict = false;
        for (int x = 0; x < width; x++)
            for (int y = 0; y < depth; y++)
            {
                var at = gridCoord + new Vector2Int(x, y);
                if (!grid.AppendSPGridShow(at, E_SPGridShowState.createBuildingShadow)) _curCreateBuildingAreaCanBuilding = false;
                else if (_cityVo.GetGridType(at) != E_GridType.empty) conflict |= IsInTheWay(_cityVo.GetBuidlingVoByGridCoord(at), building);
            }
        if (conflict) _curWillSwitchBuilding = null;
        ShowAnswer(grid, building, width, depth);
    }

    /// <summary>
    /// Something lies on the plot. While a new building is placed it may take the place of one of its own kind, but not of two: true when
    /// there is a second one.
    /// </summary>
    bool IsInTheWay(LCCityBuildingVo there, LCCityBuildingVo building)
    {
        if (_editMode == E_BuildingEditMode.none
            || (_editMode == E_BuildingEditMode.buildingMove && there != null && there == _curEditBuilding)) return false;
        _curCreateBuildingAreaCanBuilding = false;
        if (_editMode != E_BuildingEditMode.buildingCreate) return false;
        if (_curWillSwitchBuilding == null) _curWillSwitchBuilding = there;
        else if (there != _curWillSwitchBuilding) return LCConfig.IsShowBuildingWhenCreate(there, building);
        return false;
    }

    void ShowAnswer(LCModuleCellGrid grid, LCCityBuildingVo building, int width, int depth)
    {
        if (!_curCreateBuildingImage) return;
        bool canSwitch = LCConfig.IsShowBuildingWhenCreate(_curWillSwitchBuilding, building);
        var color = canSwitch ? Settings.pImgColorSwitch : _curCreateBuildingAreaCanBuilding ? Settings.pImgColorNormal : Settings.pImgColorCant;
        _curCreateBuildingImage.Color = Color.TryParse(color, out var parsed) ? parsed : Color.White;
        if (!canSwitch) return;
        grid.ResetSPGridShow();
        var front = _cityVo.GetGridCoordByGridID(_curWillSwitchBuilding.pGridID);
        for (int x = 0; x < width; x++)
            for (int y = 0; y < depth; y++) grid.AppendSPGridShow(front + new Vector2Int(x, y), E_SPGridShowState.willSwitch);
    }

    /// <summary>The first grid on which the building would fit; -1 when it fits nowhere.</summary>
    public int GetCanBuildingGridID(LCCityBuildingVo buildingVo)
    {
        if (buildingVo?.GetBuildingTableData()?.spaceArea is not [var width, var depth, ..]) return -1;
        for (int id = 0; id < _cityVo.pGridNum; id++)
            if (_cityVo.IsFree(_cityVo.GetGridCoordByGridID(id), width, depth)) return id;
        return -1;
    }

    // ---- Buildings that go up ----

    bool celebrates;

    protected override bool ClearsOwnFlag => false;

    protected override void Rebuild()
    {
        if (!pIsEnable) return;
        foreach (var (id, site) in _buildingCreateItemDic)
            if (!site.IsShowInModuleBuildingCreate()) Remove(id);
        foreach (var building in _cityVo.pBuildings)
        {
            if (building.IsShowInModuleBuildingCreate() && !_buildingCreateItemDic.ContainsKey(building.pObjID))
                (_buildingCreateItemDic[building.pObjID] = Pool.GetBuildingCreateItemFromPool())
                    .SetData(_cityVo.pBasicSortingOrder, _cityVo, building);
            celebrates |= building.pWillPlayPlaceTime || building.pWillPlayCreateSuccessTime;
        }
    }

    // A hidden city has no frames: what gets done during a visit is celebrated when the player is home.
    public override void Tick(float time, float dt)
    {
        if (!celebrates) return;
        celebrates = false;
        foreach (var building in _cityVo.pBuildings)
            if (building.pWillPlayPlaceTime || building.pWillPlayCreateSuccessTime) Celebrate(building);
    }

    /// <summary>Plays what is due for a building that was just begun, finished or set down.</summary>
    void Celebrate(LCCityBuildingVo building)
    {
        var place = pCityCtrl.pTsfParentBuilding.ToWorld(_cityVo.GetBuildingLocalPos(building));
        if (building.pWillPlayPlaceTime)
        {
            building.SetWillPlayPlaceTimeDone();
            PlayEffect(Settings.pEffectPlace, place, Config.pSortInfo.pBuildingCreatePlaceEffect);
        }
        if (building.pWillPlayCreateSuccessTime)
        {
            building.SetWillPlayCreateSuccessTimeDone();
            PlayEffect(Settings.pEffectCreateDone, place, Config.pSortInfo.pBuildingCreateCreateDoneEffect);
            Sibling<LCModuleBuildingAnimator>()?.PlayAnimation(building.pObjID, E_BuildingAnimationType.createDone);
        }
        LCModel.Instance.UpdateMainCityBuildingCreateDoneTime(building.pObjID, TimeHelper.Instance.GetTime());
    }

    void PlayEffect(int effectID, Vector2 place, int order)
    {
        if (effectID <= 0) return;
        var context = ZOEffectContext.Get().SetDataByResID(effectID, initPos: new(place, 0), sortingOrder: _cityVo.pBasicSortingOrder + order,
            sortLayerType: ZOEffectDefines.E_SortLayerType.City);
        ZOEffectMgr.Instance.CreateEffect(context);
        context.Release();
    }

    void Remove(int objID)
    {
        if (_buildingCreateItemDic.Remove(objID, out var site)) site.Release();
    }

    protected override void UpdateEnableState()
    {
        if (pIsEnable) UpdateData(true);
        else ClearSites();
    }

    void ClearSites()
    {
        foreach (int id in _buildingCreateItemDic.Keys) Remove(id);
    }

    public override void Clear()
    {
        (_curEditBuilding, _curCreateBuildingAreaCanBuilding, _curCreateBuildingPosDirty, _curWillSwitchBuilding) = (null, false, true, null);
        (_bCreateGridShow, _curCreateBuildingImage) = (false, null);
        ClearSites();
    }
}
