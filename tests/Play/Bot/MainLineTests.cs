using System.Globalization;

namespace Yunfan.Tests.Bot;

/// <summary>A new account plays the whole main line. LINE=all prints every task, LINE_SEED=n plays with other luck.</summary>
public sealed class MainLineTests
{
    const int MostDaysForATask = 3;

    static readonly TimeSpan hour = TimeSpan.FromHours(1), fewMinutes = TimeSpan.FromMinutes(6);

    static int Seed => int.Parse(Environment.GetEnvironmentVariable("LINE_SEED") ?? "1", CultureInfo.InvariantCulture);

    [Fact]
    public void The_main_line_can_be_played_to_its_end_at_a_good_pace()
    {
        using var seat = new Seat(Seed);
        var bot = new Captain(seat);
        try { bot.PlayMainLine(MostDaysForATask); }
        finally { Print(bot, seat); }

        Assert.Empty(seat.ServerFaults);
        Assert.True(bot.Task == null, $"No way past task {bot.Task?.id}: {bot.Task?.desc}");
        Assert.Equal(TableDataManager.GetAll<TableSeaChapter>().Count, seat.Me.ChaptersCleared());
        Assert.Empty(TableDataManager.GetAll<TableOpenFunc>().Select(function => function.id).Except(seat.Me.State.Functions));

        Assert.InRange(seat.Day, 6, 21);
        // Some islands have to hold out, or nobody would need to grow; but not most of them.
        Assert.InRange(bot.Fighter.Lost, 1, bot.Fighter.Won / 4);

        // The ranking of wealth stays a race: some invented players earn more than he, and more earn less.
        Assert.InRange(seat.Me.Realm.Cast.Members.Count(other => other.Income() > seat.Me.Income()), 3, Cast.Size / 2);
    }

    /// <summary>It leaves the red points alone until it is stuck, so that every minute is one that the line has asked for.</summary>
    [Fact]
    public void Who_does_only_what_the_line_asks_has_something_opened_every_few_minutes_of_the_first_hour()
    {
        using var seat = new Seat(Seed);
        var bot = new Captain(seat) { BetweenRounds = TimeSpan.MaxValue };
        List<Milestone> Openings() => bot.Log.FindAll(done => done.Task.openFuncID > 0);
        try { bot.PlayMainLine(patience: 0, isEnough: () => Openings().Exists(done => done.Played > hour)); }
        finally { Print(bot, seat); }

        var openings = Openings();
        Assert.True(openings[^1] is { Sitting: 1 } last && last.Played > hour, "there is nothing to do before the first hour is over");
        Assert.InRange(bot.Log.First(done => (Fact)done.Task.taskDoneType == Fact.IslandsCleared).Played.TotalMinutes, 0, 5);
        foreach (var (earlier, next) in openings.Zip(openings.Skip(1)))
            Assert.True(next.Played - earlier.Played < fewMinutes, $"nothing opens from task {earlier.Task.id} to {next.Task.id}");
    }

    static void Print(Captain bot, Seat seat)
    {
        int step = Environment.GetEnvironmentVariable("LINE") == "all" ? 1 : 10;
        foreach (var tasks in bot.Log.Chunk(step)) Console.WriteLine(tasks[^1]);
        Console.WriteLine($"{bot.Fighter.Won} battles won, {bot.Fighter.Lost} lost, {seat.Deeds} requests");
    }
}
