namespace Yunfan.Game;

public class ZOFlyMgr : Manager<ZOFlyMgr>, IUpdate
{
    public void OnUpdate(float deltaTime) { }
}
