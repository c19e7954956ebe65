namespace Table;

public class TableNWorldBaseDao : DaoBase<TableNWorldBase>;

/// <summary>World-map constants.</summary>
public class TableNWorldBase
{
    public static string MainUI_team1_need_text = "初始";
    public static string MainUI_team2_need_text = "城市等级35级开启";
    public static string MainUI_team3_need_text = "城市等级50级开启";
    public static string MainUI_team4_need_text = "终生福利卡开启";
    public static int MainUI_team2_need = 35;
    public static int MainUI_team3_need = 50;
    public static int EnergyMax = 100;
    public static int EnergyBuyCountMax = 20;
    public static int[] NworldTradeUI_Sound = [94, 95, 96, 97];
    public static int NworldResUI_Sound_1 = 91;
    public static int NworldResUI_Sound_2 = 93;
    public static int NworldResUI_Sound_3 = 92;
    public static float NWorldFarmWarMassTimer = 120.0f;
    public static int TeamBossDayMaxCount = 3;
    public static int RobDayMaxCount = 10;
}
