namespace Yunfan.Game;

/// <summary>What a building brings in a minute, the municipal hall's bonus included.</summary>
public static class BuildingYield
{
    /// <summary>In percent, the building's own output included.</summary>
    static float Rate => UserDataModel.Instance.GetCityHallAddRate + 100;

    public static long Money(TableBuildingLevel level) => (long)MathF.Floor(Rate * level.secondMoney / 100);

    /// <summary>As exact as the output without the bonus, which stands beside it.</summary>
    public static string Product(TableBuildingLevel level) => $"{Rate * level.BaseProduce / 100:0.##}";
}
