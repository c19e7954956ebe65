namespace Yunfan.Game;

public static class InsightSDKBind
{
    public static void Init() { }
}
