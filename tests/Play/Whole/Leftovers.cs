using System.Collections;
using System.Numerics;
using System.Reflection;
using System.Text.RegularExpressions;
using Google.Protobuf;

namespace Yunfan.Tests;

/// <summary>Knows what all models of a client hold before anybody has logged in, and so what an account leaves behind in them.</summary>
sealed partial class Leftovers
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    const int Depth = 6;

    /// <summary>What belongs to the machine or to the login page, and so outlives an account.</summary>
    static readonly string[] kept =
    [
        "AccountSystem.", "LoginModel.", "LoginSystem.", "UserDataModel.CurServerName",      // the publisher's account and its servers
        "AssetSystem.", "LogModel.", "GlobalSystem.", "GlobalModel._last", "GlobalModel.startGame", "GlobalModel.StartServer",
        "LCModel.pRandomHelper", "SeaModel._rectRandomHelper", "LCModel._cityFindPathHelper", "MTSystem._",      // chance, and scratch space
        "BagConfig._configDic", "BagConfig._moneySubType", "ActivityModel.ProphetConvertList",      // rows of tables
    ];

    readonly HashSet<string> untouched = [.. WhatModelsHold()];

    /// <summary>Logs out, and names the first value of each field that is not as it was.</summary>
    public List<string> AfterLogOut(GameRun game)
    {
        AccountSystem.Instance.Logout(isInGame: true);
        game.Pass(3, frame: .1f);
        var left = WhatModelsHold().Where(line => !untouched.Contains(line) && !kept.Any(line.StartsWith) && SaysSomething(line));
        return [.. left.DistinctBy(line => line.Split('[', '=')[0])];
    }

    /// <summary>A question may have left a key with nothing under it.</summary>
    static bool SaysSomething(string line) => !line.EndsWith("=0") && !line.Contains("].key=");

    [GeneratedRegex("(Model|Proxy|System)$|^(Bag|PvpArena)Config$")]
    private static partial Regex HoldsState();

    /// <summary>One line for each value: "BagModel.items[3].count=7".</summary>
    static List<string> WhatModelsHold() =>
    [
        .. from type in typeof(GameMain).Assembly.GetTypes()
           where !type.IsAbstract && HoldsState().IsMatch(type.Name)
           let instance = type.GetProperty("Instance", BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy)
           where instance != null && !type.IsSubclassOf(typeof(Component))
           from line in Fields(type.Name, instance.GetValue(null), Depth)
           select line,
    ];

    static IEnumerable<string> Fields(string path, object owner, int depth)
    {
        for (var type = owner.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(Own))
                foreach (var line in Values($"{path}.{field.Name.Replace("<", "").Replace(">k__BackingField", "")}", field.GetValue(owner), depth))
                    yield return line;
    }

    static IEnumerable<string> Values(string path, object value, int depth) => value switch
    {
        null or "" or Delegate or EngineObject or Tween or ILogic or MemberInfo or TimerManager.Timer => [],
        Countdown { IsOver: true } or float or DateTime or Vector2 or Vector3 or Vector2Int => [],      // moments, and places on the screen
        string or Enum or IMessage or IFormattable or bool => [$"{path}={value}"],
        _ when value.GetType().Namespace == "Table" || depth == 0 => [$"{path}={value}"],
        IEnumerable list => list.Cast<object>().SelectMany((entry, i) => Values($"{path}[{i}]", entry, depth - 1)),
        _ => Fields(path, value, depth - 1),
    };
}
