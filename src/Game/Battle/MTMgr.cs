namespace Yunfan.Game;

public class MTMgr : Manager<MTMgr>, IUpdate
{
    public void OnUpdate(float deltaTime) { }
}
