using System.Numerics;
using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>Ladder.xml. Times are seconds; a range is the least and the most.</summary>
public sealed class PvpRankBasicConfigVo : XmlBasicConfigVo
{
    public sealed class PvpInfo
    {
        [XmlValue("turnTime")] public float pTurnTime;
        [XmlValue("openTimeTips")] public string pOpenTimeTips = "";
        [XmlValue("openTimeMainUITips")] public string pOpenTimeMainUITips = "";
        [XmlValue("closeTips")] public string pCloseTips = "";
    }

    public sealed class SearchMatchInfo
    {
        [XmlValue("reEnterTimeOut")] public float pReEnterTimeOut;
        [XmlValue("searchTimeOut")] public float pSearchTimeOut;
        [XmlValue("readyWaitTimeOut")] public float pReadyWaitTimeOut;
        [XmlValue("reEnterTimeOutTips")] public string pReEnterTimeOutTips = "";
        [XmlValue("searchTimeOutTips")] public string pSearchTimeOutTips = "";
    }

    public sealed class RadarPointInfo
    {
        [XmlValue("resID")] public int pResID;
        [XmlValue("oneSearchTimeRange")] public Vector2 pOneSearchTimeRange;
        [XmlValue("showTimeRange")] public Vector2 pShowTimeRange;
        [XmlValue("showTimeScaleRange")] public Vector2 pShowTimeScaleRange;
        [XmlValue("lightTimeRange")] public Vector2 pLightTimeRange;
        [XmlValue("fadeTimeRange")] public Vector2 pFadeTimeRange;
    }

    public sealed class FormationBasicInfo
    {
        [XmlValue("oneCellSize")] public float pOneCellSize;
        [XmlValue("oneCellSpace")] public float pOneCellSpace;
    }

    public sealed class RankListInfo
    {
        [XmlValue("minNum")] public int pMinNum;
        [XmlValue("maxNum")] public int pMaxNum;
        [XmlValue("oneRequestNum")] public int pOneRequestNum;
        [XmlValue("oneTipWaitServerTime")] public float pOneTipWaitServerTime;
    }

    /// <summary>How long the client waits before it asks again for the standing after a battle.</summary>
    public sealed class ResultServerInfo
    {
        [XmlValue("firstWaitingTime")] public float pFirstWaitingTime;
        [XmlValue("loopWaitingTime")] public float pLoopWaitingTime;
    }

    /// <summary>The motions of the result panel.</summary>
    public sealed class ResultAnimInfo
    {
        [XmlValue("Basic/expDiffFadeTime")] public float pExpDiffFadeTime;
        [XmlValue("SameLevel/progressTime")] public float pProgressTime;
        [XmlValue("UpLevel/beforeProgressTime")] public float pBeforeUpTime;
        [XmlValue("UpLevel/afterProgressTime")] public float pAfterUpTime;
        [XmlValue("UpLevel/fullProgressScale")] public float pFullProgressScale;
        [XmlValue("UpLevel/fullProgressUpStarTime")] public float pFullProgressUpStarTime;
        [XmlValue("UpLevel/fullProgressUpRankTime")] public float pFullProgressUpRankTime;
        [XmlValue("UpLevel/fullProgressShakeRotStrength")] public Vector3 pFullProgressShakeRotStrength;
        [XmlValue("UpLevel/fullProgressShakeRotVibrato")] public int pFullProgressShakeRotVibrato;
        [XmlValue("DownLevel/beforeProgressTime")] public float pBeforeDownTime;
        [XmlValue("DownLevel/afterProgressTime")] public float pAfterDownTime;
        [XmlValue("FlyStarAnim/delayTime")] public float pDelayTime;
        [XmlValue("FlyStarAnim/flyScaleOutTime")] public float pFlyScaleOutTime;
        [XmlValue("FlyStarAnim/flyStarFlyTime")] public float pFlyStarFlyTime;
        [XmlValue("FlyStarAnim/flyStarTotalTime")] public float pFlyStarTotalTime;
        [XmlValue("MedalAnim/medalScale")] public float pMedalScale;
        [XmlValue("MedalAnim/medalScaleTotalTime")] public float pMedalScaleTotalTime;
    }

    [XmlValue("Pvp")] public readonly PvpInfo pPvpInfo = new();
    [XmlValue("SearchMatch")] public readonly SearchMatchInfo pSearchMatchInfo = new();
    [XmlValue("RadarPoint")] public readonly RadarPointInfo pRadarPointInfo = new();
    [XmlValue("FormationBasicInfo")] public readonly FormationBasicInfo pFormationBasicInfo = new();
    [XmlValue("RankList")] public readonly RankListInfo pRankListInfo = new();
    [XmlValue("ResultPvpRank/Server")] public readonly ResultServerInfo pResultServerInfo = new();
    [XmlValue("ResultPvpRank")] public readonly ResultAnimInfo pResultAnimInfo = new();

    /// <summary>The ids of the formations, in the order of the editor's tabs.</summary>
    public List<int> pFormationList { get; private set; } = [];

    public override void FromXml(XElement node_)
    {
        base.FromXml(node_);
        pFormationList = [.. node_.Elements("FormationList").Elements("Formation").Select(static formation => formation.Read("id", 0))];
    }
}
