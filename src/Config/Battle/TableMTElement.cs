namespace Table;

public class TableMTElementDao : DaoBase<TableMTElement>;

/// <summary>The five colours of gems and how they look.</summary>
public class TableMTElement
{
    public int id;
    [Refers<TableMTElement>] public int edgeToID;
    [Refers<TableMTElement>] public int edgeFromID;
    [Refers<TableMTBullet>] public int energyGenEffectBulletID;
    [Refers<TableFly>] public int spFlyID;
    [Refers<TableResource>] public int monsterWillAttackEffectResID;
    [Refers<TableResource>] public int combineEffectResID;
    [Refers<TableResource>] public int tailEffectResID;
    [Refers<TableResource>] public int convertResID;
    public static readonly List<int> EffectStickResIDIndex = [0, 1, 2, 4, 5];
    [Columns(9, 10, 11, 12, 13), Refers<TableResource>] public int[] EffectStickResID = new int[5];
    public int GetEffectStickResID(int key) => EffectStickResIDIndex.Pick(EffectStickResID, key);
    public static readonly List<int> EffectSelectResIDIndex = [0, 1];
    [Columns(14, 15), Refers<TableResource>] public int[] EffectSelectResID = new int[2];
    public int GetEffectSelectResID(int key) => EffectSelectResIDIndex.Pick(EffectSelectResID, key);
    [Refers<TableResource>] public int spVrilleFlipbookResID;
    [Refers<TableMTBullet>] public int spVrilleBulletID;
    [Refers<TableResource>] public int spColBombTailResID;
    [Refers<TableResource>] public int spRowBombTailResID;
    public static readonly List<int> EffectUseResIDIndex = [1, 2, 3];
    [Columns(20, 21, 22), Refers<TableResource>] public string[] EffectUseResID = new string[3];
    public string GetEffectUseResID(int key) => EffectUseResIDIndex.Pick(EffectUseResID, key);
    public static readonly List<int> AnimIdleIndex = [0, 1, 2, 3, 4, 5];
    [Columns(23, 24, 25, 26, 27, 28)] public string[] AnimIdle = new string[6];
    public string GetAnimIdle(int key) => AnimIdleIndex.Pick(AnimIdle, key);
    public static readonly List<int> AnimUseIndex = [1, 2, 3, 4, 5];
    [Columns(29, 30, 31, 32, 33)] public string[] AnimUse = new string[5];
    public string GetAnimUse(int key) => AnimUseIndex.Pick(AnimUse, key);
}
