namespace Yunfan.Game.Tests;

public class LogicRegistryTests
{
    static readonly List<string> calls = [];

    public abstract class Traced<T> : Proxy<T> where T : Traced<T>, new()
    {
        public override void OnSetup() => calls.Add($"{typeof(T).Name} setup");
        public override void OnInit() => calls.Add($"{typeof(T).Name} init");
        public override void OnReset() => calls.Add($"{typeof(T).Name} reset");
        public override void OnPause(bool paused) => calls.Add($"{typeof(T).Name} pause");
    }

    public class Bag : Traced<Bag>;

    public class Mail : Traced<Mail>
    {
        public override void OnReset() => throw new InvalidOperationException("broken mail");
    }

    public class Chat : Traced<Chat>;

    [Fact]
    public void Logout_resets_the_game_and_passes_over_a_failing_proxy()
    {
        calls.Clear();
        var registry = new ProxyLogic();
        registry.RegisterProxy(Bag.Instance, LogicWeight.GAME);
        registry.RegisterProxy(Mail.Instance, LogicWeight.GAME);
        registry.RegisterProxy(Chat.Instance, LogicWeight.SYSTEM);
        registry.OnPause(true);
        registry.OnInit(LogicWeight.GAME);
        registry.OnInit(LogicWeight.ALL);
        registry.OnReset(LogicWeight.ACCOUNT);
        registry.OnReset(LogicWeight.ALL);
        Assert.Equal(
            ["Bag setup", "Mail setup", "Chat setup", "Bag init", "Mail init", "Chat init", "Bag reset", "Bag reset", "Chat reset"], calls);
    }
}
