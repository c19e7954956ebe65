using Table;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>What it costs to open the fullest page, first and again, and to scroll a list of 10,000 items from end to end.</summary>
static class PageBench
{
    const string FullestPage = "WidgetGalleryUI";
    const int Entries = 10_000, Frames = 1800, Passes = 5;

    public static void Run()
    {
        BenchGame.Start();
        Console.WriteLine(
            $"pages: the fullest opens in {BenchGame.Open(FullestPage):F1} ms cold, {BenchGame.Open(FullestPage):F1} ms again, " +
            $"{BenchGame.Open(FullestPage):F1} ms a third time");
        Scroll();
    }

    static void Scroll()
    {
        AssetSystem.Layouts.Add("""
            part BenchList
              Panel size=676,900
                List columns=5 gapX=8 gapY=10 stretch=20,20,20,20
                  ItemCell
            """, "bench");
        var root = AssetSystem.Layouts.Build("BenchList");
        root.SetParent(UIManager.Instance.mPageRoot);
        var items = TableDataManager.GetAll<TableItems>();
        var list = root.GetInChildren<ExpandTipsCircularScrollView>();
        list.Init((cell, index) => cell.Get<PropItem>().SetData(items[index % items.Count].id, index, true, list.ScrollRectView));
        list.ShowList(Entries);
        BenchGame.Rest();

        var content = list.ScrollRectView.Content;
        float length = content.Height - list.Box.Height;
        var times = Enumerable.Repeat(double.MaxValue, Frames).ToArray();
        int most = 0;
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        // The best of some passes leaves out what other programs took.
        for (int i = 0; i < Passes * Frames; i++)
        {
            content.AnchoredPosition = content.AnchoredPosition with { Y = length * (i % Frames + 1) / Frames };
            times[i % Frames] = Math.Min(times[i % Frames], BenchGame.Frame());
            most = Math.Max(most, content.Node.ChildCount);
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(times);
        Console.WriteLine($"list: {Entries:N0} entries, at most {most} cells; a frame takes {times.Average():F2} ms, "
            + $"99 of 100 at most {times[Frames * 99 / 100]:F2} ms, the longest {times[^1]:F2} ms; {bytes / Frames / Passes:N0} bytes a frame");
    }
}
