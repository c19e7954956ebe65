using System.Diagnostics;
using ProtocPacket;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>The started game without a window or a server, with its packaged content. All benches of pages share it.</summary>
static class BenchGame
{
    const int Tries = 9;

    static bool started;

    public static void Start()
    {
        if (started) return;
        started = true;
        (App.DataPath, App.ContentPath) = (Places.Scratch, Repository.PackagedContent);
        InitScene.Show();
        while (!Scene.IsLoaded("Start") && StartUp.Error == null) Frame();
        Rest();
    }

    /// <summary>One frame up to the picture that could be painted; milliseconds.</summary>
    public static double Frame()
    {
        long start = Stopwatch.GetTimestamp();
        Loop.Step(1 / 60f);
        Pointer.Picture.Take();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public static void Rest()
    {
        for (int i = 0; i < 60; i++) Frame();
    }

    public static void Receive(GAME cmd, Google.Protobuf.IMessage message) => ProtocolHandler.GetInstance().MockRecvMsg(cmd, message);

    public static double Best(Func<double> measure) => Enumerable.Range(0, Tries).Min(_ => measure());

    public static double Time(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Opens a page and takes its first picture, then closes it again.</summary>
    public static double Open(string page)
    {
        long start = Stopwatch.GetTimestamp();
        UIManager.Instance.OpenPage(page);
        Frame();
        double ms = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        UIManager.Instance.ClosePage(page);
        Rest();
        return ms;
    }
}
