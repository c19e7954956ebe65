using System.Collections;
using System.Numerics;
using System.Reflection;
using System.Text.RegularExpressions;
using Google.Protobuf;

namespace Yunfan.Tests;

/// <summary>
/// Knows what all single instances and static fields of a client hold before anybody has logged in, and so what an account leaves behind
/// in them.
/// </summary>
sealed class Leftovers
{
    const int Depth = 6;

    /// <summary>Patterns for the names of what may outlive an account.</summary>
    static readonly Regex kept = new("^(" + string.Join('|',
        // The publisher's account and its servers.
        @"AccountSystem\.", @"Login(Model|System)\.", @"MLSDK\.", "UserDataModel.CurServerName",
        // The connection, clocks, logs and counters.
        @"(GlobalSystem|NetManager|GameSocket|TimeHelper|LogModel|ZOLogger)\.", "GlobalModel.(_last|startGame|StartServer)",
        "ProtocolHandler.m_instance.(m_msgid|_count|LastNumber|taken|askedAt)", "ProtocolRecorderMgr", @"\w+\.s_uuid", "GuideManager.applies",
        "GlobalManager.touchtime", "GameStageManager.PreGameState",
        // What is shown once in a run of the program, to whomever.
        "FirstChargeActivity.pPageVirgin",
        // Loaded content and rows of tables.
        @"(AssetSystem|Assets|AssetPoolHelper|AudioManager|SpriteManager|UIViewBase)\.", "ActivityModel.ProphetConvertList", @".*\.scene\.",
        @"(?!Bag|PvpArena|Guide|Story)\w+Config\.", "BagConfig._(configDic|moneySubType)",
        // Chance, pools and scratch space.
        "LCModel.(pRandomHelper|_cityFindPathHelper)", "SeaModel._rectRandomHelper", "Utils.seeded", @"ZOEffectMgr\.\w+PoolDic",
        "BagSystem._temp", "UserSystem.moneyItem", "UIManager.mTotalLocalTime",
        // The last battle and the last visit to a map: the next one sets all of it anew.
        @"MTMgr\.(?!_dungeon|pGuideGameCtx|pStage)", @"MatchThree\w*UI\.", @".*\._lastData\.", @"NWMgr\.") + ")");

    readonly HashSet<string> untouched = [.. WhatIsHeld()];

    /// <summary>Logs out, and names the first value of each field that is not as it was.</summary>
    public List<string> AfterLogOut(GameRun game)
    {
        AccountSystem.Instance.Logout(isInGame: true);
        game.Pass(3, frame: .1f);
        var left = WhatIsHeld().Where(line => !untouched.Contains(line) && SaysSomething(line));
        return [.. left.DistinctBy(line => line.Split('[', '=')[0])];
    }

    /// <summary>A question may have left a key with nothing under it.</summary>
    static bool SaysSomething(string line) => !line.EndsWith("=0") && !line.Contains("].key=");

    /// <summary>One line for each value: "SomeModel.items[3].count=7".</summary>
    public static IEnumerable<string> WhatIsHeld() => Fields.Static(typeof(GameMain).Assembly).SelectMany(field =>
    {
        bool isSingle = field is { Name: "m_Instance", DeclaringType.IsGenericType: true };
        if (!isSingle) return Values(Fields.NameOf(field), field.GetValue(null), Depth);
        // One that nobody has asked for yet is made now, so that there is something to compare with.
        return Members(field.FieldType.Name, field.DeclaringType.GetProperty("Instance").GetValue(null), Depth);
    });

    static IEnumerable<string> Members(string path, object owner, int depth) =>
        Fields.Of(owner.GetType()).SelectMany(field => Values($"{path}.{Fields.PlainName(field)}", field.GetValue(owner), depth));

    static IEnumerable<string> Values(string path, object value, int depth) => value switch
    {
        null or "" or Delegate or EngineObject or Tween or ILogic or MemberInfo or TimerManager.Timer => [],
        _ when kept.IsMatch(path) || value.GetType().Name == typeof(ObjectPool<>).Name => [],
        LoginNewUI or LocalAccountsUI or UIPage { table.isTemporaryPage: true } => [],      // a passing sign goes by itself
        UIPage page => [$"{path}={page.ID}"],
        Countdown { IsOver: true } or float or DateTime or Vector2 or Vector3 or Vector2Int => [],      // moments, and places on the screen
        string or Enum or IMessage or IFormattable or bool => [$"{path}={value}"],
        _ when value.GetType().Namespace == "Table" || depth == 0 => [$"{path}={value}"],
        IEnumerable list => list.Cast<object>().SelectMany((entry, i) => Values($"{path}[{i}]", entry, depth - 1)),
        not ValueType when !value.GetType().Namespace.StartsWith("Yunfan") => [],      // .NET's own tools
        _ => Members(path, value, depth - 1),
    };
}
