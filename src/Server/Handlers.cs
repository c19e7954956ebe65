using System.Reflection;
using Google.Protobuf;

namespace Yunfan.Server;

/// <summary>All marked methods of the server, collected once.</summary>
static class Handlers
{
    public delegate IMessage Answer(Session session, IMessage request);
    public record Command(string Name, bool NeedsPlayer, Type RequestType, MessageParser Parser, Answer Answer)
    {
        public TableOpenFuncEnum Needs { get; init; }
    }

    public static readonly Dictionary<GAME, Command> Commands = [];
    public static readonly Dictionary<string, Action<Player, long>> Timers =
        Marked.With<TimerAttribute, Action<Player, long>>().ToDictionary(m => m.Mark.Name, m => m.Method);
    public static readonly Dictionary<string, (GmAttribute Mark, Action<Player, GmText> Method)> Gm =
        Marked.With<GmAttribute, Action<Player, GmText>>().ToDictionary(m => m.Mark.Words);
    public static readonly Dictionary<int, Action<Player, TableItems, long>> Grants =
        Marked.With<GrantAttribute, Action<Player, TableItems, long>>().ToDictionary(m => m.Mark.ItemType, m => m.Method);
    static readonly OrderedDictionary<string, Action<Player>> setUps =
        new(Marked.With<SetUpAttribute, Action<Player>>().OrderBy(m => m.Mark.Phase).Select(m => KeyValuePair.Create(m.Mark.Name, m.Method)));
    static readonly ILookup<Moment, Action<Player>> moments =
        Marked.With<OnAttribute, Action<Player>>().OrderBy(m => m.Mark.Phase).ToLookup(m => m.Mark.Moment, m => m.Method);

    static Handlers()
    {
        foreach (var (mark, method) in Marked.With<CommandAttribute>())
            if (!Commands.TryAdd(mark.Command, Read(method) with { Needs = mark.Needs }))
                throw new InvalidOperationException($"{mark.Command} is answered by {Commands[mark.Command].Name} and by {NameOf(method)}");
    }

    public static string NameOf(MethodInfo method) => $"{method.DeclaringType.Name}.{method.Name}";

    /// <summary>False when one of the moment's methods failed; the others have run all the same.</summary>
    public static bool Run(Moment moment, Player player)
    {
        bool isWhole = true;
        foreach (var method in moments[moment]) isWhole &= player.Realm.Guard(NameOf(method.Method), () => method(player));
        return isWhole;
    }

    /// <summary>Runs the set-ups that the player has not had yet.</summary>
    public static void SetUp(Player player)
    {
        foreach (var (name, method) in setUps)
            if (player.State.SetUps.Add(name)) player.Realm.Guard(NameOf(method.Method), () => method(player));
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
