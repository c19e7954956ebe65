using ProtocPacket;
using Table;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>The list of a player with 300 heroes: opening it, and scrolling it from end to end.</summary>
static class HeroListBench
{
    const int Heroes = 300, Frames = 900, Tries = 21;

    public static void Run()
    {
        BenchGame.Start();
        var rows = TableDataManager.GetAll<TablePerson>();
        WaiterData Hero(int id) =>
            new() { ObjId = id, WaiterId = rows[id % rows.Count].id, Level = 1 + id % 20, Star = rows[id % rows.Count].starNum };
        ProtocolHandler.GetInstance().MockRecvMsg(GAME.G_SMWaiterListInfo, new sm_waiter_list
        {
            WaitList = { Enumerable.Range(1, Heroes).Select(Hero) },
            FightList = { new Waiter_pre_fight_list { ObjIds = { 1, 2, 3, 4, 5 } } },
        });
        double cold = BenchGame.Open(nameof(PersonUI));
        double[] openings = [.. Enumerable.Range(0, Tries).Select(static _ => BenchGame.Open(nameof(PersonUI))).Order()];

        UIManager.Instance.OpenPage(nameof(PersonUI));
        BenchGame.Rest();
        var scroll = UIManager.Instance.GetUIPage<PersonUI>().view.PersonList.ScrollRectView;
        var frames = new double[Frames];
        for (int i = 0; i < Frames; i++)
        {
            scroll.VerticalNormalizedPosition = 1 - (float)i / Frames;
            frames[i] = BenchGame.Frame();
        }
        Array.Sort(frames);
        UIManager.Instance.ClosePage(nameof(PersonUI));
        BenchGame.Rest();
        Console.WriteLine($"pages: {Heroes} heroes open in {cold:F1} ms cold, {openings[Tries / 2]:F1} ms again; "
            + $"a frame of scrolling takes {frames[Frames / 2]:F2} ms, the slowest {frames[^1]:F2} ms");
    }
}
