using Yunfan.Server;

namespace Yunfan.Tests.Bot;

/// <summary>A new account plays the whole main line. LINE=all prints every task, LINE_SEED=n plays with other luck.</summary>
public sealed class MainLineTests
{
    const int MostDaysForATask = 3;

    [Fact]
    public void The_main_line_can_be_played_to_its_end_at_a_good_pace()
    {
        using var seat = new Seat(int.Parse(Environment.GetEnvironmentVariable("LINE_SEED") ?? "1"));
        var bot = new Captain(seat);
        try { bot.PlayMainLine(MostDaysForATask); }
        finally { Print(bot, seat); }

        Assert.Empty(seat.ServerFaults);
        Assert.True(bot.Task == null, $"No way past task {bot.Task?.id}: {bot.Task?.desc}");
    }

    static void Print(Captain bot, Seat seat)
    {
        int step = Environment.GetEnvironmentVariable("LINE") == "all" ? 1 : 10;
        foreach (var tasks in bot.Log.Chunk(step)) Console.WriteLine(tasks[^1]);
        Console.WriteLine($"{bot.Fighter.Won} battles won, {bot.Fighter.Lost} lost, {seat.Deeds} requests");
    }
}
