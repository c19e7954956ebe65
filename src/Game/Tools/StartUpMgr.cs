namespace Yunfan.Game;

/// <summary>A tester's list of commands that run by themselves once after every login. It is kept in the settings of this machine.</summary>
public class StartUpMgr : Proxy<StartUpMgr>
{
    readonly List<(string Command, bool IsEnabled)> _startUpCmdList = [];
    bool _inGame;

    public IReadOnlyList<(string Command, bool IsEnabled)> Commands => _startUpCmdList;

    static PrefsManager Prefs => PrefsManager.Instance;

    public override void OnInit()
    {
        listeners.On(EventName.EVENT_LOGIN_GAME_STATE_CHANGE, OnLoginGameStateChange);
        int count = Prefs.GetInt(PrefsType.StartupCmdListCount);
        _startUpCmdList.Clear();
        for (int i = 0; i < count; i++)
            if (Prefs.GetString(PrefsType.StartupCmdList, $"{i}") is { Length: > 0 } command)
                _startUpCmdList.Add((command, Prefs.GetInt(PrefsType.StartupCmdListEnable, $"{i}") > 0));
        if (count != _startUpCmdList.Count) Save();
    }

    void OnLoginGameStateChange()
    {
        var state = LoginModel.Instance.pLoginGameState;
        if (state == LoginModel.E_LoginGameState.login) _inGame = false;
        if (state != LoginModel.E_LoginGameState.enterGame || _inGame || !GMTools.IsOn) return;
        _inGame = true;

        // A command may change the list.
        foreach (var (command, _) in _startUpCmdList.FindAll(static entry => entry.IsEnabled))
        {
            ZOLogger.Log(E_ZOLogType.others, "自启动运行命令：{0}", command);
            GMTools.Instance.FullCmd(command);
        }
    }

    void Save()
    {
        Prefs.SaveInt(PrefsType.StartupCmdListCount, _startUpCmdList.Count);
        foreach (var (i, (command, isEnabled)) in _startUpCmdList.Index())
        {
            Prefs.SaveString(PrefsType.StartupCmdList, command, $"{i}");
            Prefs.SaveInt(PrefsType.StartupCmdListEnable, isEnabled ? 1 : 0, $"{i}");
        }
    }

    // ---- Editing: false for an empty command or an index outside the list ----

    public bool AddStartUpCmd(string cmd) => Insert(_startUpCmdList.Count, cmd, "添加");
    public bool InsertStartUpCmd(int index, string cmd) => Insert(index, cmd, "插入");

    bool Insert(int index, string cmd, string verb) => cmd != "" && (uint)index <= _startUpCmdList.Count
        && Edit(() => _startUpCmdList.Insert(index, (cmd, true)), $"自启动命令{verb}成功：[{index}]: {cmd}");

    public bool ModifyStartUpCmd(int index, string cmd) => cmd != "" && Has(index)
        && Edit(() => _startUpCmdList[index] = _startUpCmdList[index] with { Command = cmd }, $"自启动命令修改成功：[{index}]: {cmd}");

    public bool SetStartUpCmdEnable(int index, bool bEnable) => Has(index)
        && Edit(() => _startUpCmdList[index] = _startUpCmdList[index] with { IsEnabled = bEnable }, $"自启动命令是否启动修改成功：[{index}]: {bEnable}");

    public bool RemoveStartUpCmdByIndex(int index) => Has(index) && Edit(() => _startUpCmdList.RemoveAt(index), "自启动命令移除成功");
    public void ClearStartUpCmd() => Edit(_startUpCmdList.Clear, "自启动命令清空成功");

    bool Has(int index) => (uint)index < _startUpCmdList.Count;

    bool Edit(Action change, string report)
    {
        change();
        Save();
        ZOLogger.Log(E_ZOLogType.others, report);
        return true;
    }

    public string PrintStartUpCmdList() => "自启动命令列表：</color>\n<color=#00FF00>"
        + string.Concat(_startUpCmdList
            .Select(static (entry, i) => $"{i}: <color=#{(entry.IsEnabled ? "00FF00" : "FF0000")}>{entry.Command}</color>\n"));
}
