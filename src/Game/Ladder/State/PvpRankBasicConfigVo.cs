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

    public sealed class ResultBasicInfo
    {
        [XmlValue("expDiffFadeTime")] public float pExpDiffFadeTime;
    }

    public sealed class ResultSameAnimInfo
    {
        [XmlValue("progressTime")] public float pProgressTime;
    }

    public sealed class ResultUpAnimInfo
    {
        [XmlValue("beforeProgressTime")] public float pBeforeProgressTime;
        [XmlValue("afterProgressTime")] public float pAfterProgressTime;
        [XmlValue("fullProgressScale")] public float pFullProgressScale;
        [XmlValue("fullProgressUpStarTime")] public float pFullProgressUpStarTime;
        [XmlValue("fullProgressUpRankTime")] public float pFullProgressUpRankTime;
        [XmlValue("fullProgressShakeRotStrength")] public Vector3 pFullProgressShakeRotStrength;
        [XmlValue("fullProgressShakeRotVibrato")] public int pFullProgressShakeRotVibrato;
        [XmlValue("fullProgressShakeRotRandomness")] public float pFullProgressShakeRotRandomness;
    }

    public sealed class ResultDownAnimInfo
    {
        [XmlValue("beforeProgressTime")] public float pBeforeProgressTime;
        [XmlValue("afterProgressTime")] public float pAfterProgressTime;
    }

    public sealed class ResultFlyStarAnimInfo
    {
        [XmlValue("delayTime")] public float pDelayTime;
        [XmlValue("flyScaleOutTime")] public float pFlyScaleOutTime;
        [XmlValue("flyStarFlyTime")] public float pFlyStarFlyTime;
        [XmlValue("flyStarTotalTime")] public float pFlyStarTotalTime;
    }

    public sealed class ResultMedalAnimInfo
    {
        [XmlValue("medalScale")] public float pMedalScale;
        [XmlValue("medalScaleTotalTime")] public float pMedalScaleTotalTime;
    }

    [XmlValue("Pvp")] public readonly PvpInfo pPvpInfo = new();
    [XmlValue("SearchMatch")] public readonly SearchMatchInfo pSearchMatchInfo = new();
    [XmlValue("RadarPoint")] public readonly RadarPointInfo pRadarPointInfo = new();
    [XmlValue("FormationBasicInfo")] public readonly FormationBasicInfo pFormationBasicInfo = new();
    [XmlValue("RankList")] public readonly RankListInfo pRankListInfo = new();
    [XmlValue("ResultPvpRank/Server")] public readonly ResultServerInfo pResultServerInfo = new();
    [XmlValue("ResultPvpRank/Basic")] public readonly ResultBasicInfo pResultBasicInfo = new();
    [XmlValue("ResultPvpRank/SameLevel")] public readonly ResultSameAnimInfo pResultSameAnimInfo = new();
    [XmlValue("ResultPvpRank/UpLevel")] public readonly ResultUpAnimInfo pResultUpAnimInfo = new();
    [XmlValue("ResultPvpRank/DownLevel")] public readonly ResultDownAnimInfo pResultDownAnimInfo = new();
    [XmlValue("ResultPvpRank/FlyStarAnim")] public readonly ResultFlyStarAnimInfo pResultFlyStarAnimInfo = new();
    [XmlValue("ResultPvpRank/MedalAnim")] public readonly ResultMedalAnimInfo pResultMedalAnimInfo = new();

    /// <summary>The ids of the formations, in the order of the editor's tabs.</summary>
    public List<int> pFormationList { get; private set; } = [];

    public override void FromXml(XElement node_)
    {
        base.FromXml(node_);
        pFormationList = [.. node_.Elements("FormationList").Elements("Formation").Select(static formation => formation.Read("id", 0))];
    }
}
