namespace Yunfan.Game;

public static class InsightSDKBind
{
    public static void Init() { }

    /// <summary>What the analytics service knows of this player, as JSON for the server's own statistics.</summary>
    public static string GetToServerProperties() => "";
}
