namespace Yunfan.Game;

/// <summary>What managers and proxies have in common: one instance each, a weight, and life-cycle calls to override.</summary>
public abstract class LogicBase<T> : Singleton_Object<T>, ILogic where T : LogicBase<T>, new()
{
    /// <summary>Events that it hears until the game ends: nobody has to remove them.</summary>
    protected readonly EventListeners listeners = new();

    public LogicWeight logicWeight { get; internal set; }

    /// <summary>At registration. Those below it in the list do not exist yet.</summary>
    public virtual void OnSetup() { }
    /// <summary>Once at start-up, when words and tables are loaded.</summary>
    public virtual void OnInit() { }
    /// <summary>At logout. Nothing is initialised again: leave everything ready for the next account.</summary>
    public virtual void OnReset() { }
    public virtual void OnReloadConfig() { }
    public virtual void OnPause(bool paused) { }
    public virtual void OnFocus(bool focus) { }
    public virtual void OnDestroy() => listeners.Clear();
}
