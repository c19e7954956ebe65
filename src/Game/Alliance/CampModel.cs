namespace Yunfan.Game;

public class CampModel : Proxy<CampModel>
{
    /// <summary>The player's alliance; 0 for none.</summary>
    public int pSelfCampID { get; set; }
    public bool IsSuggestAnything() => false;
}
