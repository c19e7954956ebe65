namespace Yunfan.Bench;

/// <summary>Prints a figure beside the most that it should be. A bench that misses an aim ends with an error code.</summary>
static class Aim
{
    public static void Check(string what, Cost cost, double most) => Check(what, cost.Clock, most, "ms", $"{cost.Core:0.0} ms on the main thread");

    public static void Check(string what, double figure, double most, string unit, string remark = "")
    {
        bool holds = figure <= most;
        if (!holds) Environment.ExitCode = 1;
        Console.WriteLine($"{what,-52}{figure,8:0.0} {unit,-3}{(holds ? "within" : "OVER"),7} {most,-6:0}{remark}".TrimEnd());
    }
}
