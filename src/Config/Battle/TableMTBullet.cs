namespace Table;

public class TableMTBulletDao : DaoBase<TableMTBullet>;

/// <summary>What flies from the one who hits to the one who is hit.</summary>
public class TableMTBullet
{
    public int id;
    public string name, launchPoint, targetPoint, beginRandomOffset, targetRandomOffset;
    public float delayTime;
    [Refers<TableFly>] public int flyID;
    [InConfig("Effect")] public int selfEffectID;
    [Refers<TableMTMagic>] public int hittedCreateMagic;
}
