namespace Table;

public class TableMTMagicDao : DaoBase<TableMTMagic>;

/// <summary>What a skill looks like where it hits.</summary>
public class TableMTMagic
{
    public int id;
    public string name;
    public int selfEffectID;
    public bool selfEffectDontBindTsf;
    public int targetEffectID, linkLineEffectID, hittedEffectID, hittedAnimID;
    public float hittedHPCHangeDelay;
    public int hittedHPChangeID;
    public float[] hittedDelayTimeList;
}
