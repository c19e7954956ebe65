namespace Yunfan.Game;

/// <summary>The life of a manager or proxy: set up, initialised once, reset at every logout, destroyed at the end.</summary>
public interface ILogic
{
    LogicWeight logicWeight { get; }
    void OnSetup();
    void OnInit();
    void OnReset();
    void OnReloadConfig();
    void OnDestroy();
    void OnPause(bool paused);
    void OnFocus(bool focus);
}

/// <summary>An engine-wide service.</summary>
public interface IManager : ILogic;

/// <summary>One of a feature's singletons: its config, its model or its system.</summary>
public interface IProxy : ILogic;

/// <summary>A manager that is called every frame.</summary>
public interface IUpdate
{
    void OnUpdate(float deltaTime);
}

/// <summary>A manager that is called late in every frame.</summary>
public interface ILateUpdate
{
    void OnLateUpdate(float deltaTime);
}

/// <summary>A manager that is called in every fixed step.</summary>
public interface IFixedUpdate
{
    void OnFixedUpdate(float deltaTime);
}
