using System.Numerics;

namespace Yunfan.Game;

/// <summary>A march on the map: a straight way from a home to a target and back. It has a line and a ship only while they are in view.</summary>
public class NWLineVo(bool isOwn)
{
    /// <summary>A ship is shown when its middle is this near to the view.</summary>
    const float ShipReach = 3;

    camp_line_data _tempSaveLineData;
    NWMapHelper map;
    NWLineItem _lineItem;

    /// <summary>Seconds in which the ship is shown to cover the whole way.</summary>
    float shownTime;

    public bool pSelfLine => isOwn;
    public long pLineID { get; private set; }
    public Line_State pLineState { get; private set; }
    public int pCampID => _tempSaveLineData.CampId;
    public string OwnerName => _tempSaveLineData.LineData?.MemberInfo.FirstOrDefault()?.Name;
    public TableRoleExpatriate pVehicle { get; private set; }

    /// <summary>The home and the target, also on the way back.</summary>
    public Vector2 pBeginPos { get; private set; }
    public Vector2 pEndPos { get; private set; }
    public Vector2Int pEndCellCoord { get; private set; }

    /// <summary>When the present leg ends, and how many seconds the whole way takes.</summary>
    public float pEndTime { get; private set; }
    public float TotalTime { get; private set; }

    /// <summary>Null out of view.</summary>
    public NWShipItem pShipItem { get; private set; }

    public bool IsEnd => pLineState is Line_State.LineNone or Line_State.LineReward or Line_State.LineRelease;
    public bool IsShowLine(float time) => pLineState is Line_State.LineStart or Line_State.LineBack && time < pEndTime;

    /// <summary>Whether the way leads through a box of cells.</summary>
    public bool IsCrossing(Area cells)
    {
        var (home, target) = (CampLineVo.CellOf(_tempSaveLineData.Startpos), CampLineVo.CellOf(_tempSaveLineData.ToPos));
        return cells.IsCrossedBy(new(home.x, home.y), new(target.x, target.y));
    }

    /// <summary>The ends of the present leg.</summary>
    public (Vector2 From, Vector2 To) Leg => pLineState == Line_State.LineBack ? (pEndPos, pBeginPos) : (pBeginPos, pEndPos);

    public void FullData(camp_line_data data)
    {
        var (home, target) = (CampLineVo.CellOf(data.Startpos), CampLineVo.CellOf(data.ToPos));
        bool isNewLeg = data.LineState != pLineState || target != pEndCellCoord;
        float partOut = IsShowLine(Deadline.Now) && target == pEndCellCoord ? PartDone(Deadline.Now) : 0;
        (_tempSaveLineData, pLineID, pLineState, pEndCellCoord) = (data, data.LineId, data.LineState, target);
        pBeginPos = SeaGridHelper.CellCoordToLocalPosXY(NWConfig.Instance.pCellSize, home);
        pEndPos = SeaGridHelper.CellCoordToLocalPosXY(NWConfig.Instance.pCellSize, target);
        (pEndTime, TotalTime) = (Deadline.In(data.EndTime), Vector2.Distance(home, target) * data.MoveSpeed / 1000);
        pVehicle = TableDataManager.GetById<TableRoleExpatriate>(data.VehicleId, false) ?? TableDataManager.GetById<TableRoleExpatriate>(1);
        if (!isNewLeg) return;

        // A stranger's ship does not appear in mid-sea: it leaves its harbour when it is first heard of, and makes up for the time.
        // One that is called back turns where it is, and is home in time.
        float left = data.EndTime / 1000f;
        shownTime = partOut > 0 ? left / partOut : isOwn || left <= 1 ? TotalTime : MathF.Min(TotalTime, left);
        if (_lineItem) _lineItem.SetData(this);
        if (pShipItem) pShipItem.SetData(map, this);
    }

    public Vector2 CalShipPos(float time)
    {
        if (pLineState is Line_State.LineWait or Line_State.LineFight) return pEndPos;
        if (IsEnd) return pBeginPos;
        return Vector2.Lerp(Leg.From, Leg.To, PartDone(time));
    }

    /// <summary>How much of the present leg lies behind the ship.</summary>
    float PartDone(float time) => shownTime > 0 ? 1 - Math.Clamp((pEndTime - time) / shownTime, 0, 1) : 1;

    public void Tick(NWMapHelper shownMap, Area view, float time)
    {
        map = shownMap;
        var reach = view.Widened(ShipReach);
        if (!IsShowLine(time) || !reach.IsCrossedBy(pBeginPos, pEndPos))
        {
            SaveRes();
            return;
        }
        var settings = NWConfig.Instance.pBasicConfigVo;
        if (_lineItem is null) (_lineItem = map.GetObjFromPool(settings.pRoadLineResID, map.pLineRoot).Get<NWLineItem>()).SetData(this);

        var place = CalShipPos(time);
        if (!reach.Contains(place))
        {
            SaveShip();
            return;
        }
        if (pShipItem is null) (pShipItem = map.GetObjFromPool(settings.pShipUIItemResID, map.pLineRoot).Get<NWShipItem>()).SetData(map, this);
        pShipItem.Tick(place);
    }

    /// <summary>Gives line and ship back to the pool.</summary>
    public void SaveRes()
    {
        SaveShip();
        if (_lineItem is null) return;
        map.SaveObjToPool(_lineItem.Node);
        _lineItem = null;
    }

    void SaveShip()
    {
        if (pShipItem is null) return;
        // The next march that takes this ship must not take the camera along.
        map.pMapDragCtrl.StopFollowing(pShipItem.Node);
        map.SaveObjToPool(pShipItem.Node);
        pShipItem = null;
    }

    public string GetDebugInfo()
    {
        var (data, home) = (_tempSaveLineData, CampLineVo.CellOf(_tempSaveLineData.Startpos));
        return $"线ID【{pLineID}】起点【{home.x}, {home.y}】终点【{pEndCellCoord.x}, {pEndCellCoord.y}】状态【{pLineState}】"
            + $"剩余时间【{data.EndTime / 1000}】单格行走时间【{data.MoveSpeed / 1000}】秒";
    }
}
