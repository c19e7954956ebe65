namespace Yunfan.Game;

public class MTDamageMgr : Manager<MTDamageMgr>, IUpdate
{
    public void OnUpdate(float deltaTime) { }
}
