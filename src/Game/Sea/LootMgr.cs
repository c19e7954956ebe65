namespace Yunfan.Game;

public class LootMgr : Manager<LootMgr>, IUpdate
{
    /// <summary>Whether floor that was won still has to fly to the island.</summary>
    public bool IsNeedAbsorb() => false;

    public void OnUpdate(float deltaTime) { }
}
