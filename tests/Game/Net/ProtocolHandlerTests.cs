using Google.Protobuf;
using ProtocPacket;

namespace Yunfan.Game.Tests;

public class ProtocolHandlerTests
{
    static readonly ProtocolHandler handler = ProtocolHandler.GetInstance();
    readonly List<string> calls = [];

    class Base : IMsgCallback
    {
        public List<string> Calls;
        public void OnRecvMsg(GAME cmd_, IMessage data_) => Calls.Add($"registered {(data_ as sm_get_name)?.Name ?? "nothing"}");
        [PacketHandler(GAME.G_SMUserGetFreeName, typeof(sm_get_name))] public void OnInherited(sm_get_name _) => Calls.Add("inherited");
    }

    class Listener : Base
    {
        sm_get_name first;

        [PacketHandler(GAME.G_SMUserGetFreeName, typeof(sm_get_name))]
        public void OnName(sm_get_name message)
        {
            Calls.Add($"declared {message.Name}");
            first = message;
        }

        [PacketHandler(GAME.G_SMUserGetFreeName, typeof(sm_get_name))]
        public void OnNameToo(sm_get_name message) => Calls.Add($"declared too, {(message == first ? "the same" : "its own")} copy");

        [PacketHandler(GAME.G_SMCreatUser, typeof(sm_creat_use))] public void OnOther(sm_creat_use _) => Calls.Add("other");
    }

    [Fact]
    public void A_reply_reaches_listeners_then_its_handler()
    {
        var listener = new Listener { Calls = calls };
        handler.RegisterListener(listener);
        handler.RegisterListener(listener);
        handler.SetCallback(GAME.G_SMUserGetFreeName, listener, sm_get_name.Parser, "名字");
        try
        {
            handler.MockRecvMsg(GAME.G_SMUserGetFreeName, new sm_get_name { Name = "云帆" });
            handler.RemoveCallback(GAME.G_SMUserGetFreeName);
            handler.MockRecvMsg(GAME.G_SMUserGetFreeName, new sm_get_name { Name = "海潮" });
        }
        finally { handler.UnRegisterListener(listener); }
        Assert.Equal(
            ["declared 云帆", "declared too, its own copy", "registered 云帆", "declared 海潮", "declared too, its own copy"], calls);
    }

    [Fact]
    public void The_log_names_the_command_and_keeps_secrets()
    {
        var lines = new List<string>();
        ZOLogger.Sink = (_, line) => lines.Add(line);
        try
        {
            handler.SendMsg(GAME.G_CMVirifyLogin, new cm_virify_login { Puid = "anna", Token = "s3cret" });
            handler.MockRecvMsg(GAME.G_SMUserGetFreeName, new sm_get_name { Name = "云帆" });
        }
        finally { ZOLogger.Sink = null; }
        Assert.Contains(lines, line => line.Contains("1011 ( G_CMVirifyLogin )") && line.Contains("anna"));
        Assert.DoesNotContain(lines, line => line.Contains("s3cret"));
        Assert.Contains(lines, line => line.Contains("1002 ( G_SMUserGetFreeName )") && line.EndsWith("(暂无详细日志)"));
    }

    [Fact]
    public void A_tip_comes_only_when_the_reply_does_not()
    {
        var tips = NetHelper.Instance;
        tips.OnInit();
        tips.AddWaitTip(1002, 5, "", () => calls.Add("late"));
        tips.AddWaitTip(1008, 3, "", () => calls.Add("never"));
        tips.OnUpdate(2.9f);
        tips.OnRecvMsg(1008);
        tips.OnUpdate(2);
        Assert.Empty(calls);
        tips.AddWaitTip(1004, 0, "no time", null);
        tips.OnUpdate(0.2f);
        Assert.Equal(["late"], calls);
    }

    [Fact]
    public void A_request_is_repeated_until_its_owner_has_the_answer()
    {
        var now = Clock.WallClock();
        Clock.WallClock = () => now;
        TimeHelper.Reset();
        void Pass(double seconds)
        {
            now = now.AddSeconds(seconds);
            TimeHelper.Tick((float)seconds);
            ReSendMgr.Instance.OnUpdate((float)seconds);
        }
        void OnCall(ReSendDefines.E_ID id, bool first) => calls.Add($"again {first}");
        void OnDone(ReSendDefines.E_ID id, bool repeated) => calls.Add($"done {repeated}");
        EventManager.AddEventListener<ReSendDefines.E_ID, bool>(EventName.EVENT_RESEND_CALL, OnCall);
        EventManager.AddEventListener<ReSendDefines.E_ID, bool>(EventName.EVENT_RESEND_DONE, OnDone);
        try
        {
            ReSendMgr.Instance.CreateReSend(ReSendDefines.E_ID.MatchThree, () => calls.Add("send"), 2, 3, 2);
            Pass(1.9);
            Assert.Equal(["send"], calls);
            Pass(0.2);
            Pass(2.9);
            Pass(0.2);
            Pass(9);
            Assert.Equal(["send", "send", "again True", "send", "again False", "done True"], calls);
            calls.Clear();
            // Ended from inside its own action: once, and the record is free again only once.
            int count = 0;
            ReSendMgr.Instance.CreateReSend(ReSendDefines.E_ID.MatchThree, () =>
            {
                if (++count == 2) ReSendMgr.Instance.ReSendDone(ReSendDefines.E_ID.MatchThree);
            }, 1, 1, 5);
            Pass(1.1);
            Pass(1.1);
            Assert.Equal((2, false), (count, ReSendMgr.Instance.IsRunning(ReSendDefines.E_ID.MatchThree)));
            Assert.Equal(["done False"], calls);
            Assert.NotSame(ReSendProc.Get(), ReSendProc.Get());
        }
        finally
        {
            EventManager.RemoveEventListener<ReSendDefines.E_ID, bool>(EventName.EVENT_RESEND_CALL, OnCall);
            EventManager.RemoveEventListener<ReSendDefines.E_ID, bool>(EventName.EVENT_RESEND_DONE, OnDone);
            Clock.WallClock = () => DateTime.UtcNow;
            TimeHelper.Reset();
        }
    }
}
