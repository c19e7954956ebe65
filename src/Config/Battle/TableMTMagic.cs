namespace Table;

public class TableMTMagicDao : DaoBase<TableMTMagic>;

/// <summary>What a skill looks like where it hits.</summary>
public class TableMTMagic
{
    public int id;
    public string name;
    [InConfig("Effect")] public int selfEffectID;
    public bool selfEffectDontBindTsf;
    [InConfig("Effect")] public int targetEffectID;
    [InConfig("Effect")] public int linkLineEffectID;
    [InConfig("Effect")] public int hittedEffectID;
    public int hittedAnimID;
    public float hittedHPCHangeDelay;
    [InConfig("HPChange")] public int hittedHPChangeID;
    public float[] hittedDelayTimeList;
}
