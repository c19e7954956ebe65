namespace Table;

public class TableMTDungeonDao : DaoBase<TableMTDungeon>;

/// <summary>One row per battle dungeon (the battle's stage).</summary>
public class TableMTDungeon
{
    public int id;
    public string name;
    public bool seaBattleUIDontShowTeam, seaBattleUIDontShowPower, seaBattleUIAutoFight, dontShowRetUI, disableFastRageCast;
    public string autoHideUIList;
    public int monsterFightPower;
    public long earnMoneyValue;
    public string awardIds;
    public int bgResID, bgPngName;
    public string bgSoundIDList;
    public int victorySoundID, failSoundID;
}
