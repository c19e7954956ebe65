using System.Globalization;

namespace Yunfan.Rules;

/// <summary>So much of one hero attribute, as the player reads it: rates are in percent.</summary>
public readonly record struct AttributeBonus(int Type, float Value)
{
    const int UnitsInPercent = 100;

    public TablePersonAttributeType Row => TableDataManager.GetById<TablePersonAttributeType>(Type, false);

    /// <summary>The value in the unit of messages and battles, where rates are hundredths of a percent.</summary>
    public long Units => (long)MathF.Round(Row is { IsRate: true } ? Value * UnitsInPercent : Value);
}

/// <summary>Attributes as tables write them: "0|50,2|1.5" is 50 attack and 1.5 % more attack.</summary>
public static class AttributeList
{
    /// <summary>Whatever is no pair of numbers is left out.</summary>
    public static List<AttributeBonus> Parse(string text)
    {
        List<AttributeBonus> bonuses = [];
        foreach (var entry in (text ?? "").Split(','))
        {
            if (entry.Split('|') is not [var typeText, var valueText]) continue;
            if (!int.TryParse(typeText, CultureInfo.InvariantCulture, out int type)) continue;
            if (float.TryParse(valueText, CultureInfo.InvariantCulture, out float value)) bonuses.Add(new(type, value));
        }
        return bonuses;
    }
}
