using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>The roads. It also tells the traffic where it can drive.</summary>
public class LCModuleRoadBasic() : LCModule<LCModuleRoadBasic>(E_ModuleType.roadBasic)
{
    readonly Dictionary<Vector2Int, LCGridRoadItem> _gridRoadDic = [];
    bool _lastHideRoadBecauseGov;

    public IEnumerable<LCGridRoadItem> pRoadItems => _gridRoadDic.Values;

    bool IsHidden => CityMapConfig.Instance.pBasicConfigVo.pBasicInfo.pRoadNeedGov && !_cityVo.IsHasGov();

    protected override void OnReset()
    {
        base.OnReset();
        _lastHideRoadBecauseGov = false;
    }

    protected override bool NeedsRebuild() => base.NeedsRebuild() || IsHidden != _lastHideRoadBecauseGov;
    // A hidden road is still due.
    protected override bool ClearsOwnFlag => !_lastHideRoadBecauseGov;

    protected override void Rebuild()
    {
        Clear();
        _lastHideRoadBecauseGov = IsHidden;
        if (_cityVo.pPlayerCity) RoadSystem.Instance.ClearWayPoints();
        if (_lastHideRoadBecauseGov) return;
        foreach (var (coord, road) in _cityVo.GetRoadLaneDataDic())
        {
            if (road.pRoadID <= 0 || road.pGridID >= _cityVo.pGridNum) continue;
            if (_cityVo.pPlayerCity) RoadSystem.Instance.AddWayPoints(coord);
            var piece = _gridRoadDic[coord] = Pool.GetGridRoadFromPool();
            piece.SetData(_cityVo, coord, road);
            piece.Node.Active = pIsEnable;
        }
        if (_cityVo.pPlayerCity) RoadSystem.Instance.UpdateRoad();
    }

    protected override void UpdateEnableState()
    {
        foreach (var piece in _gridRoadDic.Values) piece.Node.Active = pIsEnable;
    }

    public override void Clear()
    {
        foreach (var piece in _gridRoadDic.Values) piece.Release();
        _gridRoadDic.Clear();
    }

    public void SetRoadColor(Vector2Int gridCoord, LCGridRoadItem.E_ColorMode mode) => _gridRoadDic.GetValueOrDefault(gridCoord)?.SetColorMode(mode);

    public void ResetAllRoadColor()
    {
        foreach (var piece in _gridRoadDic.Values) piece.SetColorMode(LCGridRoadItem.E_ColorMode.normal);
    }
}
