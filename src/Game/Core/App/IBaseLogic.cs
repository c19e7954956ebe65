namespace Yunfan.Game;

/// <summary>The life-cycle calls that travel from the root to every manager and proxy.</summary>
public interface IBaseLogic
{
    void OnSetup();
    void OnInit(LogicWeight weight);
    void OnReset(LogicWeight weight);
    void OnDestroy();
    void OnPause(bool paused);
    void OnFocus(bool focus);
}

public interface IGameLogic : IBaseLogic
{
    void OnUpdate();
    void OnLateUpdate();
    void OnFixedUpdate();
}
