namespace Yunfan.Game;

/// <summary>The coloured prefix of each log type, by <see cref="E_ZOLogType"/>.</summary>
public static class ZOLogType
{
    const string Send = "FFFB00";
    const string Receive = "FF9300";
    const string Network = "B8EDFF";
    const string Platform = "07FCFF";
    const string Feature = "AE84FF";

    public static readonly string[] pZOLogTypeNameList =
    [
        "",
        Prefix("协议", Feature),
        Prefix("协议发送", Send),
        Prefix("协议接收", Receive),
        Prefix("模拟-协议接收", Receive),
        Prefix("网络", Network),
        Prefix("MireloStatistics", Platform),
        Prefix("数据上报", Platform),
        Prefix("打点", Platform),
        Prefix("游戏Stage", Platform),
        Prefix("游戏加载", Platform),
        Prefix("游戏版本", Platform),
        Prefix("登录", Platform),
        Prefix("AndroidSDK", Platform),
        Prefix("iOS_SDK", Platform),
        Prefix("UI", Feature),
        Prefix("基础配置", Feature),
        Prefix("配置表", Feature),
        Prefix("配置表检查", Feature),
        Prefix("测试", Feature),
        Prefix("GM", Feature),
        Prefix("Prefs", Feature),
        Prefix("MapDrag", Feature),
        Prefix("模型复制工具", Feature),
        Prefix("TestReturn", Feature),
        Prefix("资源追踪工具", Feature),
        Prefix("并行辅助工具", Feature),
        Prefix("协议记录", Feature),
        Prefix("滑动列表", Feature),
        Prefix("飘字", Feature),
        Prefix("特效", Feature),
        Prefix("子弹", Feature),
        Prefix("飞行组件", Feature),
        Prefix("文本Tips", Feature),
        Prefix("货币栏", Feature),
        Prefix("声音", Feature),
        Prefix("引导", Feature),
        Prefix("对话", Feature),
        Prefix("WordConfig", Feature),
        Prefix("动画曲线", Feature),
        Prefix("掉落物", Feature),
        Prefix("三消", Feature),
        Prefix("主线海岛", Feature),
        Prefix("城市", Feature),
        Prefix("天梯", Feature),
        Prefix("任务", Feature),
        Prefix("勇士", Feature),
        Prefix("公文包", Feature),
        Prefix("商业化", Feature),
        Prefix("功能开启", Feature),
        Prefix("商城", Feature),
        Prefix("贸易港", Feature),
        Prefix("背包", Feature),
        Prefix("大富翁", Feature),
        Prefix("海外", Feature),
        Prefix("联盟", Feature),
        Prefix("洞察上报", Feature),
    ];

    static string Prefix(string label, string colour) => $"<color=#{colour}>[{label}]</color>::";
}
