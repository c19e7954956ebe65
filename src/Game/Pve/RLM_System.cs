namespace Yunfan.Game;

public class RLM_System : Proxy<RLM_System>
{
    /// <summary>Asks about the maze.</summary>
    public void cm_dungeon_info() => ProtocolHandler.GetInstance().SendMsg(GAME.G_CMDungeonInfo, new cm_dungeon_info());
}
