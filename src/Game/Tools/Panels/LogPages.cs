namespace Yunfan.Game;

/// <summary>The log panel's page of verbose switches.</summary>
public sealed class GMVerboseLogPanel : Component
{
    public ExpandTipsCircularScrollView _list;

    protected override void OnCreated()
    {
        _list.Init(Fill, (_, number) =>
        {
            GMVerboseLog.ToggleVerboseLogImpl(GMVerboseLog._dataList[number - 1].Id);
            _list.UpdateList();
        });
        GMVerboseLog.Cleared += _list.UpdateList;
    }

    protected override void OnFirstFrame() => _list.ShowList(GMVerboseLog._dataList.Count);
    protected override void OnDisposed() => GMVerboseLog.Cleared -= _list.UpdateList;

    static void Fill(Node cell, int number)
    {
        var ((id, label), line) = (GMVerboseLog._dataList[number - 1], cell.Get<TipKeyHelper>());
        line.SetKeyData(label);
        line.img.Node.Active = GMVerboseLog.IsVerboseLog(id);
    }
}

/// <summary>The log panel's page of recordings: this run's first. A click chooses the one that the next start plays back.</summary>
public sealed class RecordingsPanel : Component
{
    public ExpandTipsCircularScrollView _list;

    static ProtocolRecorderMgr Recorder => ProtocolRecorderMgr.Instance;

    protected override void OnFirstFrame()
    {
        _list.Init(Fill, static (_, number) => TipsUIManager.Instance.Show(GMTools.Instance.DebugCmd($"protocolReplay {number - 1}").Text));
        _list.ShowList(Recorder.RecordingCount + 1);
    }

    static void Fill(Node cell, int number) =>
        cell.Get<TipKeyHelper>().SetKeyData(number > 1 ? Recorder.Describe(number - 2) : Recorder.pReplayMode ? "正在回放的记录" : "本次运行（正在录制）");
}
