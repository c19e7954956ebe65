using System.Numerics;

namespace Yunfan.Game;

/// <summary>The world map's file and its settings.</summary>
public class NWConfig : Proxy<NWConfig>
{
    /// <summary>Null when the file is missing: then no world is built.</summary>
    public NWMapConfigVo pWorldMapConfig { get; set; }
    public NWBasicConfigVo pBasicConfigVo { get; } = new();
    public Vector2 pCellSize => pWorldMapConfig?.pCellSize ?? default;

    public override void OnInit()
    {
        pWorldMapConfig = NWEditorCtrl.LoadMap(NWDefines.WORLD_MAP_NAME);
        XmlConfigHelper.LoadXml(RES_ID_NWORLD_BASIC_CONFIG, pBasicConfigVo);
    }

    /// <summary>The next world is built from it. When its file is missing, the map stays as it is.</summary>
    public void LoadTestMap2() => pWorldMapConfig = NWEditorCtrl.LoadMap(NWDefines.WORLD_MAP_HOME_ISLAND_NAME) ?? pWorldMapConfig;
}

public class NWBasicConfigVo : MapXml
{
    [XmlValue("Basic/ResID/roadLine")] public int pRoadLineResID;
    [XmlValue("Basic/ResID/shipUIItem")] public int pShipUIItemResID;
    [XmlValue("Sort/Line")] public readonly SortLineInfo pSortLineInfo = new();
    [XmlValue("Sort/Island/cellFloor")] public int pSortIslandCellFloor;

    /// <summary>The server is asked for so many rect coordinates more than the view on each side, and again after so many seconds.</summary>
    [XmlValue("Server/Request/extraCell")] public int pExtraCell;
    [XmlValue("Server/Request/driveCD")] public int pDriveCD;

    [XmlValue("Cell/ResID/homeIndicator")] public int pHomeIndicator;
    [XmlValue("Cell/Fight")] public readonly CellFightInfo pCellFightInfo = new();
    [XmlValue("Cell/UI/homeLabel")] public string pHomeLabel = "";

    /// <summary>The place of a member who has none of his own.</summary>
    [XmlValue("Camp/Basic/outRankID")] public int pOutRankID;
    [XmlValue("Island/ResID/island")] public int pIslandResID;

    public class SortLineInfo
    {
        [XmlValue("line")] public int pLine;
        [XmlValue("ship")] public int pShip;
        [XmlValue("shipEffect")] public int pShipEffect;
    }

    /// <summary>Effects on the target of the player's own march.</summary>
    public class CellFightInfo
    {
        [XmlValue("goldRes")] public int pGoldRes;
        [XmlValue("oilRes")] public int pOilRes;
        [XmlValue("ironRes")] public int pIronRes;
        [XmlValue("fightRes")] public int pFightRes;
        [XmlValue("collectRes")] public int pCollectRes;
    }
}
