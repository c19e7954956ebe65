namespace Table;

public class TableMTBuffDao : DaoBase<TableMTBuff>;

/// <summary>What a unit or the board can be under, and how it shows.</summary>
public class TableMTBuff
{
    public int id;
    public string name, desc;
    public int buffType, iconID;
    public bool isShow, TriggerHidden;
    public int displayMode, turnOffset, buffTickOnTurnStart, removeBuffWhenTurnZero;
    [Refers<TableMTMagic>] public int getBuffMagicID;
    public float addBuffDurTime;
    public bool waitAction;
    [Refers<TableMTMagic>] public int triggerMagicID;
    [InConfig("Effect")] public int stayEffectID;
    [InConfig("HPChange")] public int directDamageHPChangeID;
    [InConfig("Effect")] public int directDamageEffectID;
    [Refers<TableMTMagic>] public int passiveTriggerMagicID;
    [Refers<TableMTMagic>] public int removeBuffDamageMagicID;
    [Refers<TableMTHeroMonsterItemEffect>] public int heroMonsterItemEffectID;
    public static readonly List<int> specialEffectIndex = [0, 1, 2, 3, 4, 5, 6, 7];
    [Columns(21, 22, 23, 24, 25, 26, 27, 28)] public int[] specialEffect = new int[8];
    public int GetspecialEffect(int key) => specialEffectIndex.Pick(specialEffect, key);
    public string destroyElementAddStack, enchantStone;
    public int destroyStoneDmgUp;
    [Refers<TableMTBSpecialShow>] public string spShowIDList;
}
