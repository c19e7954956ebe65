namespace Yunfan.Game;

static class Faults
{
    public static void Report(Exception e, string where) => Console.Error.WriteLine($"{where}: {e}");
}
