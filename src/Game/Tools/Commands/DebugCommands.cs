using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text;

namespace Yunfan.Game;

/// <summary>
/// Marks a method of <see cref="DebugCommands"/> as a command. Its name is the command's word, in any letter case, and its parameters are the
/// arguments: numbers, words, a bool for "above 0", and a last array for all that follow. What it returns is logged.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DebugCommandAttribute : Attribute
{
    /// <summary>It needs the player or talks to the server, and is refused on the login page.</summary>
    public bool InGame { get; init; }
}

/// <summary>The testers' commands that run in the client, and their parser. A command checks first, so that a refusal changes nothing.</summary>
public sealed partial class DebugCommands
{
    const string Green = "</color>\n<color=#00ff00>";

    /// <summary>Found when the first command runs: most runs have none.</summary>
    static readonly Lazy<Dictionary<string, MethodInfo>> methods = new(static () => typeof(DebugCommands)
        .GetMethods(BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance)
        .Where(static method => method.IsDefined(typeof(DebugCommandAttribute)))
        .ToDictionary(static method => method.Name, StringComparer.OrdinalIgnoreCase));

    public static IEnumerable<string> Words => methods.Value.Keys;

    sealed class Refusal(string why) : Exception(why);

    public CommandResult Run(string cmd)
    {
        var words = cmd.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        try
        {
            var method = methods.Value.GetValueOrDefault(words.FirstOrDefault("")) ?? throw new Refusal($"未知的客户端指令：{cmd}");
            if (method.GetCustomAttribute<DebugCommandAttribute>().InGame) RequireLogin();
            var printed = (string)method.Invoke(this, BindingFlags.DoNotWrapExceptions, null, Arguments(method, words[1..]), null) ?? "";
            if (printed != "") ZOLogger.Log(E_ZOLogType.gm, printed);
            return new(IsDone: true, printed);
        }
        catch (Refusal refusal)
        {
            ZOLogger.Log(E_ZOLogType.gm, refusal.Message);
            return CommandResult.Refusal(refusal.Message);
        }
    }

    static object[] Arguments(MethodInfo method, string[] words)
    {
        var parameters = method.GetParameters();
        bool takesRest = parameters is [.., { ParameterType.IsArray: true }];
        if (words.Length > parameters.Length && !takesRest) throw Malformed();
        return [.. parameters.Select(Argument)];

        object Argument(ParameterInfo parameter, int place)
        {
            if (parameter.ParameterType == typeof(string[])) return words.Skip(place).ToArray();
            if (parameter.ParameterType == typeof(int[])) return words.Skip(place).Select(word => (int)Read(word, typeof(int))).ToArray();
            if (place < words.Length) return Read(words[place], Nullable.GetUnderlyingType(parameter.ParameterType) ?? parameter.ParameterType);
            return parameter.HasDefaultValue ? parameter.DefaultValue : throw Malformed();
        }

        object Read(string word, Type type) => Type.GetTypeCode(type) switch
        {
            TypeCode.String => word,
            TypeCode.Int32 when int.TryParse(word, out int number) => number,
            TypeCode.Int64 when long.TryParse(word, out long number) => number,
            TypeCode.Boolean when int.TryParse(word, out int number) => number > 0,
            TypeCode.Single when float.TryParse(word, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number) => number,
            _ => throw Malformed(),
        };

        Refusal Malformed() =>
            new($"参数有误：{method.Name} {string.Join(' ', parameters.Select(static p => p.HasDefaultValue ? $"[{p.Name}]" : p.Name))}");
    }

    // ---- What the commands share ----

    static UIManager Pages => UIManager.Instance;

    static void Require(bool isSo, string otherwise)
    {
        if (!isSo) throw new Refusal(otherwise);
    }

    /// <summary>Refuses null, and what has been destroyed.</summary>
    static T Need<T>(T thing, string otherwise) where T : class =>
        thing is null or EngineObject { Alive: false } ? throw new Refusal(otherwise) : thing;

    static void RequirePositive(double number) => Require(number > 0, "参数必须大于0");

    /// <summary>For counts of things that a command makes or repeats: a slip of the finger must not stop the game.</summary>
    static void RequireCount(long count, int most) => Require(count >= 1 && count <= most, $"数量必须在1到{most}之间");

    static void RequireLogin() => Require(GMTools.IsInGame, GMTools.NotInGame);

    static string Report(Action<StringBuilder> write)
    {
        var text = new StringBuilder();
        write(text);
        return text.ToString();
    }

    /// <summary>Starts a routine in place of the one of its kind that may still run.</summary>
    static void Restart(ref Routine routine, IEnumerator steps)
    {
        routine?.Stop();
        routine = Pages.StartRoutine(steps);
    }
}
