using ProtocPacket;
using Table;
using Yunfan.Game;
using static Yunfan.Bench.BenchGame;

namespace Yunfan.Bench;

/// <summary>A bag of 5,000 stacks beside one of 50: taking the list, opening, one stack that changes, and scrolling from end to end.</summary>
static class BagBench
{
    const int Frames = 600;

    public static void Run()
    {
        BenchGame.Start();
        Measure(50);      // compiles the code
        foreach (int stacks in new[] { 50, 5000 }) Console.WriteLine($"bag: {stacks,5:N0} stacks: {Measure(stacks)}");
    }

    static string Measure(int stacks)
    {
        BagConfig.Instance.OnReset();
        var goods = TableDataManager.GetAll<TableItems>().FindAll(r => r.bagTabTypeList?.Contains(1) == true);
        storage_object Stack(int i) => new() { ObjectId = i + 1, ObjectTemid = goods[i % goods.Count].id, ObjectNum = i + 1 };
        var list = new sm_storage_get_items { Items = { Enumerable.Range(0, stacks).Select(Stack) } };
        double take = Time(() => Receive(GAME.G_SMStorageGetItemList, list));
        double open = Best(() => BenchGame.Open(nameof(BagUI)));

        UIManager.Instance.OpenPage(nameof(BagUI));
        BenchGame.Rest();
        double change = Best(() => Time(() =>
        {
            Receive(GAME.G_SMStorageUpdateItemList, new sm_storage_updata_object_list { Items = { Stack(stacks / 2) } });
            BenchGame.Frame();
        }));
        var scroll = UIManager.Instance.GetUIPage<BagUI>().view.scrollItemList.ScrollRectView;
        float length = Math.Max(0, scroll.Content.Height - scroll.Box.Height);
        var frames = new double[Frames];
        for (int i = 0; i < Frames; i++)
        {
            scroll.Content.AnchoredPosition = scroll.Content.AnchoredPosition with { Y = length * i / Frames };
            frames[i] = BenchGame.Frame();
        }
        Array.Sort(frames);
        UIManager.Instance.ClosePage(nameof(BagUI));
        BenchGame.Rest();
        return $"list taken in {take:F1} ms, opens in {open:F1} ms, a changed stack shows in {change:F1} ms, "
            + $"a frame of scrolling takes {frames[Frames / 2]:F2} ms";
    }
}
