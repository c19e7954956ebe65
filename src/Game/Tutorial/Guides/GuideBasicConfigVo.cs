using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>When guides start by themselves, as Guides.xml says. Of two entries for one occasion the first counts.</summary>
public sealed class GuideBasicConfigVo : XmlBasicConfigVo
{
    public sealed record EventTriggerGuideTipInfo(string pEventName, int pGuideID, bool pForce);
    public sealed record SeaUITriggerGuideTipInfo(int pTaskID, bool pIsFinish, int pGuideID, bool pForce);

    public List<ChapterTriggerGuideTipInfo> pChapterTriggerData = [];
    public Dictionary<string, EventTriggerGuideTipInfo> pEventTriggerData = [];
    public List<int> pOnReturnMainUIData = [];
    /// <summary>Guides by the function that opens, and by the level that is reached.</summary>
    public Dictionary<int, int> pOpenFuncTriggerData = [], pLevelUpTriggerData = [];
    public List<SeaUITriggerGuideTipInfo> pSeaUITriggerData = [];
    /// <summary>The guide that explains the sea to somebody who taps its task there.</summary>
    public int pSeaMainClickTask;
    public (float pStayTime, int pGuideID) pStayOnMainCityData;

    public override void FromXml(XElement node_)
    {
        var play = node_?.Element("PlayGuide");
        IEnumerable<XElement> Entries(string kind) => play?.Element(kind)?.Elements("GuideInfo") ?? [];
        Dictionary<int, int> GuidesBy(string kind, string key) =>
            Entries(kind).DistinctBy(entry => entry.Read(key, 0)).ToDictionary(entry => entry.Read(key, 0), GuideOf);

        pChapterTriggerData = [.. Entries("ChapterTrigger").Select(entry => new ChapterTriggerGuideTipInfo(entry))];
        pEventTriggerData = Entries("EventTrigger")
            .Select(entry => new EventTriggerGuideTipInfo(entry.Read("eventName", ""), GuideOf(entry), entry.Read("force", false)))
            .DistinctBy(entry => entry.pEventName).ToDictionary(entry => entry.pEventName);
        pOnReturnMainUIData = [.. Entries("OnReturnMainUI").Select(GuideOf)];
        pOpenFuncTriggerData = GuidesBy("OpenFuncTrigger", "openFuncID");
        pLevelUpTriggerData = GuidesBy("LevelUpTrigger", "levelUp");
        pSeaUITriggerData =
        [
            .. from entry in Entries("SeaUITrigger")
               select new SeaUITriggerGuideTipInfo(entry.Read("taskID", 0), entry.Read("isFinish", false), GuideOf(entry),
                   entry.Read("force", false)),
        ];
        pSeaMainClickTask = GuideOf(play?.Element("SeaMainClickTask"));
        var stay = play?.Element("StayOnMainCity");
        pStayOnMainCityData = (stay.Read("stayTime", 0f), GuideOf(stay));
    }

    static int GuideOf(XElement entry) => entry.Read("guideID", 0);

    /// <summary>Null for a guide that no chapter's task starts.</summary>
    public ChapterTriggerGuideTipInfo GetChapterTrigger(int guideID) => pChapterTriggerData.FindLast(entry => entry.pGuideID == guideID);

    /// <summary>Empty for a guide that no event starts.</summary>
    public string GetGuideEventName(int guideId) => pEventTriggerData.Values.FirstOrDefault(entry => entry.pGuideID == guideId)?.pEventName ?? "";
}

/// <summary>A guide that helps with an open task as soon as the player has what it needs.</summary>
public sealed class ChapterTriggerGuideTipInfo(XElement entry)
{
    public readonly int pTaskID = entry.Read("taskID", 0), pGuideID = entry.Read("guideID", 0);

    bool Is(string flag) => entry.Read(flag, false);
    int Number(string name) => entry.Read(name, 0);

    public bool CheckCondition() =>
        (!Is("checkIsCurrent") || TaskModel.Instance.pCurrentTaskID == pTaskID)
        && (!Is("checkItem") || BagConfig.Instance.GetItemNum(Number("needItemID")) >= Number("needItemNum"))
        && (!Is("checkRide") || RideConfig.Instance.GetRideCount() > 0 == Is("hasRide"))
        && (!Is("checkBuildingByClassify") || LCModel.Instance.IsPlayerBuildingHasBuildingByType(
            (BuildType)Number("needBuildingType"), Number("needBuildingRank"), Is("needClassifyBuildingInBag")))
        && (!Is("checkBuildingByID") || LCModel.Instance.pPlayerCityVo.pBuildings.Any(building =>
            building.pConfigID == Number("needBuildingID")
            && (building.pServerState == LCDefines.E_CityBuildingServerState.inPack || !Is("needIDBuildingInBag"))))
        && (!Is("checkOpenFunc") || OpenFuncSystem.Instance.GetFuncOpen(Number("needOpenFunc")));
}
