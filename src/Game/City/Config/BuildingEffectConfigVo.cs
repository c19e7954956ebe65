using System.Numerics;
using static Yunfan.Game.LCMgr;

namespace Yunfan.Game;

/// <summary>An effect that a building carries, and the stages in which it shows.</summary>
public class BuildingEffectConfigVo(TableBuildingEffect row)
{
    readonly Vector2 _pos = row.pos is [var x, var y] ? new(x, y) : default;

    public int GetID() => row.id;
    public int GetResID() => row.resID;
    public int GetBasicPosType() => row.basicPosType;
    public Vector2 GetPos() => _pos;
    public float GetScale() => row.scale;
    public int GetSortingOrder() => row.sortingOrder;
    public bool IsJustShowWhenFocusMainUI() => row.justShowWhenFocusMainUI;

    public bool IsCanShow(E_LCStage stage) => stage switch
    {
        E_LCStage.mainCity => row.isLCStageMainCity,
        E_LCStage.buildingBag => row.isLCStageBuildingBag,
        E_LCStage.buildingMove => row.isLCStageBuildingMove,
        _ => false,
    };
}
