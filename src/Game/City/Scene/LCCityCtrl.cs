using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>
/// One shown city: the player's, a visited one, or an island at sea. It binds the city's data to modules, each of which shows one side of
/// it, and knows where on the map its grids lie.
/// </summary>
public partial class LCCityCtrl : Component
{
    static long s_uuidSeed;

    // The parents of all that stands on the city. The first moves so that the city's middle lies at its origin.
    public Node _tsfParent, pTsfParentCell, pTsfParentCellDebug, pTsfParentBorder, pTsfParentBorderEffect, pTsfParentRoad, pTsfParentBuilding,
        pTsfParentBeautyStone, pTsfCollider, pTsfBuildingCreate, pTsfBuildingUI, pTsfMisc, pTsfNPCRoot;

    readonly List<LCModuleBasic> _moduleList = [];
    readonly Dictionary<E_ModuleType, LCModuleBasic> _moduleDic = [];
    Vector2 _cityLocalPosSum;
    Vector3 _beforeAbsorbPos;
    Tween _seqShake;
    LCCityVo _data;
    LCMainCtrl _mainCtrl;

    public LCPool pPool { get; private set; }
    /// <summary>Which city this is now; 0 while it rests.</summary>
    public long pUUID { get; private set; }

    // ---- Life ----

    public void Init(LCMainCtrl mainCtrl)
    {
        (_mainCtrl, pPool) = (mainCtrl, new(this));
        var (labels, sorting) = (pTsfBuildingUI.Add<Canvas>(), LCConfig.Instance.pBasicConfig.pSortInfo);
        (labels.OverrideSorting, labels.SortingLayer, labels.SortingOrder) =
            (true, sorting.pCanvasSortingLayerName, sorting.pBasicSortingOrder + sorting.pCanvasSortingOrder);
    }

    public void Reset() => pUUID = ++s_uuidSeed;

    /// <summary>Shows a city by these modules; by the usual ones when none are named.</summary>
    public void SetData(LCCityVo data, IEnumerable<E_ModuleType> initModuleTypeList = null)
    {
        _data = data;
        foreach (var type in initModuleTypeList ?? DEFAULT_INIT_MODULE_LIST)
            if (_moduleDic.TryGetValue(type, out var module)) module.SetData(this);
            else AddModule(type);
    }

    /// <summary>The city's module of this type, which is made when it has none yet.</summary>
    public LCModuleBasic AddModule(E_ModuleType type)
    {
        if (_moduleDic.TryGetValue(type, out var known)) return known;
        if (LCModules.GetModuleByType(type) is not { } module) return null;
        module.SetData(this);
        _moduleDic[type] = module;
        _moduleList.Add(module);
        // In the order of their types; the placement grid looks at all others and comes last.
        _moduleList.Sort(static (a, b) => Place(a).CompareTo(Place(b)));
        return module;

        static int Place(LCModuleBasic m) => m.pModuleType == E_ModuleType.cellGrid ? int.MaxValue : (int)m.pModuleType;
    }

    public T AddModule<T>(E_ModuleType type) where T : LCModuleBasic => AddModule(type) as T;

    public void UpdateData(LCCityVo data)
    {
        _data = data;
        foreach (var module in _moduleList) module.UpdateData();
    }

    public void UpdateData(bool bForce)
    {
        foreach (var module in _moduleList) module.UpdateData(bForce);
    }

    /// <summary>Puts everything to rest. The data of a player's city stays its owner's; that of an island at sea ends with it.</summary>
    public void Release()
    {
        pUUID = 0;
        if (pSeaIslandVo != null) LCMgr.Instance.RemoveFromSeaNPCIslandList(this);
        // The last first: later modules lean on earlier ones.
        for (int i = _moduleList.Count - 1; i >= 0; i--)
        {
            _moduleList[i].Release();
            _moduleList.RemoveAt(i);
        }
        _moduleDic.Clear();
        if (pSeaIslandVo != null) _data.Release();
        (_data, _cityLocalPosSum) = (null, default);
        _mainCtrl.SaveCityToPool(this);
    }

    // By index: a module may end its own city.
    protected override void OnFrame()
    {
        float time = TimeHelper.Instance.GetTime();
        for (int i = 0; i < _moduleList.Count && pUUID > 0; i++) _moduleList[i].Tick(time, Clock.Delta);
    }

    // ---- Modules ----

    public LCCityVo GetData() => _data;
    public IReadOnlyList<LCModuleBasic> GetModuleList() => _moduleList;
    public LCModuleBasic GetModule(E_ModuleType type) => _moduleDic.GetValueOrDefault(type);
    public bool IsModuleEnable(E_ModuleType type) => GetModule(type) is { pIsEnable: true };

    public T GetModule<T>() where T : LCModuleBasic
    {
        foreach (var module in _moduleList)
            if (module is T t) return t;
        return null;
    }

    public void AppendModuleEnableSetting(E_ModuleType type, E_SystemID systemID, bool bEnable) =>
        GetModule(type)?.AppendEnableSetting(systemID, bEnable);
    public void RemoveModuleEnableSetting(E_ModuleType type, E_SystemID systemID) => GetModule(type)?.RemoveEnableSetting(systemID);

    // ---- Places ----

    public Vector2 GetWorldPos() => Node.ToWorld(default);
    public Vector3 GetLocalScale() => Node.LocalScale;
    public void SetLocalPos(Vector2 pos) => Node.LocalPosition = new(pos, 0);

    public void SetLocalScale(float scale)
    {
        // On its way into the portal the city shrinks by itself.
        if (LCMgr.Instance.pLCStage != LCMgr.E_LCStage.seaEntryChapterPortal) Node.LocalScale = new(scale, scale, 1);
    }

    /// <summary>(Left, right, bottom, top) of the floor around its middle.</summary>
    public Vector4 GetLocalPosRange() =>
        GetModule<LCModuleCellFloor>()?.GetLocalPosRange() ?? GetModule<LCModuleSeaNPCIsland>()?.GetLocalPosRange() ?? default;
    public Vector2 GetCitySize() => GetLocalPosRange() is var r ? new(r.Y - r.X, r.W - r.Z) : default;
    public float GetDiagonalLen() => GetModule<LCModuleCellFloor>()?.GetDiagonalLen() ?? 0;

    public Vector2 GetFloorWorldPosByGridCoord(Vector2Int gridCoord) => pTsfParentCell.ToWorld(_data.GetLocalPosByGridCoord(gridCoord));
    public Vector2Int GetGridCoordByWorldPos(Vector2 worldPos) =>
        SeaGridHelper.WorldPosXYToCellCoord(pTsfParentCell, _data.GetCellSize() / 2, worldPos);

    /// <summary>Whether a place lies on the city, or at most this many grids beside it.</summary>
    public bool IsClickWorldPosOnCity(Vector2 worldPos, int offsetBorder)
    {
        var middle = GetGridCoordByWorldPos(worldPos);
        for (int x = -offsetBorder; x <= offsetBorder; x++)
            for (int y = -offsetBorder; y <= offsetBorder; y++)
                if (_data.GetGridType(middle + new Vector2Int(x, y)) != E_GridType.none) return true;
        return false;
    }

    public IEnumerable<LCCellBorderItem> GetShore() =>
        GetModule<LCModuleCellBorder>()?.GetBorderItemDic().Values ?? GetModule<LCModuleSeaNPCIsland>()?.GetShoreList() ?? [];

    /// <summary>The piece of shore nearest to a place; a city without a shore answers with its floor.</summary>
    public bool GetNearBorderPos(Vector2 pos, out Vector2Int nearCellCoord, out Node nearTsf)
    {
        var nearest = GetShore().MinBy<LCCellItem, float>(Distance) ?? GetModule<LCModuleCellFloor>()?.GetCellFloorList().MinBy(Distance);
        (nearCellCoord, nearTsf) = (nearest?.pCellCoord ?? default, nearest?.Node);
        return nearest;

        float Distance(LCCellItem piece) => Vector2.DistanceSquared(piece.Node.ToWorld(default), pos);
    }

    // ---- Its middle ----

    public void AddCityCellFloorLocalPos(Vector2 p) => _cityLocalPosSum += p;
    public void ClearCityCellFloorLocalPos() => _cityLocalPosSum = default;
    public void RemoveCityCellFloorLocalPos(Vector2 p) => _cityLocalPosSum -= p;

    /// <summary>Puts the middle of all cells at the city's origin.</summary>
    public void AdjustCenter()
    {
        int cells = pSeaIslandVo?.pCellDic.Count ?? _data.pCellNum;
        _tsfParent.LocalPosition = cells < 1 ? default : new(-_cityLocalPosSum / cells, 0);
    }

    // ---- Shaking ----

    /// <summary>Shakes start from here, wherever an earlier one has left the city.</summary>
    public void RecordBeforeAbosrbPos() => _beforeAbsorbPos = Node.Position;

    public void OneShake(Vector2 dir, float dis, float time)
    {
        _seqShake?.Kill();
        var aside = _beforeAbsorbPos + new Vector3(dir.Unit() * dis, 0);
        _seqShake = Tween.Sequence().Append(Node.MoveToWorld(aside, time / 2)).Append(Node.MoveToWorld(_beforeAbsorbPos,
            time / 2)).SetUnscaled().SetOwner(Node);
    }
}
