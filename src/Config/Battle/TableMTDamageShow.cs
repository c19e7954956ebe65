namespace Table;

public class TableMTDamageShowDao : DaoBase<TableMTDamageShow>;

/// <summary>How a hit on a battle unit is shown.</summary>
[SharedKey]
public class TableMTDamageShow
{
    public int damageType;
    [InConfig("HPChange")] public int hpChangeID;
    [InConfig("Effect")] public int hittedEffectID;
    public bool dontForceEffect;
    public int atkerElementID, hittedElementID, hittedType, edgeType;
    public string dmgResTypeList;
    public int dmgValueType;
    public bool buffInvincible;
    public int specialEffect;
}
