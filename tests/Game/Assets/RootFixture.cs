using Table;

namespace Yunfan.Game.Tests;

/// <summary>The game's root with a few effects and sounds, and time that runs by hand.</summary>
public sealed class RootFixture : IDisposable
{
    const float Frame = 1 / 60f;
    readonly List<string> errors = [];
    DateTime now = new(2030, 1, 1);

    public readonly Node Root;

    public RootFixture()
    {
        Loop.Reset();
        GameMain.Reset();
        LayoutNames.Add();
        if (!AssetSystem.Layouts.Has("TestBurst"))
            AssetSystem.Layouts.Add("""
                part TestBurst +UIEffectCtrl _durationTime=.5
                  node +Emitter Burst=3
                part TestLoop +UIEffectCtrl
                  node +Emitter Rate=3 Loop=yes
                """, "test.layout");
        StaticTableDao<TableResource>.dicKeyInt = new() { [1] = new() { path = "Effect/TestBurst" }, [2] = new() { path = "Effect/TestLoop" } };
        StaticTableDao<TableSoundRes>.dicKeyInt = [];
        Clock.WallClock = () => now;
        var main = new Node("GameMain", Scene.Keep);
        Root = new Node("EffectRoot", new Node("UIMisc", main));
        var music = new Node("music", main);
        foreach (var name in new[] { "cloneNode", "bgd", "talk", "UI" }) new Node(name, music).Add<AudioChannel>();
        new Node("Camera", main).Add<Camera>().Root = main;
        Log.Written += Note;
        ZOLogger.Sink = (type, message) => { if (type == ZOLogger.LogType.Error) errors.Add(message); };
        Loop.Updating += () =>
        {
            ZOFlyMgr.Instance.OnUpdate(Clock.Delta);
            ZOEffectMgr.Instance.OnUpdate(Clock.Delta);
            AudioManager.Instance.OnUpdate(Clock.Delta);
        };
    }

    void Note(string message, string stack, LogLevel level)
    {
        if (level is LogLevel.Error or LogLevel.Exception) errors.Add(message);
    }

    public string TakeErrors()
    {
        var all = string.Join('\n', errors);
        errors.Clear();
        return all;
    }

    public void Run(float seconds)
    {
        for (float t = 0; t < seconds - Frame / 2; t += Frame)
        {
            now = now.AddSeconds(Frame);
            Loop.Step(Frame);
            TimeHelper.Tick(Clock.Delta);
        }
    }

    public void Dispose()
    {
        Log.Written -= Note;
        ZOLogger.Sink = null;
        Loop.Reset();
        GameMain.Reset();
    }
}
