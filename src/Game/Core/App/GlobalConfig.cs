namespace Yunfan.Game;

/// <summary>What this build is and which deployment it belongs to.</summary>
public static class GlobalConfig
{
    public const string InitSceneName = "Init";

    /// <summary>The stored setting that sends the next start, and only that, to another deployment.</summary>
    public const string JUST_ONCE_SPECIFIC_OPERATION_KEY = "GLOBAL_CONFIG_CONFIG_OPERATION";

    /// <summary>The same for the channel.</summary>
    public const string JUST_ONCE_SPECIFIC_CHANNEL_KEY = "GLOBAL_CONFIG_CONFIG_CHANNEL";

    const int OperationCount = 17;

    public static int version = 20210620;
    public static int hotUpdateVersion = 179;

    /// <summary>The deployment, from 1 to 17: its endpoints stand in the row of this id in the Url table.</summary>
    public static int operationType = 2;

    public static int channelType = 1;
    public static string channelName = "";
    public static bool IsTestChannel;

    /// <summary>The resource version in use, once the updater knows it.</summary>
    public static int ResVersion;

    /// <summary>Where updates are downloaded from, ending in "/"; empty for a build that takes none.</summary>
    public static string HotUpdateUrl = "";

    /// <summary>The page where the newest program is offered. A build without one does not ask whether it is outdated.</summary>
    public static string AppStoreUrl = "";

    /// <summary>The servers are down for maintenance.</summary>
    public static bool IsShutDownMaintain;

    /// <summary>Reads the build's settings. What is missing or unreadable keeps its default and is reported.</summary>
    public static void InitConfig()
    {
        Config.Init();
        Read("APK_VERSION", ref version);
        Read("HOT_UPDATE_VERSION", ref hotUpdateVersion);
        Read("OPERATION", ref operationType);
        channelName = Store.GetText(JUST_ONCE_SPECIFIC_CHANNEL_KEY) is { Length: > 0 } channel ? channel : Config.Get("CHANNEL");
        Store.Delete(JUST_ONCE_SPECIFIC_CHANNEL_KEY);
        Read("CHANNEL_ID", ref channelType);
        AppStoreUrl = Config.Get("APP_STORE_URL");
        int test = 0;
        Read("IS_TEST_CHANNEL", ref test);
        IsTestChannel = test == 1;

        if (int.TryParse(Store.GetText(JUST_ONCE_SPECIFIC_OPERATION_KEY), out int once) && once is >= 1 and <= OperationCount) operationType = once;
        Store.Delete(JUST_ONCE_SPECIFIC_OPERATION_KEY);
        StartUp.Step("operation config", () => OperationXmlConfig.Load(operationType));
    }

    static void Read(string key, ref int value)
    {
        if (Config.TryGetToInt(key, out int found)) value = found;
        else Log.Error($"The build config has no number {key}; {value} stands");
    }
}
