namespace Yunfan.Game;

/// <summary>The registry of the managers. It also brings the frame calls to those that take them.</summary>
public class ManagerLogic : LogicRegistry<IManager>, IGameLogic
{
    readonly List<IUpdate> UpdateList = [];
    readonly List<ILateUpdate> LatUpdateList = [];
    readonly List<IFixedUpdate> FixUpdateList = [];

    public void RegisterManager<T>(Manager<T> manager, LogicWeight weight) where T : Manager<T>, new() => Register(manager, weight);

    public override void OnSetup() => RegisterManagerHelper.RegisterManager();

    protected override void BeforeInit(IManager manager)
    {
        if (manager is IUpdate frame) UpdateList.Add(frame);
        if (manager is ILateUpdate late) LatUpdateList.Add(late);
        if (manager is IFixedUpdate step) FixUpdateList.Add(step);
    }

    // The time step is read afresh for each manager, since one of them may pause the game.
    public void OnUpdate() => Pass(UpdateList, static (m, timer) => m.OnUpdate(timer.ScaledDeltaTime), TimerManager.Instance);
    public void OnLateUpdate() => Pass(LatUpdateList, static (m, timer) => m.OnLateUpdate(timer.ScaledDeltaTime), TimerManager.Instance);
    public void OnFixedUpdate() => Pass(FixUpdateList, static (m, timer) => m.OnFixedUpdate(timer.ScaledDeltaTime), TimerManager.Instance);
}
