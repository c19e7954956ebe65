namespace Yunfan.Game;

/// <summary>An object on a phone's own side, whose methods are called by name.</summary>
public interface IPlatformObject
{
    object Call(string method, params object[] args);
}

/// <summary>The ids of the device, and the start of the services that a phone's activity hosts.</summary>
public class GameAndroidSDK : Singleton_Object<GameAndroidSDK>
{
    const string DeviceKey = "DEVICE_ID", PhoneState = "android.permission.READ_PHONE_STATE";

    /// <summary>What the update service answers.</summary>
    public sealed class IQueryUpdateCallback
    {
        public void onUpdateResult(int result) => ZOLogger.Log(E_ZOLogType.sdkAndroid, "onUpdateResult:{0}", result);
    }

    /// <summary>Null on a desktop: the ids are then empty, and no service starts.</summary>
    public IPlatformObject mainActivity;

    /// <summary>The class com.excelliance.lbsdk.LebianSdk of a phone that looks for newer programs; null on a desktop.</summary>
    public IPlatformObject updateService;

    public bool isRequestPermission { get; private set; }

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

    /// <summary>Lets the phone look for a newer program. Whatever comes of it, the game goes on.</summary>
    public void QueryUpdate(string tag = "", IQueryUpdateCallback callback = null)
    {
        try { updateService?.Call("queryUpdate", mainActivity, callback, tag); }
        catch (Exception e) { ZOLogger.Log(E_ZOLogType.sdkAndroid, "{0}", e); }
    }

    /// <summary>The player has answered whether the game may know his phone: the login waits for that.</summary>
    public void onRequestPermissionsResult(string permission)
    {
        if (permission != PhoneState) return;
        isRequestPermission = true;
        MLSDK.Instance.CheckLogin();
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
