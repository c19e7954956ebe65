namespace Table;

public class TableMTDungeonDao : DaoBase<TableMTDungeon>;

/// <summary>The battles by number: name, background, music, prizes and the power that is equal to them.</summary>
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
