using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>The outline of an island at sea, against which others bump: the cells at its edge.</summary>
public class LCModuleCellFloorCollider() : LCModule<LCModuleCellFloorCollider>(E_ModuleType.cellFloorCollider)
{
    static readonly Vector2Int[] neighbours = [new(1, 0), new(1, 1), new(0, 1), new(-1, 1), new(-1, 0), new(-1, -1), new(0, -1), new(1, -1)];

    readonly Dictionary<Vector2Int, LCItem> _cellRangeDic = [];
    readonly List<LCCellFloorCollider> _colliderList = [];
    readonly SettingStackHelper _colliderEnableHelper = new();
    (long Floor, long Border, long Island) built;

    public IReadOnlyList<LCCellFloorCollider> GetColliderList() => _colliderList;

    protected override void OnReset()
    {
        base.OnReset();
        _colliderEnableHelper.SetDefaultSetting(true);
        _colliderEnableHelper.Clear();
    }

    // Its mark is left to those who follow.
    protected override bool ClearsOwnFlag => false;

    protected override void Rebuild()
    {
        var (floor, border, island) = (Sibling<LCModuleCellFloor>(), Sibling<LCModuleCellBorder>(), Sibling<LCModuleSeaNPCIsland>());
        var versions = (floor?.pDataCtrlVersion ?? 0, border?.pDataCtrlVersion ?? 0, island?.pDataCtrlVersion ?? 0);
        if (versions == built && built != default) return;
        Clear();
        built = versions;
        foreach (var tile in floor?.GetCellFloorList() ?? []) _cellRangeDic[tile.pCellCoord] = tile;
        foreach (var piece in border?.GetBorderItemDic().Values ?? []) _cellRangeDic[piece.pCellCoord] = piece;
        foreach (var cell in island?.GetCellItemList() ?? []) _cellRangeDic[cell.pCellCoord] = cell;
        var cellSize = island == null ? _cityVo.GetCellSize() : SeaConfig.Basic.pNPCIslandInfo.pBasicInfo.pCellSize;
        foreach (var (coord, cell) in _cellRangeDic)
        {
            if (Array.TrueForAll(neighbours, n => _cellRangeDic.ContainsKey(coord + n))) continue;
            var collider = Pool.GetCellColliderFromPool();
            collider.SetData(cellSize);
            collider.LocalPos = cell.LocalPos;
            _colliderList.Add(collider);
        }
        UpdateEnableState();
    }

    protected override void UpdateEnableState()
    {
        foreach (var collider in _colliderList) collider.Node.Active = pIsEnable && _colliderEnableHelper.pVal;
    }

    public void SetColliderEnableSetting(E_SystemID systemID, bool bEnable)
    {
        _colliderEnableHelper.AppendSetting(systemID, bEnable);
        UpdateEnableState();
    }

    public void RemoveColliderEnableSetting(E_SystemID systemID)
    {
        _colliderEnableHelper.RemoveSetting(systemID);
        UpdateEnableState();
    }

    public override void Clear()
    {
        foreach (var collider in _colliderList) collider.Release();
        _colliderList.Clear();
        _cellRangeDic.Clear();
        built = default;
    }
}
