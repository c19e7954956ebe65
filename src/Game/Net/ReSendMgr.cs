namespace Yunfan.Game;

public class ReSendMgr : Manager<ReSendMgr>, IUpdate
{
    public void OnUpdate(float deltaTime) { }
}
