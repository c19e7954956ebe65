namespace Yunfan.Game;

public class DayNightSwitchMgr : Manager<DayNightSwitchMgr>
{
    /// <summary>A picture by day and by night.</summary>
    public sealed record DayNightSpriteInfo(Sprite pLightSprite, Sprite pNightSprite)
    {
        public DayNightSpriteInfo(Sprite both) : this(both, both) { }
    }
}
