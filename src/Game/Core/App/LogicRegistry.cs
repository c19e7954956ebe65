namespace Yunfan.Game;

/// <summary>Holds managers or proxies and passes the root's calls to them, always in the order of their registration.</summary>
public abstract class LogicRegistry<I> : IBaseLogic where I : class, ILogic
{
    readonly List<I> registered = [];
    readonly List<I> inited = [];

    public IReadOnlyList<I> All => registered;

    protected void Register<T>(LogicBase<T> logic, LogicWeight weight) where T : LogicBase<T>, I, new()
    {
        if (logic == null) return;
        logic.logicWeight = weight;
        logic.OnSetup();
        registered.Add((I)(object)logic);
    }

    public abstract void OnSetup();

    /// <summary>Initialises those up to the weight that are not yet. An error ends the start-up: nothing works on half-read content.</summary>
    public void OnInit(LogicWeight weight)
    {
        for (int i = 0, n = registered.Count; i < n; i++)
        {
            var logic = registered[i];
            if (logic.logicWeight > weight || inited.Contains(logic)) continue;
            BeforeInit(logic);
            logic.OnInit();
            inited.Add(logic);
        }
    }

    protected virtual void BeforeInit(I logic) { }

    public void OnReset(LogicWeight weight) => Pass(inited, static (l, w) => { if (l.logicWeight <= w) l.OnReset(); }, weight);
    public void OnReloadConfig() => Pass(inited, static (l, _) => l.OnReloadConfig(), 0);
    public void OnPause(bool paused) => Pass(inited, static (l, p) => l.OnPause(p), paused);
    public void OnFocus(bool focus) => Pass(inited, static (l, f) => l.OnFocus(f), focus);

    public void OnDestroy()
    {
        Pass(registered, static (l, _) => l.OnDestroy(), 0);
        registered.Clear();
        inited.Clear();
    }

    /// <summary>
    /// Calls every entry. One that fails is reported and the others still get their call: a broken feature must neither stop the timers
    /// nor leave the last account's data behind. Entries that are added meanwhile wait for the next pass.
    /// </summary>
    protected static void Pass<T, A>(List<T> list, Action<T, A> call, A argument)
    {
        for (int i = 0, n = list.Count; i < n; i++)
        {
            try { call(list[i], argument); }
            catch (Exception e) { Log.Error(e, list[i].GetType().Name); }
        }
    }
}
