namespace Table;

public class TableMTDungeonDao : DaoBase<TableMTDungeon>;

/// <summary>One row per battle dungeon (the battle's stage).</summary>
public class TableMTDungeon
{
    [Refers<TableMTNewDungeon>] public int id;
    public string name;
    public bool seaBattleUIDontShowTeam, seaBattleUIDontShowPower, seaBattleUIAutoFight, dontShowRetUI, disableFastRageCast;
    public string autoHideUIList;
    public int monsterFightPower;
    public long earnMoneyValue;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardIds;
    [Refers<TableResource>] public int bgResID;
    public int bgPngName;
    [Refers<TableSoundRes>] public string bgSoundIDList;
    [Refers<TableSoundRes>] public int victorySoundID;
    [Refers<TableSoundRes>] public int failSoundID;
}
