using System.Reflection;
using Google.Protobuf;

namespace Yunfan.Server;

/// <summary>Marks the method that answers one command: (Player or Session, request message), returning the reply or nothing.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class CommandAttribute(GAME command) : Attribute
{
    public readonly GAME Command = command;
}

/// <summary>Marks a method (Player) that runs at a moment of every player's life; lower orders first.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class OnAttribute(Moment moment, int order = 100) : Attribute
{
    public readonly Moment Moment = moment;
    public readonly int Order = order;
}

/// <summary>Marks a method (Player, long) that <see cref="Player.After"/> may call later, also after a restart of the server.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class TimerAttribute : Attribute;

/// <summary>Marks a method (Player, GmText) that carries out the GM texts beginning with these words.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class GmAttribute(string words) : Attribute
{
    public readonly string Words = words;
}

public enum Moment
{
    /// <summary>The role has just been made: fill its first state.</summary>
    Create,
    /// <summary>The first sign of life on a new day, or midnight while the player is here: refill what refills daily.</summary>
    NewDay,
    /// <summary>The client enters the game and knows nothing yet: push everything it shows.</summary>
    Enter,
    /// <summary>The client is back on a new connection and kept its state: push what may have got lost on the way.</summary>
    Return,
    /// <summary>A request or timer has reported facts (<see cref="Player.Reported"/>), and its reply has gone out.</summary>
    Progress,
}

/// <summary>All marked methods of the server, collected once.</summary>
static class Handlers
{
    public delegate IMessage Answer(Session session, IMessage request);
    public record Command(string Name, bool NeedsPlayer, Type RequestType, MessageParser Parser, Answer Answer);

    public static readonly Dictionary<GAME, Command> Commands = [];
    public static readonly Dictionary<string, Action<Player, long>> Timers = [];
    public static readonly Dictionary<string, Action<Player, GmText>> Gm = [];
    static readonly Dictionary<Moment, Action<Player>[]> moments;

    static Handlers()
    {
        const BindingFlags all = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var methods = typeof(Handlers).Assembly.GetTypes().Where(t => t.IsAbstract && t.IsSealed).SelectMany(t => t.GetMethods(all)).ToList();
        foreach (var method in methods)
        {
            foreach (var mark in method.GetCustomAttributes<CommandAttribute>())
                if (!Commands.TryAdd(mark.Command, Read(method)))
                    throw new InvalidOperationException($"{mark.Command} is answered by {Commands[mark.Command].Name} and by {NameOf(method)}");
            foreach (var mark in method.GetCustomAttributes<GmAttribute>()) Gm.Add(mark.Words, method.CreateDelegate<Action<Player, GmText>>());
            if (method.IsDefined(typeof(TimerAttribute))) Timers.Add(NameOf(method), method.CreateDelegate<Action<Player, long>>());
        }
        moments = Enum.GetValues<Moment>().ToDictionary(moment => moment, moment => (
            from method in methods
            from mark in method.GetCustomAttributes<OnAttribute>()
            where mark.Moment == moment
            orderby mark.Order
            select method.CreateDelegate<Action<Player>>()).ToArray());
    }

    public static string NameOf(MethodInfo method) => $"{method.DeclaringType.Name}.{method.Name}";

    public static void Run(Moment moment, Player player)
    {
        foreach (var method in moments[moment]) player.Realm.Guard(NameOf(method.Method), () => method(player));
    }

    static Command Read(MethodInfo method)
    {
        var types = method.GetParameters().Select(p => p.ParameterType).ToArray();
        if (types.Length != 2) throw new InvalidOperationException($"{NameOf(method)} must take a player or session, and the request");
        return (Command)typeof(Handlers).GetMethod(nameof(Bind), BindingFlags.Static | BindingFlags.NonPublic)
            .MakeGenericMethod(types).Invoke(null, [method]);
    }

    static Command Bind<TWho, TRequest>(MethodInfo method) where TWho : class where TRequest : class, IMessage<TRequest>, new()
    {
        Func<TWho, TRequest, IMessage> answer;
        if (method.ReturnType == typeof(void))
        {
            var action = method.CreateDelegate<Action<TWho, TRequest>>();
            answer = (who, request) => { action(who, request); return null; };
        }
        else answer = method.CreateDelegate<Func<TWho, TRequest, IMessage>>();
        bool needsPlayer = typeof(TWho) == typeof(Player);
        return new(NameOf(method), needsPlayer, typeof(TRequest), new MessageParser<TRequest>(() => new()),
            (session, request) => answer(needsPlayer ? session.Player as TWho : session as TWho, (TRequest)request));
    }
}
