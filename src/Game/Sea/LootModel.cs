namespace Yunfan.Game;

public class LootModel : Proxy<LootModel>
{
    /// <summary>
    /// Grids of the player's island as the server counts them, those of the map included. Fewer are shown while floor still flies in.
    /// </summary>
    public int pRealPlayerGridNum;
}
