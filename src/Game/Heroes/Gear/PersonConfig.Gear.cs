namespace Yunfan.Game;

// The levels of gear. An "up-level type" names a strengthening curve that several kinds of gear share.
public partial class PersonConfig
{
    public List<TablePersonEquipLevel> GetPersonEquipLevelTableLis(int upLevelType) => GearRules.Curve(upLevelType);

    public TablePersonEquipLevel GetPersonEquipLevelTable(int upLevelType, int level) => GearRules.Curve(upLevelType).Find(row => row.level == level);

    public int PersonEquipMaxLevel(int upLevelType) => GearRules.Curve(upLevelType).Count - 1;

    public bool IsPersonEquipMaxLevel(int upLevelType, int level) => level >= PersonEquipMaxLevel(upLevelType);

    public TablePersonEquipMainAttribute GetPersonEquipMainAttribueTable(int gearId, int level) => GearRules.MainAttributeRow(gearId, level);
}
