using Yunfan.Bench;
using Yunfan.Engine;

// dotnet run -c Release --project bench -- NAME...    Without a name all of them run.
Log.Written += (message, _, level) => Console.Error.WriteLine($"{level}: {message}");
var all = new Dictionary<string, Action>
{
    ["bag"] = BagBench.Run,
    ["city"] = CityBench.Run,
    ["content"] = ContentBench.Run,
    ["draw"] = DrawBench.Run,
    ["effects"] = EffectBench.Run,
    ["pages"] = PageBench.Run,
    ["rules"] = RulesBench.Run,
    ["start"] = StartBench.Run,
    ["tables"] = TableBench.Run,
    ["wire"] = WireBench.Run,
};
foreach (var name in args.Length > 0 ? args : [.. all.Keys])
    if (all.TryGetValue(name, out var run)) run();
    else Console.Error.WriteLine($"There is no bench '{name}', only {string.Join(", ", all.Keys)}");
