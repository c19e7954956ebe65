namespace Yunfan.Game;

public class LCMgr : Manager<LCMgr>, IUpdate
{
    public void OnUpdate(float deltaTime) { }
}
