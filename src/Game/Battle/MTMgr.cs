namespace Yunfan.Game;

public class MTMgr : Manager<MTMgr>, IUpdate
{
    public void OnUpdate(float deltaTime) { }

    // Where the battle page wants its effects; none outside of a battle.
    public Node GetTsfEffectBindHero() => null;
    public Node GetTsfEffectBindMonster() => null;
    public Node GetTsfEffectBindGrid() => null;
}
