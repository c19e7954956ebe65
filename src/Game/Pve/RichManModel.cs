namespace Yunfan.Game;

public class RichManModel : Proxy<RichManModel>
{
    /// <summary>The board that is being played; 0 without one.</summary>
    public int ChapterId => 0;
}
