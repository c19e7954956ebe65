using System.Reflection;

namespace Yunfan.Game;

// The program itself: the start-up list, what it tells of its state, its pace, events, and recordings.
public sealed partial class DebugCommands
{
    const string NoSuchEntry = "没有这条自启动命令，或命令为空";
    const int LowestFrameRate = 10;

    static StartUpMgr StartUps => StartUpMgr.Instance;
    static ProtocolRecorderMgr Recorder => ProtocolRecorderMgr.Instance;

    // ---- The start-up list ----

    [DebugCommand] static string StartUpPrintAll() => StartUps.PrintStartUpCmdList();
    [DebugCommand] static void StartUpAdd(string[] command) => Require(StartUps.AddStartUpCmd(Line(command)), NoSuchEntry);
    [DebugCommand] static void StartUpInsert(int index, string[] command) => Require(StartUps.InsertStartUpCmd(index, Line(command)), NoSuchEntry);
    [DebugCommand] static void StartUpModify(int index, string[] command) => Require(StartUps.ModifyStartUpCmd(index, Line(command)), NoSuchEntry);
    [DebugCommand] static void StartUpEnable(int index, bool on = false) => Require(StartUps.SetStartUpCmdEnable(index, on), NoSuchEntry);
    [DebugCommand] static void StartUpRemove(int index = 0) => Require(StartUps.RemoveStartUpCmdByIndex(index), NoSuchEntry);
    [DebugCommand] static void StartUpClear() => StartUps.ClearStartUpCmd();

    static string Line(string[] words) => string.Join(' ', words);

    // ---- State ----

    [DebugCommand]
    static string PrintDebugInfo() => $"""
        time: {(float)Clock.Now}{Green}timeHelper: {TimeHelper.Instance.GetTime()}
        serverTime: {GlobalModel.Instance.CurrentTimeSec}
        gameState: {GameStageManager.GameState}
        focusPage: {Pages.GetCurrentFocusPageName()}
        taskID: {TaskModel.Instance.pCurrentTaskID}
        guideID: {GuideManager.Instance.GetDoingGuideID()}

        """;

    [DebugCommand]
    static string PrintSomePath() => $"""
        dataPath: {AppContext.BaseDirectory}
        consoleLogPath: stderr
        temporaryCachePath: {Path.GetTempPath()}
        persistentDataPath: {App.DataPath}
        streamingAssetsPath: {App.ContentPath}
        """;

    [DebugCommand] static string PrintObjectPoolStats() => "对象池（使用中/空闲）" + Green + CommonPoolHelper.Instance.GetDebugInfo();
    [DebugCommand] static string Numdispose(long number) => NumberUtil.Numdispose(number);

    [DebugCommand]
    static void ReloadConfig() => XmlConfigHelper.Reload(Path.Combine(Need(MapFiles.Folder, "找不到 content/configs"), "..", "configs"));

    /// <summary>A place for what a developer wants to try for a moment.</summary>
    [DebugCommand] static void MiscTempFunc() => throw new Refusal("当前没有临时调用");

    // ---- Pace ----

    [DebugCommand]
    static void SetTargetFrameRate(int fps)
    {
        RequirePositive(fps);
        Store.Set(PREFS_TARGET_FRAME_RATE, App.TargetFrameRate = Math.Max(fps, LowestFrameRate));
    }

    [DebugCommand]
    static string TimeScale(float scale = 1)
    {
        RequirePositive(scale);
        float before = GlobalManager.GetTimeScale();
        GlobalManager.SetTimeScale(scale);
        return $"设置时间缩放 【{scale}】, 原来是【{before}】";
    }

    // ---- Events ----

    /// <summary>Events are typed: only one that takes just so many whole numbers is raised.</summary>
    [DebugCommand]
    static void SendMsgInt(string eventId, int[] numbers)
    {
        var id = typeof(EventName).GetFields(BindingFlags.Public | BindingFlags.Static).Select(static field => field.GetValue(null))
            .FirstOrDefault(id => id.ToString() == eventId);
        switch (id, numbers)
        {
            case (EventId plain, []): EventManager.TriggerEvent(plain); break;
            case (EventId<int> one, [var a]): EventManager.TriggerEvent(one, a); break;
            case (EventId<int, int> two, [var a, var b]): EventManager.TriggerEvent(two, a, b); break;
            case (EventId<int, int, int> three, [var a, var b, var c]): EventManager.TriggerEvent(three, a, b, c); break;
            case (EventId<int, int, int, int> four, [var a, var b, var c, var d, ..]): EventManager.TriggerEvent(four, a, b, c, d); break;
            default: throw new Refusal($"没有带{numbers.Length}个整数参数的事件{eventId}");
        }
    }

    // ---- Recordings: the chosen one plays at the next start ----

    [DebugCommand] static void ProtocolPrintReplayList() => Recorder.PrintRecordList(verbose: false);
    [DebugCommand] static void ProtocolPrintReplayListVerbose() => Recorder.PrintRecordList(verbose: true);
    [DebugCommand] static string ProtocolReplayByName(string name) => ChooseRecording(name, always: false);
    [DebugCommand] static string ProtocolReplayByNameAlways(string name = "") => ChooseRecording(name, always: name != "");
    [DebugCommand] static void ProtocolReplayResetPos() => Need(ProtocolRecorderCtrl.Instance, "没有回放面板").ResetPos();

    /// <summary>0 is the recording of this run.</summary>
    [DebugCommand]
    static string ProtocolReplay(int number = 0)
    {
        Require((uint)number <= Recorder.RecordingCount, "没有这条协议记录");
        Recorder.WillReplay(number - 1, always: false);
        return "下次启动时回放";
    }

    /// <summary>No name takes the choice back.</summary>
    static string ChooseRecording(string name, bool always)
    {
        Require(name == "" || Recorder.HasRecording(name), "没有这条协议记录");
        Recorder.WillReplay(name, always);
        return name == "" ? "已取消回放" : "下次启动时回放";
    }

    [DebugCommand]
    static void ProtocolJumpToIndex(int index)
    {
        Require(Recorder.pReplayMode, "当前没有在回放");
        Recorder.ToProtocolIndex(index);
        ProtocolRecorderCtrl.Instance?.SetInfo();
    }

    // ---- Test points ----

    [DebugCommand] static void AddTestReturn(int point) => SetTestPoint(point, true);
    [DebugCommand] static void RemoveTestReturn(int point) => SetTestPoint(point, false);
    [DebugCommand] static void ClearTestReturn() => GMTestReturnHelper.ClearTestReturn();
    [DebugCommand] static void PrintTestReturn() => GMTestReturnHelper.PrintTestReturn();

    static void SetTestPoint(int point, bool isReturn)
    {
        RequirePositive(point);
        GMTestReturnHelper.SetTestReturn((GMTestReturnHelper.E_TestType)point, isReturn);
    }
}
