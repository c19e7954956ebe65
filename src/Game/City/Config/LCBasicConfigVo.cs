using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// What the city's map is put together from: templates, orders of drawing, colours, times, and the arrival at sea. Lengths in world units,
/// times in seconds, colours as HTML writes them.
/// </summary>
public class LCBasicConfigVo : XmlBasicConfigVo
{
    [XmlValue("Basic")] public BasicInfo pBasicInfo = new();
    [XmlValue("Floor")] public FloorData pFloorData = new();
    [XmlValue("Resources")] public ResourcesInfo pResourcesInfo = new();
    [XmlValue("Border")] public BorderInfo pBorderInfo = new();
    [XmlValue("BuildingCreate")] public BuildingCreateInfo pBuildingCreateInfo = new();
    [XmlValue("Time")] public TimeInfo pTimeInfo = new();
    [XmlValue("SpecialShowTimeCommon")] public SpecialShowTimeCommonInfo pSPShowCommonInfo = new();
    [XmlValue("SpecialShowTimeWithNPC")] public SpecialShowTimeInfo pSPShowWitchNPC = new();
    [XmlValue("SpecialShowTimeNoNPC")] public SpecialShowTimeInfo pSPShowNoNPC = new();
    [XmlValue("SortingOrder")] public SortingOrderInfo pSortInfo = new();
    [XmlValue("OtherCity")] public OtherCityInfo pOtherCityInfo = new();

    public class BasicInfo
    {
        [XmlValue("seaHintDragLen")] public float pSeaHintDragLen;
    }

    public class FloorData
    {
        /// <summary>Drops of this item become floor of the island.</summary>
        [XmlValue("floorItemID")] public int pFloorItemID;
    }

    /// <summary>Templates, as rows of the resource table.</summary>
    public class ResourcesInfo
    {
        [XmlValue("defaultWaterResID")] public int pDefaultWaterResID;
        [XmlValue("cityCtrl")] public int pCityCtrl;
        [XmlValue("cellFloor")] public int pCellFloor;
        [XmlValue("cellBorder")] public int pCellBorder;
        [XmlValue("gridRoad")] public int pGridRoad;
        [XmlValue("buildingBasic")] public int pBuildingBasic;
        [XmlValue("beautyStone")] public int pBeautyStone;
        [XmlValue("cellCollider")] public int pCellCollider;
        [XmlValue("uiJoy")] public int pUIJoy;
        [XmlValue("cellGrid")] public int pCellGrid;
        [XmlValue("buildingBagItem")] public int pBuildingBagItem;
        [XmlValue("buildingCreateItem")] public int pBuildingCreateItem;
        [XmlValue("buildingOtherCitySimpleUIItem")] public int pBuildingOtherCitySimpleUIItem;
        [XmlValue("buildingAnimatorBindItem")] public int pBuildingAnimatorBindItem;
    }

    public class BorderInfo
    {
        [XmlValue("borderTailResID")] public int pBorderTailResID;
        /// <summary>The effect of a border shape is the resource this many above the shape's number.</summary>
        [XmlValue("borderEffectBasicResID")] public int pBorderEffectBasicResID;
        [XmlValue("tailDelayTime")] public float pTailDelayTime;
    }

    public class BuildingCreateInfo
    {
        [XmlValue("Basic/stayTimeCanAutoMoveCamera")] public float pStayTimeCanAutoMoveCamera;
        // Effects; 0 is none.
        [XmlValue("Effect/place")] public int pEffectPlace;
        [XmlValue("Effect/creating")] public int pEffectCreating;
        [XmlValue("Effect/createDone")] public int pEffectCreateDone;
        /// <summary>How far a plot's front lies before the finger, in grids.</summary>
        [XmlValue("GridOffset/offset")] public int pGridOffset;
        [XmlValue("GridColor/normal")] public string pGridColorNormal = "";
        [XmlValue("GridColor/shadow")] public string pGridColorShadow = "";
        [XmlValue("GridColor/road")] public string pGridColorRoad = "";
        [XmlValue("GridColor/building")] public string pGridColorBuilding = "";
        [XmlValue("GridColor/occupy")] public string pGridColorOccupy = "";
        [XmlValue("GridColor/ok")] public string pGridColorOK = "";
        [XmlValue("ImgColor/normal")] public string pImgColorNormal = "";
        [XmlValue("ImgColor/cant")] public string pImgColorCant = "";
        [XmlValue("ImgColor/switch")] public string pImgColorSwitch = "";
    }

    public class TimeInfo
    {
        [XmlValue("Building/longPressTime")] public float pBuildingLongPressTime;
    }

    public class SpecialShowTimeCommonInfo
    {
        [XmlValue("hasGuideDelayPlayUITime")] public float pHasGuideDelayPlayUITime;
        [XmlValue("weatherUIBeginTimeAfterUI")] public float pWeatherUIBeginTimeAfterUI;
        [XmlValue("weatherUIAutoCloseTime")] public float pWeatherUIAutoCloseTime;
    }

    /// <summary>How the island arrives at sea: where camera, city and other islands begin, and when they move.</summary>
    public class SpecialShowTimeInfo
    {
        [XmlValue("totalTime")] public float pTotalTime;
        [XmlValue("Camera/initPos")] public Vector3 pCameraInitPos;
        [XmlValue("Camera/initZoom")] public float pCameraInitZoom;
        [XmlValue("Camera/beginTime")] public float pCameraBeginTime;
        [XmlValue("Camera/dstZoom")] public float pCameraDstZoom;
        [XmlValue("Camera/zoomTime")] public float pCameraZoomTime;
        [XmlValue("PlayerIsland/initPos")] public Vector3 pPlayerIslandInitPos;
        [XmlValue("PlayerIsland/dstPos")] public Vector3 pPlayerIslandDstPos;
        [XmlValue("PlayerIsland/beginTime")] public float pPlayerIslandBeginTime;
        [XmlValue("PlayerIsland/moveTime")] public float pPlayerIslandMoveTime;
        [XmlValue("UI/titleBeginTime")] public float pUITitleBeginTime;
        [XmlValue("NPCIsland/moveDis")] public float pNPCIslandMoveDis;
        [XmlValue("NPCIsland/beginTime")] public float pNPCIslandBeginTime;
        [XmlValue("NPCIsland/moveTime")] public float pNPCIslandMoveTime;
    }

    /// <summary>A city has an order of its own; each kind of thing on it adds its offset.</summary>
    public class SortingOrderInfo
    {
        [XmlValue("Basic/sortingLayerName")] public string pBasicSortingLayerName = "";
        [XmlValue("Basic/sortingOrder")] public int pBasicSortingOrder;
        [XmlValue("BuildingCreate/place")] public int pBuildingCreatePlaceEffect;
        [XmlValue("BuildingCreate/creatingEffect")] public int pBuildingCreateCreatingEffect;
        [XmlValue("BuildingCreate/createDoneEffect")] public int pBuildingCreateCreateDoneEffect;
        [XmlValue("Canvas/sortingLayerName")] public string pCanvasSortingLayerName = "";
        [XmlValue("Canvas/sortingOrder")] public int pCanvasSortingOrder;
        [XmlValue("Cell/floor")] public int pCellFloor;
        [XmlValue("Cell/debugInfo")] public int pCellDebugInfo;
        [XmlValue("Road/basic")] public int pRoadBasic;
        [XmlValue("Building/basic")] public int pBuildingBasic;
        [XmlValue("Building/createGrid")] public int pBuildingCreateGrid;
        [XmlValue("Building/createItem")] public int pBuildingCreateItem;
        [XmlValue("Border/basic")] public int pBorderBasic;
        [XmlValue("Border/effect")] public int pBorderEffect;
        [XmlValue("Border/tail")] public int pBorderTail;
        [XmlValue("Portal/portal")] public int pPortalPortal;
        [XmlValue("Portal/bomb")] public int pPortalBomb;
    }

    public class OtherCityInfo
    {
        [XmlValue("requestCD")] public float pRequestCD;
        [XmlValue("lifeTime")] public float pLifeTime;
        [XmlValue("nwScale")] public float pNWScale;
    }
}
