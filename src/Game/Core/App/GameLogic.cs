using System.Collections;

namespace Yunfan.Game;

/// <summary>The hub below the root: it owns both registries and passes every life-cycle call on, managers first.</summary>
public class GameLogic : Singleton_Object<GameLogic>, IGameLogic
{
    public ManagerLogic ManagerLogic { get; } = new();
    public ProxyLogic ProxyLogic { get; } = new();
    public bool pGameRunning { get; private set; }

    /// <summary>The root component, on which routines run; null before it has started and after it is gone.</summary>
    public GameMain root { get; private set; }

    public void SetRoot(GameMain root) => this.root = root;

    public void OnSetup()
    {
        ManagerLogic.OnSetup();
        ProxyLogic.OnSetup();
    }

    public void OnInit(LogicWeight weight)
    {
        pGameRunning = true;
        ManagerLogic.OnInit(weight);
        ProxyLogic.OnInit(weight);
    }

    public void OnReset(LogicWeight weight)
    {
        ManagerLogic.OnReset(weight);
        ProxyLogic.OnReset(weight);
    }

    public void OnReloadConfig()
    {
        ZOLogger.Log(E_ZOLogType.config, "重新加载配置");
        ManagerLogic.OnReloadConfig();
        ProxyLogic.OnReloadConfig();
    }

    public void OnPause(bool paused)
    {
        ManagerLogic.OnPause(paused);
        ProxyLogic.OnPause(paused);
    }

    public void OnFocus(bool focus)
    {
        ManagerLogic.OnFocus(focus);
        ProxyLogic.OnFocus(focus);
    }

    public void OnUpdate() => ManagerLogic.OnUpdate();
    public void OnLateUpdate() => ManagerLogic.OnLateUpdate();
    public void OnFixedUpdate() => ManagerLogic.OnFixedUpdate();

    /// <summary>The root is gone. Managers and proxies hear of the end when the program quits.</summary>
    public void OnDestroy() => pGameRunning = false;

    public void OnApplicationQuit()
    {
        ManagerLogic.OnDestroy();
        ProxyLogic.OnDestroy();
    }

    /// <summary>Runs the steps on the root, at once up to the first wait and then on in every frame. Null without a root.</summary>
    public Routine StartRoutine(IEnumerator steps) => root ? root.StartRoutine(steps) : null;
}
