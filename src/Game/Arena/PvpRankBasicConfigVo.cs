namespace Yunfan.Game;

/// <summary>The ladder's times in seconds, from Ladder.xml.</summary>
public sealed class PvpRankBasicConfigVo : XmlBasicConfigVo
{
    public sealed class PvpInfo
    {
        [XmlValue("turnTime")] public float pTurnTime;
    }

    /// <summary>How long the client waits before it asks again for the standing after a battle.</summary>
    public sealed class ResultServerInfo
    {
        [XmlValue("firstWaitingTime")] public float pFirstWaitingTime;
        [XmlValue("loopWaitingTime")] public float pLoopWaitingTime;
    }

    [XmlValue("Pvp")] public readonly PvpInfo pPvpInfo = new();
    [XmlValue("ResultPvpRank/Server")] public readonly ResultServerInfo pResultServerInfo = new();
}
