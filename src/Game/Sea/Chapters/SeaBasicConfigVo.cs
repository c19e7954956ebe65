using System.Numerics;
using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>How the sea feels: ranges, speeds, times and templates. Lengths in world units, ranges as (left, right, bottom, top).</summary>
public class SeaBasicConfigVo : XmlBasicConfigVo
{
    [XmlValue("Resources")] public ResourcesInfo pResourcesInfo = new();
    [XmlValue("SortingOrder")] public SortingOrderInfo pSortingOrderInfo = new();
    [XmlValue("Time")] public TimeInfo pTimeInfo = new();
    [XmlValue("Distance")] public DistanceInfo pDistanceInfo = new();
    [XmlValue("UIJoy")] public UIJoyInfo pUIJoyInfo = new();
    [XmlValue("PlayerIsland")] public IslandInfo pPlayerIslandInfo = new();
    [XmlValue("NPCIsland")] public IslandInfo pNPCIslandInfo = new();
    [XmlValue("Sea/Basic")] public SeaBasicInfo pSeaBasicInfo = new();
    [XmlValue("Sea/Range")] public SeaRangeInfo pSeaRangeInfo = new();
    [XmlValue("Sea/Boss")] public SeaBossInfo pSeaBossInfo = new();
    [XmlValue("Sea/Bounce")] public BounceInfo pBounceInfo = new();
    [XmlValue("Sea/Bomb/Basic")] public SeaBombBasicInfo pSeaBombBasicInfo = new();
    [XmlValue("Sea/Absorb/Shake")] public SeaAbsorbShakeInfo pSeaAbsorbShakeInfo = new();
    [XmlValue("Sea/Absorb/Floor")] public SeaAbsorbFloorInfo pSeaAbsorbFloorInfo = new();
    [XmlValue("Chapter/Res")] public ChapterResInfo pChapterResInfo = new();
    [XmlValue("Chapter/EnvCloud")] public ChapterEnvCloudInfo pChapterEnvCloudInfo = new();
    [XmlValue("Effect")] public EffectInfo pEffectInfo = new();
    [XmlValue("Indicator")] public IndicatorInfo pIndicatorInfo = new();
    [XmlValue("MiniMap")] public MiniMapInfo pMiniMapInfo = new();

    public override void FromXml(XElement node_)
    {
        base.FromXml(node_);
        var places = node_.Element("NPCIsland")?.Elements("IslandPos") ?? [];
        pNPCIslandInfo.pIslandPosInfoList = [.. places.Select(static place => place.Read("pos", Vector2.Zero))];
    }

    public class ResourcesInfo
    {
        [XmlValue("Portal/portal")] public int pPortalPortal;
        [XmlValue("Portal/bomb")] public int pPortalBomb;
        [XmlValue("Island/keeper")] public int pIslandKeeper;
    }

    public class SortingOrderInfo
    {
        [XmlValue("Cell/road")] public int pCellRoad;
        [XmlValue("Cell/building")] public int pCellBuilding;
        [XmlValue("Effect/bombWater")] public int pEffectBombWater;
        [XmlValue("Effect/absorbWater")] public int pEffectAbsorbWater;
    }

    public class TimeInfo
    {
        [XmlValue("Portal/entryTime")] public float pPortalEntryTime;
        [XmlValue("Portal/bombTime")] public float pPortalBombTime;
    }

    public class DistanceInfo
    {
        /// <summary>The portal draws the player's island in from this far.</summary>
        [XmlValue("Portal/effectDis")] public float pPortalEffectDis;
    }

    public class UIJoyInfo
    {
        [XmlValue("curveID")] public int pCurveID;
    }

    public class IslandInfo
    {
        [XmlValue("Basic")] public IslandBasicInfo pBasicInfo = new();
        [XmlValue("Engine")] public SeaIslandEngine.EngineInfo pEngineInfo = new();
        /// <summary>Where the first chapter's islands lie.</summary>
        public List<Vector2> pIslandPosInfoList = [];
    }

    public class IslandBasicInfo
    {
        [XmlValue("cellResID")] public int pCellResID;
        [XmlValue("cellSize")] public Vector2 pCellSize;
        /// <summary>Open water that islands placed at random keep between each other.</summary>
        [XmlValue("clearance")] public Vector2 pClearance;
    }

    public class SeaBasicInfo
    {
        [XmlValue("spAwardExceptItemID")] public int pSPAwardExceptItemID;
    }

    public class SeaRangeInfo
    {
        [XmlValue("maxMapRange")] public Vector4 pMaxMapRange;
        [XmlValue("bossGenRange")] public Vector4 pBossGenRange;
        [XmlValue("islandGenRange")] public Vector4 pIslandGenRange;
        [XmlValue("middleBanRanage")] public Vector4 pMiddleBanRange;
    }

    public class SeaBossInfo
    {
        [XmlValue("showBossInComingChapter")] public int pShowBossInComingChapter;
        [XmlValue("showBossButtonChapter")] public int pShowBossButtonChapter;
        /// <summary>Where the boss turns up, seen from the player's island; and from how far away he is fetched there when called.</summary>
        [XmlValue("refreshRelativePos")] public Vector2 pRefreshRelativePos;
        [XmlValue("willRefreshPosDis")] public float pWillRefreshPosDis;
        [XmlValue("warningBlockUITime")] public float pWarningBlockUITime;
        [XmlValue("autoShowUIDelayTime")] public float pAutoShowUIDelayTime;
        [XmlValue("autoShowUICloseTime")] public float pAutoShowUICloseTime;
    }

    public class BounceInfo
    {
        /// <summary>How long a player who cannot move waits for the server's answer to a collision.</summary>
        [XmlValue("waitingServerTime")] public float pWaitingServerTime;
        [XmlValue("Floor")] public OneBounceInfo pFloorInfo = new();
        [XmlValue("Building")] public OneBounceInfo pBuildingInfo = new();
    }

    /// <summary>One hop: its height, and the moments at which it begins, is at the top, and is over.</summary>
    public class OneBounceInfo
    {
        [XmlValue("height")] public float pHeight;
        [XmlValue("timeLineReady")] public float pTimeLineReady;
        [XmlValue("timeLineUp")] public float pTimeLineUp;
        [XmlValue("timeLineDown")] public float pTimeLineDown;
    }

    public class SeaBombBasicInfo
    {
        /// <summary>How much later than the first cell the farthest one starts.</summary>
        [XmlValue("windTotalTime")] public float pWindTotalTime;
        [XmlValue("jumpTotalTime")] public float pJumpTotalTime;
        [XmlValue("upStrength")] public float pUpStrength;
        [XmlValue("fadeTime")] public float pFadeTime;
        /// <summary>The pause after the last cell has landed.</summary>
        [XmlValue("freezeTime")] public float pFreezeTime;
    }

    public class SeaAbsorbShakeInfo
    {
        [XmlValue("dis")] public float pDis;
        [XmlValue("time")] public float pTime;
    }

    public class SeaAbsorbFloorInfo
    {
        [XmlValue("aroundSpeed")] public float pAroundSpeed;
        [XmlValue("strikeAngle")] public float pStrikeAngle;
        [XmlValue("strikeSpeed")] public float pStrikeSpeed;
    }

    public class ChapterResInfo
    {
        [XmlValue("bgLoop")] public int pBgLoop;
        [XmlValue("marchItem")] public int pMarchItem;
        [XmlValue("worldMapChapterItem")] public int pWorldMapChapterItem;
    }

    public class ChapterEnvCloudInfo
    {
        [XmlValue("timeRange")] public Vector2 pTimeRange;
        [XmlValue("minCloudPicID")] public int pMinCloudPicID;
        [XmlValue("maxCloudPicID")] public int pMaxCloudPicID;
    }

    public class EffectInfo
    {
        [XmlValue("Bomb/blastEffect")] public int pBombBlastEffect;
        [XmlValue("Bomb/waterEffect")] public int pBombWaterEffect;
        /// <summary>The splash begins so many seconds before a cell lands; below 0 there is no splash.</summary>
        [XmlValue("Bomb/timeOffset")] public int pBombTimeOffset;
        [XmlValue("Absorb/waterEffect")] public int pAbsorbWaterEffect;
    }

    public class IndicatorInfo
    {
        /// <summary>How far the pointer stays from the screen's edges, in units of the interface.</summary>
        [XmlValue("margin")] public Vector4 pMargin;
    }

    public class MiniMapInfo
    {
        [XmlValue("itemResID")] public int pItemResID;
    }
}

/// <summary>Fixed places of islands, one list for each entry of the file.</summary>
public class SeaNPCIslandPosBasicConfigVo : XmlBasicConfigVo
{
    List<List<Vector2>> _posDataList = [];

    public override void FromXml(XElement node_) => _posDataList =
        [.. node_.Elements("Island").Select(static island => island.Elements("Pos").Select(static p => p.Read("pos", Vector2.Zero)).ToList())];

    public int GetPosDataCount() => _posDataList.Count;
    public IReadOnlyList<Vector2> GetPosData(int index) => _posDataList.ElementAtOrDefault(index);
}
