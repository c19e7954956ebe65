using System.Diagnostics;
using Yunfan.Bench;
using Yunfan.Engine;

// scripts/bench NAME...    Without a name all of them run.
Log.Written += (message, _, level) => Console.Error.WriteLine($"{level}: {message}");
var all = new Dictionary<string, Action>
{
    ["bag"] = BagBench.Run,
    ["battle"] = BattleBench.Run,
    ["chat"] = ChatBench.Run,
    ["city"] = CityBench.Run,
    ["content"] = ContentBench.Run,
    ["draw"] = DrawBench.Run,
    ["effects"] = EffectBench.Run,
    ["heroes"] = HeroListBench.Run,
    ["hour"] = FirstHourBench.Run,
    ["memory"] = MemoryBench.Run,
    ["openings"] = OpeningsBench.Run,
    ["package"] = PackageBench.Run,
    ["pages"] = PageBench.Run,
    ["rules"] = RulesBench.Run,
    ["sea"] = SeaBench.Run,
    ["start"] = StartBench.Run,
    ["tables"] = TableBench.Run,
    ["textures"] = TextureBench.Run,
    ["wire"] = WireBench.Run,
    ["world"] = WorldBench.Run,
};
if (args is ["aims"]) args = ["start", "openings", "heroes", "hour", "memory"];
if (args is [var only])
{
    if (all.TryGetValue(only, out var run)) run();
    else Console.Error.WriteLine($"There is no bench '{only}', only {string.Join(", ", all.Keys)}");
    return run is null ? 2 : Environment.ExitCode;
}

// Each in a process of its own: a bench loads content, fills pools and compiles code that the next one must not find.
int failed = 0;
foreach (var name in args.Length > 0 ? args : [.. all.Keys])
{
    using var bench = Process.Start(Path.Combine(AppContext.BaseDirectory, AppDomain.CurrentDomain.FriendlyName), [name]);
    bench.WaitForExit();
    if (bench.ExitCode != 0) failed++;
}
return failed;
