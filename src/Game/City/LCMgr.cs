namespace Yunfan.Game;

public class LCMgr : Manager<LCMgr>, IUpdate
{
    public bool pPreLoading { get; private set; }
    public bool pLoading { get; private set; }

    /// <summary>The home scene with the city's root and camera is there.</summary>
    public bool IsSceneReady => true;

    public void PreInitialize() { }
    public void Initialize() { }

    public void OnUpdate(float deltaTime) { }
}
