using ProtocPacket;
using Yunfan.Game;
using static Yunfan.Bench.BenchGame;

namespace Yunfan.Bench;

/// <summary>A chat of 1,000 lines beside one of ten: a new line on the open page, and scrolling up and down at one speed.</summary>
static class ChatBench
{
    const int Frames = 3000, UnitsAFrame = 40;

    public static void Run()
    {
        Start();
        foreach (var (tab, channel) in new[] { CHANNEL.World, CHANNEL.System }.Index())
        {
            Measure(tab, channel, 1000);      // compiles the code
            foreach (int lines in new[] { 10, 1000 }) Console.WriteLine($"chat: {channel,-6} {lines,5:N0} lines: {Measure(tab, channel, lines)}");
        }
    }

    static string Measure(int tab, CHANNEL channel, int lines)
    {
        sm_chat_info Line(int i) => new()
        {
            ChannelType = channel, CharId = 101 + i % 60, Name = $"岛主{i % 60}", HeadId = 1 + i % 8, HeadBoxId = 1, SpeakTime = i * 1000,
            Text = $"第{i}句：今天海上风平浪静，适合出航[#{1 + i % 20}]",
        };
        Receive(GAME.G_SMChatReadHistoryChannl, new sm_chat_read_history_channel { ChatInfo = { Enumerable.Range(0, lines).Select(Line) } });
        UIManager.Instance.OpenPage(nameof(ChatUI), tab);
        Rest();

        var view = UIManager.Instance.GetUIPage<ChatUI>().view;
        var scroll = (channel == CHANNEL.World ? view.scrollWin : view.scrollSystemWin).ScrollRectView;
        float length = Math.Max(1, scroll.Content.Height - scroll.Box.Height);
        var frames = new double[Frames];
        for (int i = 0; i < Frames; i++)
        {
            scroll.Content.AnchoredPosition = scroll.Content.AnchoredPosition with { Y = Math.Abs(i * UnitsAFrame % (2 * length) - length) };
            frames[i] = Frame();
        }
        Array.Sort(frames);
        double arrival = Best(() => Time(() =>
        {
            Receive(GAME.G_SMChatInfo, Line(lines++));
            Frame();
        }));
        UIManager.Instance.ClosePage(nameof(ChatUI));
        Rest();
        return $"a frame of scrolling takes {frames[Frames / 2]:F2} ms (99 in 100: {frames[Frames * 99 / 100]:F2} ms), a new line {arrival:F2} ms";
    }
}
