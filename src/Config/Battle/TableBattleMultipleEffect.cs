namespace Table;

public class TableBattleMultipleEffectDao : DaoBase<TableBattleMultipleEffect>;

/// <summary>Not in use.</summary>
public class TableBattleMultipleEffect
{
    public int multipleEffect;
    public int[] containElementList;
    public float attackAnimDurationTime;
    public int atkAnimID;
    public float defaultEffectDurationTimeOffset, woundAnimDurationTime;
    public int woundAnimID;
    public int[] battleEffectIDList;
    public float[] battleEffectDurationTimeList;
}
