namespace Yunfan.Rules;

/// <summary>Decorations, scenery and landmarks make the heroes stronger.</summary>
public static class DecorationRules
{
    const int OnlyAttack = 1, OnlyLife = 2;

    public static TableBuildingStarNew StarRow(int building, int star) =>
        TableDataManager.GetAll<TableBuildingStarNew>().Find(row => row.id == building && row.buildStar == star);

    /// <summary>What one standing copy gives. A new one has no star; shops and works give nothing.</summary>
    public static HeroBonus BonusOf(TableBuilding building, int star) => (BuildType)building.buildingType switch
    {
        BuildType.BuildDec when TableDataManager.GetAll<TableBuildingLevel>().Find(row => row.id == building.id) is { } row =>
            Points(row.AttributeType, row.PersonAttackAdd, row.PersonLifeAdd),
        BuildType.BuildScen or BuildType.BuildSymb when StarRow(building.id, star) is { } row =>
            Points(row.AttributeType, row.PersonAttack, row.PersonLife) with
            {
                AttackPercent = row.PersonAttackRate,
                LifePercent = row.PersonLifeRate,
            },
        _ => default,
    };

    static HeroBonus Points(int kind, int attack, int life) => new(kind == OnlyLife ? 0 : attack, kind == OnlyAttack ? 0 : life);
}
