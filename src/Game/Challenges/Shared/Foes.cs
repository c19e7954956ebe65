namespace Yunfan.Game;

/// <summary>What pages show of a battle before it is fought.</summary>
public static class Foes
{
    /// <summary>A dungeon's monsters counted from the last one, which is its boss. Null beyond the first, and for an unknown dungeon.</summary>
    public static TableMTMonster Monster(int dungeonId, int fromLast = 0) =>
        TableDataManager.GetById<TableMTMonster>(MTConfig.Instance.GetDungeonConfig(dungeonId)?.GetMonsterIDByBackwards(fromLast) ?? 0, false);

    public static string PowerText(int dungeonId) =>
        NumberUtil.Short(MTConfig.Instance.GetDungeonConfig(dungeonId)?.GetTableData().monsterFightPower ?? 0);

    public static void ShowBoss(this FigureStand stand, int dungeonId, bool moves = true) => stand.Show(Monster(dungeonId)?.roleResID ?? 0, moves);
}
