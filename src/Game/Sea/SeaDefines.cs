using System.Numerics;

namespace Yunfan.Game;

public static class SeaDefines
{
    /// <summary>The shop's row of the coin that pays for sweeping a chapter.</summary>
    public const int SEA_WIPEDOWN_COIN_MARKET_ID = 501;
    public const int REFUGEE_FLIP_ANIM_MAT_RES_ID = 1220006;
    /// <summary>Each kind of land has decorations with these numbers.</summary>
    public const int SEA_BEAUTY_ID_MIN = 1, SEA_BEAUTY_ID_MAX = 6;

    public static readonly Vector3 SEA_ISLAND_CELL_ITEM_FLOOR_SCALE = Vector3.One, SEA_ISLAND_CELL_ITEM_REFUGEE_SCALE = new(4, 3.38f, 1);

    public enum E_IslandType { Player, NPC }
    public enum E_MapType { Seed = 1, MapView, Prefab }
    public enum E_FloorType { emptyFloor, beauty, lockFloor, building }
    public enum E_SC_SPOverviewStage { virgin, done, waitingLoad, islandShowOut, zoomIn }

    /// <summary>The vector with length 1; zero stays zero.</summary>
    public static Vector2 Unit(this Vector2 vector) => vector == default ? vector : Vector2.Normalize(vector);
}
