namespace Yunfan.Game;

public readonly record struct MTMonsterHittedInfo(MTBasicFightItem pTargetItem, long pDamage, int pColumn);

/// <summary>Which units cover which cell of a side's area. Row 0 is the front row: the gems of a board column strike it first.</summary>
public sealed class MTFormationBattleAreaHelper
{
    /// <summary>What the client reckons a gem to deal.</summary>
    const long GemDamage = 100;

    readonly List<MTBasicFightItem> _units = [];

    public void Clear() => _units.Clear();
    public void RemoveEntity(MTBasicFightItem entity) => _units.Remove(entity);

    public void AddEntity(MTBasicFightItem entity)
    {
        if (entity && !entity.IsDead() && entity.GetStandPos() != null) _units.Add(entity);
    }

    public void RefreshArea(IEnumerable<MTBasicFightItem> entities)
    {
        Clear();
        foreach (var entity in entities) AddEntity(entity);
    }

    /// <summary>The living units of the first cell of this column that has any.</summary>
    public List<MTBasicFightItem> GetEntityListByColumn(int column) => FrontOf(column, static unit => !unit.IsDead());

    /// <summary>The hits of one gem. With expected HP by local id, gems wear the front units down and then reach the next row.</summary>
    public List<MTMonsterHittedInfo> GetEntityHittedInfoListByColumn(Dictionary<long, long> tempBloodDic, int column)
    {
        if (tempBloodDic == null) return FrontOf(column, static _ => true).ConvertAll(unit => new MTMonsterHittedInfo(unit, 0, column));
        var hit = FrontOf(column, unit => ExpectedHP(unit) >= 1);
        foreach (var unit in hit) tempBloodDic[unit.GetUUID()] = ExpectedHP(unit) - GemDamage;
        return hit.ConvertAll(unit => new MTMonsterHittedInfo(unit, GemDamage, column));

        long ExpectedHP(MTBasicFightItem unit) => tempBloodDic.GetValueOrDefault(unit.GetUUID(), unit.GetHP());
    }

    List<MTBasicFightItem> FrontOf(int column, Predicate<MTBasicFightItem> counts)
    {
        for (int row = 0; row < BATTLE_AREA_MAX_ROW; row++)
        {
            var cell = new CellPos(row, column);
            var units = _units.FindAll(unit => unit.GetStandPos().pOccupyPosList.Contains(cell) && counts(unit));
            if (units.Count > 0) return units;
        }
        return [];
    }
}
