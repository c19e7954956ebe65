using System.Collections;

namespace Yunfan.Engine;

/// <summary>
/// A part of a node. Its settings are its public fields and its public properties that can be set: page layouts write them
/// by name, and copies of a node carry them over.
/// </summary>
public abstract class Component : EngineObject
{
    bool enabled = true;
    bool created, started;

    public Node Node { get; internal set; }

    /// <summary>Switches this part alone. Callbacks come only while the part is on and its node is active in the scene.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Refresh();
        }
    }

    /// <summary>True between <see cref="OnActivated"/> and <see cref="OnDeactivated"/>.</summary>
    public bool Running { get; private set; }

    public Box Box => Node?.Box;

    /// <summary>Once, before anything else, when the node is first active in the scene; all settings are in place.</summary>
    protected virtual void OnCreated() { }
    protected virtual void OnActivated() { }
    /// <summary>Once, before the first <see cref="OnFrame"/>.</summary>
    protected virtual void OnFirstFrame() { }
    protected virtual void OnFrame() { }
    protected virtual void OnLateFrame() { }
    /// <summary>Every 0.02 s of scaled time, whatever the frame rate.</summary>
    protected virtual void OnFixedFrame() { }
    protected virtual void OnDeactivated() { }
    protected virtual void OnDisposed() { }
    protected virtual void OnParentChanged() { }
    protected virtual void OnSizeChanged() { }

    public T Get<T>() where T : class => Node?.Get<T>();

    /// <summary>Runs the routine at once up to its first wait, then resumes it once a frame. It ends with this component.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    public void StopRoutines() => Routines.StopAll(this);

    public void Destroy() => Node?.Remove(this);

    internal void Refresh()
    {
        bool run = Alive && enabled && Node is { ActiveInScene: true };
        if (Alive && !created && Node is { ActiveInScene: true })
        {
            created = true;
            Call(static c => c.OnCreated(), nameof(OnCreated));
            run = Alive && enabled && Node is { ActiveInScene: true };
        }
        if (run == Running) return;
        Running = run;
        if (run) FrameCalls.Add(this);
        else FrameCalls.Remove(this);
        if (run) Call(static c => c.OnActivated(), nameof(OnActivated));
        else Call(static c => c.OnDeactivated(), nameof(OnDeactivated));
    }

    internal void CallFrame()
    {
        if (!started)
        {
            started = true;
            Call(static c => c.OnFirstFrame(), nameof(OnFirstFrame));
            if (!Running) return;
        }
        Call(static c => c.OnFrame(), nameof(OnFrame));
    }

    internal void CallLateFrame() => Call(static c => c.OnLateFrame(), nameof(OnLateFrame));
    internal void CallFixedFrame() => Call(static c => c.OnFixedFrame(), nameof(OnFixedFrame));
    internal void CallParentChanged() => Call(static c => c.OnParentChanged(), nameof(OnParentChanged));
    internal void CallSizeChanged() => Call(static c => c.OnSizeChanged(), nameof(OnSizeChanged));

    /// <summary>The same boundary as <see cref="Guard"/>, without a new delegate for each call of each component.</summary>
    void Call(Action<Component> call, string name)
    {
        try { call(this); }
        catch (Exception e) { Log.Error(e, $"{GetType().Name}.{name} on {Node?.Path}"); }
    }

    internal void Dispose()
    {
        if (!Alive) return;
        if (Running)
        {
            Running = false;
            FrameCalls.Remove(this);
            Call(static c => c.OnDeactivated(), nameof(OnDeactivated));
        }
        Routines.StopAll(this);
        if (created) Call(static c => c.OnDisposed(), nameof(OnDisposed));
        Alive = false;
    }
}
