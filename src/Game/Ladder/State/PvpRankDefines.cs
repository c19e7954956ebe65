namespace Yunfan.Game;

public static class PvpRankDefines
{
    public enum E_ZoneType { globalZone, localZone }

    /// <summary>Sent at the end of a season, by place; or claimed during it, by grade.</summary>
    public enum E_SeasonAwardType { seasonEnd, rank }
}
