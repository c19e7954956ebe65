namespace Yunfan.Game;

/// <summary>A state that is entered and left.</summary>
public abstract class FsmStateBase<T>(T state)
{
    public T StateType => state;

    public virtual void Enter(object[] args) { }
    public virtual void Leave(object[] args) { }
}
