namespace Yunfan.Game;

/// <summary>
/// How models, systems and pages tell each other that something happened, without knowing each other. The ids are those of
/// <see cref="EventName"/>. Listeners stay until they are removed; give a method, not a lambda, where one is to be removed again.
/// </summary>
public static class EventManager
{
    /// <summary>
    /// The listeners of each id, in the order of their adding. The array's own type is the argument list of the event. Arrays are
    /// replaced, never changed, so that a trigger calls exactly those who listened when it began.
    /// </summary>
    static readonly Dictionary<string, Delegate[]> listenerDic = [];

    public static void AddEventListener(EventId eventType, Action listener) => Add(eventType, listener);
    public static void AddEventListener<A>(EventId<A> eventType, Action<A> listener) => Add(eventType, listener);
    public static void AddEventListener<A, B>(EventId<A, B> eventType, Action<A, B> listener) => Add(eventType, listener);
    public static void AddEventListener<A, B, C>(EventId<A, B, C> eventType, Action<A, B, C> listener) => Add(eventType, listener);
    public static void AddEventListener<A, B, C, D>(EventId<A, B, C, D> eventType, Action<A, B, C, D> listener) => Add(eventType, listener);

    public static void RemoveEventListener(EventId eventType, Action listener) => Remove(eventType, listener);
    public static void RemoveEventListener<A>(EventId<A> eventType, Action<A> listener) => Remove(eventType, listener);
    public static void RemoveEventListener<A, B>(EventId<A, B> eventType, Action<A, B> listener) => Remove(eventType, listener);
    public static void RemoveEventListener<A, B, C>(EventId<A, B, C> eventType, Action<A, B, C> listener) => Remove(eventType, listener);
    public static void RemoveEventListener<A, B, C, D>(EventId<A, B, C, D> eventType, Action<A, B, C, D> listener) => Remove(eventType, listener);

    public static void TriggerEvent(EventId eventType) =>
        Call<Action, int>(eventType, static (listener, _) => listener(), 0);
    public static void TriggerEvent<A>(EventId<A> eventType, A a) =>
        Call<Action<A>, A>(eventType, static (listener, args) => listener(args), a);
    public static void TriggerEvent<A, B>(EventId<A, B> eventType, A a, B b) =>
        Call<Action<A, B>, (A, B)>(eventType, static (listener, args) => listener(args.Item1, args.Item2), (a, b));
    public static void TriggerEvent<A, B, C>(EventId<A, B, C> eventType, A a, B b, C c) =>
        Call<Action<A, B, C>, (A, B, C)>(eventType, static (listener, args) => listener(args.Item1, args.Item2, args.Item3), (a, b, c));
    public static void TriggerEvent<A, B, C, D>(EventId<A, B, C, D> eventType, A a, B b, C c, D d) =>
        Call<Action<A, B, C, D>, (A, B, C, D)>(
            eventType, static (listener, args) => listener(args.Item1, args.Item2, args.Item3, args.Item4), (a, b, c, d));

    public static void ClearListener() => listenerDic.Clear();

    static void Add<T>(string eventType, T listener) where T : Delegate
    {
        if (!listenerDic.TryGetValue(eventType, out var chain)) chain = Array.Empty<T>();
        else if (!Fits<T>(chain))
            throw new ArgumentException(
                $"Try to add not correct event {eventType}. Current type is {TypeOf(chain).Name}, adding type is {typeof(T).Name}.");
        if (Array.IndexOf(chain, listener) < 0) listenerDic[eventType] = (T[])[.. (T[])chain, listener];
    }

    static void Remove<T>(string eventType, T listener) where T : Delegate
    {
        if (!listenerDic.TryGetValue(eventType, out var chain)) return;
        if (!Fits<T>(chain))
            throw new ArgumentException(
                $"Remove listener {eventType}\" failed, Current type is {TypeOf(chain)}, adding type is {typeof(T)}.");
        var listeners = Array.FindAll((T[])chain, l => !l.Equals(listener));
        if (listeners.Length > 0) listenerDic[eventType] = listeners;
        else listenerDic.Remove(eventType);
    }

    static void Call<T, A>(string eventType, Action<T, A> call, A args) where T : Delegate
    {
        CallAll<Action<string>, string>(EventName.EVENT_EVENT_TRIGGER, static (listener, id) => listener(id), eventType);
        CallAll(eventType, call, args);
    }

    /// <summary>A listener that fails is reported and keeps nobody else from hearing of the event.</summary>
    static void CallAll<T, A>(string eventType, Action<T, A> call, A args) where T : Delegate
    {
        if (!listenerDic.TryGetValue(eventType, out var chain) || !Fits<T>(chain)) return;
        foreach (var listener in (T[])chain)
        {
            try { call(listener, args); }
            catch (Exception e) { Log.Error(e, $"{eventType} in {listener.Method.DeclaringType?.Name}.{listener.Method.Name}"); }
        }
    }

    // Exactly this argument list: to the runtime a listener of objects would also pass for one of texts.
    static bool Fits<T>(Delegate[] chain) => chain.GetType() == typeof(T[]);

    static Type TypeOf(Delegate[] chain) => chain.GetType().GetElementType();
}
