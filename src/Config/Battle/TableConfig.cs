namespace Table;

public class TableConfigDao : DaoBase<TableConfig>;

/// <summary>Settings of battle and gear.</summary>
public class TableConfig
{
    public static int ModelOffset = 0;
    public static float BulletHeight = 1.5f;
    public static float BodyHitTime = 0.5f;
    public static float TrapHitTime = 1.0f;
    public static float GatherRadius = 0.7f;
    public static string ReviveConfig = "1,102|20";
    public static float MonsterAtkCoef = 0.2f;
    public static float MonsterHpCoef = 3.0f;
    public static float EliteAtkCoef = 0.2f;
    public static float EliteHpCoef = 3.0f;
    public static float BossAtkCoef = 0.2f;
    public static float BossHpCoef = 30.0f;
    public static float MosterBodyHitCoef = 0.16f;
    public static float EliteBodyHitCoef = 0.16f;
    public static float BossBodyHitCoef = 0.16f;
    public static int FuriesMaxNum = 200;
    public static int FuriesAttackValue = 1;
    public static int FuriesWoundValue = 10;
    public static int FuriesKillValue = 3;
    public static float FuriesTimerValue = 0f;
    public static int FuriesStartNum = 50;
    public static int[] SomersaultMax = [30, 30, 30, 50];
    public static int[] SomersaultStart = [30, 30, 30, 50];
    public static float[] SomersaultTimer = [2f, 2f, 2f, 3f];
    public static int[] SomersaultCost = [10, 10, 10, 10];
    public static int BattleComboBasicAtkUp = 2500;
    public static int BattleComboMultiAtkUp = 5000;
    public static float MTFlyItemMaxFlyTime = 1.0f;
    public static float MTFlyItemMaxFlySpeed = 1300f;
    public static float MTFlyItemScaleTime = 0.3f;
    public static float MTFlyItemFadeOutTime = 0.3f;
    public static float MTFlyItemMissFadeOutDis = 300f;
    public static int PersonEquip2022UnLockLevel = 80;
}
