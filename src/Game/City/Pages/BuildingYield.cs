namespace Yunfan.Game;

/// <summary>What a building brings in a minute, the municipal hall's bonus included.</summary>
public static class BuildingYield
{
    static float Factor => (UserDataModel.Instance.GetCityHallAddRate + 100) / 100;

    public static long Money(TableBuildingLevel level) => Floor((UserDataModel.Instance.GetCityHallAddRate + 100) * level.secondMoney / 100);

    /// <summary>With one decimal when there is more than whole pieces.</summary>
    public static string Product(TableBuildingLevel level)
    {
        float output = Factor * level.BaseProduce;
        return output * 10 % 10 == 0 ? Floor(output).ToString() : output.ToString("f1");
    }

    static long Floor(float value) => (long)MathF.Floor(value);
}
