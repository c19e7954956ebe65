/*
 * Holds the timing values of the battle, bound to the Time section of Battle.xml. TimeInfo keeps
 * them in one flat class whose paths carry the grouping, and TimeMonkeyInfo is nested in it twice,
 * for the horizontal and the vertical direction. Two of the values, pFlyItemMaxTime and
 * pActionTimeServerAcc, must stay above zero, which MTBasicConfigVo.FromXml sees to after reading.
 */
namespace Yunfan.Game;

public sealed partial class MTBasicConfigVo
{
    /// <summary>The rockets of one direction.</summary>
    public sealed class TimeMonkeyInfo
    {
        [XmlValue("monkeyDelayTime")] public float pMonkeyDelayTime;
        [XmlValue("totalTime")] public float pTotalTime;
        [XmlValue("oneCellTime")] public float pOneCellTime;
        [XmlValue("flyItemRatio")] public float pFlyItemRatio;
        [XmlValue("clearDelayTime")] public float pClearDelayTime;
    }

    /// <summary>Seconds, but for the speed and the distance of flying gems.</summary>
    public sealed class TimeInfo
    {
        [XmlValue("MatchClear/basic")] public float pMatchClearBasic;
        [XmlValue("MatchClear/afterTime")] public float pMatchClearAfterTime;
        [XmlValue("MatchClear/transformDelayTime")] public float pMatchClearTransformDelayTime;
        /// <summary>
        /// The path ends in groundInfo while the field name adds Time; the path is the part that
        /// has to agree with the file.
        /// </summary>
        [XmlValue("MatchClear/groundInfo")] public float pMatchClearGroundInfoTime;
        [XmlValue("MatchClear/Bomb/basic")] public float pMatchClearBombBasic;
        [XmlValue("MatchClear/MagnetTimeline/begin")] public float pMatchClearMagnetTimelineBegin;
        [XmlValue("MatchClear/MagnetTimeline/thunder")] public float pMatchClearMagnetTimelineThunder;
        [XmlValue("MatchClear/MagnetTimeline/end")] public float pMatchClearMagnetTimelineEnd;
        [XmlValue("MatchClear/MagnetTimeline/over")] public float pMatchClearMagnetTimelineOver;
        [XmlValue("MatchClear/MagnetDur/thunder")] public float pMatchClearMagnetDurThunder;
        /// <summary>
        /// Paths add up over three levels here: Time, then MatchClear/MonkeyHor, then totalTime.
        /// The two directions have separate instances, so a change to one leaves the other as it
        /// was.
        /// </summary>
        [XmlValue("MatchClear/MonkeyHor")] public readonly TimeMonkeyInfo pMonkeyHor = new();
        [XmlValue("MatchClear/MonkeyVer")] public readonly TimeMonkeyInfo pMonkeyVer = new();

        [XmlValue("FlyItem/scaleTime")] public float pFlyItemScaleTime;
        [XmlValue("FlyItem/maxSpeed")] public float pFlyItemMaxSpeed;
        /// <summary>
        /// A divisor for flights, so zero would break them. It starts at 1 in pTimeInfo, and a
        /// value of 0 or less from the file is replaced by the one held before.
        /// </summary>
        [XmlValue("FlyItem/maxTime")] public float pFlyItemMaxTime;
        [XmlValue("FlyItem/tailDelayTime")] public float pFlyItemTailDelayTime;
        [XmlValue("FlyItem/fadeOutTime")] public float pFlyItemFadeOutTime;
        [XmlValue("FlyItem/missFadeOutDis")] public float pFlyItemMissFadeOutDis;
        [XmlValue("NewItem/flyOneCellTime")] public float pNewItemFlyOneCellTime;
        [XmlValue("NewItem/spGravityInStay")] public float pNewItemSPGravityInStay;
        [XmlValue("FlyPoint/energyFlyTotalTime")] public float pFlyPointEnergyFlyTotalTime;
        [XmlValue("FlyPoint/suckerFlyTotalTime")] public float pFlyPointSuckerFlyTotalTime;

        [XmlValue("Misc/hintTime")] public float pMiscHintTime;
        [XmlValue("Server/reSendCD")] public float pServerReSendCD;
        [XmlValue("ActionTime/serverSubTime")] public float pActionTimeServerSubTime;
        /// <summary>
        /// A factor and not a span of seconds: as a time scale, 1 is the normal pace and 2 is
        /// double. Zero would stand still, hence the same guard as for pFlyItemMaxTime.
        /// </summary>
        [XmlValue("ActionTime/serverAcc")] public float pActionTimeServerAcc;
        [XmlValue("ActionTime/serverAutoCheckTime")] public float pActionTimeServerAutoCheckTime;
    }
}
