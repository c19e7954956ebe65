namespace Yunfan.Game;

/// <summary>Listeners that begin and end together, as those of a widget do.</summary>
public sealed class EventListeners
{
    readonly List<Action> ends = [];

    public EventListeners On(string eventType, Action listener)
    {
        EventManager.AddEventListener(eventType, listener);
        return Ending(() => EventManager.RemoveEventListener(eventType, listener));
    }

    public EventListeners On<A>(string eventType, Action<A> listener)
    {
        EventManager.AddEventListener(eventType, listener);
        return Ending(() => EventManager.RemoveEventListener(eventType, listener));
    }

    public EventListeners On<A, B>(string eventType, Action<A, B> listener)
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
