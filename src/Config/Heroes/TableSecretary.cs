namespace Table;

public class TableSecretaryDao : DaoBase<TableSecretary>;

/// <summary>What the secretary offers at each level, and where she stands.</summary>
public class TableSecretary
{
    public int id;
    public string secretaryName, desc;
    public int level;
    [Refers<TableItems>] public int unlockItemID;
    public int unlockNum, heartMaxNum, iconId;
    public float[] mainUIRolePos, mainUIRoleScale, mainRolePos, mainRoleScale, sRoleScale, sRolePos;
    [Refers<TableResource>] public int modelBigResID;
    public float[] bRoleScale, bRolePos, successRoleScale, successRolePos;
    public int initLv;
    public int[] secretarySkill, unlockSkill;
    public int attack, hp;
    public string textWelcome;
}
