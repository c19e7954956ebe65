namespace Yunfan.Game.Tests;

public sealed class SettingsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("yunfan").FullName;
    readonly string data = App.DataPath, content = App.ContentPath;

    public SettingsTests()
    {
        App.DataPath = App.ContentPath = folder;
        Loop.Reset();
    }

    public void Dispose()
    {
        (App.DataPath, App.ContentPath) = (data, content);
        UserDataModel.Instance.UID = 0;
        Loop.Reset();
        Directory.Delete(folder, true);
    }

    static void Restart()
    {
        Store.Save();
        Loop.Reset();
    }

    [Fact]
    public void Two_players_keep_their_own_settings()
    {
        var prefs = PrefsManager.Instance;
        UserDataModel.Instance.UID = 123456;
        prefs.SaveInt(PrefsType.SaveMTAutoState, 1, "11", true);
        prefs.SaveInt(PrefsType.BgMusic, 0);
        Restart();
        Assert.Equal(1, Store.GetInt("BindUID_123456_SaveMTAutoState_11_"));
        Assert.Equal(0, Store.GetInt("CommonPrefsData_BgMusic__", -1));
        Assert.Equal(1, prefs.GetInt(PrefsType.SaveMTAutoState, "11", true));
        UserDataModel.Instance.UID = 7;
        Assert.Equal(-1, prefs.GetInt(PrefsType.SaveMTAutoState, "11", true));
        Assert.Equal("", prefs.GetString(PrefsType.StartupCmdList, "3"));
    }

    [Fact]
    public void Verbose_switches_survive_and_go_back_to_their_defaults()
    {
        GMVerboseLog.InitVerboseSaveData();
        Assert.Equal([E_SystemID.TableDataCheck], Enum.GetValues<E_SystemID>().Where(GMVerboseLog.IsVerboseLog));
        GMVerboseLog.ToggleVerboseLogImpl(E_SystemID.Sound);
        Restart();
        GMVerboseLog.InitVerboseSaveData();
        Assert.True(GMVerboseLog.IsVerboseLog(E_SystemID.Sound));
        GMVerboseLog.ClearAndCloseAllVerboseSaveData();
        Assert.False(GMVerboseLog.IsVerboseLog(E_SystemID.Sound));
        Assert.True(GMVerboseLog.IsVerboseLog(E_SystemID.TableDataCheck));
    }

    [Theory]
    [InlineData("3", 3)]
    [InlineData("999", 5)]
    [InlineData("abc", 5)]
    public void Another_deployment_can_be_asked_for_once(string stored, int expected)
    {
        File.WriteAllText(Path.Combine(folder, "Config.bytes"), """
            OPERATION=1
            [CONFIG]
              APK_VERSION = 20260101
            OPERATION=5
            OPERATION=6
            CHANNEL=a=b
            CHANNEL_ID=oops
            IS_TEST_CHANNEL=2
            [CONFIG]
            HOT_UPDATE_VERSION=7
            """);
        Store.Set(GlobalConfig.JUST_ONCE_SPECIFIC_OPERATION_KEY, stored);
        GlobalConfig.InitConfig();
        Assert.Equal((20260101, 179, expected, "a=b", 1, false), (GlobalConfig.version, GlobalConfig.hotUpdateVersion,
            GlobalConfig.operationType, GlobalConfig.channelName, GlobalConfig.channelType, GlobalConfig.IsTestChannel));
        GlobalConfig.InitConfig();
        Assert.Equal(5, GlobalConfig.operationType);
    }

    [Fact]
    public void Words()
    {
        WordConfig.Load("//comment\n\n7=a=b\n100=Line one\\nLine {0}\n5=first\n5=second\n8={b}");
        Assert.Equal("a=b", WordConfig.GetText(7));
        Assert.Equal("Line one\nLine 12", WordConfig.GetText(100, 12));
        Assert.Equal("first", WordConfig.GetText(5));
        Assert.Equal("{b}", WordConfig.GetText(8));
        Assert.Equal("", WordConfig.GetText(99));
        Assert.Contains("无法找到ID 99", ZOLogger.GetLogQueue());
        WordConfig.Clear();
    }
}
