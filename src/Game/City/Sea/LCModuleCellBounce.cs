using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>After a collision a wave runs through the island: row after row, its cells hop with all that stands on them.</summary>
public class LCModuleCellBounce() : LCModule<LCModuleCellBounce>(E_ModuleType.cellBounce)
{
    /// <summary>Seconds from row to row, and after the last one until the island may move again.</summary>
    const float RowInterval = .05f, EndPause = .2f;

    readonly Dictionary<Vector2Int, LCCellItemBounceHelper> _cellTileDic = [];
    float _localTime, _lockTime;
    bool _willUpdateCity;

    public bool pBouncePlaying => _cellTileDic.Count > 0;

    /// <summary>The city is rebuilt as soon as the wave is over.</summary>
    public void WillUpdateCity() => _willUpdateCity = true;

    protected override void Rebuild() => ResetAllToNormal();

    public override void Clear()
    {
        ResetAllToNormal();
        _willUpdateCity = false;
    }

    public void ResetAllToNormal()
    {
        foreach (var cell in _cellTileDic.Values) cell.ResetStageToNormal();
        _cellTileDic.Clear();
        pCityCtrl.RemoveMoveEngineEnableSetting(E_SystemID.SeaIsland_Bounce);
    }

    /// <summary>The wave runs in the direction of the blow.</summary>
    public void PlayBounce(Vector2 direction)
    {
        ResetAllToNormal();
        // A new building may still be dropping: its place now is not the one to come back to.
        Sibling<LCModuleBuildingAnimator>()?.Clear();
        CollectCells();
        var rows = _cellTileDic.GroupBy(cell => RowOf(cell.Key, direction), static cell => cell.Value).OrderBy(static row => row.Key).ToList();
        for (int i = 0; i < rows.Count; i++)
            foreach (var cell in rows[i]) cell.pDelay = i * RowInterval;
        (_localTime, _lockTime) = (0, rows.Count * RowInterval + EndPause);
        if (pBouncePlaying) pCityCtrl.SetMoveEngineEnableSetting(E_SystemID.SeaIsland_Bounce, false);
    }

    /// <summary>Rows lie across the nearest of eight directions: along the screen's axes, or along the grid's. Lower numbers hop first.</summary>
    internal static int RowOf(Vector2Int cell, Vector2 direction)
    {
        var rect = SeaGridHelper.CellToRectCoord(cell);
        int eighth = (int)MathF.Floor(MathF.Atan2(direction.Y, direction.X) / (MathF.PI / 4) + 8.5f) % 8;
        int along = (eighth % 4) switch { 0 => rect.x, 1 => cell.x, 2 => rect.y, _ => cell.y };
        return eighth < 4 ? along : -along;
    }

    void CollectCells()
    {
        foreach (var tile in Sibling<LCModuleCellFloor>()?.GetCellFloorList() ?? []) At(tile.pCellCoord).AddFloorTransform(tile.pTsfFloor);
        foreach (var piece in pCityCtrl.GetShore()) At(piece.pCellCoord).AddFloorTransform(piece.pTsfBorder);
        foreach (var road in Sibling<LCModuleRoadBasic>()?.pRoadItems ?? []) At(road.pCellCoord).AddBuildingTransform(road.pTsfSpriteRoad);
        foreach (var stone in Sibling<LCModuleBeautyStoneBasic>()?.pItems ?? []) At(stone.pCellCoord).AddBuildingTransform(stone.pTsfBeauty);
        if (Sibling<LCModuleBuildingBasic>() is { } buildings)
            foreach (var building in buildings.pBuildingItemDic.Values.Append(buildings.pFakeGovItem).Where(static item => item))
                At(building.pCellCoord).AddBuildingTransform(building.pTsfBuilding);
        foreach (var cell in Sibling<LCModuleSeaNPCIsland>()?.GetCellItemList() ?? [])
        {
            At(cell.pCellCoord).AddFloorTransform(cell.pTsfSpriteFloor);
            At(cell.pCellCoord).AddBuildingTransform(cell._tsfBuildingRoot);
        }

        LCCellItemBounceHelper At(Vector2Int coord) => _cellTileDic.TryGetValue(coord, out var cell) ? cell : _cellTileDic[coord] = new();
    }

    public override void Tick(float time, float dt)
    {
        if (pBouncePlaying) StepWave(dt);
        if (pBouncePlaying || !_willUpdateCity) return;
        _willUpdateCity = false;
        LCMgr.Instance.TestUpdateMainCity();
    }

    void StepWave(float dt)
    {
        _localTime += dt;
        bool moving = false;
        foreach (var cell in _cellTileDic.Values) moving |= cell.ShowAt(_localTime);
        if (!moving && _localTime >= _lockTime) ResetAllToNormal();
    }
}

/// <summary>The hop of one cell: its floor rises a little, and what stands on it some more.</summary>
public sealed class LCCellItemBounceHelper
{
    readonly List<(Node Node, Vector3 Home, SeaBasicConfigVo.OneBounceInfo Hop)> _parts = [];

    /// <summary>How long after the wave's start its turn comes.</summary>
    public float pDelay { get; set; }

    public void AddFloorTransform(Node node) => _parts.Add((node, node.LocalPosition, SeaConfig.Basic.pBounceInfo.pFloorInfo));
    public void AddBuildingTransform(Node node) => _parts.Add((node, node.LocalPosition, SeaConfig.Basic.pBounceInfo.pBuildingInfo));

    /// <summary>False once everything is down again.</summary>
    public bool ShowAt(float waveTime)
    {
        bool moving = false;
        foreach (var (node, rest, hop) in _parts)
        {
            node.LocalPosition = rest with { Y = rest.Y + HeightAt(hop, waveTime - pDelay) };
            moving |= waveTime - pDelay < hop.pTimeLineDown;
        }
        return moving;
    }

    /// <summary>Evenly up, and down faster and faster.</summary>
    internal static float HeightAt(SeaBasicConfigVo.OneBounceInfo hop, float time)
    {
        if (time <= hop.pTimeLineReady || time >= hop.pTimeLineDown) return 0;
        if (time < hop.pTimeLineUp) return hop.pHeight * (time - hop.pTimeLineReady) / (hop.pTimeLineUp - hop.pTimeLineReady);
        return hop.pHeight * MathF.Cos((time - hop.pTimeLineUp) / (hop.pTimeLineDown - hop.pTimeLineUp) * MathF.PI / 2);
    }

    public void ResetStageToNormal()
    {
        foreach (var (node, rest, _) in _parts) node.LocalPosition = rest;
    }
}
