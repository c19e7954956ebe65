using static Yunfan.Game.NWDefines;
using static Yunfan.Game.NWDefines.E_SpecBuildingSubType;

namespace Yunfan.Game;

/// <summary>A cell of the world map: open water, a reef, somebody's home, or a building.</summary>
public class NWCellVo : MapCellVo
{
    CampMemberAllDataVo _campMemberAllDataVo;

    public NWCellConfigVo GetConfigVo() => (NWCellConfigVo)pConfig;
    public E_MapCellType CellType => (E_MapCellType)pCellType;

    /// <summary>0 for anything but a special building.</summary>
    public E_SpecBuildingSubType Building => CellType == E_MapCellType.specBuilding && pConfig != null ? (E_SpecBuildingSubType)pCellSubType : 0;

    public int pCellBeautyData => GetConfigVo()?.pCellBeautyData ?? -1;
    public bool IsTradeWar => Building is business1 or business2 or business3;
    public bool IsTeamBoss => Building is businessTeam1 or businessTeam2 or businessTeam3;

    /// <summary>Null for a cell without a row.</summary>
    public TableNWPoint Point => pCellID > 0 ? TableDataManager.GetById<TableNWPoint>(pWorldPos, false) : null;

    public override bool IsNeedDraw()
    {
        if (CellType == E_MapCellType.campBuilding) return GetCampMemberAllData() != null;
        if (IsTradeWar) return GetConfigVo().GetNWTradeWarInfo() != null;
        if (IsTeamBoss) return GetConfigVo().GetNWTeamBossInfo() != null;
        return Point != null || pCellBeautyData > 0;
    }

    /// <summary>Who lives here; null for nobody.</summary>
    public CampMemberAllDataVo GetCampMemberAllData()
    {
        if (CellType != E_MapCellType.campBuilding) return null;
        if (_campMemberAllDataVo != null && NWMgr.Instance.pPlayerStayPos) return _campMemberAllDataVo;
        var model = NWorldModel.Instance;
        var member = model.GetSelfWorldPos() == pWorldPos ? model.pSelfAllDataVo : model.GetAllDataByWorldPos(pWorldPos);
        return _campMemberAllDataVo = member?.pWorldPos == pWorldPos ? member : null;
    }
}
