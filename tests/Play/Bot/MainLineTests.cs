using System.Globalization;

namespace Yunfan.Tests.Bot;

/// <summary>A new account plays the whole main line. LINE=all prints every task, LINE_SEED=n plays with other luck.</summary>
public sealed class MainLineTests
{
    const int MostDaysForATask = 3;

    [Fact]
    public void The_main_line_can_be_played_to_its_end_at_a_good_pace()
    {
        using var seat = new Seat(int.Parse(Environment.GetEnvironmentVariable("LINE_SEED") ?? "1", CultureInfo.InvariantCulture));
        var bot = new Captain(seat);
        try { bot.PlayMainLine(MostDaysForATask); }
        finally { Print(bot, seat); }

        Assert.Empty(seat.ServerFaults);
        Assert.True(bot.Task == null, $"No way past task {bot.Task?.id}: {bot.Task?.desc}");
        Assert.Equal(TableDataManager.GetAll<TableSeaChapter>().Count, seat.Me.ChaptersCleared());
        Assert.Empty(TableDataManager.GetAll<TableOpenFunc>().Select(function => function.id).Except(seat.Me.State.Functions));

        CheckFirstHour(bot.Log);
        Assert.InRange(seat.Day, 6, 21);
        // Some islands have to hold out, or nobody would need to grow; but not most of them.
        Assert.InRange(bot.Fighter.Lost, 1, bot.Fighter.Won / 4);

        // The ranking of wealth stays a race: some invented players earn more than he, and more earn less.
        Assert.InRange(seat.Me.Realm.Cast.Members.Count(other => other.Income() > seat.Me.Income()), 3, Cast.Size / 2);
    }

    static void CheckFirstHour(List<Milestone> log)
    {
        Assert.InRange(log.First(done => (Fact)done.Task.taskDoneType == Fact.IslandsCleared).Played.TotalMinutes, 0, 5);
        Assert.True(log.First(done => done.Played.TotalHours > 1).Sitting == 1, "there is nothing to do before the first hour is over");

        var openings = log.FindAll(done => done.Played.TotalHours <= 1 && done.Task.openFuncID > 0);
        Assert.InRange(openings.Count, 20, 40);
        foreach (var (earlier, next) in openings.Zip(openings.Skip(1)))
            Assert.True(next.Played - earlier.Played < TimeSpan.FromMinutes(20), $"nothing opens from task {earlier.Task.id} to {next.Task.id}");
    }

    static void Print(Captain bot, Seat seat)
    {
        int step = Environment.GetEnvironmentVariable("LINE") == "all" ? 1 : 10;
        foreach (var tasks in bot.Log.Chunk(step)) Console.WriteLine(tasks[^1]);
        Console.WriteLine($"{bot.Fighter.Won} battles won, {bot.Fighter.Lost} lost, {seat.Deeds} requests");
    }
}
