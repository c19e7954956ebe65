namespace Yunfan.Game;

/// <summary>Listeners that begin and end together, as those of a widget do.</summary>
public sealed class EventListeners
{
    readonly List<Action> ends = [];

    public EventListeners On(EventId eventType, Action listener)
    {
        EventManager.AddEventListener(eventType, listener);
        return Ending(() => EventManager.RemoveEventListener(eventType, listener));
    }

    public EventListeners On<A>(EventId<A> eventType, Action<A> listener)
    {
        EventManager.AddEventListener(eventType, listener);
        return Ending(() => EventManager.RemoveEventListener(eventType, listener));
    }

    public EventListeners On<A, B>(EventId<A, B> eventType, Action<A, B> listener)
    {
        EventManager.AddEventListener(eventType, listener);
        return Ending(() => EventManager.RemoveEventListener(eventType, listener));
    }

    public EventListeners On<A, B, C>(EventId<A, B, C> eventType, Action<A, B, C> listener)
    {
        EventManager.AddEventListener(eventType, listener);
        return Ending(() => EventManager.RemoveEventListener(eventType, listener));
    }

    public EventListeners On<A, B, C, D>(EventId<A, B, C, D> eventType, Action<A, B, C, D> listener)
    {
        EventManager.AddEventListener(eventType, listener);
        return Ending(() => EventManager.RemoveEventListener(eventType, listener));
    }

    EventListeners Ending(Action end)
    {
        ends.Add(end);
        return this;
    }

    /// <summary>Nobody listens any more.</summary>
    public void Clear()
    {
        ends.ForEach(static end => end());
        ends.Clear();
    }
}
