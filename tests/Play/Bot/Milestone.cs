/*
 * Makes one line of the bot's log out of a finished main task; the player's figures are turned
 * into text by StandingOf when the task is claimed, because the player goes on changing before the
 * log is printed.
 */
namespace Yunfan.Tests.Bot;

/// <summary>How things stood when a main task was done.</summary>
sealed record Milestone(TableTaskMain Task, TimeSpan Played, int Day, int Sitting, int Defeats, string Standing)
{
    public static string StandingOf(Player me) =>
        $"city {me.State.Level,2}  hall {me.HallLevel(),2}  income {me.Income(),7}  heroes {me.Team(0).Average(me.LevelOf),2:0}  "
        + $"power {me.TeamPower(0),6}  diamonds {me.Money(MONEY_TYPE.Gold),5}";

    public override string ToString() =>
        $"{Task.id}  minute {Played.TotalMinutes,5:0.0}  day {Day,2}  sitting {Sitting,2}  defeats {Defeats,2}  {Standing}  {Task.desc}{Opened}";

    string Opened => Task.openFuncID > 0 ? $" -> {TableDataManager.GetById<TableOpenFunc>(Task.openFuncID).zhushi}" : "";
}
