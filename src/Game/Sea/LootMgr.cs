namespace Yunfan.Game;

public class LootMgr : Manager<LootMgr>, IUpdate
{
    public void OnUpdate(float deltaTime) { }
}
