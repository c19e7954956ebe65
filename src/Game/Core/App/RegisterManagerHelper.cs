namespace Yunfan.Game;

/// <summary>The engine-wide services, in the order in which they are created, initialised and called every frame.</summary>
public static class RegisterManagerHelper
{
    public static void RegisterManager()
    {
        RegisterManager(AssetSystem.Instance, LogicWeight.SYSTEM);
        RegisterManager(ReSendMgr.Instance, LogicWeight.SYSTEM);
        RegisterManager(ZOFlyMgr.Instance, LogicWeight.SYSTEM);
        RegisterManager(ZOEffectMgr.Instance, LogicWeight.SYSTEM);
        RegisterManager(MTDamageMgr.Instance, LogicWeight.SYSTEM);
        RegisterManager(MTMgr.Instance, LogicWeight.GAME);
        RegisterManager(LCMgr.Instance, LogicWeight.GAME);
        RegisterManager(LootMgr.Instance, LogicWeight.GAME);
        RegisterManager(PrefsManager.Instance, LogicWeight.SYSTEM);
        RegisterManager(AssetManager.Instance, LogicWeight.SYSTEM);
        RegisterManager(AudioManager.Instance, LogicWeight.SYSTEM);
        RegisterManager(GlobalManager.Instance, LogicWeight.SYSTEM);
        RegisterManager(UIManager.Instance, LogicWeight.SYSTEM);
        RegisterManager(TimerManager.Instance, LogicWeight.SYSTEM);
        RegisterManager(SceneNodePoolManager.Instance, LogicWeight.SYSTEM);
        RegisterManager(DayNightSwitchMgr.Instance, LogicWeight.SYSTEM);
    }

    static void RegisterManager<T>(Manager<T> manager, LogicWeight weight) where T : Manager<T>, new() =>
        GameLogic.Instance.ManagerLogic.RegisterManager(manager, weight);
}
