namespace Yunfan.Game;

public class ZOEffectMgr : Manager<ZOEffectMgr>, IUpdate
{
    public void OnUpdate(float deltaTime) { }
}
