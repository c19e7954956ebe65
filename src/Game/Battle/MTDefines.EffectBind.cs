namespace Yunfan.Game;

public static partial class MTDefines
{
    /// <summary>What an effect follows: nothing, the node of its request, or one of the battle page's anchors.</summary>
    public enum E_EffectBindType { none = 0, self = 1, hero = 2, monster = 3, grid = 4 }
}
