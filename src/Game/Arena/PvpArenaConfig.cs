namespace Yunfan.Game;

public class PvpArenaConfig : Proxy<PvpArenaConfig>
{
    /// <summary>Fights left today, and the place in the list.</summary>
    public int curFightCount, curFightPos;

    public bool RedPoint => curFightCount > 0;
}
