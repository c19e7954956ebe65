namespace Yunfan.Game;

/// <summary>The binding to an analytics service. This build has none: events go to the log in memory and no further.</summary>
public static class InsightSDKBind
{
    public static void Track(string eventName, Dictionary<string, object> properties) =>
        ZOLogger.Log(E_ZOLogType.Insight, "{0}({1})", eventName, string.Join(", ", properties.Select(p => $"{p.Key}={p.Value}")));

    /// <summary>What the analytics service knows of this player, as JSON for the server's own statistics.</summary>
    public static string GetToServerProperties() => "{}";
}
