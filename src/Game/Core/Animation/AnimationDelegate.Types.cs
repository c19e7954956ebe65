namespace Yunfan.Game;

public sealed partial class AnimationDelegate
{
    /// <summary>What an event of a clip means. The clips of the content carry these numbers.</summary>
    public enum AnimationType
    {
        PageMiddle = -3, PageIn = -2, PageOut = -1, UserLvUIUpdate = 10, EquipCenterEffectEnd = 20, UniqueGetPop_show = 30,
        UniqueGetPop_hide = 31, Carnival_ing_in = 40, Carnival_ing_out = 41, CityCollegeUI_book_in = 50, BattleGuidePlay = 400,
        PropSwiftMiddle = 500, EquipCenterUIPageInMiddle = 521, CharacterEquipSwitchPosMiddle = 700, CharacterEquipSwitchPosEnd = 701,
        marketOneLucky = 800, marketTenLuckyReadySeal = 801, marketTenLuckyBomb = 802, marketTenDrawPageInDone = 803,
        marketTenDrawTearDone = 804, marketTenDrawWipDownDone = 805, marketCardFlipDone = 806, marketTenDrawPageInCanClick = 807,
        SuccessEffectMiddle = 1000, SuccessEffectEnd = 1001, SuccessEffectBeforeEnd = 1002, HuntSkillUpEnd = 1300, ResultUIEffEnd = 1400,
        PanelTaskChangeTab = 10001, SceneChangeStart = 10002, SceneChangeEnd = 10003, BuildingAccelerateEventOpenEnd = 10004,
        TextRollCircle = 10005, MarketFlip = 100090, AnimationStepBreak = 10100, AnimationABLoopBegin = 10101, AnimationABLoopEnd = 10102,
        AnimationStepEnd = 10103, MTHeroItemAttackPoint = 10201, BuildingCardFlipMidPoint = 10301, SeaBattleInDone = 10401,
        SeaChapterMarch_ItemUnlock = 10402, SeaChapterMarch_ItemFinish = 10403, MainUISeaReady = 10501, SeaChapterRevenuePopEffEnd = 10502,
        RichManUIShowEnd = 10601, RichManBossUIShowEnd = 10602, SecretaryLevelEnd = 10603, NWorldMainUI_Start = 10701,
        NWorldMainUI_End = 10702, NWorldFarmsUI_End = 10703, NWorldFarmWarEnemyHomeInfoUI_End = 10704, RLM_EnterUI_Show = 10801,
        RLM_MainUI_Show = 10802, RLM_TalentUI_Show = 10803, RLM_BossUIShowEnd = 10804, RLM_FormationUIInEnd = 10805,
        RLM_FormationUIOutEnd = 10806, NWorldRobInfoUI_inDone = 10901, CityClimbTowerItemOver = 11000, COUNT = 11001,
    }
}
