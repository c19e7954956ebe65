using static Yunfan.Game.GuideDefines;
using static Yunfan.Game.GuideDefines.E_EventTriggerGuideId;

namespace Yunfan.Game;

public static class GuideDefines
{
    /// <summary>Guides that wait for the end of the main line, and then for their occasion.</summary>
    public enum E_EventTriggerGuideId
    {
        SPGuide_BEGIN = 4001, Person_FirstUR = 4001, Person_FirstRebirth, LifeTree_Build, LifeTree_PosUp, Person_Equip, Ride_Build, Ride_CreateCar,
        Person_EquipCar, Waitan_PvpArena, MileStone, OnlineReward, CityHall_Revenue, ActivityGIftList2022_Build, Person_Resolve, CityStudy, KillsCity,
        WorldBoss, PersonalBoss, CityHall_LevelUp3, SPGuide_END,
    }
}

// The guides that wait for an occasion. Each is over for good once the player has done what it teaches, with or without it.
public partial class GuideManager
{
    const float PatienceWithMissing = 10;

    /// <summary>The guides that a building makes needless, by its id.</summary>
    public static readonly Dictionary<int, int> BuildTriggers = new() { [BuildingID_206] = (int)Ride_Build, [BuildingID_204] = (int)LifeTree_Build };

    /// <summary>The city hall is about to reach its third level.</summary>
    public const int SecondHallLevel = (int)CityHall_LevelUp3;

    bool isAskingForPlace;

    static PersonModel Heroes => PersonModel.Instance;

    static bool IsEventTriggerGuide(int id) => id is >= (int)SPGuide_BEGIN and < (int)SPGuide_END;
    public static bool IsEventTriggerGuideSaved(int id) => SettingProxy.Instance.GetSettingToInt(SettingProxy.SettingEnum.ConditionGuide, id) >= 1;

    public void SaveEventTriggerGuide(int eventTriggerGuideId)
    {
        if (!IsEventTriggerGuideSaved(eventTriggerGuideId))
            SettingProxy.Instance.SendSetting(SettingProxy.SettingEnum.ConditionGuide, eventTriggerGuideId, "1");
    }

    /// <summary>Raises the guide's event, which starts it, if its occasion has come.</summary>
    public bool TriggerEventTriggerGuide(int eventTriggerGuideId)
    {
        if (!TaskModel.Instance.MainTaskEnd || LoginModel.Instance.pLoginGameState == 0) return false;
        string name = GuideTaskModel.Instance.pBasicConfigVo.GetGuideEventName(eventTriggerGuideId);
        if (name == "" || !CheckEventTriggerGuideState(eventTriggerGuideId)) return false;
        EventManager.TriggerEvent(new EventId(name));
        return true;
    }

    public bool CheckEventTriggerGuideState(int id)
    {
        int running = GetDoingGuideID();
        bool isBusy = IsEventTriggerGuide(running) && !IsEventTriggerGuideSaved(running) && GetMissingTime() < PatienceWithMissing;
        return !IsEventTriggerGuideSaved(id) && id != running && !isBusy && CanBegin(id) && IsOccasion((E_EventTriggerGuideId)id);
    }

    /// <summary>What he has broken off comes again after the next login. Until then it must not hold up those behind it.</summary>
    static bool CanBegin(int id) => GuideConfig.Instance.GetGuideHelp(id) is { pVirgin: true, IsDone: false };

    bool IsOccasion(E_EventTriggerGuideId guide) => guide switch
    {
        Person_FirstUR => !Heroes.IsHasFightUrPerson() && Heroes.IsHasUnfightURPerson(),
        Person_FirstRebirth => Heroes.GetPerson(Heroes.pLastRemoveFight30PersonObjID)?.level >= PersonFightItem.WorthARebirth,
        LifeTree_Build => CanBuildFirst(BuildingID_204),
        LifeTree_PosUp => Has(BuildingID_204) && Heroes.GetCanAddLifeTreePersonList().Count > 0
            && LifeTreeModel.Instance.posInfoLis is [] or [{ waiterObjid: 0 }, ..],
        Person_Equip => Heroes.GetMaxPersonLevel() >= TableConfig.PersonEquip2022UnLockLevel
            && Heroes.personInfoDic.Values.Any(hero => Heroes.BetterGear(hero).Count > 0),
        Ride_Build => CanBuildFirst(BuildingID_206),
        Ride_CreateCar => Has(BuildingID_206),
        Person_EquipCar => Has(BuildingID_206) && RideConfig.Instance.GetRideCount() > 0
            && Heroes.GetMaxPersonLevel() >= TableDataManager.GetById<TableOpenFunc>((int)TableOpenFuncEnum.Carbarn).personLevel,
        Waitan_PvpArena => AreOpen(TableOpenFuncEnum.FuBen, TableOpenFuncEnum.PvpArena),
        MileStone => AreOpen(TableOpenFuncEnum.TaskActive) && MileStoneModel.Instance.GetRedPointType() != 0,
        OnlineReward => AreOpen(TableOpenFuncEnum.OnLineReward) && !OnLineRewardSystem.Instance.IsGetRewardAllOver(),
        CityHall_Revenue => AreOpen(TableOpenFuncEnum.SeaChapterRevenue),
        ActivityGIftList2022_Build => CanBuildFirst(BuildingID_203),
        Person_Resolve => Heroes.GetAllPersonCount() >= 30 && Heroes.personInfoDic.Values.Count(hero => hero.tabPerson.personAptitude < 4) >= 15
            && Heroes.HasHeroToDismiss,
        CityStudy => AreOpen(TableOpenFuncEnum.FuBen, TableOpenFuncEnum.CityCollege),
        KillsCity => AreOpen(TableOpenFuncEnum.FuBen, TableOpenFuncEnum.KillsCity) && KillsCityModel.Instance.Single_CurId < 1
            && Heroes.GetMaxPersonLevel() >= TableDataManager.GetAll<TableKillsCitySingle>()[0].needPersonLevel,
        WorldBoss => AreOpen(TableOpenFuncEnum.FuBen, TableOpenFuncEnum.WorldBoss),
        PersonalBoss => AreOpen(TableOpenFuncEnum.FuBen, TableOpenFuncEnum.SoloBoss)
            && UserDataModel.Instance.Level >= TableDataManager.GetAll<TablePersonalBoss>()[0].needCityLevel,
        CityHall_LevelUp3 => CityClimbTowerModel.Instance.layerId >= 4 && LCModel.Instance.CityHallLevel == 2,
        _ => false,
    };

    static bool AreOpen(params TableOpenFuncEnum[] functions) => functions.All(OpenFuncSystem.Instance.GetFuncOpen);
    static bool Has(int building) => LCModel.Instance.GetPlayerFirstBuildingByBuildingID(building, bIncludeCreating: true) != null;

    /// <summary>The city has none yet, may build one, and has room for it.</summary>
    bool CanBuildFirst(int building)
    {
        if (isAskingForPlace || Has(building) || !LCModel.Instance.IsCanBuildById(building)) return false;
        var trial = LCCityBuildingVo.Get();
        isAskingForPlace = true;      // filling the record asks for this very guide
        trial.FullData(building);
        isAskingForPlace = false;
        bool fits = trial.pGridID >= 0;
        trial.Release();
        return fits;
    }
}
