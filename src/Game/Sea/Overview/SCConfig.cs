using System.Numerics;

namespace Yunfan.Game;

public static class SCDefines
{
    public const string WORLD_MAP_NAME = "chapterMap";

    public static readonly string[] MAP_CELL_TYPE_NAME_LIST = ["无", "关卡章节", "装饰", "首领", "事件"];

    /// <summary>The id of a chapter's cell is the chapter; that of a boss's or an event's is what fog events name as their place.</summary>
    public enum E_MapCellType { blank, chapter, decorate, BOSS, Event }

    public static int ChapterPoint(int chapter) => WorldRules.PointId((int)E_MapCellType.chapter, 0, chapter);
    public static int BossPoint(int boss) => WorldRules.PointId((int)E_MapCellType.BOSS, 1, boss);
}

/// <summary>The overview's map file, and the settings of all pages that show chapters.</summary>
public class SCConfig : Proxy<SCConfig>
{
    /// <summary>Null when the file is missing: then no map is built.</summary>
    public SCMapConfigVo pWorldMapConfig { get; set; }
    public SCBasicConfigVo pBasicConfigVo { get; } = new();

    public override void OnInit()
    {
        pWorldMapConfig = SCEditorCtrl.LoadMap(SCDefines.WORLD_MAP_NAME);
        XmlConfigHelper.LoadXml(RES_ID_SCORLD_BASIC_CONFIG, pBasicConfigVo);
    }
}

public class SCBasicConfigVo : MapXml
{
    [XmlValue("MainUI/rankListDefaultExpand")] public bool pRankListDefaultExpand;
    [XmlValue("Progress/seaUIProgressItemResID")] public int pSeaUIProgressItemResID;
    [XmlValue("Progress/seaChapterProgressItemResID")] public int pSeaChapterProgressItemResID;
    [XmlValue("Special/Overview")] public readonly SpecialOverviewInfo pSPOverviewInfo = new();

    /// <summary>The flight over the map, on the way into just this chapter. Task 0 is any.</summary>
    public class SpecialOverviewInfo
    {
        [XmlValue("taskID")] public int pTaskID;
        [XmlValue("chapterID")] public int pChapterID;
        [XmlValue("finishCount")] public int pFinishCount;
        [XmlValue("maxZoom")] public float pMaxZoom;
        [XmlValue("cameraPos")] public Vector3 pCameraPos;
        [XmlValue("chapterIslandShowTime")] public float pChapterIslandShowTime;
        [XmlValue("storyID")] public int pStoryID;
        [XmlValue("zoomInTime")] public float pZoomInTime;
    }
}

public class SCMapConfigVo(string name, MapAsset asset) : MapConfig<SCCellConfigVo>(name, asset);

public class SCCellConfigVo : MapCell
{
    /// <summary>Only an event belongs to a chapter.</summary>
    public int GetBindingChapter() => pCellType == (int)SCDefines.E_MapCellType.Event ? pExtra : 0;
}

/// <summary>Loads chapter maps. Each call reads the file anew; null for a file that is missing.</summary>
public partial class SCEditorCtrl
{
    public const string DATA_PATH = "ScriptableObject/SeaChapter/";

    public static MapAsset LoadMapSo(string name) => MapAsset.Load<MapAsset>($"{DATA_PATH}{name}.asset");
    public static SCMapConfigVo LoadMap(string name) => LoadMap(name, LoadMapSo(name));
    public static SCMapConfigVo LoadMap(string name, MapAsset asset) => asset == null ? null : new(name, asset);
}
