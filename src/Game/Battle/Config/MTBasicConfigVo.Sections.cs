/*
 * Gives the sections of the battle's tuning values their shape, as plain holders that
 * MTBasicConfigVo creates and fills from Battle.xml. The path in XmlValue tells where a value
 * stands below its section: pSoundInfo is bound to Sound and pMatchSwap to Match/swap, so the
 * number belongs to Sound/Match/swap. The holders have no logic of their own; MTConfig turns the
 * unlock sections into answers and a battle speed. HeroItemSpecialShowInfo differs from the rest:
 * it has no paths, and ReadSpecialShow builds it by hand from one Item element.
 */
using System.Numerics;

namespace Yunfan.Game;

public sealed partial class MTBasicConfigVo
{
    /// <summary>
    /// Bound to the path Basic. The text begins as an empty string, so code that runs before the
    /// file is read meets no null.
    /// </summary>
    public sealed class BasicInfo
    {
        [XmlValue("commonLoadingUI")] public string pCommonLoadingUI = "";
        [XmlValue("clearActionWhenResult")] public bool pClearActionWhenResult;
    }

    public sealed class PvpInfo
    {
        [XmlValue("defaultTurnTip")] public string pDefaultTurnTip = "";
        [XmlValue("myTurnTip")] public string pMyTurnTip = "";
        [XmlValue("enemyTurnTip")] public string pEnemyTurnTip = "";
    }

    /// <summary>When auto battle, speed-up or skipping opens, and how fast the battle then runs.</summary>
    public sealed class UnlockInfo
    {
        /// <summary>
        /// Compared by &gt;= with the count of finished chapters, and enough without the VIP level.
        /// With 10 here and 3 in pNeedVIP, a player with 4 chapters and VIP 3 passes, and so does
        /// one with 10 chapters and VIP 0.
        /// </summary>
        [XmlValue("needChapterDone")] public int pNeedChapterDone;
        /// <summary>
        /// The other way in. As either condition is enough, 0 here lets a player at VIP 0 pass
        /// whatever the chapter count is, so a gate by chapters needs a higher number here as well.
        /// </summary>
        [XmlValue("needVIP")] public int pNeedVIP;
        /// <summary>
        /// IsCanAutoFight takes this from the auto battle section and lets PvP through even when
        /// both conditions above fail. IsCanAcc and IsCanSkip decide without it.
        /// </summary>
        [XmlValue("pvpModeForceUnlock")] public bool pPvpModeForceUnlock;
        /// <summary>
        /// A floor for the speed outside PvP, not a factor on top of it: GetAccTimeScale takes the
        /// larger of this and 1.3, so 1.1 changes nothing and 2 gives 2.
        /// </summary>
        [XmlValue("pveTimeScale")] public float pPveTimeScale;
        /// <summary>
        /// Stands in for pPveTimeScale when the current fight type is PvP; the two are not
        /// combined.
        /// </summary>
        [XmlValue("pvpTimeScale")] public float pPvpTimeScale;
    }

    /// <summary>
    /// Bound to the two-step path HittedEffect/EffectRes, so its value belongs to
    /// HittedEffect/EffectRes/id.
    /// </summary>
    public sealed class HittedEffectInfo
    {
        [XmlValue("id")] public int pEffectID;
    }

    public sealed class CampBossInfo
    {
        [XmlValue("maxTurn")] public int pMaxTurn;
    }

    public sealed class BuffEffectInfo
    {
        [XmlValue("clearBuffEffectID")] public int pClearBuffEffectID;
        [XmlValue("clearDeBuffEffectID")] public int pClearDeBuffEffectID;
    }

    public sealed class MiscInfo
    {
        [XmlValue("absorbShieldHPChangeID")] public int pAbsorbShieldHPChangeID;
        [XmlValue("absorbShieldEffectID")] public int pAbsorbShieldEffectID;
    }

    /// <summary>The curves of the slow motion at the last strike.</summary>
    public sealed class SuccessEffectInfo
    {
        /// <summary>
        /// One whole number, so the shape of the curve itself is not kept in this section.
        /// </summary>
        [XmlValue("timeScaleCurve")] public int pTimeScaleCurve;
        [XmlValue("posScaleCurve")] public int pPosScaleCurve;
    }

    /// <summary>
    /// Serves four bars, the HP and the rage of monsters and of heroes, with an instance for each.
    /// A field added here is therefore bound to four places below ProgressBar, and the bars can
    /// still be tuned apart.
    /// </summary>
    public sealed class ProgressBarInfo
    {
        [XmlValue("totalTime")] public float pTotalTime;
        [XmlValue("delayTime")] public float pDelayTime;
        [XmlValue("dontDelayWhenDie")] public bool pDontDelayWhenDie;
    }

    /// <summary>The line by which a skill is aimed.</summary>
    public sealed class DragSkillInfo
    {
        [XmlValue("deadArea")] public bool pDeadArea;
        [XmlValue("pointCount")] public int pPointCount;
        [XmlValue("windDirStrength")] public float pWindDirStrength;
        [XmlValue("windLen")] public float pWindLen;
        [XmlValue("heightLen")] public float pHeightLen;
        [XmlValue("heightRatio")] public float pHeightRatio;
    }

    public sealed class SkillSPProtectInfo
    {
        [XmlValue("beginEffectID")] public int pBeginEffectID;
        [XmlValue("hittedEffectID")] public int pHittedEffectID;
        [XmlValue("returnFlyID")] public int pReturnFlyID;
        [XmlValue("stayTime")] public float pStayTime;
    }

    /// <summary>Heroes whose cards step forward in one dungeon.</summary>
    public sealed record HeroItemSpecialShowInfo(int pDungeonId, List<int> pPersonIdList, float pTime, Vector3 pPos);

    /// <summary>
    /// The first step of a path is a group inside the section, and the field name repeats it, which
    /// keeps names from different groups apart in one flat class.
    /// </summary>
    public sealed class SoundInfo
    {
        [XmlValue("Basic/showTime")] public int pBasicShowTime;
        [XmlValue("Match/matchClear")] public int pMatchClear;
        [XmlValue("Match/matchError")] public int pMatchError;
        [XmlValue("Match/swap")] public int pMatchSwap;
        [XmlValue("Match/newSpecial")] public int pMatchNewSpecial;
        [XmlValue("Match/reOrder")] public int pMatchReOrder;
        [XmlValue("Sp/bomb")] public int pSpBomb;
        [XmlValue("Sp/magnet")] public int pSpMagnet;
        [XmlValue("Sp/rocket")] public int pSpRocket;
    }

    /// <summary>The resources of the pooled views.</summary>
    public sealed class ResInfo
    {
        [XmlValue("Hero/cardItem")] public int pHeroCardItem;
        [XmlValue("Monster/monsterDebug")] public int pMonsterDebug;
        [XmlValue("Monster/monsterFormationItemDebug")] public int pMonsterFormationItemDebug;
        [XmlValue("Plate/gridItem")] public int pPlateGridItem;
        [XmlValue("Plate/cellItem")] public int pPlateCellItem;
        [XmlValue("Plate/gridDebug")] public int pPlateGridDebug;
        [XmlValue("Plate/gridItemDebug")] public int pPlateGridItemDebug;
        [XmlValue("FlyItem/basic")] public int pFlyItemBasic;
        [XmlValue("SpecItem/monkeyFlyItem")] public int pSpecItemMonkeyFlyItem;
        [XmlValue("SpecEffect/bloodSuckerPoint")] public int pSpecEffectBloodSuckerPoint;
        [XmlValue("Buff/tinyItem")] public int pBuffTinyItem;
        [XmlValue("UIWidget/hintDrag")] public int pUIWidgetHintDrag;
        [XmlValue("UIWidget/guideCtrl")] public int pUIWidgetGuideCtrl;
        [XmlValue("UIWidget/waittingCtrl")] public int pUIWidgetWaittingCtrl;
        [XmlValue("UIWidget/battleInfo")] public int pUIWidgetBattleInfo;
        [XmlValue("UIWidget/multiKillInfo")] public int pUIWidgetMultiKillInfo;
        [XmlValue("UIWidget/popMsgUICtrl")] public int pUIWidgetPopMsgUICtrl;
        [XmlValue("UIWidget/popMsgTipCtrl")] public int pUIWidgetPopMsgTipCtrl;
        [XmlValue("UIWidget/groundInfoCtrl")] public int pUIWidgetGroundInfoCtrl;
    }

    /// <summary>Which debug lines the battle writes.</summary>
    public sealed class LogInfo
    {
        /// <summary>
        /// The flags start as false, so a fresh instance has the debug lines switched off until the
        /// file turns them on.
        /// </summary>
        [XmlValue("Basic/basic")] public bool pBasicBasic;
        [XmlValue("Basic/damage")] public bool pBasicDamage;
        [XmlValue("Basic/sendOpr")] public bool pBasicSendOpr;
        [XmlValue("PreGrid/enable")] public bool pPreGridEnable;
        [XmlValue("Grid/everyMatch")] public bool pGridEveryMatch;
        [XmlValue("Grid/deadCheck")] public bool pGridDeadCheck;
        [XmlValue("Action/addBuff")] public bool pActionAddBuff;
        [XmlValue("Action/removeBuff")] public bool pActionRemoveBuff;
        [XmlValue("Action/buffDamage")] public bool pActionBuffDamage;
        [XmlValue("Action/elementDamage")] public bool pActionElementDamage;
        [XmlValue("Action/skillDamage")] public bool pActionSkillDamage;
        [XmlValue("Action/willFullRage")] public bool pActionWillFullRage;
        [XmlValue("Action/fullRage")] public bool pActionFullRage;
        [XmlValue("Action/turn")] public bool pActionTurn;
        [XmlValue("Action/round")] public bool pActionRound;
        [XmlValue("Action/syncInfo")] public bool pActionSyncInfo;
        [XmlValue("Action/dead")] public bool pActionDead;
        [XmlValue("Action/gameResult")] public bool pActionGameResult;
        [XmlValue("Opr/everyTime")] public bool pOprEveryTime;
        [XmlValue("Opr/end")] public bool pOprEnd;
    }
}
