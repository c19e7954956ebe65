using Google.Protobuf;
using static Yunfan.Game.LCMgr;

namespace Yunfan.Tests;

/// <summary>The steps of a voyage, for tests that play one.</summary>
public abstract class SeaPlay : PlayTest
{
    protected static LCMgr Sea => LCMgr.Instance;
    protected static SeaModel Model => SeaModel.Instance;
    protected static int[] IslandIDs => [.. Sea.GetAllNPCIslandList().Select(island => island.pSeaIslandVo.pID)];

    /// <summary>Until this main task is done the sea is a simpler one.</summary>
    protected const int FirstVoyage = 1003;

    /// <summary>A player with a strong team, in this chapter and with so many of its islands beaten, stands in his city.</summary>
    protected void Begin(int chapter = 1, int beaten = 0, int doneTask = FirstVoyage)
    {
        game.EnterCity();
        game.Do($"gm hero team 30\ngm island tochapter {chapter} {beaten}");
        OnServer(player => player.State.DoneTask = doneTask);
        game.LogInAgain();
    }

    protected void SailOut()
    {
        game.Pass(1.5f);
        Dismiss();
        game.Do("click tabSea\nwait SeaMainUI\nsleep 1.5");
    }

    /// <summary>Closes what has come up over the main page.</summary>
    protected void Dismiss()
    {
        while (UIManager.Instance.GetCurrentFocusPage() is { ID: not (nameof(MainUI) or nameof(SeaMainUI)) } page)
        {
            UIManager.Instance.ClosePage(page.ID);
            game.Pass(.5f);
        }
    }

    protected void WinAtOnce() => game.Do("wait MatchThreeUI\nfree\ngm battle win\nwait btnConfirm 30\nsleep 1\nclick btnConfirm\nwait SeaMainUI");
    protected void AwaitStage(E_LCStage stage) => game.Until(() => Sea.pLCStage == stage, $"the stage is {stage}");

    /// <summary>From a won battle to free sailing.</summary>
    protected void TakeTheDrops()
    {
        game.Do("wait CommonItemRewardUI 20\nsleep 1.5\nleave CommonItemRewardUI/bg_return\ngone CommonItemRewardUI");
        AwaitStage(E_LCStage.sea);
    }

    protected void BeatNearestIsland()
    {
        game.Do("sail\nclick btnFight");
        WinAtOnce();
        TakeTheDrops();
    }
}

/// <summary>Stands between the connection and the proxy that takes a kind of message: it counts them, and can keep them back.</summary>
sealed class Tap : IMsgCallback
{
    readonly IMsgCallback proxy;
    readonly Queue<(GAME Command, IMessage Message)> held = [];

    public int Count { get; private set; }
    public bool Holds { get; set; }

    public Tap(GAME command, MessageParser parser, IMsgCallback proxy)
    {
        this.proxy = proxy;
        ProtocolHandler.GetInstance().RemoveCallback(command);
        ProtocolHandler.GetInstance().SetCallback(command, this, parser, "");
    }

    public void OnRecvMsg(GAME cmd_, IMessage data_)
    {
        Count++;
        if (Holds) held.Enqueue((cmd_, data_));
        else proxy.OnRecvMsg(cmd_, data_);
    }

    public void Release()
    {
        Holds = false;
        while (held.TryDequeue(out var next)) proxy.OnRecvMsg(next.Command, next.Message);
    }
}
