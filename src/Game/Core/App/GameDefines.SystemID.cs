namespace Yunfan.Game;

public static partial class GameDefines
{
    /// <summary>The systems that switch verbose logs and hold or release shared settings, such as the city's enable tokens.</summary>
    public enum E_SystemID
    {
        Guide = 1, MainUI, PersonUI, RideUI, WorldMapUI, UnionUI, ButtonScaler, BuildingEditorUI, BuildingCursor, BuildingLevelUp,
        BuildingStarUp, BuildingReBuild, PanelStoryDialog, MainUILunPan, Visit, WorldBossUI, MarketUI, Task, DailyTask, MainTaskTracking,
        NWorld, NWorld_Farm, NWorld_FarmWar, NWorld_DebugTest, SeaIsland, SeaIsland_SeaMainUI, SeaIsland_showTime, SeaIsland_bossIncoming,
        SeaIsland_Bounce, SeaIsland_Bomb, SeaIsland_WorldMap, SeaChapterMarchUI, SeaIslandNPCPos, LCStage, LCMgr, LCModule_buildingCreate,
        LCModule_moveEngine, LCModule_roadEdit, LCStage_Bomb, LCStage_Absorb, LCStage_OtherCity, LCBuildingBag, LCBuildingMove, Refugee,
        PersonValue, EarnMoney, MatchThree, MatchThree_Fly, MatchThree_Action, MatchThree_PassiveSkill, MatchThree_Skill,
        MatchThree_AboutCreate, MatchThree_AboutRelease, MatchThree_BossShowTime, MatchThree_Damage, MatchThree_DamageStorage,
        MatchThree_EntityStats, MatchThree_Stone, MatchThree_VerboseObjectPool, MatchThree_BanFullRageActionLog, Ladder, MiscStarsAnim,
        ProtocHandler, CityDrag, NWMapDragCtrl, SCMapDragCtrl, MapDragCtrl_default, MapDragCtrl_calRatio, MapDragCtrl_zoom,
        PromotedMapDragCtrl, Activity, Bag, TopMoneyShortCutBar, Sound, RLM_DragCtrl, ToastTipVerbose, NetworkSocket, HPChange, Effect,
        Prefs, OnLineReward, Loot, MainCityStage, GM, FuBen, UIPageMutexed, KillsCity, TableDataCheck,
        COUNT,
    }
}
