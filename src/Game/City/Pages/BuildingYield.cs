namespace Yunfan.Game;

/// <summary>What a building brings in a minute, the municipal hall's bonus included.</summary>
public static class BuildingYield
{
    /// <summary>In percent, the building's own output included.</summary>
    static float Rate => UserDataModel.Instance.GetCityHallAddRate + 100;

    public static long Money(TableBuildingLevel level) => Floor(Rate * level.secondMoney / 100);

    /// <summary>With one decimal when there is more than whole pieces.</summary>
    public static string Product(TableBuildingLevel level)
    {
        float output = Rate * level.BaseProduce / 100;
        return output * 10 % 10 == 0 ? Floor(output).ToString() : output.ToString("f1");
    }

    static long Floor(float value) => (long)MathF.Floor(value);
}
