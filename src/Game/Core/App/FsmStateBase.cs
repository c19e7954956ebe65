namespace Yunfan.Game;

/// <summary>A state that is entered and left.</summary>
public abstract class FsmStateBase<T>(T state)
{
    public T StateType => state;

    /// <summary>A state that does nothing on entering is still to be built: nobody could leave it again.</summary>
    public bool IsBuilt => GetType().GetMethod(nameof(Enter)).DeclaringType != typeof(FsmStateBase<T>);

    public virtual void Enter(object[] args) { }
    public virtual void Leave(object[] args) { }
}
