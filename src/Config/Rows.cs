namespace Table;

public class TableAccessTypeDao : DaoBase<TableAccessType>;

/// <summary>The ways of obtaining an item, one row per way, shown as cells on the item-source page.</summary>
public class TableAccessType
{
    public int id;
    public string AccessName, AccessDes, IconID, OpenPageName;
    public int GoToType;
}

public class TableActivityCardNewDao : DaoBase<TableActivityCardNew>;

/// <summary>The week card (row 1) and the month card (row 2) of the activity list.</summary>
public class TableActivityCardNew
{
    public int id;
    public string Name;
    public int FirstPrice, CostNum, DiamondNum, DayDiamondNum, ValueDiamondNum;
    public string CommodityCode;
}

public class TableActivityConstantChargeDao : DaoBase<TableActivityConstantCharge>;

/// <summary>The reward tiers of the continuous-charge activity.</summary>
public class TableActivityConstantCharge
{
    public int id;
    public string Name;
    public int NeedMoney;
    public string RewardItems;
}

public class TableActivityDayFirstChargeDao : DaoBase<TableActivityDayFirstCharge>;

/// <summary>The daily first-charge activity, one row per activity id (the page opens on row 801, then follows the activity id that the server sends).</summary>
public class TableActivityDayFirstCharge
{
    public int id, Gift1CostNum, Gift1LimitNum;
    public int[] otherItem1;
    public string Gift1RewardItem;
    public int Gift2CostNum, Gift2LimitNum;
    public int[] otherItem2;
    public string Gift2RewardItem;
    public int Gift3CostNum, Gift3LimitNum;
    public int[] otherItem3;
    public string Gift3RewardItem;
}

public class TableActivityDayTotalChargeDao : DaoBase<TableActivityDayTotalCharge>;

/// <summary>The tiers of the daily cumulative charge.</summary>
public class TableActivityDayTotalCharge
{
    public int id, MoneyNum;
    public string RewardItem;
    public int IconId;
}

public class TableActivityDiamondIslandDao : DaoBase<TableActivityDiamondIsland>;

/// <summary>The levels of the diamond island.</summary>
public class TableActivityDiamondIsland
{
    public int level, BaseProduce, MaxChargeNum;
}

public class TableActivityDiamondReturnDao : DaoBase<TableActivityDiamondReturn>;

/// <summary>The diamond-return offers, all listed as tabs on one page, sorted by whether they are bought and claimed.</summary>
public class TableActivityDiamondReturn
{
    public int id;
    public string Name;
    public int CostDiamondNum;
    public string RewardItem;
    public int VipLevelLimit, ReturnDiamondNum, IconId;
}

public class TableActivityFirstReChangeDao : DaoBase<TableActivityFirstReChange>;

/// <summary>The first-charge offer.</summary>
public class TableActivityFirstReChange
{
    public int id, CostNum;
    public string CarName;
    public int PersonID;
    public string RewardItems, RewardItems2, RewardItems3;
    public string[] CommodityCode;
}

public class TableActivityGiftList2Dao : DaoBase<TableActivityGiftList2>;

/// <summary>The gift packs of the gift-list activity, one row per activity id.</summary>
public class TableActivityGiftList2
{
    public int id;
    public string GiftName;
    public int CostNum, GiftLimitNum;
    public string GiftRewardItem;
    public float[] TimeAreaPos;
    public string BgName;
    public bool isHaveOtherReward;
    public string TipColor, CommodityCode;
}

public class TableActivityGrowthFundDao : DaoBase<TableActivityGrowthFund>;

/// <summary>The growth-fund rewards, in row order.</summary>
public class TableActivityGrowthFund
{
    public int id, needLevel, DiamondNum;
}

public class TableActivityGuanKaDao : DaoBase<TableActivityGuanKa>;

/// <summary>The sea-chapter pass, one row per step, with a free track and a paid track.</summary>
public class TableActivityGuanKa
{
    public int id, isLandNum;
    public string CommonItem, SpcialItem, SpcialItem2;
}

public class TableActivityHaveFunDao : DaoBase<TableActivityHaveFun>;

/// <summary>The daily login pass, one row per day, with a free and a paid track.</summary>
public class TableActivityHaveFun
{
    public int id;
    public string DayNum, CommonItem, SpcialItem;
}

public class TableActivityHotSaleDao : DaoBase<TableActivityHotSale>;

/// <summary>Hot-sale offers.</summary>
public class TableActivityHotSale
{
    public int id, CostNum;
    public string Name, RewardItems;
    public int DiamondNum, LimitNum, AddRate;
}

public class TableActivityIconShowDao : DaoBase<TableActivityIconShow>;

/// <summary>When an activity type is open, one row per type.</summary>
public class TableActivityIconShow
{
    public int id;
    public string Des, AccessDes, ContainActicity;
    public int StartLevel, UnLockTaskID;
}

public class TableActivityIntegralExchangeDao : DaoBase<TableActivityIntegralExchange>;

/// <summary>The score shop of the points activity.</summary>
public class TableActivityIntegralExchange
{
    public int id, CostScoreNum, LimitNum;
    public string RewardItems;
}

public class TableActivityIntegralGiftDao : DaoBase<TableActivityIntegralGift>;

/// <summary>The gift packs of the points activity.</summary>
public class TableActivityIntegralGift
{
    public int id, CostMoneyNum, CostDiamondNum, LimitNum;
    public string RewardItems;
}

public class TableActivityIntegralTargetDao : DaoBase<TableActivityIntegralTarget>;

/// <summary>The targets of the points activity.</summary>
public class TableActivityIntegralTarget
{
    public int id;
    public string Name;
    public int index;
    public string RewardItems;
    public int jumpId, doneConditionType;
    public bool isShowProgressWhenZero;
}

public class TableActivityJingYingLingDao : DaoBase<TableActivityJingYingLing>;

/// <summary>The elite pass, one row per step, with a free and a paid track.</summary>
public class TableActivityJingYingLing
{
    public int id, HuoYueDu;
    public string CommonItem, SpcialItem, SpcialItem2;
}

public class TableActivityKaifuBossSLDao : DaoBase<TableActivityKaifuBossSL>;

/// <summary>The boss challenge of the opening days, one row per cycle, read with the data-access object's own GetById.</summary>
public class TableActivityKaifuBossSL
{
    public int id;
    public int[] bossIds;
    public string[] gifts;
    public int[] fightNum;
}

public class TableActivityKaifuHappyCheapGiftDao : DaoBase<TableActivityKaifuHappyCheapGift>;

/// <summary>The per-day cheap gifts, one row per activity id, with four gifts.</summary>
public class TableActivityKaifuHappyCheapGift
{
    public int id;
    public string Gift1Name;
    public int Gift1CostNum, Gift1LimitNum, DiamondNum1;
    public string Gift1RewardItem, Gift2Name;
    public int Gift2CostNum, Gift2LimitNum, DiamondNum2;
    public string Gift2RewardItem, Gift3Name;
    public int Gift3CostNum, Gift3LimitNum, DiamondNum3;
    public string Gift3RewardItem, Gift4Name;
    public int Gift4CostNum, Gift4LimitNum, DiamondNum4;
    public string Gift4RewardItem;
}

public class TableActivityKaifuHappyDao : DaoBase<TableActivityKaifuHappy>;

/// <summary>The tasks of the opening-days carnival.</summary>
public class TableActivityKaifuHappy
{
    public int id, subPos;
    public string Desc;
    public int TagValue;
    public string RewardItems;
    public int GetAccess, AddValue, doneConditionType;
    public bool isShowProgressWhenZero;
}

public class TableActivityKaifuHappyDayDao : DaoBase<TableActivityKaifuHappyDay>;

/// <summary>The days of the opening-days carnival, one row per day tab (row 1 for the first tab).</summary>
public class TableActivityKaifuHappyDay
{
    public int id;
    public string Tag1Des, Tag2Des, Tag3Des, Tag4Des;
    public int[] ActivityIdLis;
}

public class TableActivityKaifuHappyOverChargeDao : DaoBase<TableActivityKaifuHappyOverCharge>;

/// <summary>The per-day discount offers, one row per activity id.</summary>
public class TableActivityKaifuHappyOverCharge
{
    public int id;
    public string RewardItems;
    public int[] OriPrice, Price, LimitNum;
    public int ItemNum;
}

public class TableActivityKaiFuHappyProgressDao : DaoBase<TableActivityKaiFuHappyProgress>;

/// <summary>The progress chests of the opening-days carnival, in row order along the progress bar.</summary>
public class TableActivityKaiFuHappyProgress
{
    public int id, Tagvalue;
    public int[] Item;
}

public class TableActivityKaiFuRankDao : DaoBase<TableActivityKaiFuRank>;

/// <summary>The opening-days rankings, one row per ranking.</summary>
public class TableActivityKaiFuRank
{
    public int id;
    public string Name;
    public int RankTypeId;
    public int[] TaskIdLis;
    public string FirstReward, SecondReward, ThirdReward, otherReward;
}

public class TableActivityKaifuRankTaskDao : DaoBase<TableActivityKaifuRankTask>;

/// <summary>The tasks of the opening-days rankings.</summary>
public class TableActivityKaifuRankTask
{
    public int id, subPos;
    public string TaskName, Desc;
    public int TagValue;
    public string RewardItems;
    public int GetAccess;
}

public class TableActivityLimitTimeDao : DaoBase<TableActivityLimitTime>;

/// <summary>The limited-time offers, one row per activity id.</summary>
public class TableActivityLimitTime
{
    public int id;
    public string Name;
    public int CostNum;
    public string RewardItems;
    public int[] SpecialItem;
    public int DiscountNum, GiftValue, BarType, LimitNum, CarID, PersonID;
}

public class TableActivityMonthCardDao : DaoBase<TableActivityMonthCard>;

/// <summary>The month-card offers of the card panel, one row per card.</summary>
public class TableActivityMonthCard
{
    public int id;
    public string Name;
    public int CostNum;
    public string RewardItems;
    public int Cardtype;
    public string OtherItem;
    public int UseDay;
    public string Attribute1, Attribute2, Attribute3;
}

public class TableActivityMonthCardNewDao : DaoBase<TableActivityMonthCardNew>;

/// <summary>The card offers of the activity lists and the card pages, with the product code of their charge.</summary>
public class TableActivityMonthCardNew
{
    public int id;
    public string Name;
    public int CostNum;
    public string RewardItems;
    public int Cardtype;
    public string OtherItem;
    public int UseDay;
    public string Attribute1, Attribute2, CommodityCode;
}

public class TableActivityOneYuanDao : DaoBase<TableActivityOneYuan>;

/// <summary>The low-price gift of the activity list.</summary>
public class TableActivityOneYuan
{
    public int id, needStrength;
    public string Tiptext;
    public int[] RewardItem;
}

public class TableActivityOriSignConsumeDao : DaoBase<TableActivityOriSignConsume>;

/// <summary>The diamond cost of the n-th make-up sign-in, looked up with n (counting from 1).</summary>
public class TableActivityOriSignConsume
{
    public int id, CostDioamondNum;
}

public class TableActivityPerDayGiftNewLisDao : DaoBase<TableActivityPerDayGiftNewLis>;

/// <summary>The daily gift packs.</summary>
public class TableActivityPerDayGiftNewLis
{
    public int id, index;
    public string GiftName;
    public int Price, ValueNum, Rate;
    public string SpecialItem, RewardItems;
    public int Icon;
    public string CommodityCode;
}

public class TableActivityPerMonthDao : DaoBase<TableActivityPerMonth>;

/// <summary>The monthly gift packs.</summary>
public class TableActivityPerMonth
{
    public int id;
    public string Name;
    public int CostNum;
    public string RewardItems, SpecialItem;
    public int DiscountNum, LimitNum;
    public string CommodityCode;
}

public class TableActivityPerWeekDao : DaoBase<TableActivityPerWeek>;

/// <summary>The weekly gift packs.</summary>
public class TableActivityPerWeek
{
    public int id;
    public string Name;
    public int CostNum;
    public string RewardItems;
    public int DiscountNum, LimitNum, ValueDiamondNum;
    public string CommodityCode;
}

public class TableActivityPriceDao : DaoBase<TableActivityPrice>;

/// <summary>The prices of the growth fund, of the time-limited hero draw and of three paid offers (HaveFunPrice, IslandLingPrice, Ling3Price), and the week and month card rates.</summary>
public class TableActivityPrice
{
    public static int Activity_Growth_Price = 98;
    public static int LimitTimePersonPriceOne = 100;
    public static int[] LimitTimeItemListDecPriceOne = [132, 1];
    public static int LimitTimePersonPriceTen = 1000;
    public static int[] LimitTimeItemListDecPriceTen = [132, 10];
    public static int WeekCardAddRate = 40;
    public static int MonthCardAddRate = 60;
    public static int HaveFunPrice = 98;
    public static int IslandLingPrice = 198;
    public static int Ling3Price = 128;
}

public class TableActivityRankDao : DaoBase<TableActivityRank>;

/// <summary>The rank rewards of ranking activities, shown by rank type.</summary>
public class TableActivityRank
{
    public int id;
    public string RankDesc, RewardItems;
    public int[] OtherItem;
    public int RankType;
}

public class TableActivityResourceSupplyDao : DaoBase<TableActivityResourceSupply>;

/// <summary>The resource supply packs.</summary>
public class TableActivityResourceSupply
{
    public int id;
    public string Name;
    public int CostNum;
    public string RewardItems;
    public int LimitNum;
    public string Des;
    public int BgTag, Rate;
    public string CommodityCode;
}

public class TableActivityRewardDao : DaoBase<TableActivityReward>;

public class TableActivityReward
{
    public int id, powerTarget;
    public int[] powerOrdin, powerElite, powerRewardItem;
    public int powerRMBNum, bossTarget;
    public int[] bossOrdin, bossElite, bossRewardItem;
    public int bossRMBNum;
}

public class TableActivitySevenDayConstantChargeDao : DaoBase<TableActivitySevenDayConstantCharge>;

/// <summary>The days of the seven-day consecutive charge.</summary>
public class TableActivitySevenDayConstantCharge
{
    public int id, NeedMoney;
    public string SpecialItems, RewardItems;
    public int DiamondNum;
}

public class TableActivitySevenDaysDao : DaoBase<TableActivitySevenDays>;

/// <summary>The days of the seven-day page.</summary>
public class TableActivitySevenDays
{
    public int id;
    public string FirstItem;
}

public class TableActivitySignInDao : DaoBase<TableActivitySignIn>;

/// <summary>The sign-in days with their items and the VIP level that doubles them.</summary>
public class TableActivitySignIn
{
    public int id, DayNum;
    public string Des;
    public int[] Item;
    public string DoubleTip;
    public int NeedVipLevel;
}

public class TableActivitySignInProgressDao : DaoBase<TableActivitySignInProgress>;

/// <summary>The sign-in progress rewards.</summary>
public class TableActivitySignInProgress
{
    public int id;
    public string Des;
    public int[] Item1, Item2, Item3;
    public string DoubleTip;
    public int NeedVipLevel;
}

public class TableActivitySpecialDao : DaoBase<TableActivitySpecial>;

public class TableActivitySpecial
{
    public int id;
    public string specialName;
}

public class TableActivitySpecialItemDao : DaoBase<TableActivitySpecialItem>;

public class TableActivitySpecialItem
{
    public int id, specialId, bigIconId;
    public int[] showItemId, showItemNum, showWorth;
    public int totalCount, showMoney;
}

public class TableActivitySpecislOtherDao : DaoBase<TableActivitySpecislOther>;

public class TableActivitySpecislOther
{
    public int id;
    public int[] score;
    public string award;
    public int[] awardNum;
}

public class TableActivityTotalChargeDao : DaoBase<TableActivityTotalCharge>;

/// <summary>The accumulated-charge rewards, grouped by Type.</summary>
public class TableActivityTotalCharge
{
    public int id;
    public string Name;
    public int NeedMoney;
    public string RewardItems;
    public int Type, IconId;
}

public class TableActivityVIPChargeDiamondDao : DaoBase<TableActivityVIPChargeDiamond>;

/// <summary>The diamond charge offers of the VIP and recharge pages.</summary>
public class TableActivityVIPChargeDiamond
{
    public int id, itemType;
    public string titleName, CostNum;
    public int Cost, AddExp, BaseDiamondNum, AddDiamondNum, AddRate, iconId, bgId, discount, disOrSuperValue;
    public string CommodityCode;
}

public class TableActivityVIPLevelDao : DaoBase<TableActivityVIPLevel>;

/// <summary>The VIP levels with the experience they need, their gift and their attribute text.</summary>
public class TableActivityVIPLevel
{
    public int id, NeedExp;
    public string LimitGift, ItemName;
    public int ItemType, ItemId;
    public float[] ItemScale, ItemPos;
    public int BgIndex;
    public string Attributes;
}

public class TableBattleBasicDao : DaoBase<TableBattleBasic>;

/// <summary>The only string list of this Part is imgPrefixList.</summary>
public class TableBattleBasic
{
    public int id;
    public string name, exclusion, directMix, triggerAttack;
    public string[] imgPrefixList;
    public int maxLevel;
    public string atkUpBonusList, atkTimesBonusList, effectLevelList, effectSizeList, effectDependentElement;
}

public class TableBattleEffectDao : DaoBase<TableBattleEffect>;

public class TableBattleEffect
{
    public int id, resID;
    public float[] offset, rotation;
}

public class TableBattleLevelExpDao : DaoBase<TableBattleLevelExp>;

public class TableBattleLevelExp
{
    public int level, exp;
}

public class TableBattleMultipleEffectDao : DaoBase<TableBattleMultipleEffect>;

public class TableBattleMultipleEffect
{
    public int multipleEffect;
    public int[] containElementList;
    public float attackAnimDurationTime;
    public int atkAnimID;
    public float defaultEffectDurationTimeOffset, woundAnimDurationTime;
    public int woundAnimID;
    public int[] battleEffectIDList;
    public float[] battleEffectDurationTimeList;
}

public class TableBattleNewItemRuleDao : DaoBase<TableBattleNewItemRule>;

public class TableBattleNewItemRule
{
    public int id, typeID, level;
}

public class TableBossPersonCampDao : DaoBase<TableBossPersonCamp>;

/// <summary>The camps of the personal boss.</summary>
public class TableBossPersonCamp
{
    public int id;
    public string name;
    public int[] OpenWeekNum;
    public string OpenDesc;
    public int IconId, Bg_FrameID;
    public string buffTip;
}

public class TableBuildingBuildDao : DaoBase<TableBuildingBuild>;

/// <summary>Two building limits.</summary>
public class TableBuildingBuild
{
    public static int BusinessLimitNum = 10;
    public static int HouseLimitNum = 5;
}

public class TableBuildingDao : DaoBase<TableBuilding>;

/// <summary>One row per building, with its type, unlock conditions, maximum count, placing offset, effects and walkers.</summary>
public class TableBuilding
{
    public int id;
    public string buildingName, buildingDesc;
    public int buildingType;
    public string buildingExplain;
    public int BuildingRank, buildTime, buildActionID;
    public bool hideMainWhenBuilding, isCanMove, isShowLevel;
    public int[] RedPointItemLis, spaceArea, UnlockCityLevel, UnLockCityHallLevel, UnLockTaskID;
    public int HaveMaxNum;
    public float placeOffsetX, placeOffsetY;
    public bool isCanLevelUp;
    public string buildingEffectIDList;
    public int npcCount;
    public int[] npcs;
    public float BuildingLisIconScale;
    public string DestroyItemList;
    public float[] ProduceItemPos;
}

public class TableBuildingEffectDao : DaoBase<TableBuildingEffect>;

/// <summary>The visual effects on buildings and the city stages in which each shows.</summary>
public class TableBuildingEffect
{
    public int id, resID, basicPosType;
    public float[] pos;
    public float scale;
    public int sortingOrder;
    public bool justShowWhenFocusMainUI, isLCStageMainCity, isLCStageBuildingBag, isLCStageBuildingMove;
}

public class TableBuildingLevelDao : DaoBase<TableBuildingLevel>;

/// <summary>One row per building and level, with its cost (item and 64-bit amount), bonuses, production and the city hall level it needs.</summary>
public class TableBuildingLevel
{
    public int id, buildLevel;
    public string buildingName;
    public int buildItemId;
    public long buildItemNum;
    public int[] showTopCurrencyList;
    public int buildSkin, secondMoney;
    public string AddDec;
    public float ProfitAdd;
    public int PersonAttackAdd, PersonLifeAdd, AttributeType;
    public string SpecialSkillAddName;
    public float SpecialSkillAddRate;
    public int ProductId;
    public float BaseProduce;
    public int BaseProduceMaxTime, ReBuildCostItem1, ReBuildCostNum1, ReBuildCostItem2, ReBuildCostNum2, UnLockCarID;
    public int NeedCityHallLevel;
}

public class TableBuildingStarNewDao : DaoBase<TableBuildingStarNew>;

/// <summary>One row per decoration building and star, with its star-up cost and hero bonuses.</summary>
public class TableBuildingStarNew
{
    public int id, buildStar;
    public string buildingName;
    public int buildCostItemId, buildCostItemNum, PersonAttack, PersonLife;
    public float PersonAttackRate, PersonLifeRate;
    public int AttributeType;
    public string DestroyItemList;
}

public class TableBuildingTypeDao : DaoBase<TableBuildingType>;

/// <summary>One row per building type.</summary>
public class TableBuildingType
{
    public int id;
    public string name, miscDesc, cityBuildingLevelBg;
    public int switchGroup, starShowType;
    public bool isShowStar;
    public int buildingUIItemResID;
    public string buildingEffectIDList;
    public bool isShowName;
}

public class TableBusinessCardGetTipDao : DaoBase<TableBusinessCardGetTip>;

public class TableBusinessCardGetTip
{
    public int id;
    public string AccessTip;
}

public class TableCampDao : DaoBase<TableCamp>;

/// <summary>The alliance camps with name, image and text.</summary>
public class TableCamp
{
    public int id;
    public string unionName, unionImg, unionDesc;
}

public class TableCampDonateDao : DaoBase<TableCampDonate>;

/// <summary>The donation kinds.</summary>
public class TableCampDonate
{
    public int id;
    public string name;
    public int quality, iconId, devoteValue, unionFund;
    public int[] cost;
    public int count;
}

public class TableCampDonateGiftsDao : DaoBase<TableCampDonateGifts>;

/// <summary>The donation chests opened by total donation.</summary>
public class TableCampDonateGifts
{
    public int id, needDonateValue;
    public string gifts;
}

public class TableCampLevelDao : DaoBase<TableCampLevel>;

/// <summary>One row per alliance level.</summary>
public class TableCampLevel
{
    public int id, mumberNum, viceNum, eliteNum, maxExp;
}

public class TableCampOfficalDao : DaoBase<TableCampOffical>;

/// <summary>The alliance positions.</summary>
public class TableCampOffical
{
    public int id;
    public string name, img, desc;
    public int addition;
}

public class TableCampScienceSkillDao : DaoBase<TableCampScienceSkill>;

/// <summary>The alliance sciences.</summary>
public class TableCampScienceSkill
{
    public int id;
    public string name;
    public int iconId, quality;
    public string des;
    public int MaxLevel;
}

public class TableCampScienceSkillLevelDao : DaoBase<TableCampScienceSkillLevel>;

/// <summary>Per science and level the bonus, the alliance level it needs and its donation cost.</summary>
public class TableCampScienceSkillLevel
{
    public int id;
    public string name;
    public int level, AddValue, unionLevel, costDonate;
}

public class TableCampSupportDao : DaoBase<TableCampSupport>;

/// <summary>The items that members may ask the alliance for, keyed by item id, with a 64-bit amount.</summary>
public class TableCampSupport
{
    public int itemsId;
    public string name;
    public long num;
}

public class TableChapterDao : DaoBase<TableChapter>;

/// <summary>The widest table of this Part (29 columns), with 64-bit consumeCoin.</summary>
public class TableChapter
{
    public int id;
    public string chapterName;
    public int stage;
    public string GuanKaName;
    public int RecommandStrength;
    public string bossNameList, bossLevelList, bossTypeList, bossRankList, bossRoleIDList;
    public int needCityLevel;
    public long consumeCoin;
    public string ChallengeReward, bossIconIDList;
    public int TwoStarNum, ThreeStarNum, rowNum, columnNum;
    public string bossAtkIntervalList, bossAtkNormalDamage, bossAtkRatioDamage, bossMaxBloodClassic, bossMaxBloodBlade;
    public string bossSkillListList;
    public int initElementNum;
    public string initElementParam, elementGenerateParam, coinreward, Expreward;
}

public class TableCityBlueprintDao : DaoBase<TableCityBlueprint>;

public class TableCityBlueprint
{
    public int id, backGroundResID;
    public float[] offset;
}

public class TableCityBuffDao : DaoBase<TableCityBuff>;

/// <summary>The buffs shown in the sea chapters' buff list and tip.</summary>
public class TableCityBuff
{
    public int id;
    public string name, desc, descInSeaGet;
    public int iconID, personType;
}

public class TableCityClimbTowerDao : DaoBase<TableCityClimbTower>;

/// <summary>The floors of the climbing tower.</summary>
public class TableCityClimbTower
{
    public int Id;
    public string awardList, sweepAwardList, sectionAwardList;
    public int sweepMaxNum, sweepCostGoldNum, fightId, fightNum;
    public long fightPower;
    public string MonsterDesc;
}

public class TableCityClimbTowerSweepNumDao : DaoBase<TableCityClimbTowerSweepNum>;

/// <summary>The tower's model turns the row list into a map from Id to sweepCost.</summary>
public class TableCityClimbTowerSweepNum
{
    public int Id, sweepCost;
}

public class TableCityCollegeChapterDao : DaoBase<TableCityCollegeChapter>;

/// <summary>The chapters of the city college.</summary>
public class TableCityCollegeChapter
{
    public int Id, levelLimit, starLimit, allStar, bgIconId;
}

public class TableCityCollegeClassDao : DaoBase<TableCityCollegeClass>;

/// <summary>The classes (stages) of the city college.</summary>
public class TableCityCollegeClass
{
    public int Id, rank;
    public string name, awardList, sweepAwardList, starAwardList;
    public long recommendPower;
    public int sweepMaxNum, sweepCostGoldNum, fightId, fightNum;
    public string fightTypeMinNum, fightTypeMaxNum, bossDesc;
}

public class TableCityCollegeClassSweepNumDao : DaoBase<TableCityCollegeClassSweepNum>;

/// <summary>The college's model turns the row list into a map from Id to sweepCost.</summary>
public class TableCityCollegeClassSweepNum
{
    public int Id, sweepCost;
}

public class TableCityHallLevelDao : DaoBase<TableCityHallLevel>;

/// <summary>One row per city hall level.</summary>
public class TableCityHallLevel
{
    public int id, CurLevelMaxMakeMoney, NeedCityLevel, CostItemId;
    public long CostItemINum;
    public static readonly List<int> BuildingLevelLimitIndex = [1, 2, 3];
    [Columns(5, 6, 7)] public int[] BuildingLevelLimit = new int[3];
    public int GetBuildingLevelLimit(int key) => BuildingLevelLimitIndex.Pick(BuildingLevelLimit, key);
    public static readonly List<int> BuildingLimitIndex = [0, 1, 2, 5, 6];
    [Columns(8, 9, 10, 11, 12)] public int[] BuildingLimit = new int[5];
    public int GetBuildingLimit(int key) => BuildingLimitIndex.Pick(BuildingLimit, key);
}

public class TableCityHallTaskDao : DaoBase<TableCityHallTask>;

public class TableCityHallTask
{
    public int id;
    public string TaskType, TaskName;
}

public class TableCityNpcDao : DaoBase<TableCityNpc>;

/// <summary>The walkers and vehicles of the city's roads.</summary>
public class TableCityNpc
{
    public int id;
    public string name;
    public float speed, frameInterval;
    public int flipbookCount;
    public float nextFlipPerDis;
    public int resID;
    public float scale, refugeeOnBoardScale, refugeeMoveToHomeScale;
}

public class TableCollectFragementDao : DaoBase<TableCollectFragement>;

/// <summary>The chips of the chip collection (also shown in chat and on the dice board's chip page), each with its item.</summary>
public class TableCollectFragement
{
    public int id, ItemID;
}

public class TableCommodityCodeDao : DaoBase<TableCommodityCode>;

/// <summary>The charge products by product code.</summary>
public class TableCommodityCode
{
    public string CommodityCode, Name, desc;
}

public class TableCommonConfigDao : DaoBase<TableCommonConfig>;

/// <summary>Settings as text values, read as numbers by the features.</summary>
public class TableCommonConfig
{
    public int id;
    public string value;
}

public class TableConfigDao : DaoBase<TableConfig>;

/// <summary>Battle and gear settings.</summary>
public class TableConfig
{
    public static int ModelOffset = 0;
    public static float BulletHeight = 1.5f;
    public static float BodyHitTime = 0.5f;
    public static float TrapHitTime = 1.0f;
    public static float GatherRadius = 0.7f;
    public static string ReviveConfig = "1,102|20";
    public static float MonsterAtkCoef = 0.2f;
    public static float MonsterHpCoef = 3.0f;
    public static float EliteAtkCoef = 0.2f;
    public static float EliteHpCoef = 3.0f;
    public static float BossAtkCoef = 0.2f;
    public static float BossHpCoef = 30.0f;
    public static float MosterBodyHitCoef = 0.16f;
    public static float EliteBodyHitCoef = 0.16f;
    public static float BossBodyHitCoef = 0.16f;
    public static int FuriesMaxNum = 200;
    public static int FuriesAttackValue = 1;
    public static int FuriesWoundValue = 10;
    public static int FuriesKillValue = 3;
    public static float FuriesTimerValue = 0f;
    public static int FuriesStartNum = 50;
    public static int[] SomersaultMax = [30, 30, 30, 50];
    public static int[] SomersaultStart = [30, 30, 30, 50];
    public static float[] SomersaultTimer = [2f, 2f, 2f, 3f];
    public static int[] SomersaultCost = [10, 10, 10, 10];
    public static int BattleComboBasicAtkUp = 2500;
    public static int BattleComboMultiAtkUp = 5000;
    public static float MTFlyItemMaxFlyTime = 1.0f;
    public static float MTFlyItemMaxFlySpeed = 1300f;
    public static float MTFlyItemScaleTime = 0.3f;
    public static float MTFlyItemFadeOutTime = 0.3f;
    public static float MTFlyItemMissFadeOutDis = 300f;
    public static int PersonEquip2022UnLockLevel = 80;
}

public class TableEquipDescDao : DaoBase<TableEquipDesc>;

/// <summary>The description of a keepsake for one item at one rank and star.</summary>
public class TableEquipDesc
{
    public int itemId, rank, star;
    public string name, basisDesc, purpleDesc, organgeDesc, noExclusiveName, exclusiveName;
}

public class TableEquipUpStarPropsDao : DaoBase<TableEquipUpStarProps>;

/// <summary>The values of a keepsake at one rank and star.</summary>
public class TableEquipUpStarProps
{
    public int rank, star, hp, attack, cousumeItemId, cousumeNum, UpStarType, notSameConversionExp, sameConversionExp;
    public int rankStarMaxExp;
}

public class TableEventAccelerateDao : DaoBase<TableEventAccelerate>;

/// <summary>The choices of the city acceleration panel, shown in file order.</summary>
public class TableEventAccelerate
{
    public int id;
    public string des;
    public int speedTime;
}

public class TableEventCarnivalDao : DaoBase<TableEventCarnival>;

/// <summary>The four outcomes of the city carnival, rows 1 to 4.</summary>
public class TableEventCarnival
{
    public int id;
    public float carnivalTime;
}

public class TableEventCommonDao : DaoBase<TableEventCommon>;

/// <summary>The thresholds of the city carnival.</summary>
public class TableEventCommon
{
    public int id, happyLimit, happyCost;
}

public class TableEventQuestionDao : DaoBase<TableEventQuestion>;

/// <summary>No feature reads it.</summary>
public class TableEventQuestion
{
    public int id, answer;
    public string reward;
    public int[] opt;
    public string[] optDes;
    public string question;
}

public class TableEventRefreshDao : DaoBase<TableEventRefresh>;

/// <summary>No feature reads it.</summary>
public class TableEventRefresh
{
    public int id;
    public string buildQueue;
    public int speedCost;
}

public class TableExtraPropDao : DaoBase<TableExtraProp>;

/// <summary>No feature reads it.</summary>
public class TableExtraProp
{
    public int id;
    public string name;
    public int propType, tId;
    public string unEquipName;
}

public class TableFlyDao : DaoBase<TableFly>;

/// <summary>One step of a scripted flight of a flying item or effect.</summary>
public class TableFly
{
    public int id;
    public string name;
    public bool isAppend;
    public float durTime;
    public int flyConfigType;
    public string flyConfigParam, ctrlPos, lineRatioRandomList, ctrlDisRandomList;
    public int timeCurveID, timeType, beginEffectID, beginEffectRelativeSortingOrder, doneEffectID;
    public int doneEffectRelativeSortingOrder;
}

public class TableFriendDao : DaoBase<TableFriend>;

/// <summary>The friend limits.</summary>
public class TableFriend
{
    public int id, friendLimit, giveNum, getScore, getNum;
}

public class TableGuideHelpDao : DaoBase<TableGuideHelp>;

/// <summary>One step of a tutorial guide.</summary>
public class TableGuideHelp
{
    public int id;
    public string desc;
    public bool cutOff;
    public string cutOffInformation;
    public bool highlight, isGuideDone, closeGuideOnThisStep;
    public string currentPanel;
    public int guideTarget, smallHand;
    public bool lockEffect;
    public float[] handOffset;
    public bool taskDone;
    public int conditionGuideDone, currentPos, currentPos2;
    public string playGuideLimitRule, tipLimitRule;
    public int currentState;
    public int[] needGuideList;
    public bool autoFinishTask;
    public int tryTriggerNextGuide;
    public bool dontAttachCanvasThrough, dontDisableScrollOnButton;
    public int dragMode;
    public float[] dragBeginPos, dragDir;
    public string cutOffColor;
    public int storyID, ingStoryID;
    public bool showChapterTask, showHeadPop;
    public int headPopHeadId;
    public string headPopText;
    public float[] headPopPos, headPopSize;
    public bool headPopJustShowWhenSeaMainUIDragHintHide;
    public float autoSkipTime;
    public int autoSkipMode;
    public bool stopAfterMiss;
    public int popMode;
    public float[] popOffset;
    public string hintMessage;
    public int hintMessageSoundResID, popAlignType, clickTimes;
    public bool focusMainCity, disableMainCityDrag, disableMainCityBuilding, disableMainCityBuildingLongPressMove;
    public int clickBuildingLimitType, allowClickBuildingType;
    public string blinkMiddleFramePop;
    public float[] blinkMiddleFramePopPos;
    public bool dontPopCombatPowerDownTips;
    public int specificBuildTabOnMainUI;
    public bool hideMainUIWhenBuilding;
}

public class TableHundredDrawGiftDao : DaoBase<TableHundredDrawGift>;

/// <summary>The levels of the hundred-draw gift item (item 101203), in ascending order of level.</summary>
public class TableHundredDrawGift
{
    public int id, level;
    public string itemList;
}

public class TableItemsDao : DaoBase<TableItems>;

/// <summary>The item catalogue.</summary>
public class TableItems
{
    public int id;
    public string itemName, desc;
    public int itemType;
    public string itemTypeText;
    public int subType, bagOpenType, rank, starNum, BagSortTag, heroId;
    public int[] goToAccess;
    public string redPointType, sellGetItem, resolveGetItem;
    public int[] bagTabTypeList;
    public int needLevel;
    public string typeDesc, iconId;
    public bool hideHaveNum;
    public int hp, attack, seckill, probability;
    public string manual;
    public int AdddEquipExp;
}

public class TableItemUseDao : DaoBase<TableItemUse>;

/// <summary>How an item is used.</summary>
public class TableItemUse
{
    public int id;
    public string itemName;
    public int itemId, useUpNum, rideId;
    public string strTitle, strBtn, willGetItem;
    public int[] SelectSecIDs, ItemNumLis;
    public int JumpID;
    public bool isNotShowBagRedpoint;
}

public class TableJumpDao : DaoBase<TableJump>;

/// <summary>Per jump type.</summary>
public class TableJump
{
    public int id;
    public bool dontClearUIAndStage;
}

public class TableKillsCityMultipleConfigDao : DaoBase<TableKillsCityMultipleConfig>;

/// <summary>One value.</summary>
public class TableKillsCityMultipleConfig
{
    public static int needSingleStage = 6;
}

public class TableKillsCityMultipleDao : DaoBase<TableKillsCityMultiple>;

/// <summary>The rounds of the multi-stage challenge.</summary>
public class TableKillsCityMultiple
{
    public int Id, type, round, totleStage, fightId, recommendPersonId;
}

public class TableKillsCityRewardDao : DaoBase<TableKillsCityReward>;

/// <summary>The stage rewards of the multi-stage challenge.</summary>
public class TableKillsCityReward
{
    public int id, instanceType, roundId, stage;
    public string rewards;
}

public class TableKillsCitySingleDao : DaoBase<TableKillsCitySingle>;

/// <summary>The stages of the single challenge, one row per round, in order of round.</summary>
public class TableKillsCitySingle
{
    public int Id, round, needPersonLevel;
    public string firstAwardList, sweepAwardList;
    public int fightId, recommendPersonId;
}

public class TableKillsCityTalentDao : DaoBase<TableKillsCityTalent>;

/// <summary>The talents that kills-city battles grant, looked up by talent id.</summary>
public class TableKillsCityTalent
{
    public int id;
    public string tName;
    public int tQuality, tIcon;
    public string tDesc;
}

public class TableLifeTreeAttributeBarDao : DaoBase<TableLifeTreeAttributeBar>;

/// <summary>The lines of the life tree's attribute overview, listed in file order.</summary>
public class TableLifeTreeAttributeBar
{
    public int id;
    public string Desc;
    public int LifeFruitLevel, LifeLightLevel;
}

public class TableLifeTreeLightFruitLevelDao : DaoBase<TableLifeTreeLightFruitLevel>;

/// <summary>The life fruit by fruit level (the number of fruits used).</summary>
public class TableLifeTreeLightFruitLevel
{
    public int id;
    public float Attack, Hp;
    public int[] needItem;
    public int LightLevelLimit;
}

public class TableLifeTreeLightLevelDao : DaoBase<TableLifeTreeLightLevel>;

/// <summary>The life tree's light by light level.</summary>
public class TableLifeTreeLightLevel
{
    public int id;
    public float Attack, Hp, AttackRate, HpRate;
    public int[] needItem;
    public int needFruitLevel;
}

public class TableLifeTreeTwoStageLevelDao : DaoBase<TableLifeTreeTwoStageLevel>;

/// <summary>The cost of raising the life tree in its second stage, by tree level.</summary>
public class TableLifeTreeTwoStageLevel
{
    public int id;
    public int[] costItem1, costItem2, costItem3;
}

public class TableLifeTreeUnLockPosDao : DaoBase<TableLifeTreeUnLockPos>;

/// <summary>The cost of unlocking hero slots of the life tree.</summary>
public class TableLifeTreeUnLockPos
{
    public int id;
    public int[] costItem;
    public int costDiamond;
}

public class TableLoadingTextDao : DaoBase<TableLoadingText>;

/// <summary>No feature reads it.</summary>
public class TableLoadingText
{
    public int id;
    public string desc;
}

public class TableLoginDao : DaoBase<TableLogin>;

/// <summary>The login notice's gift tab.</summary>
public class TableLogin
{
    public int id;
    public string Notice, Gift1, Gift2;
    public int GiftNum;
    public string Tip, PrivacyPolicy, UserPolicy;
}

public class TableMainUIQuickEnterDao : DaoBase<TableMainUIQuickEnter>;

/// <summary>The quick entries of the main screen, one row per entry in file order.</summary>
public class TableMainUIQuickEnter
{
    public int id, funId;
    public string funName;
    public int iconId;
    public string TextInfo, luckText;
}

public class TableMarketCardPoolDetailsDao : DaoBase<TableMarketCardPoolDetails>;

/// <summary>The details page of a draw pool.</summary>
public class TableMarketCardPoolDetails
{
    public int id;
    public string[] name;
    public float[] probably;
    public int URPersionId;
    public int[] SSRPersionIdList;
}

public class TableMarketChestDao : DaoBase<TableMarketChest>;

/// <summary>Loaded with the other tables.</summary>
public class TableMarketChest
{
    public int id, pic;
    public float percent;
    public int itemId, itemCount;
}

public class TableMarketDao : DaoBase<TableMarket>;

/// <summary>The goods of the market, draws and boxes, one row per good.</summary>
public class TableMarket
{
    public int id;
    public string name, desc;
    public int commodityType, batchItemId, totalCount;
    public int[] costId, costNum, costNumByTan, awardIdList, awardNumList, firstAwardIdList, firstAwardNumList;
    public string dailyGoldConsumeList;
}

public class TableMarketTypeShopDao : DaoBase<TableMarketTypeShop>;

/// <summary>The shops with refreshable stock, one row per shop.</summary>
public class TableMarketTypeShop
{
    public int id;
    public string name;
    public int freeRefreshCount, gemRefreshCount;
    public int[] gemRefreshCostNum;
    public int openCostType, openCostValue;
    public string shopTitleText;
}

public class TableMarketZhanBuPersonPoolDao : DaoBase<TableMarketZhanBuPersonPool>;

/// <summary>The divination pool.</summary>
public class TableMarketZhanBuPersonPool
{
    public int id, Num, type;
    public float Rate;
    public int PersonId;
    public bool IsShow;
    public string ColorValue;
}

public class TableMTBSpecialShowDao : DaoBase<TableMTBSpecialShow>;

/// <summary>Special shows.</summary>
public class TableMTBSpecialShow
{
    public int id, triggerType;
    public string triggerParam;
    public bool afterEffectTrigger, autoCombine, sameIDAutoReplace;
    public int maxTriggerTimes, clearType;
    public string clearParam, popMsg;
    public float popMsgDurTime;
    public string middleMsg;
    public int popStoryID;
}

public class TableMTBuffDao : DaoBase<TableMTBuff>;

/// <summary>One row per buff that a unit or the board can carry.</summary>
public class TableMTBuff
{
    public int id;
    public string name, desc;
    public int buffType, iconID;
    public bool isShow, TriggerHidden;
    public int displayMode, turnOffset, buffTickOnTurnStart, removeBuffWhenTurnZero, getBuffMagicID;
    public float addBuffDurTime;
    public bool waitAction;
    public int triggerMagicID, stayEffectID, directDamageHPChangeID, directDamageEffectID, passiveTriggerMagicID;
    public int removeBuffDamageMagicID, heroMonsterItemEffectID;
    public static readonly List<int> specialEffectIndex = [0, 1, 2, 3, 4, 5, 6, 7];
    [Columns(21, 22, 23, 24, 25, 26, 27, 28)] public int[] specialEffect = new int[8];
    public int GetspecialEffect(int key) => specialEffectIndex.Pick(specialEffect, key);
    public string destroyElementAddStack, enchantStone;
    public int destroyStoneDmgUp;
    public string spShowIDList;
}

public class TableMTBuffEffectDao : DaoBase<TableMTBuffEffect>;

/// <summary>One row per effect that a passive skill's buff puts on stones and units.</summary>
public class TableMTBuffEffect
{
    public int id;
    public bool waitTargetActive;
    public static readonly List<int> StatMagicIDIndex = [1, 2, 3, 4];
    [Columns(2, 3, 4, 5)] public int[] StatMagicID = new int[4];
    public int GetStatMagicID(int key) => StatMagicIDIndex.Pick(StatMagicID, key);
    public int bulletBeginType;
    public string bulletBeginParam;
    public int bulletID;
    public bool newSpItemFlyEffect;
}

public class TableMTBulletDao : DaoBase<TableMTBullet>;

/// <summary>One row per bullet.</summary>
public class TableMTBullet
{
    public int id;
    public string name, launchPoint, targetPoint, beginRandomOffset, targetRandomOffset;
    public float delayTime;
    public int flyID, selfEffectID, hittedCreateMagic;
}

public class TableMTComboDao : DaoBase<TableMTCombo>;

/// <summary>The feedback of a combo (several matches in one move).</summary>
public class TableMTCombo
{
    public int id;
    public string title, titlePrefix, desc;
    public int soundResID;
}

public class TableMTDamageShowDao : DaoBase<TableMTDamageShow>;

/// <summary>How a hit on a battle unit is shown.</summary>
public class TableMTDamageShow
{
    public int damageType, hpChangeID, hittedEffectID;
    public bool dontForceEffect;
    public int atkerElementID, hittedElementID, hittedType, edgeType;
    public string dmgResTypeList;
    public int dmgValueType;
    public bool buffInvincible;
    public int specialEffect;
}

public class TableMTDungeonDao : DaoBase<TableMTDungeon>;

/// <summary>One row per battle dungeon (the battle's stage).</summary>
public class TableMTDungeon
{
    public int id;
    public string name;
    public bool seaBattleUIDontShowTeam, seaBattleUIDontShowPower, seaBattleUIAutoFight, dontShowRetUI, disableFastRageCast;
    public string autoHideUIList;
    public int monsterFightPower;
    public long earnMoneyValue;
    public string awardIds;
    public int bgResID, bgPngName;
    public string bgSoundIDList;
    public int victorySoundID, failSoundID;
}

public class TableMTElementDao : DaoBase<TableMTElement>;

/// <summary>One row per board element (stone colour).</summary>
public class TableMTElement
{
    public int id, edgeToID, edgeFromID, energyGenEffectBulletID, spFlyID, monsterWillAttackEffectResID, combineEffectResID;
    public int tailEffectResID, convertResID;
    public static readonly List<int> EffectStickResIDIndex = [0, 1, 2, 4, 5];
    [Columns(9, 10, 11, 12, 13)] public int[] EffectStickResID = new int[5];
    public int GetEffectStickResID(int key) => EffectStickResIDIndex.Pick(EffectStickResID, key);
    public static readonly List<int> EffectSelectResIDIndex = [0, 1];
    [Columns(14, 15)] public int[] EffectSelectResID = new int[2];
    public int GetEffectSelectResID(int key) => EffectSelectResIDIndex.Pick(EffectSelectResID, key);
    public int spVrilleFlipbookResID, spVrilleBulletID, spColBombTailResID, spRowBombTailResID;
    public static readonly List<int> EffectUseResIDIndex = [1, 2, 3];
    [Columns(20, 21, 22)] public string[] EffectUseResID = new string[3];
    public string GetEffectUseResID(int key) => EffectUseResIDIndex.Pick(EffectUseResID, key);
    public static readonly List<int> AnimIdleIndex = [0, 1, 2, 3, 4, 5];
    [Columns(23, 24, 25, 26, 27, 28)] public string[] AnimIdle = new string[6];
    public string GetAnimIdle(int key) => AnimIdleIndex.Pick(AnimIdle, key);
    public static readonly List<int> AnimUseIndex = [1, 2, 3, 4, 5];
    [Columns(29, 30, 31, 32, 33)] public string[] AnimUse = new string[5];
    public string GetAnimUse(int key) => AnimUseIndex.Pick(AnimUse, key);
}

public class TableMTElementEffectDao : DaoBase<TableMTElementEffect>;

/// <summary>Timed effects that board buffs put on stones.</summary>
public class TableMTElementEffect
{
    public int id;
    public float totalTime;
    public bool isPlayAnimWhenShow;
    public string bornEffectID, runningEffectID;
}

public class TableMTFightTypeDao : DaoBase<TableMTFightType>;

/// <summary>One row per fight type (the kind of battle the server names when a battle starts).</summary>
public class TableMTFightType
{
    public int id;
    public string enumName, strName;
    public int uiTopScoreMode;
    public bool uiTopScoreLv, victoryMVP, victoryDmgSum, victoryAwardList, victoryPvpRank, victoryWill, victoryScoreLv;
    public bool failStrongTip, failPvpRank;
    public string failTip;
    public bool isUseSPAwardInfo, isPvpRankReEnterType, isCanGuide, isCampBossCheck, isMonsterMultiHP, isBossGift;
    public bool isShowMonsterAtkRemainTurn, isHeroUseMonsterFormation, isHasEnemyTurn, isSendUnlockProtocolWhenFree;
    public bool isResetTimeScaleWhenFree, isShowAccButton, isShowSkipButton, isShowTalentButton, isShowReplayButton;
    public int isShowNextButton;
    public bool isShowCountDownTimer, isSuccessTimeScale, isAccWhenActionOverTime, isHasEnemyStonePlate;
    public bool isShowElementEdgeTipsPanel, isForceOpenSuccessUI, isShowPassiveSkillOnMTBuffSkillUI, isClientMockTurnSwitch;
    public bool isReEnterWhenReceiveOprButNotInGame, isReEnterWhenGameReconnect, isServerAutoBattle, isSaveAutoState;
    public bool isSaveAccState, isEnableMultiTeamBattle, isConfirmWhenExit;
}

public class TableMTHeroMonsterItemEffectDao : DaoBase<TableMTHeroMonsterItemEffect>;

/// <summary>Effects on the card of a hero or monster in battle, chosen by the heroMonsterItemEffectID of the buffs on the unit.</summary>
public class TableMTHeroMonsterItemEffect
{
    public int id;
    public static readonly List<int> effectTypeIndex = [0, 1, 2];
    [Columns(1, 2, 3)] public int[] effectType = new int[3];
    public int GeteffectType(int key) => effectTypeIndex.Pick(effectType, key);
}

public class TableMTInitGroundDao : DaoBase<TableMTInitGround>;

/// <summary>Predefined starting boards.</summary>
public class TableMTInitGround
{
    public int id;
    public string name;
    public static readonly List<int> columnIndex = [0, 1, 2, 3, 4, 5, 6];
    [Columns(2, 3, 4, 5, 6, 7, 8)] public string[] column = new string[7];
    public string Getcolumn(int key) => columnIndex.Pick(column, key);
    public int[] specificNewElementList;
}

public class TableMTMagicDao : DaoBase<TableMTMagic>;

/// <summary>One row per magic.</summary>
public class TableMTMagic
{
    public int id;
    public string name;
    public int selfEffectID;
    public bool selfEffectDontBindTsf;
    public int targetEffectID, linkLineEffectID, hittedEffectID, hittedAnimID;
    public float hittedHPCHangeDelay;
    public int hittedHPChangeID;
    public float[] hittedDelayTimeList;
}

public class TableMTMonsterDao : DaoBase<TableMTMonster>;

/// <summary>One row per monster.</summary>
public class TableMTMonster
{
    public int id;
    public string name, remarks;
    public int roleImgResID, roleResID;
    public bool isFlipOnSeaBattleUI;
    public float[] roleBattleScale, battleHeroCardScale, battleHeroCardOffset, roleBossShowTimeScale, roleBossShowTimeOffset;
    public float[] roleMultiKillScale;
    public int elementTypeID, monsterType, skillAngerLimit;
    public bool banAtkRemainNumber;
    public string angerSkills, passiveSkills;
    public int summonEffectResID;
    public float summonDelayCreateTime, summonDurTime;
}

public class TableMTMonsterFormationDao : DaoBase<TableMTMonsterFormation>;

/// <summary>One row per formation.</summary>
public class TableMTMonsterFormation
{
    public int id;
    public string centerPosList, posOffset, isFlip, occupyPosListList, summonCenterPosList, summonPosOffset, summonIsFlip;
    public string summonOccupyPosListList, heroPosIndexList;
}

public class TableMTMonsterTypeDao : DaoBase<TableMTMonsterType>;

/// <summary>One row per monster type.</summary>
public class TableMTMonsterType
{
    public int id;
    public string name;
    public int monsterCardResID;
    public int[] feetHaloResIDList;
    public float[] feetHaloScale;
    public int showTimeType;
    public float showTimeCreateRoleDelayTime, showTimeUIDelayTime;
    public int[] bossShowTimeFeetHaloResIDList;
    public float[] bossShowTimeFeetHaloScale;
    public int[] bossShowTimeEffectResIDList;
    public bool enableRageBar;
    public string roundInfo;
    public int roundInfoPriority, dungeonPlotIcon;
}

public class TableMTMultiKillDao : DaoBase<TableMTMultiKill>;

/// <summary>The feedback when one blow kills several monsters.</summary>
public class TableMTMultiKill
{
    public int id, soundResID;
    public string hintDesc1, hintDesc2;
}

public class TableMTNewDungeonDao : DaoBase<TableMTNewDungeon>;

/// <summary>The monster waves of a dungeon, under the dungeon's id.</summary>
public class TableMTNewDungeon
{
    public int id;
    public string monsterList;
}

public class TableMTNewMonsterDao : DaoBase<TableMTNewMonster>;

/// <summary>A list of monster names.</summary>
public class TableMTNewMonster
{
    public int id;
    public string name;
}

public class TableMTPassiveSkillDao : DaoBase<TableMTPassiveSkill>;

/// <summary>One row per passive skill of a battle unit.</summary>
public class TableMTPassiveSkill
{
    public int id;
    public string name, desc;
    public int skillLv, skillMaxLv, iconID, skillSubType;
    public string triggerTypeList, triggerChanceList;
    public int triggerMaxTimes, targetEffectPriority;
    public string targetTypeList;
    public int targetNum, atkBonus;
    public string transformEffect, transformEffectResIDList;
    public int copyEffect;
    public string hpChangeIDList;
    public int heroAnimID, effectTargetHPChangeID, effectTargetEffectID;
    public bool effectTargetTriggerIsHitted;
}

public class TableMTSkillAttackTypeDao : DaoBase<TableMTSkillAttackType>;

/// <summary>Labels of skill attack types.</summary>
public class TableMTSkillAttackType
{
    public int id;
    public string Dec;
    public int TagID;
    public string OutLine;
}

public class TableMTSkillDao : DaoBase<TableMTSkill>;

/// <summary>One row per skill level of a hero's or a monster's active skill.</summary>
public class TableMTSkill
{
    public int id;
    public string name2, name3, name;
    public int iconID, skillMaxLv, skillType, skillRank, skillBgId;
    public string skillNameColor, desc, LevelDesc, SkillAttackType;
    public int[] AttackTypeTagBgID;
    public string UnLockTip, skillExplain;
    public int skillAttackType;
    public bool isConsumeRage;
    public string castLimit, limitTip;
    public int castType;
    public string castTargetType, castStoneRangeType;
    public int castSwitchColor;
    public string castStoneConvert;
    public int castDestroyStoneSuckHPBulletID;
    public string castCenterOffset, castResID, subSkillList, genSPItemAsMagicBulletBeginElementIDList;
    public float destroyStoneSkillTime;
    public int selfAnimID;
    public string selfEffectIDList;
    public int damageMagicSplitType;
    public bool damageMagicLoopType;
    public int damageMagicExtendMode, damageMagicExtendNum;
    public string damageMagicTimeAfter, damageMagicIDList, damageBulletBeginType;
    public int damageBulletSplitType;
    public bool damageBulletLoopType;
    public int damageBulletExtendMode, damageBulletExtendNum;
    public string damageBulletTimeAfter, damageBulletIDList;
    public int antiMagicID, healMagicID, suckHPBulletID, suckRageBulletID;
    public string suckElementList, paint;
    public int selfAnimIDMonster;
    public string selfEffectIDListMonster;
    public int damageMagicSplitTypeMonster;
    public bool damageMagicLoopTypeMonster;
    public int damageMagicExtendModeMonster, damageMagicExtendNumMonster;
    public string damageMagicTimeAfterMonster, damageMagicIDListMonster, damageBulletBeginTypeMonster;
    public int damageBulletSplitTypeMonster;
    public bool damageBulletLoopTypeMonster;
    public int damageBulletExtendModeMonster, damageBulletExtendNumMonster;
    public string damageBulletTimeAfterMonster, damageBulletListMonster;
    public int antiMagicIDMonster, healMagicIDMonster, suckHPBulletIDMonster, suckRageBulletIDMonster;
    public string suckElementListMonster, paintMonster;
}

public class TableMTSkillSpeedDao : DaoBase<TableMTSkillSpeed>;

/// <summary>Texts of a monster's rage speed.</summary>
public class TableMTSkillSpeed
{
    public int id;
    public string MtSkillSpeedDesc1, MtSkillSpeedDesc2;
}

public class TableMuinicpalHangupRewardDao : DaoBase<TableMuinicpalHangupReward>;

/// <summary>Preview of the idle rewards by climbing-tower layer, one row per reward stage in file order.</summary>
public class TableMuinicpalHangupReward
{
    public int id, cityClimbTowerLayerId;
    public string itemName, itemInfoList;
}

public class TableMunicipalHallBaseDao : DaoBase<TableMunicipalHallBase>;

/// <summary>The departments of the municipal hall, one row per department.</summary>
public class TableMunicipalHallBase
{
    public int Id;
    public string name;
    public int levelLimit;
    public string expName;
    public int exclusivePersonId;
    public string outPutItem;
    public int itemIconId;
    public string systemIds;
}

public class TableMunicipalHallLevelDao : DaoBase<TableMunicipalHallLevel>;

/// <summary>The levels of the municipal hall (city hall), one row per level.</summary>
public class TableMunicipalHallLevel
{
    public int level, maxStayIn;
    public string items, costItemInfo;
}

public class TableMunicipalHallLockDao : DaoBase<TableMunicipalHallLock>;

/// <summary>When the member places of a department open.</summary>
public class TableMunicipalHallLock
{
    public int Id, municipaDepartmentId, openPosNum, municipaLeveLimit;
}

public class TableMunicipalHallPropLevelDao : DaoBase<TableMunicipalHallPropLevel>;

/// <summary>Levels of the department functions, one row per function and level.</summary>
public class TableMunicipalHallPropLevel
{
    public int id, systemId, munIcipalHllLevel;
    public string systemName, desc;
    public int systemNameParam, condition, curBonus, btnType, jumpId;
}

public class TableMunicipalHallStarBounsDao : DaoBase<TableMunicipalHallStarBouns>;

/// <summary>Bonus of a department member by the hero's highest star, in percent.</summary>
public class TableMunicipalHallStarBouns
{
    public int star, assistantBouns, managerBouns;
}

public class TableNWCropsDao : DaoBase<TableNWCrops>;

/// <summary>Seeds and other farm items of the alliance farms on the world map.</summary>
public class TableNWCrops
{
    public int id;
    public string name;
    public int canBuy;
    public string canBuyDesc;
    public bool isShowBag;
    public int GrowthTime, MatureTime, ProudceTime, MinusGrowthTime, TotalCycleCount, PerCycleTime;
}

public class TableNWFarmWarDangerousDao : DaoBase<TableNWFarmWarDangerous>;

/// <summary>Danger grades of farm wars.</summary>
public class TableNWFarmWarDangerous
{
    public int id;
    public string name;
    public int dangerous;
    public string icon, color, tips;
}

public class TableNWorldBaseDao : DaoBase<TableNWorldBase>;

/// <summary>World-map constants.</summary>
public class TableNWorldBase
{
    public static string MainUI_team1_need_text = "初始";
    public static string MainUI_team2_need_text = "城市等级35级开启";
    public static string MainUI_team3_need_text = "城市等级50级开启";
    public static string MainUI_team4_need_text = "终生福利卡开启";
    public static int MainUI_team2_need = 35;
    public static int MainUI_team3_need = 50;
    public static int EnergyMax = 100;
    public static int EnergyBuyCountMax = 20;
    public static int[] NworldTradeUI_Sound = [94, 95, 96, 97];
    public static int NworldResUI_Sound_1 = 91;
    public static int NworldResUI_Sound_2 = 93;
    public static int NworldResUI_Sound_3 = 92;
    public static float NWorldFarmWarMassTimer = 120.0f;
    public static int TeamBossDayMaxCount = 3;
    public static int RobDayMaxCount = 10;
}

public class TableNWorldBossInfoDao : DaoBase<TableNWorldBossInfo>;

/// <summary>The alliance world boss.</summary>
public class TableNWorldBossInfo
{
    public int id, level;
    public int[] gifts;
    public string[] campGifts;
    public string rankGifts;
    public int monsterId;
    public int[] hpPart;
}

public class TableNWorldEnergyBuyDao : DaoBase<TableNWorldEnergyBuy>;

/// <summary>Prices of world-map energy.</summary>
public class TableNWorldEnergyBuy
{
    public int id, costGold, getEnergy;
}

public class TableNWPointDao : DaoBase<TableNWPoint>;

/// <summary>Named positions of the world map.</summary>
public class TableNWPoint
{
    public int id;
    public string cellCoord;
    public int resID;
    public string name;
    public int moveType;
    public string areaName;
}

public class TableNWResPointInfoDao : DaoBase<TableNWResPointInfo>;

/// <summary>Resource points on the world map, grouped by type and quality on the resource page.</summary>
public class TableNWResPointInfo
{
    public int id, type, quality, level, ResourceId, ResourceScale;
    public string ResourcePos;
    public int totleTime;
    public string giftsSpeed;
    public int pointId, campId, costPower;
}

public class TableNWRobUpFightDao : DaoBase<TableNWRobUpFight>;

/// <summary>Fight boosts bought before a farm robbery.</summary>
public class TableNWRobUpFight
{
    public int id, cost, upFight;
}

public class TableNWTeamBossInfoDao : DaoBase<TableNWTeamBossInfo>;

/// <summary>Team bosses of the world map, one row per boss level.</summary>
public class TableNWTeamBossInfo
{
    public int id;
    public string level, gifts;
    public int pointId, costPower;
}

public class TableNWTradeWarInfoDao : DaoBase<TableNWTradeWarInfo>;

/// <summary>Trade-war targets.</summary>
public class TableNWTradeWarInfo
{
    public int id, level;
    public string gifts;
    public int monsterId, monsterHeadId, searchNeedLevel, challengeNeedLevel, monsterLevel, MTDungeonId, pointId, campId;
    public int costPower;
}

public class TableOfficialManualRecastDao : DaoBase<TableOfficialManualRecast>;

/// <summary>Cost of recasting a career manual, by the manual's quality.</summary>
public class TableOfficialManualRecast
{
    public int rank, recastConsumeItemId, recastConsumeNum;
}

public class TableOfficialManulSkillDao : DaoBase<TableOfficialManulSkill>;

/// <summary>Skills of career manuals, one row per skill and skill level.</summary>
public class TableOfficialManulSkill
{
    public int manualSkillId, manualSkillLevel;
    public string manualSkillName, manualSkillDesc;
}

public class TableOfficialRefineDao : DaoBase<TableOfficialRefine>;

/// <summary>Cost of one inscription of a briefcase on its refine page.</summary>
public class TableOfficialRefine
{
    public int refineType, refineConsumeId, refineConsumeNum;
}

public class TableOfficialUpLevelPropsDao : DaoBase<TableOfficialUpLevelProps>;

/// <summary>Briefcase levels.</summary>
public class TableOfficialUpLevelProps
{
    public int rank, level, hp, attack, harmReduce, ManualNum, cousumeItemId, cousumeNum, UpStarType, notSameConversionExp;
    public int sameConversionExp, rankStarMaxExp;
}

public class TableOnLineRewardDao : DaoBase<TableOnLineReward>;

/// <summary>Rewards for online play time, in file order.</summary>
public class TableOnLineReward
{
    public int id;
    public string itemStr;
    public int iconBgId;
    public long time;
}

public class TableOpenFuncDao : DaoBase<TableOpenFunc>;

/// <summary>Functions that open as the player progresses.</summary>
public class TableOpenFunc
{
    public int id;
    public string zhushi;
    public int lv, stageId, personLevel;
    public string tips;
    public int guideId;
}

public class TablePageDao : DaoBase<TablePage>;

/// <summary>The pages of the UI framework, one row per page, keyed by the page id by which pages are opened and closed.</summary>
public class TablePage
{
    public string id;
    public int ResourceID;
    public string ObjectCtrl;
    public bool dontDestroy;
    public int layer, pileType, pileMutexed;
    public bool changeStateClose, isCloseAni, isTemporaryPage, dontCloseWhenClear;
    public int showStyle, reportID;
    public float PosZ;
}

public class TablePersonalBossBuyChallengeTimesDao : DaoBase<TablePersonalBossBuyChallengeTimes>;

/// <summary>Prices of extra personal-boss challenges.</summary>
public class TablePersonalBossBuyChallengeTimes
{
    public int times, costNum;
}

public class TablePersonalBossConfigDao : DaoBase<TablePersonalBossConfig>;

/// <summary>One personal-boss constant.</summary>
public class TablePersonalBossConfig
{
    public static int ChallengeMaxTimes = 3;
}

public class TablePersonalBossDao : DaoBase<TablePersonalBoss>;

/// <summary>Stages of the personal-boss challenge.</summary>
public class TablePersonalBoss
{
    public int Id, dungeonID, scoreLvId, roundNum;
    public string rewards;
    public int needCityLevel, needGrade, needClimbNum, campId;
    public bool isShow;
    public int EquipColor, EquipStar;
}

public class TablePersonAttributeTypeDao : DaoBase<TablePersonAttributeType>;

/// <summary>Display rules of the attribute types.</summary>
public class TablePersonAttributeType
{
    public int AttributeType;
    public string AllName, simpleName;
    public bool IsRate;
    public int IconId, detailShowType;
    public int[] detailElementLimitList, detailPersonLimitList;
    public int detailSortTag;
    public int[] totalCalu;
}

public class TablePersonBusinessSkillDao : DaoBase<TablePersonBusinessSkill>;

/// <summary>Business skills by star.</summary>
public class TablePersonBusinessSkill
{
    public int id, starActive, businessSkillId;
}

public class TablePersonBusinessSkillDescDao : DaoBase<TablePersonBusinessSkillDesc>;

/// <summary>Business skill descriptions.</summary>
public class TablePersonBusinessSkillDesc
{
    public int businessSkillId, businessSkillMaxLevel, businessSkillCurLevel;
    public string shopRate;
    public int businessSkillIcon;
    public string businessSkillName, businessSkillDesc;
}

public class TablePersonCombatCoefficientDao : DaoBase<TablePersonCombatCoefficient>;

/// <summary>Weights of a hero's power.</summary>
public class TablePersonCombatCoefficient
{
    public int id, attackCoefficient, hpCoefficient;
}

public class TablePersonDao : DaoBase<TablePerson>;

/// <summary>Hero templates.</summary>
public class TablePerson
{
    public int id;
    public string personName;
    public int ItemTabId;
    public string desc;
    public int personType, personRank, personAptitude, level, LifeTreeMaxLevel, starNum, maxStar;
    public bool IsPersonAtlas, IsCanAtlas;
    public int[] canActiveStar;
    public int modelResID;
    public float tinyRoleScale;
    public int modelBigResID;
    public float bigRoleScale;
    public string bigRolePos;
    public int iconId, initLv, hp, attack;
    public float PerLevelAttack, PerLevelHp;
    public int hpMulti, growth;
    public float bonus;
    public string personSkill;
    public int personStyleType;
    public string personStyleDesc;
    public int[] personUIShowTimeStoryIDRandomList;
    public string newPersonDesc;
}

public class TablePersonEquipDao : DaoBase<TablePersonEquip>;

/// <summary>Gear templates.</summary>
public class TablePersonEquip
{
    public int id, UpLevelType, OpenSecondAttributeLevel;
    public int[] CanSecondAttribute;
    public int OpenSkillLevel;
    public int[] CanSkillLis;
    public int OpenRecastLevel;
    public string RecastConsume, RecastLockSkillConsume;
}

public class TablePersonEquipItemTypeDao : DaoBase<TablePersonEquipItemType>;

/// <summary>The gear slots, one row per value of the gear-slot enum EquipItemType (Equip_Hat 0, Equip_Pants 1, Equip_Jew 2, Equip_Clothes 3, Equip_Shoes 4, Equip_Parts 5).</summary>
public class TablePersonEquipItemType
{
    public int id;
    public string name;
    public int detailsSortTag;
}

public class TablePersonEquipLevelDao : DaoBase<TablePersonEquipLevel>;

/// <summary>Gear level curves.</summary>
public class TablePersonEquipLevel
{
    public int id, level, maxExp, totalMaxExp;
    public float CostMoneyNum;
}

public class TablePersonEquipMainAttributeDao : DaoBase<TablePersonEquipMainAttribute>;

/// <summary>Main attributes of each gear item by gear level.</summary>
public class TablePersonEquipMainAttribute
{
    public int id, level;
    public string MainAttributeType;
}

public class TablePersonEquipResonanceDao : DaoBase<TablePersonEquipResonance>;

/// <summary>The resonance set bonus.</summary>
public class TablePersonEquipResonance
{
    public int starNum;
    public string Attribute;
}

public class TablePersonEquipSecondAttributeDao : DaoBase<TablePersonEquipSecondAttribute>;

/// <summary>Second attributes that gear can roll, with their value range, listed by the gear's CanSecondAttribute.</summary>
public class TablePersonEquipSecondAttribute
{
    public int id, AttributeType;
    public float lowValue, HighValue;
}

public class TablePersonEquipSkillDao : DaoBase<TablePersonEquipSkill>;

/// <summary>Gear skills, listed by the gear's CanSkillLis.</summary>
public class TablePersonEquipSkill
{
    public int id;
    public string Name, Desc;
    public int Rank, Level;
    public string BeiDongDesc, CDDesc;
    public int IconId;
}

public class TablePersonEquipStrengthenDao : DaoBase<TablePersonEquipStrengthen>;

/// <summary>The strengthening set bonus.</summary>
public class TablePersonEquipStrengthen
{
    public int level;
    public string Attribute;
}

public class TablePersonMapPropsDao : DaoBase<TablePersonMapProps>;

/// <summary>Hero handbook values, one row per initial star and handbook star.</summary>
public class TablePersonMapProps
{
    public int personInitStar, star, attack, hp, addAttack, addHp;
}

public class TablePersonReadDao : DaoBase<TablePersonRead>;

/// <summary>Study books, one row per book level (bookId).</summary>
public class TablePersonRead
{
    public int bookId;
    public string bookName;
    public int unLockLevel, cunsumeId, cunsumeNum, readCount, successRate, attack, hp, bookIconId;
}

public class TablePersonRebirthRewardDao : DaoBase<TablePersonRebirthReward>;

/// <summary>Rebirth returns.</summary>
public class TablePersonRebirthReward
{
    public int star, ItemId;
}

public class TablePersonResolveDao : DaoBase<TablePersonResolve>;

/// <summary>Recycling returns by the hero's initial star.</summary>
public class TablePersonResolve
{
    public int id;
    public string rewardList;
}

public class TablePersonSkillLevelDao : DaoBase<TablePersonSkillLevel>;

/// <summary>Skills a hero has at each star.</summary>
public class TablePersonSkillLevel
{
    public int id, star, mTskillId, passiveSkillId;
}

public class TablePersonSquadDao : DaoBase<TablePersonSquad>;

/// <summary>Recommended squads shown on the squad page.</summary>
public class TablePersonSquad
{
    public int Id;
    public string squadName;
    public int[] basisSquad;
    public string[] basisRole;
    public string features, introduce;
    public int tabIcon;
}

public class TablePersonStarRewardDao : DaoBase<TablePersonStarReward>;

/// <summary>Handbook star rewards, one row per hero template and star.</summary>
public class TablePersonStarReward
{
    public int PersonId, Star;
    public int[] RewardItem;
}

public class TablePersonStyleDao : DaoBase<TablePersonStyle>;

/// <summary>Hero styles, referred to by personStyleType of TablePerson.</summary>
public class TablePersonStyle
{
    public int id;
    public string personStyleName, nameColor, personSTyleDesc;
}

public class TablePersonSurmountPropsDao : DaoBase<TablePersonSurmountProps>;

/// <summary>Hero surmounting.</summary>
public class TablePersonSurmountProps
{
    public int level, starLimit;
    public string consumeItemIdNum, consumeCurrentcyIDNum;
    public int curMaxLevel;
}

public class TablePersonUnLockDao : DaoBase<TablePersonUnLock>;

/// <summary>Unlocking of the positions of the battle team.</summary>
public class TablePersonUnLock
{
    public int id, unLockLevel, unLockGold;
}

public class TablePersonUpLevelPropsDao : DaoBase<TablePersonUpLevelProps>;

/// <summary>Hero levelling.</summary>
public class TablePersonUpLevelProps
{
    public int level, consumeId1;
    public long consumeNum1;
    public int consumeId2;
    public long consumeNum2;
    public string openSkillPos;
    public bool isNeedSummount;
    public int NeedStar, NeedLifeTreeLevel;
    public string OrderDes, skillPosCurLevel, skillPosMaxLevel;
    public int[] posUp;
}

public class TablePersonUpStarPropsDao : DaoBase<TablePersonUpStarProps>;

/// <summary>Hero stars.</summary>
public class TablePersonUpStarProps
{
    public int star;
    public static readonly List<int> AttackRateIndex = [2, 3, 4, 5];
    [Columns(1, 3, 5, 7)] public int[] AttackRate = new int[4];
    public int GetAttackRate(int key) => AttackRateIndex.Pick(AttackRate, key);
    public static readonly List<int> HpRateIndex = [2, 3, 4, 5];
    [Columns(2, 4, 6, 8)] public int[] HpRate = new int[4];
    public int GetHpRate(int key) => HpRateIndex.Pick(HpRate, key);
    public int OntologyStar, OntologyNum, AnyStar, AnyNum, consumeId, consumeNum;
    public int[] CostAnyItemId;
}

public class TablePersonUpStarStoneCalDao : DaoBase<TablePersonUpStarStoneCal>;

/// <summary>Stones per star.</summary>
public class TablePersonUpStarStoneCal
{
    public int star, consumeStone;
}

public class TablePlayerVisitProgressDao : DaoBase<TablePlayerVisitProgress>;

/// <summary>Progress rewards of visits.</summary>
public class TablePlayerVisitProgress
{
    public int id, NeedNum;
}

public class TablePointGoldDiamondDao : DaoBase<TablePointGoldDiamond>;

/// <summary>The diamond-priced kind of the click-gold exchange.</summary>
public class TablePointGoldDiamond
{
    public int id, DiamondPrice, DiamondPointNum;
}

public class TablePointGoldMoneyDao : DaoBase<TablePointGoldMoney>;

/// <summary>The other kind of the click-gold exchange, priced by the purchase count that the server reports for this kind.</summary>
public class TablePointGoldMoney
{
    public int id;
    public long MoneyPrice;
    public int MoneyPointNum;
}

public class TableProphetDrawConverDao : DaoBase<TableProphetDrawConver>;

/// <summary>Conversions offered by the prophet draw.</summary>
public class TableProphetDrawConver
{
    public int id;
    public string consume, reward;
}

public class TableProphetSummonsDao : DaoBase<TableProphetSummons>;

/// <summary>Costs of the prophet draws.</summary>
public class TableProphetSummons
{
    public int id, teamId;
    public string consume;
}

public class TablePvpArenaBaseDao : DaoBase<TablePvpArenaBase>;

/// <summary>Arena positions.</summary>
public class TablePvpArenaBase
{
    public int id;
    public string roomName;
    public int moneySpeed;
}

public class TablePvpRankRankAwardDao : DaoBase<TablePvpRankRankAward>;

/// <summary>Ladder grade awards.</summary>
public class TablePvpRankRankAward
{
    public int id;
    public string rankCondition, awardList, title;
}

public class TablePvpRankSeasonEndAwardDao : DaoBase<TablePvpRankSeasonEndAward>;

/// <summary>Ladder season-end awards.</summary>
public class TablePvpRankSeasonEndAward
{
    public string numRange, awardList, title;
}

public class TablePvpRankTitleDao : DaoBase<TablePvpRankTitle>;

/// <summary>Ladder grades.</summary>
public class TablePvpRankTitle
{
    public int id;
    public string rankName;
    public int maxStar, perStarScore, winScore, defeatScore;
}

public class TablePvpRewardDao : DaoBase<TablePvpReward>;

/// <summary>Arena rank rewards.</summary>
public class TablePvpReward
{
    public int Id;
    public string rank, awardList;
}

public class TableRankListDao : DaoBase<TableRankList>;

/// <summary>Tabs of the ranking-list page.</summary>
public class TableRankList
{
    public int id;
    public string rankName;
    public int NotSelectIconID, SelectIconID, SORT_TYPE, ItemIconID;
}

public class TableResourceDao : DaoBase<TableResource>;

/// <summary>Every loadable asset by resource id.</summary>
public class TableResource
{
    public int id;
    public string path;
    public int type, poolType, life, contentType;
}

public class TableRichManCardDao : DaoBase<TableRichManCard>;

/// <summary>Chance cards of the dice board, found by the card id that the server sends with a card event.</summary>
public class TableRichManCard
{
    public int id, type;
    public string[] name, img, desc;
}

public class TableRichManCityDao : DaoBase<TableRichManCity>;

/// <summary>Chapters of the dice board, shown as city cards on the entry page.</summary>
public class TableRichManCity
{
    public int id;
    public string name, img;
    public long fight;
    public int needLevel, costNum;
    public long cost, wipeCost;
    public string awards;
    public int sceneId;
}

public class TableRichManDispatchDao : DaoBase<TableRichManDispatch>;

/// <summary>Talk texts of the dice board's hero-dispatch event.</summary>
public class TableRichManDispatch
{
    public int id;
    public string desc;
}

public class TableRichManSceneDao : DaoBase<TableRichManScene>;

/// <summary>Board scenes of the dice board.</summary>
public class TableRichManScene
{
    public int id;
    public string name, scene;
    public int rewardCoin;
    public string[] grids;
}

public class TableRideBasicDao : DaoBase<TableRideBasic>;

/// <summary>One column.</summary>
public class TableRideBasic
{
    public int refitScoreRatio;
}

public class TableRideDao : DaoBase<TableRide>;

/// <summary>The mount catalogue.</summary>
public class TableRide
{
    public int id;
    public string name, des;
    public int quality, alpha, picId;
    public string activeConsume, activeConsumeRide, activeConsumeCurrency, resolveItem;
    public int attack, hp;
    public float[] carLightPos;
    public int ItemId, ProduceTime, ProduceNumLimit, UnLockBuildingLevel;
    public bool IsCanProduce;
    public string ProduceConsumeItem;
}

public class TableRideFerfectGoldBounsDao : DaoBase<TableRideFerfectGoldBouns>;

/// <summary>The two refit bonuses of mounts, by position in the file.</summary>
public class TableRideFerfectGoldBouns
{
    public int id, bouns;
}

public class TableRideLevelDao : DaoBase<TableRideLevel>;

/// <summary>Mount levels.</summary>
public class TableRideLevel
{
    public int id, level, consumeCoin;
    public string consumeItem;
    public int resetRatio, refitLevel, attack, hp, speed;
}

public class TableRidePartDao : DaoBase<TableRidePart>;

/// <summary>Refit parts of mounts.</summary>
public class TableRidePart
{
    public int id, pos, partRank, consumeCoin;
    public string consumeItem;
    public int ridePartRatio;
}

public class TableRideRebirthRewardDao : DaoBase<TableRideRebirthReward>;

/// <summary>What a mount's rebirth returns, listed in file order on the rebirth page.</summary>
public class TableRideRebirthReward
{
    public int Id, awardId;
}

public class TableRogerLikeSceneDao : DaoBase<TableRogerLikeScene>;

/// <summary>Two fixed rows of the roguelike dungeon.</summary>
public class TableRogerLikeScene
{
    public int id;
    public string awards1, awards2, awards3, awards4;
}

public class TableRogerLikeTalentDao : DaoBase<TableRogerLikeTalent>;

/// <summary>Talents of the roguelike dungeon, shown by talent id.</summary>
public class TableRogerLikeTalent
{
    public int id;
    public string tName;
    public int tQuality, tIcon;
    public string tDesc;
}

public class TableRoleCityAppearanceDao : DaoBase<TableRoleCityAppearance>;

/// <summary>City looks (E_FASHION TYPE_CITY).</summary>
public class TableRoleCityAppearance
{
    public int id;
    public string Name, GetAccess, TipText;
    public int GetAccessType;
    public string NeedItem;
    public int JumpId, IconID;
    public float[] IconScale, IconPos;
    public int modelResID;
    public float[] modelScale, modelLocalPos;
    public string AttributeName1, AttributeName2, AttributeName3;
    public int ActAttributeAdd1, ActAttributeAdd2, ActAttributeAdd3, UseAttributeAdd1, UseAttributeAdd2, UseAttributeAdd3;
}

public class TableRoleCityHallAppearanceDao : DaoBase<TableRoleCityHallAppearance>;

/// <summary>Looks of the municipal-hall building (E_FASHION TYPE_BUILDGOV).</summary>
public class TableRoleCityHallAppearance
{
    public int id;
    public string Name, GetAccess, TipText;
    public int GetAccessType;
    public string NeedItem;
    public int JumpId, BuildingIconID;
    public float[] IconScale;
    public int MakeMoneyAdd, ShuiShou, GangTieAdd, HaungjinAdd, LianYouAdd;
}

public class TableRoleExpatriateDao : DaoBase<TableRoleExpatriate>;

/// <summary>March vehicles (E_FASHION TYPE_VEHICLE).</summary>
public class TableRoleExpatriate
{
    public int id;
    public string Name, GetAccess, TipText;
    public int GetAccessType;
    public string NeedItem;
    public int JumpId, IconID;
    public float[] IconScale;
    public int modelID, effectResID;
    public float[] modelScale, modelLocalPos;
    public string AttributeName1, AttributeName2, AttributeName3;
    public int ActAttributeAdd1, ActAttributeAdd2, ActAttributeAdd3, UseAttributeAdd1, UseAttributeAdd2, UseAttributeAdd3;
}

public class TableRolePlayerHeadDao : DaoBase<TableRolePlayerHead>;

/// <summary>The player's heads (E_FASHION TYPE_HEAD).</summary>
public class TableRolePlayerHead
{
    public int id, roleResID;
    public bool isFlipOnSeaBattleUI;
}

public class TableRolePlayerHeadFrameDao : DaoBase<TableRolePlayerHeadFrame>;

/// <summary>Head frames, the name boxes (E_FASHION TYPE_NAMEBOX).</summary>
public class TableRolePlayerHeadFrame
{
    public int id;
    public string HeadFrameName, Des, ActicityAttributeDes, UseAttributeDes, TipText;
    public int GetAccessType;
    public string NeedItem;
    public int JumpId;
}

public class TableSCAreaDao : DaoBase<TableSCArea>;

/// <summary>The fog areas of the sea map.</summary>
public class TableSCArea
{
    public int id;
    public string name;
    public long costMY;
    public int costZS;
    public string tips;
}

public class TableSceneDao : DaoBase<TableScene>;

/// <summary>Scenes by id for the scene loader CWSceneManager.</summary>
public class TableScene
{
    public int id;
    public string mapName;
    public int bgm;
}

public class TableSCPointDao : DaoBase<TableSCPoint>;

/// <summary>Points of the sea map.</summary>
public class TableSCPoint
{
    public int id;
    public string cellCoord;
    public int resId;
    public string name;
    public int eventBindingChapter;
    public string gifts;
}

public class TableSCTargetDao : DaoBase<TableSCTarget>;

/// <summary>The chapter targets, in ascending order of targetNed.</summary>
public class TableSCTarget
{
    public int id, targetNed;
    public string targetAward, desc;
}

public class TableSeaChapterChestDao : DaoBase<TableSeaChapterChest>;

/// <summary>The reward chests of the chapters, one row per chest.</summary>
public class TableSeaChapterChest
{
    public int chapter, chestIndex, doneTimes;
    public string previewAwardList;
}

public class TableSeaChapterDao : DaoBase<TableSeaChapter>;

/// <summary>The sea chapters, one row per chapter in chapter order.</summary>
public class TableSeaChapter
{
    public int id, bigChapterID;
    public string title1, title2, revenueAward;
    public int picID, weather, listItemPicID;
    public string listItemPicOffset;
    public int listItemLineID;
    public string listItemCenterOffset;
    public int listItemHeight;
}

public class TableSeaChapterQuickFightRevenueDao : DaoBase<TableSeaChapterQuickFightRevenue>;

/// <summary>Price and activity limit of the chapter revenue's quick fight.</summary>
public class TableSeaChapterQuickFightRevenue
{
    public int id;
    public string price;
    public int activityLimit;
}

public class TableSeaChapterWeatherBuffDao : DaoBase<TableSeaChapterWeatherBuff>;

/// <summary>The buffs that weatherBuff names.</summary>
public class TableSeaChapterWeatherBuff
{
    public int id;
    public string name, icon, desc;
}

public class TableSeaChapterWeatherDao : DaoBase<TableSeaChapterWeather>;

/// <summary>One row per chapter weather, naming its buffs.</summary>
public class TableSeaChapterWeather
{
    public int id;
    public string name, icon, desc;
    public int[] weatherBuff;
    public int waterResID;
}

public class TableSeaExerciseCityLevelBonusDao : DaoBase<TableSeaExerciseCityLevelBonus>;

public class TableSeaExerciseCityLevelBonus
{
    public int id, bonus;
}

public class TableSeaExerciseDao : DaoBase<TableSeaExercise>;

public class TableSeaExercise
{
    public int id, lockLv;
    public string awardList;
    public int seaTime, isFightCount, shipIcon, consumeId, consumeNum;
}

public class TableSeaExercisePortLevelBonusDao : DaoBase<TableSeaExercisePortLevelBonus>;

public class TableSeaExercisePortLevelBonus
{
    public int id, bonus;
}

public class TableSeaIslandChapterMainEventDao : DaoBase<TableSeaIslandChapterMainEvent>;

/// <summary>One row per island event of a chapter, so several rows share a chapterID.</summary>
public class TableSeaIslandChapterMainEvent
{
    public int chapterID, islandFuncID, eventType, eventID;
    public bool isBossIsland;
    public int unlockLevel;
}

public class TableSeaIslandFightEventDao : DaoBase<TableSeaIslandFightEvent>;

/// <summary>The dungeon that a fight event starts.</summary>
public class TableSeaIslandFightEvent
{
    public int eventID, dungeonID;
}

public class TableSeaIslandImageDao : DaoBase<TableSeaIslandImage>;

/// <summary>The ranges from which an island's floor and buildings are generated, and its event texts.</summary>
public class TableSeaIslandImage
{
    public int id, mapType, mapBasicData;
    public int[] expectMinRectRange, expectMaxRectRange, mapFloorTypeRange, mapBuildingNumber, mapBuildingTypeRange;
    public int[] mapBuildingLevelRange;
    public int eventPic;
    public string eventTitle, eventDesc;
}

public class TableSeaRoverGradeDao : DaoBase<TableSeaRoverGrade>;

/// <summary>Walked as a list.</summary>
public class TableSeaRoverGrade
{
    public int id;
    public string desc;
    public int condition;
}

public class TableSeaRoverMilepostGiftsDao : DaoBase<TableSeaRoverMilepostGifts>;

/// <summary>Walked as a list.</summary>
public class TableSeaRoverMilepostGifts
{
    public int id, difficulty;
    public string title, desc, award;
}

public class TableSeaRoverShipDao : DaoBase<TableSeaRoverShip>;

/// <summary>One row per rover ship (also read by the sea-side clearing monsters).</summary>
public class TableSeaRoverShip
{
    public int id, difficulty, type;
    public string title, name;
    public int shipImage, monsterId, skillId;
    public string award;
    public int addtion;
}

public class TableSeaRoverShipSkillDao : DaoBase<TableSeaRoverShipSkill>;

/// <summary>The skill that skillId names.</summary>
public class TableSeaRoverShipSkill
{
    public int id;
    public string name;
    public int icon;
    public string desc;
}

public class TableSecretaryDao : DaoBase<TableSecretary>;

/// <summary>One row per secretary level, with the positions and scales of its model on the screens that show it (each a float list).</summary>
public class TableSecretary
{
    public int id;
    public string secretaryName, desc;
    public int level, unlockItemID, unlockNum, heartMaxNum, iconId;
    public float[] mainUIRolePos, mainUIRoleScale, mainRolePos, mainRoleScale, sRoleScale, sRolePos;
    public int modelBigResID;
    public float[] bRoleScale, bRolePos, successRoleScale, successRolePos;
    public int initLv;
    public int[] secretarySkill, unlockSkill;
    public int attack, hp;
    public string textWelcome;
}

public class TableSoundResDao : DaoBase<TableSoundRes>;

/// <summary>One row per sound.</summary>
public class TableSoundRes
{
    public int id, resourceID, type;
    public float volume, enterIn, enterOut, delayTime;
    public int loop;
    public float loopTime;
}

public class TableStoryDialogDao : DaoBase<TableStoryDialog>;

/// <summary>One row per dialogue line.</summary>
public class TableStoryDialog
{
    public int id;
    public string npcName, bgColor;
    public bool canSkip;
    public string content;
    public int modelResID, playSoundRes;
    public bool pauseMTAction;
    public int jumpAfterStory;
    public string listenEventGoNext, sendEventAfterStory, sendEventParam1, sendEventParam2;
}

public class TableTalentCenterDao : DaoBase<TableTalentCenter>;

/// <summary>Walked as a list.</summary>
public class TableTalentCenter
{
    public int id;
    public string Desc;
    public int needLevel;
    public long recruitTime;
    public int consumeId, consumeNum, skipConsumeNum, iconId;
    public string DescLevel;
}

public class TableTaskAchDao : DaoBase<TableTaskAch>;

/// <summary>One row per achievement.</summary>
public class TableTaskAch
{
    public int id;
    public string title, desc;
    public int achType;
    public string awards;
    public int targetNum;
    public string[] attType;
    public string jumpName, icon;
}

public class TableTaskAchListDao : DaoBase<TableTaskAchList>;

/// <summary>The achievement tabs.</summary>
public class TableTaskAchList
{
    public int id;
    public string achName;
}

public class TableTaskActiveDao : DaoBase<TableTaskActive>;

/// <summary>Walked as a list by the milestone model.</summary>
public class TableTaskActive
{
    public int id, groupId;
    public string activeConditions, rewardList, titleName, desc;
}

public class TableTaskChapterDao : DaoBase<TableTaskChapter>;

/// <summary>One row per task chapter, walked as a list by the task config.</summary>
public class TableTaskChapter
{
    public int chapterID;
    public string nextChapterID, taskIDList, awardList, name, bigIcon;
    public int PersonId;
    public float PersonSize;
    public float[] PersonPos;
}

public class TableTaskCityStageDao : DaoBase<TableTaskCityStage>;

/// <summary>One row per city stage of the task progress, holding the switches that the sea, city and login screens obey while that stage is current.</summary>
public class TableTaskCityStage
{
    public int id;
    public bool isFinish;
    public int loginEntryCityType;
    public bool seaUIShowReturnMainButton, seaUIReturnMainUI, autoReturnMainCityAfterMT, allowSwitchChapter, dontInitSea;
    public bool spSeaShowAfterSwitchChapter, spSeaShowNPCWander, justOneNPCIsland, canOpenFirstCharge, seaUIShowTaskWidget;
    public bool canEntrySea, canEditRoad, needClickLoot;
    public float seaDragHintHandWaitTime, seaDragHintMidTipWaitTime;
    public bool seaDragHintHandCloseWhenDrag, seaDragHintMidTipCloseWhenDrag, seaMainUIShowBigReward;
    public bool seaMainUIShowIslandProgress, seaMainUIShowMiniMap;
    public string banFuncTipsTextID;
}

public class TableTaskDailyDao : DaoBase<TableTaskDaily>;

/// <summary>Daily tasks.</summary>
public class TableTaskDaily
{
    public int id;
    public string taskName;
    public int taskType;
    public string desc;
    public int taskDoneType;
    public string taskDoneCondition, awardList;
    public int jumpType, score;
    public string icon;
    public int OpenFunc;
    public string taskCompTipText;
}

public class TableTaskMainDao : DaoBase<TableTaskMain>;

/// <summary>Main tasks.</summary>
public class TableTaskMain
{
    public int id;
    public string taskName;
    public int taskType;
    public string desc;
    public int taskDoneType, taskChapter;
    public string taskDoneCondition, taskCompTipText;
    public int taskAutoFinish;
    public string awardList;
    public int jumpType;
    public string clickOpenUI, clickTipsText;
    public int openFuncID, autoGuide, guideID;
    public string icon;
    public int taskConditionType, taskConditionValue;
    public string taskConditionText;
}

public class TableTaskScoreRewardDao : DaoBase<TableTaskScoreReward>;

/// <summary>Daily score rewards.</summary>
public class TableTaskScoreReward
{
    public int id;
    public string awardList;
}

public class TableTaskScoreWeekRewardDao : DaoBase<TableTaskScoreWeekReward>;

/// <summary>Weekly score rewards.</summary>
public class TableTaskScoreWeekReward
{
    public int id;
    public string awardList;
}

public class TableTaskTitleLevelDao : DaoBase<TableTaskTitleLevel>;

/// <summary>One row per title level, read by id.</summary>
public class TableTaskTitleLevel
{
    public int id;
    public string LevelName;
    public int LevelBadgeNum, MaxStarNum, CurLevelMaxExp;
    public int[] TaskIds;
    public int IconId;
    public string LevelDayReward;
    public int PersonAttackAdd, PersonLifeAdd;
    public float PersonAttackAddRate, PersonLifeAddRate;
    public string RewardItems;
}

public class TableTaskTitleLevelTaskDao : DaoBase<TableTaskTitleLevelTask>;

/// <summary>The tasks that raise the title experience.</summary>
public class TableTaskTitleLevelTask
{
    public int id;
    public string TaskDes;
    public int AddExpValue, jumpId, MaxValue;
    public string taskCompTipText;
}

public class TableTaskWeekDao : DaoBase<TableTaskWeek>;

/// <summary>Weekly tasks, with the same columns as TableTaskDaily.</summary>
public class TableTaskWeek
{
    public int id;
    public string taskName;
    public int taskType;
    public string desc;
    public int taskDoneType;
    public string taskDoneCondition, awardList;
    public int jumpType, score;
    public string icon;
    public int OpenFunc;
    public string taskCompTipText;
}

public class TableInsightEventDao : DaoBase<TableInsightEvent>;

public class TableInsightEvent
{
    public string id, desc, name;
}

public class TableTipWordsDao : DaoBase<TableTipWords>;

public class TableTipWords
{
    public int id;
    public string notes, TipText;
}

public class TableTradePortLevelDao : DaoBase<TableTradePortLevel>;

/// <summary>The experience of each port level.</summary>
public class TableTradePortLevel
{
    public int level, exp;
}

public class TableTradePortRankDao : DaoBase<TableTradePortRank>;

/// <summary>One row per voyage task.</summary>
public class TableTradePortRank
{
    public int Id;
    public string taskName, taskDesc;
    public int taskTime;
    public string taskName1;
    public int consumeIcon, consumeNum, taskRefreshId, taskRefreshNum, quickIcon, tradeItemNum;
}

public class TableTrainDuelObtainDao : DaoBase<TableTrainDuelObtain>;

public class TableTrainDuelObtain
{
    public int id;
    public string itemList;
}

public class TableTrainDuelTrainDao : DaoBase<TableTrainDuelTrain>;

public class TableTrainDuelTrain
{
    public int id;
    public string name, desc;
    public int jumpId, tab, iconId;
}

public class TableUILayerDao : DaoBase<TableUILayer>;

public class TableUILayer
{
    public int id;
    public string name;
    public int layer, thickness, autoPileSort, mutexed, joystickUp;
}

public class TableUnionConfigDao : DaoBase<TableUnionConfig>;

/// <summary>No row list and no index.</summary>
public class TableUnionConfig
{
    public static int UnionNameLength = 6;
    public static int CreateUnionCost = 988;
    public static int DayMaxDonate = 5500;
    public static int DayRequestHelpCount = 3;
    public static int DayRequestHelpGiftsCount = 10;
    public static int DaySupportFreeCount = 3;
    public static int DaySupportGoldCount = 0;
    public static int DaySupportGoldCost = 20;
    public static int DaySupportGet = 200;
    public static int ZiJinDayLimit = 5000;
}

public class TableUrlDao : DaoBase<TableUrl>;

public class TableUrl
{
    public int id;
    public string chineseName, name, authServerAndroid, authServerIos, serverListAndroid, serverListIos, serverStateAndroid;
    public string serverStateIos, noticeAndroid, noticeIos, rechargeUrlAndroid, rechargeUrlIos;
    public bool isWss, isMirelo;
    public string mireloAppID, mireloSecretKey;
    public int platID, iOSPlatID;
    public bool isShowGenius;
    public string geniusUrl;
}

public class TableUrlPlatDao : DaoBase<TableUrlPlat>;

public class TableUrlPlat
{
    public int id;
    public bool isShowRegionLabel;
}

public class TableUserLevelNameDao : DaoBase<TableUserLevelName>;

/// <summary>One row per name level, with the four badge bonuses as type and value pairs.</summary>
public class TableUserLevelName
{
    public int id;
    public string LevelName;
    public int NeedBadgeNum;
    public string RewardItems;
    public int MaxExp, IconId;
    public int[] TaskGroup;
    public int Badge1AddType;
    public float Badge1AddValue;
    public int Badge2AddType;
    public float Badge2AddValue;
    public int Badge3AddType;
    public float Badge3AddValue;
    public int Badge4AddType;
    public float Badge4AddValue;
}

public class TableUserLevelNewDao : DaoBase<TableUserLevelNew>;

/// <summary>One row per player level.</summary>
public class TableUserLevelNew
{
    public int id, CurLevelMaxExp, CurLevelMaxMakeMoney;
    public string LevelDayReward, UpLevelReward;
    public int[] OpenFuncID;
    public int carNum;
    public static readonly List<int> BuildingLimitIndex = [3, 4, 5];
    [Columns(7, 8, 9)] public int[] BuildingLimit = new int[3];
    public int GetBuildingLimit(int key) => BuildingLimitIndex.Pick(BuildingLimit, key);
}

public class TableUserLevelTaskDao : DaoBase<TableUserLevelTask>;

/// <summary>Walked as a list by the player data model, which groups the rows by level and then by LevelTaskArea.</summary>
public class TableUserLevelTask
{
    public int id;
    public string TaskDesc;
    public int level, LevelTaskArea, TaskMaxValue, jump;
}

public class TableWorldBossConfigDao : DaoBase<TableWorldBossConfig>;

/// <summary>No row list and no index.</summary>
public class TableWorldBossConfig
{
    public static int ChallengeMaxTimes = 5;
}

public class TableWorldBossDao : DaoBase<TableWorldBoss>;

public class TableWorldBoss
{
    public int dungeonId, fightId, propId;
}

public class TableWorldBossRankRewardDao : DaoBase<TableWorldBossRankReward>;

/// <summary>One row per rank of a period, so several rows share a periodical.</summary>
public class TableWorldBossRankReward
{
    public int periodical, rank;
    public string rewards;
}

public class TableWorldBossRewardDao : DaoBase<TableWorldBossReward>;

/// <summary>One row per damage stage of a period (several rows per periodical, walked as a list like the rank rewards).</summary>
public class TableWorldBossReward
{
    public int periodical, id;
    public long hurtStage;
    public string rewards;
}

public class TableWorldMapCommonDao : DaoBase<TableWorldMapCommon>;

/// <summary>The feature reads the row with id 1.</summary>
public class TableWorldMapCommon
{
    public int id;
    public int[] lvReward, dockReward;
    public int lvRewardTime, dockRewardTime, protectTime, energyMax;
}

public class TableWorldMapEnergyBuyDao : DaoBase<TableWorldMapEnergyBuy>;

/// <summary>Loaded, no feature of the client reads it.</summary>
public class TableWorldMapEnergyBuy
{
    public int id, costGold, getEnergy;
}
