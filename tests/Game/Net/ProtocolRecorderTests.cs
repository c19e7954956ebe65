using Google.Protobuf;
using ProtocPacket;

namespace Yunfan.Game.Tests;

public sealed class ProtocolRecorderTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly List<string> names = [];

    public ProtocolRecorderTests() => GameMain.Reset();

    public void Dispose()
    {
        GameMain.Reset();
        Directory.Delete(folder, true);
    }

    static byte[] Sent(GAME cmd) => new msg_req { MsgId = 1, Cmd = (int)cmd }.ToByteArray();
    static byte[] Received(string name) =>
        new msg_rsp { Cmd = (int)GAME.G_SMUserGetFreeName, Data = new sm_get_name { Name = name }.ToByteString() }.ToByteArray();

    class Listener(List<string> names) : IMsgCallback
    {
        public void OnRecvMsg(GAME cmd_, IMessage data_) => names.Add(((sm_get_name)data_).Name);
    }

    [Fact]
    public void A_recording_plays_back_what_the_server_said()
    {
        foreach (int time in Enumerable.Range(1, 100)) File.WriteAllText($"{folder}/{time}", "");
        var recorder = ProtocolRecorderMgr.Instance;
        recorder.SetFolder(folder);
        recorder.InitRecordMode();
        Assert.False(File.Exists($"{folder}/1"));             // a hundred stay, and the oldest goes
        Assert.Equal(100, Directory.GetFiles(folder).Length);

        recorder.AddRecord("", false, Sent(GAME.G_CMUserGetFreeName));
        recorder.AddRecord("主界面", true, Received("一"));
        recorder.AddRecord("", false, Sent(GAME.G_CMVirifyLogin));      // holds a token: never written
        recorder.AddRecord("", false, Sent(GAME.G_CMUserGetFreeName));
        recorder.AddRecord("", true, Received("二"));
        recorder.WriteRecords();
        var path = $"{folder}/{recorder.pStartTimeStamp}";
        var bytes = File.ReadAllBytes(path);
        Assert.Equal((24, 2, 2), (BitConverter.ToInt32(bytes), BitConverter.ToInt32(bytes, 20), BitConverter.ToInt32(bytes, 24)));
        Assert.Equal([0, 0, 0, 0, 0, 5, 0, 0, 0, 8, 1, 16, 0xE9, 7], bytes[28..42]);

        ProtocolHandler.GetInstance().SetCallback(GAME.G_SMUserGetFreeName, new Listener(names), sm_get_name.Parser, "");
        recorder.NextProtocol();
        Assert.Empty(names);                                  // the server still speaks for itself
        recorder.InitReplayMode(path);
        ProtocolHandler.GetInstance().OnRecvMsg(Received("live"));
        recorder.NextProtocol();
        Assert.Equal(2, recorder.pCurReplayIndex);
        recorder.ToProtocolIndex(4);
        recorder.NextProtocol();
        Assert.Equal(["一", "二"], names);
        Assert.Equal((4, 4), (recorder.pCurReplayIndex, recorder.GetProtocolDataCount()));
    }

    [Theory]
    [InlineData("123", true)]
    [InlineData("../123", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("..", false)]
    public void A_tester_can_only_choose_from_the_recordings(string name, bool isTaken)
    {
        ProtocolRecorderMgr.Instance.SetFolder(folder);
        PrefsManager.Instance.DeleteKey(PrefsType.ProtocolRecorderReplayFileName);
        ProtocolRecorderMgr.Instance.WillReplay(name, false);
        Assert.Equal(isTaken ? $"{folder}/{name}" : "", PrefsManager.Instance.GetString(PrefsType.ProtocolRecorderReplayFileName));
        PrefsManager.Instance.DeleteKey(PrefsType.ProtocolRecorderReplayFileName);
    }
}
