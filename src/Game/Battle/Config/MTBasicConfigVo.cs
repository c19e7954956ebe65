/*
 * Gathers the battle's tuning values in one object, with a holder for each section of the XML
 * file. FromXml lets the base class read the bound fields first, then puts back two values that
 * must be positive, and last reads by hand the card sorting roles and the special shows of heroes.
 * MTConfig owns one instance and has it filled in OnInit, before the tables are loaded.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>The battle's tuning values, from Battle.xml.</summary>
public sealed partial class MTBasicConfigVo : XmlBasicConfigVo
{
    /// <summary>
    /// The two ones are the fallback for a first read whose file gives 0 or less.
    /// </summary>
    [XmlValue("Time")] public readonly TimeInfo pTimeInfo = new() { pFlyItemMaxTime = 1, pActionTimeServerAcc = 1 };
    [XmlValue("UISortingOrder")] public readonly UISortingOrderInfo pSortingOrderInfo = new();
    [XmlValue("HittedEffect/EffectRes")] public readonly HittedEffectInfo pHittedEffectInfo = new();
    [XmlValue("Basic")] public readonly BasicInfo pBasicInfo = new();
    [XmlValue("Pvp")] public readonly PvpInfo pPvpInfo = new();
    /// <summary>
    /// Three features share one shape but have their own conditions, so auto battle can open at
    /// another chapter than speed-up or skipping.
    /// </summary>
    [XmlValue("AutoFight")] public readonly UnlockInfo pAutoFightInfo = new();
    [XmlValue("Acc")] public readonly UnlockInfo pAccInfo = new();
    [XmlValue("SkipFight")] public readonly UnlockInfo pSkipFightInfo = new();
    [XmlValue("CampBoss")] public readonly CampBossInfo pCampBossInfo = new();
    [XmlValue("BuffEffect")] public readonly BuffEffectInfo pBuffEffectInfo = new();
    [XmlValue("Misc")] public readonly MiscInfo pMiscInfo = new();
    [XmlValue("SuccessEffect")] public readonly SuccessEffectInfo pSuccessEffectInfo = new();
    [XmlValue("Resources")] public readonly ResInfo pResInfo = new();
    [XmlValue("ProgressBar/MonsterHP")] public readonly ProgressBarInfo pBarMonsterHPInfo = new();
    [XmlValue("ProgressBar/HeroHP")] public readonly ProgressBarInfo pBarHeroHPInfo = new();
    [XmlValue("ProgressBar/MonsterRage")] public readonly ProgressBarInfo pBarMonsterRageInfo = new();
    [XmlValue("ProgressBar/HeroRage")] public readonly ProgressBarInfo pBarHeroRageInfo = new();
    [XmlValue("DragSkill")] public readonly DragSkillInfo pDragSkillInfo = new();
    [XmlValue("SkillSpecial/Protect")] public readonly SkillSPProtectInfo pSkillSPProtectInfo = new();
    [XmlValue("Sound")] public readonly SoundInfo pSoundInfo = new();
    [XmlValue("Log")] public readonly LogInfo pLogInfo = new();

    /// <summary>By dungeon id.</summary>
    public Dictionary<int, HeroItemSpecialShowInfo> pHeroItemSpecialShowInfoDic { get; } = [];

    public override void FromXml(XElement node_)
    {
        // Kept before the base class overwrites them. On a later read the fallback is thus the
        // last good value: after 0.8, a file with 0 leaves 0.8, not 1.
        var (maxTime, serverAcc) = (pTimeInfo.pFlyItemMaxTime, pTimeInfo.pActionTimeServerAcc);
        base.FromXml(node_);
        // Flights divide by the first, and the second becomes the game's time scale.
        if (pTimeInfo.pFlyItemMaxTime <= 0) pTimeInfo.pFlyItemMaxTime = maxTime;
        if (pTimeInfo.pActionTimeServerAcc <= 0) pTimeInfo.pActionTimeServerAcc = serverAcc;

        // Both steps may be absent from the file, in which case ReadRoles is handed null.
        pSortingOrderInfo.ReadRoles(node_.Element("UISortingOrder")?.Element("MonsterCard"));
        // The dictionary is emptied and refilled, not replaced. Without this a second read would
        // find the old dungeons still there and warn of them as repeated.
        pHeroItemSpecialShowInfoDic.Clear();
        // Takes the items of every HeroItemSpecialShow block directly below the node; without a
        // block the loop does nothing.
        foreach (var item in node_.Elements("HeroItemSpecialShow").Elements("Item")) ReadSpecialShow(item);
    }

    void ReadSpecialShow(XElement item)
    {
        // Caught per item, so one badly written number costs that item alone and the loop goes on.
        // Exceptions of other types still end the read.
        try
        {
            var show = new HeroItemSpecialShowInfo(
                item.Read("dungeonId", 0), item.Read("personId", new List<int>()), item.Read("time", 0f), item.Read("pos", Vector3.Zero));
            // TryAdd keeps the first item of a dungeon; a later one is logged and dropped.
            if (!pHeroItemSpecialShowInfoDic.TryAdd(show.pDungeonId, show))
                BattleLog.Warn("HeroItemSpecialShow, 副本 {0} 重复", show.pDungeonId);
        }
        catch (FormatException e) { BattleLog.Warn("HeroItemSpecialShow, {0}", e.Message); }
    }
}
