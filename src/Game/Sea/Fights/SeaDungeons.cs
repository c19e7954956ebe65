namespace Yunfan.Game;

public static class SeaDungeons
{
    /// <summary>The monster who stands for a battle on islands and pages; null when there is none.</summary>
    public static MTMonsterConfigVo ShownMonster(this MTDungeonConfigVo dungeon) =>
        MTConfig.Instance.FindMonsterConfig(dungeon.GetMainOrderMonsterID());
}
