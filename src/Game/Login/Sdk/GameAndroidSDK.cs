namespace Yunfan.Game;

/// <summary>An object on a phone's own side, whose methods are called by name.</summary>
public interface IPlatformObject
{
    object Call(string method, params object[] args);
}

/// <summary>The ids of the device, and the start of the services that a phone's activity hosts.</summary>
public class GameAndroidSDK : Singleton_Object<GameAndroidSDK>
{
    const string DeviceKey = "DEVICE_ID";

    /// <summary>Null on a desktop: the ids are then empty, and no service starts.</summary>
    public IPlatformObject mainActivity;

    public TouTiaoSDK ToutiaoSdk { get; } = new();

    public static string CrashReportId(bool isTestChannel) => Config.Get(isTestChannel ? "CRASH_REPORT_TEST_ID" : "CRASH_REPORT_ID");

    public void Init()
    {
        ZOLogger.Log(E_ZOLogType.sdkAndroid, "Init");
        if (mainActivity == null) return;

        var settings = new { channel = GlobalConfig.channelName, bugly_appid = CrashReportId(GlobalConfig.IsTestChannel) };
        mainActivity.Call("debugMode", true);
        mainActivity.Call("init", JsonHelper.ToJson(settings));
        ToutiaoSdk.Init(mainActivity);
        ZOLogger.Log(E_ZOLogType.sdkAndroid, "GameAndroidSDK初始化成功");
    }

    public string GetAndroidID() => Ask("getAndroidID") ?? "";
    public string GetOAID() => Ask("getOAID") ?? "";
    public string GetIMEI() => Ask("getIMEI") ?? InstallationId();

    string Ask(string method) => mainActivity?.Call(method) as string;

    /// <summary>A desktop tells no id of its own: a random one is kept with the settings.</summary>
    static string InstallationId()
    {
        if (Store.GetText(DeviceKey) == "") Store.Set(DeviceKey, Guid.NewGuid().ToString("N"));
        return Store.GetText(DeviceKey);
    }
}
