namespace Yunfan.Game.Tests;

public sealed class EventManagerTests : IDisposable
{
    static readonly EventId Id = new("test");
    static readonly EventId<int> SameText = new("test");
    readonly List<string> heard = [];

    public void Dispose() => EventManager.ClearListener();

    void A() => heard.Add("a");
    void B() => heard.Add("b");
    void C() => heard.Add("c");
    void Number(int n) => heard.Add(n.ToString());
    void Any(string id) => heard.Add("any " + id);

    [Fact]
    public void Calls_each_listener_once_in_order_until_it_is_removed()
    {
        EventManager.AddEventListener(Id, A);
        EventManager.AddEventListener(Id, B);
        EventManager.AddEventListener(Id, C);
        EventManager.AddEventListener(Id, A);
        EventManager.TriggerEvent(Id);
        EventManager.RemoveEventListener(Id, B);
        EventManager.TriggerEvent(Id);
        Assert.Equal(["a", "b", "c", "a", "c"], heard);
    }

    [Fact]
    public void An_event_has_one_argument_list_until_nobody_listens()
    {
        EventManager.AddEventListener(SameText, Number);
        var error = Assert.Throws<ArgumentException>(() => EventManager.AddEventListener(Id, A));
        Assert.Equal("Try to add not correct event test. Current type is Action`1, adding type is Action.", error.Message);
        EventManager.TriggerEvent(Id);
        EventManager.TriggerEvent(SameText, 2);
        EventManager.RemoveEventListener(SameText, Number);
        EventManager.AddEventListener(Id, A);
        EventManager.TriggerEvent(Id);
        Assert.Equal(["2", "a"], heard);
    }

    [Fact]
    public void One_trigger_calls_those_who_listened_when_it_began()
    {
        void RemoveC() => EventManager.RemoveEventListener(Id, C);
        void AddB() => EventManager.AddEventListener(Id, B);
        EventManager.AddEventListener(Id, RemoveC);
        EventManager.AddEventListener(Id, AddB);
        EventManager.AddEventListener(Id, C);
        EventManager.TriggerEvent(Id);
        Assert.Equal(["c"], heard);
        EventManager.TriggerEvent(Id);
        Assert.Equal(["c", "b"], heard);
    }

    [Fact]
    public void A_failing_listener_keeps_nobody_else_from_hearing()
    {
        EventManager.AddEventListener(Id, static () => throw new InvalidOperationException("broken page"));
        EventManager.AddEventListener(Id, A);
        EventManager.TriggerEvent(Id);
        Assert.Equal(["a"], heard);
    }

    [Fact]
    public void Catch_all_listeners_hear_every_id_first()
    {
        EventManager.AddEventListener(EventName.EVENT_EVENT_TRIGGER, Any);
        EventManager.AddEventListener(EventName.EVENT_TRADEPORT_REFRESH, A);
        EventManager.TriggerEvent(EventName.EVENT_TRADEPORT_GOUPDATA);
        EventManager.TriggerEvent(Id);
        Assert.Equal(["any EVENT_TRADEPORT_REFRESH", "a", "any test"], heard);
    }
}
