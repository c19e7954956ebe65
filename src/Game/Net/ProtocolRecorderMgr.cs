using System.Collections;
using System.Text;
using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>
/// Writes the traffic with the server to a file, and plays such a file back in the server's place, message by message. The
/// files stand in a folder of their own, which nothing here leaves.
/// </summary>
public class ProtocolRecorderMgr : Singleton_Object<ProtocolRecorderMgr>
{
    const int _headLen = 24, _maxRecorderFileNum = 100;

    /// <summary>Places in a file. It begins with the head's length; the head holds two times and the counts of sent and received messages.</summary>
    const int StartTimeAt = 4, UpdateTimeAt = 12, SentCountAt = 20, ReceivedCountAt = 24, RecordsAt = sizeof(int) + _headLen;

    /// <summary>Commands whose messages carry tokens, passwords or personal data. They are never written down.</summary>
    static readonly HashSet<GAME> secret =
    [
        GAME.G_CMLoginReconnection, GAME.G_CMVirifyLogin, GAME.G_CMVirifyBindPlatAcc, GAME.G_CMVirifyAuthAcc,
        GAME.G_CMVirifyPlatAccName, GAME.G_CMPlayerBindPhone, GAME.G_SMPlayerBindPhone, GAME.G_SMOnlineSyncVirifyInfo,
        GAME.G_CMSerialNumber, GAME.G_SMSerialNumber, GAME.G_CMSerialAppointGetReward, GAME.G_SMSerialAppointGetReward,
        GAME.G_CMSerialUniMireloGetReward, GAME.G_SMSerialUniMireloGetReward, GAME.G_SMPlayerShowCharge,
    ];

    readonly Queue<ProtocolRecordDataVo> _protocolRecordDataQueue = [];
    readonly List<ProtocolRecordDataVo> _protocolReplayDataList = [];
    readonly List<(string Path, long Time)> _recordFileNameTimeList = [];
    string _recorderPath = "";
    string _recorderFileName = "";
    long _updateTimeStamp;
    int _sendMsgCount, _recvMsgCount;

    public bool pReplayMode { get; private set; }
    public bool IsRecording => !pReplayMode && _recorderFileName != "";
    public int RecordingCount => _recordFileNameTimeList.Count;
    public string pReplayProtocolName { get; private set; } = "";
    public int pCurReplayIndex { get; private set; }
    public long pStartTimeStamp { get; } = (long)TimeHelper.GetTimeStampDouble();
    public List<ProtocolRecorderTreeItemVo> pProtocolRecorderTreeDataList { get; } = [];

    public ProtocolRecorderMgr() => _updateTimeStamp = pStartTimeStamp;

    /// <summary>Chooses the folder and looks what stands there, newest first.</summary>
    public void SetFolder(string folder)
    {
        _recorderPath = Path.GetFullPath(folder);
        Directory.CreateDirectory(_recorderPath);
        _recordFileNameTimeList.Clear();
        _recordFileNameTimeList.AddRange(
            from file in Directory.GetFiles(_recorderPath)
            let time = long.TryParse(Path.GetFileName(file), out long stamp) ? stamp : 0
            where time > 0
            orderby time descending
            select (file, time));
    }

    // Recording

    /// <summary>Begins the file of this run. The oldest give way, so that at most a hundred stay.</summary>
    public void InitRecordMode()
    {
        if (_recorderPath == "") return;
        while (_recordFileNameTimeList.Count >= _maxRecorderFileNum)
        {
            File.Delete(_recordFileNameTimeList[^1].Path);
            _recordFileNameTimeList.RemoveAt(_recordFileNameTimeList.Count - 1);
        }
        _recorderFileName = $"{_recorderPath}/{pStartTimeStamp}";
        using (var writer = new BinaryWriter(File.Create(_recorderFileName)))
        {
            writer.Write(_headLen);
            writer.Write(pStartTimeStamp);
            writer.Write(_updateTimeStamp);
            writer.Write(0L);
        }
        Routines.Start(ProtocolRecorderCtrl.Instance, DOWrite());
    }

    public void AddRecord(string ui, bool recvMsg, byte[] bytes)
    {
        int cmd = recvMsg ? msg_rsp.Parser.ParseFrom(bytes).Cmd : msg_req.Parser.ParseFrom(bytes).Cmd;
        if (secret.Contains((GAME)cmd)) return;
        if (cmd == (int)GAME.G_SMEnterGameSucc) bytes = WithoutToken(bytes);
        var record = new ProtocolRecordDataVo();
        record.SetData(ui, recvMsg, bytes, copy: true);
        _protocolRecordDataQueue.Enqueue(record);
    }

    /// <summary>A replay cannot enter the game without this message, but has no use for its token.</summary>
    static byte[] WithoutToken(byte[] bytes)
    {
        var envelope = msg_rsp.Parser.ParseFrom(bytes);
        var entry = sm_enter_game.Parser.ParseFrom(envelope.Data);
        sm_enter_game.Descriptor.FindFieldByNumber(sm_enter_game.TokenFieldNumber).Accessor.Clear(entry);
        envelope.Data = entry.ToByteString();
        return envelope.ToByteArray();
    }

    IEnumerator DOWrite()
    {
        while (true)
        {
            WriteRecords();
            yield return new Seconds(1);
        }
    }

    internal void WriteRecords()
    {
        if (pReplayMode || _protocolRecordDataQueue.Count == 0 || _recorderFileName == "") return;
        using var writer = new BinaryWriter(File.OpenWrite(_recorderFileName));
        writer.Seek(0, SeekOrigin.End);
        while (_protocolRecordDataQueue.TryDequeue(out var record))
        {
            if (record.pRecvMsg) _recvMsgCount++;
            else _sendMsgCount++;
            var label = Encoding.UTF8.GetBytes(record.pUI ?? "");
            writer.Write(label.Length);
            writer.Write(label);
            writer.Write(record.pRecvMsg);
            writer.Write(record.pBytes.Length);
            writer.Write(record.pBytes);
        }
        writer.Seek(UpdateTimeAt, SeekOrigin.Begin);
        writer.Write(_updateTimeStamp = (long)TimeHelper.GetTimeStampDouble());
        writer.Write(_sendMsgCount);
        writer.Write(_recvMsgCount);
    }

    // Replaying

    /// <summary>Begins the replay that an earlier run has chosen. False when there is none, or its file is gone.</summary>
    public bool BeginChosenReplay()
    {
        var prefs = PrefsManager.Instance;
        var name = Path.GetFileName(prefs.GetString(PrefsType.ProtocolRecorderReplayFileName));
        if (prefs.GetInt(PrefsType.ProtocolRecorderReplayAlways) < 1) prefs.DeleteKey(PrefsType.ProtocolRecorderReplayFileName);
        if (HasRecording(name)) InitReplayMode($"{_recorderPath}/{name}");
        return pReplayMode;
    }

    /// <summary>Loads a recording and lets it stand in for the server from now on.</summary>
    public void InitReplayMode(string path)
    {
        _recorderFileName = path;
        InitReplayMode();
        pReplayMode = true;
    }

    public void InitReplayMode()
    {
        _protocolReplayDataList.Clear();
        pCurReplayIndex = 0;
        pReplayProtocolName = _recorderFileName;
        using var file = File.OpenRead(_recorderFileName);
        using var reader = new BinaryReader(file);
        file.Position = RecordsAt;
        try
        {
            while (file.Position < file.Length)
            {
                var label = Encoding.UTF8.GetString(ReadPart());
                bool received = reader.ReadByte() != 0;
                var record = new ProtocolRecordDataVo();
                record.SetData(label, received, ReadPart(), copy: false);
                _protocolReplayDataList.Add(record);
            }
        }
        catch (EndOfStreamException)
        {
            ZOLogger.LogWarning(E_ZOLogType.protocolRecorder, "{0} breaks off after {1} records", pReplayProtocolName, _protocolReplayDataList.Count);
        }

        byte[] ReadPart()
        {
            int length = reader.ReadInt32();
            return length >= 0 && length < file.Length ? reader.ReadBytes(length) : [];
        }
    }

    public int GetProtocolDataCount() => _protocolReplayDataList.Count;

    /// <summary>The next received record, which the index then points at; null at the end.</summary>
    public ProtocolRecordDataVo GetNextProtocolDataVo()
    {
        if (!pReplayMode) return null;
        for (; pCurReplayIndex < _protocolReplayDataList.Count; pCurReplayIndex++)
            if (_protocolReplayDataList[pCurReplayIndex].pRecvMsg) return _protocolReplayDataList[pCurReplayIndex];
        return null;
    }

    public void NextProtocol()
    {
        if (GetNextProtocolDataVo() is { } record) ProtocolHandler.GetInstance().MockRecvMsg(record.pBytes, pCurReplayIndex++);
    }

    /// <summary>Delivers everything received before this record.</summary>
    public void ToProtocolIndex(int index)
    {
        if (!pReplayMode) return;
        while (pCurReplayIndex < index && pCurReplayIndex < _protocolReplayDataList.Count)
        {
            var record = _protocolReplayDataList[pCurReplayIndex++];
            if (record.pRecvMsg) ProtocolHandler.GetInstance().MockRecvMsg(record.pBytes, pCurReplayIndex - 1);
        }
    }

    // Choosing a recording

    public void WillReplay(int index, bool always) =>
        SaveChoice(index >= 0 && index < _recordFileNameTimeList.Count ? _recordFileNameTimeList[index].Path : _recorderFileName, always);

    public bool HasRecording(string fileName) => TestInputs.IsPlainName(fileName) && File.Exists($"{_recorderPath}/{fileName}");

    /// <summary>A plain file name only: a tester's text must not lead out of the folder. The empty name chooses none.</summary>
    public void WillReplay(string fileName, bool always)
    {
        if (fileName == "" || TestInputs.IsPlainName(fileName)) SaveChoice($"{_recorderPath}/{fileName}", always);
        else ZOLogger.LogWarning(E_ZOLogType.protocolRecorder, "not a file of the recorder's folder: {0}", fileName);
    }

    static void SaveChoice(string path, bool always)
    {
        PrefsManager.Instance.SaveString(PrefsType.ProtocolRecorderReplayFileName, path);
        PrefsManager.Instance.SaveInt(PrefsType.ProtocolRecorderReplayAlways, always ? 1 : 0);
    }

    public void PrintRecordList(bool verbose)
    {
        for (int i = RecordingCount - 1; i >= 0; i--)
        {
            if (verbose) ZOLogger.Log(E_ZOLogType.protocolRecorder, "文件：{0}", _recordFileNameTimeList[i].Path);
            ZOLogger.Log(E_ZOLogType.protocolRecorder, Describe(i));
        }
    }

    /// <summary>The newest of the earlier recordings is 0.</summary>
    public string Describe(int index)
    {
        using var file = File.OpenRead(_recordFileNameTimeList[index].Path);
        using var reader = new BinaryReader(file);
        var head = reader.ReadBytes(RecordsAt);
        Array.Resize(ref head, RecordsAt);
        long start = BitConverter.ToInt64(head, StartTimeAt), end = BitConverter.ToInt64(head, UpdateTimeAt);
        var size = file.Length > 1024 ? $"{file.Length / 1024.0:f0}k" : $"{file.Length}b";
        var title = $"序号【{index + 1}】{TimeHelper.Instance.FormatTimestamp(start, "%Y/%m/%d-%H:%M")}";
        if (BitConverter.ToInt32(head, 0) != _headLen) return $"{title}: 头数据异常. 大小 {size}";
        var (sent, received) = (BitConverter.ToInt32(head, SentCountAt), BitConverter.ToInt32(head, ReceivedCountAt));
        return $"{title} 游玩 {TimeHelper.FormatTimeDurationBySecond(end - start)}. 大小 {size}. 发送 {sent}. 接收 {received}";
    }
}
