namespace Yunfan.Game;

public partial class JumpManager
{
    /// <summary>Where a jump leads. Tables name these numbers.</summary>
    public enum E_JumpType
    {
        RichManEnterUI = 17, MainUI = 100, MainUIBuildingType_All = 101, MainUIBuildingType_BEGIN = 110, MainUIBuildingType_END = 150,
        MainUIEND = 151,
        PersonUI = 200, PersonMapUI = 201, PersonEquipUpLevel = 202, SeaUI = 300, SeaUISeaChapterRevenueUI = 301, SeaRover = 302,
        RideUI_Produce = 401, RideUI_HeCheng = 402, RideUI_Garage = 403, PointGoldUI = 500, FriendUI = 600,
        MarketUI = 700, Market_Dec = 701, MarketUI_Dis = 703, MarketUI_Person = 704, MarketUI_Equip = 705,
        ActivityGiftList_Recharge = 750, ActivityListNew_MonthCard = 760, ActivityListNew = 761, ActivityListNew_SpecialCard = 762,
        ActivityIntegral = 763, Activity_Gift = 770, Activity_GiftMonth = 771, TaskTitleUI = 801,
        NWorldUI = 900, NWorld_TradeWar = 901, NWorld_FarmWar = 902, NWorld_Res = 903, NWorld_TeamBoss = 904, NWorld_WorldBoss = 905,
        NWorld_TradePort = 906, NWorld_Map = 907, NWorld_FarmShop = 908, SecretaryUI = 1000, RoleInfo = 1100,
        CampUI = 1800, CampDonateUI = 1801, CampSupportUI = 1802, CampShopUI = 1803, CampTeamBoss = 1804, CampWorldBoss = 1805,
        PvpArenaUI = 1900, PvpArenaMarketUI = 1901, Carnival = 2000, ItemMinuteCard = 2010, ItemHourCard = 2020, ProsperRoad = 2100,
        ActivityVIP = 2200, CityLevelUp = 2300, PinTuUI = 2400, LadderPvp = 2600, DayTaskUI = 2701, WeekTaskUI = 2702, ActiveTaskUI = 2703,
        RogerLikeMap = 2901, SevenDayLogin = 4000, CityCollege = 4100, CityClimbTower = 4200, KillCity = 4250, BusinessBuildingGetReward = 4300,
        BagUI = 4400, BagUI_person = 4401, BagUI_Equip = 4402, BagUI_Ride = 4403, BagUI_KeepSake = 4404, Equip_Resolve = 4410,
        AccessUI2 = 4500, AccessUI2_2 = 4501, KillsCity_Person = 4600, KillsCity_Multiple = 4601, LifeTree = 4700, Boss_Person = 4800,
        ChouKa_Person = 5001, ChouKa_DecBuilding = 5002, ChouKa_XinWu = 5003, ChouKa_ZhanBu = 5004, ChouKa_Prophet = 5005, TalentCenter = 5006,
        Shop_ShenMi = 6001, Shop_ShiLian = 6002, Shop_Pvp = 6003, Shop_Camp = 6004, Shop_Items = 6005, UpExpAccessUI = 6100,
        MunicipalHangUp = 7000, Person_Sell = 8000, BagEquip_FenJi = 8100,

        // A building of one model or of one type; the digit of the thousands says which of them.
        BuildingStart = 100000, BuildingUpStart = 110000, BuildingEnd = 199999, BuildTypeStart = 200000, BuildTypeEnd = 299999,
    }
}
