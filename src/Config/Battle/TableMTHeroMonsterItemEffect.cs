namespace Table;

public class TableMTHeroMonsterItemEffectDao : DaoBase<TableMTHeroMonsterItemEffect>;

/// <summary>Effects on the card of a hero or monster in battle, chosen by the heroMonsterItemEffectID of the buffs on the unit.</summary>
public class TableMTHeroMonsterItemEffect
{
    public int id;
    public static readonly List<int> effectTypeIndex = [0, 1, 2];
    [Columns(1, 2, 3)] public int[] effectType = new int[3];
    public int GeteffectType(int key) => effectTypeIndex.Pick(effectType, key);
}
