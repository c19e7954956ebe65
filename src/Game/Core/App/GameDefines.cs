namespace Yunfan.Game;

/// <summary>Constants, tables and enums that many features share.</summary>
public static partial class GameDefines
{
    public const int DEFAULT_TARGET_FRAME_RATE = 60;
    public const string PREFS_TARGET_FRAME_RATE = "PREFS_TARGET_FRAME_RATE";
    public const string CONFIG_KEY_IS_SHOW_GM = "IS_SHOW_GM";

    public const int EXP_ITEM_ID = ItemIds.Experience;
    public const int ItemID_CurrencyWaiterUpCoin = MoneyItems.Gold;
    public const int ItemID_FarmIsland = FarmRules.PlotItem;
    public const int PREFAB_NOTHING_RES_ID = 400036;
    public const int BUILDING_CARD_ITEM_RES_ID = 500001;
    public const int AudioBGID_MainCity = 57;
    public const int TEMP_GUIDE_ID_BUSINESS_GET_REWARD = 2002;

    /// <summary>The player level at which the first-charge offer pops up.</summary>
    public const int FIRST_CHARGE_POP_LEVEL = 5;

    // Buildings by their row in TableBuilding; 106 is the steel works.
    public const int BuildingID_101 = 101, BuildingID_102 = 102, BuildingID_103 = 103;
    public const int BuildingID_104 = 104, BuildingID_105 = 105, BuildingID_106 = 106;
    /// <summary>The municipal hall, the teahouse that recruits heroes, and the market.</summary>
    public const int BuildingID_201 = 201, BuildingID_202 = 202, BuildingID_203 = 203;
    /// <summary>The life tree, the tower, and the garage.</summary>
    public const int BuildingID_204 = 204, BuildingID_205 = 205, BuildingID_206 = 206;
    public const int BuildingID_403 = 403, BuildingID_412 = 412;

    // The XML configs, as rows of the resource table.
    public const int RES_ID_HP_CHANGE_CONFIG = 100001;
    public const int RES_ID_MT_EFFECT_CONFIG = 100002;
    public const int RES_ID_MT_BASIC_CONFIG = 100003;
    public const int RES_ID_SEA_BASIC_CONFIG = 100004;
    public const int RES_ID_SEA3D_BASIC_CONFIG = 100005;
    public const int RES_ID_NWORLD_BASIC_CONFIG = 100006;
    public const int RES_ID_TASK_BASIC_CONFIG = 100007;
    public const int RES_ID_GUIDE_BASIC_CONFIG = 100008;
    public const int RES_ID_CAMP_BASIC_CONFIG = 100009;
    public const int RES_ID_CITY_BASIC_CONFIG = 100010;
    public const int RES_ID_LOGIN_BASIC_CONFIG = 100011;
    public const int RES_ID_MT_GUIDE_CONFIG = 100012;
    public const int RES_ID_EMOJI_CONFIG = 100013;
    public const int RES_ID_PVPRANK_CONFIG = 100014;
    public const int RES_ID_SCORLD_BASIC_CONFIG = 100015;
    public const int RES_ID_PERSON_BASIC_CONFIG = 100016;
    public const int RES_ID_BAG_BASIC_CONFIG = 100017;
    public const int RES_ID_ACTIVITY_BASIC_CONFIG = 100018;
    public const int RES_ID_PROTOCOL_BASIC_CONFIG = 100019;
    public const int RES_ID_LAKECITY_BASIC_CONFIG = 100020;
    public const int RES_ID_ANIMATION_CURVE_BASIC_CONFIG = 100021;
    public const int RES_ID_LOOT_BASIC_CONFIG = 100022;
    public const int RES_ID_SEA_NPC_ISLANDPOS_BASIC_CONFIG = 100023;
    public const int RES_ID_KILLSCITY_BASIC_CONFIG = 100024;

    // Colours and names by quality rank.
    const string CommonRankColor = "#85a6aeff";
    static readonly string[] _rankColorStringRGBA = [CommonRankColor, "#27d34bff", "#1ed3faff", "#dd25f8ff", "#e49922ff", "#ff3c15ff"];
    static readonly string[] _skillNameColorStringRGBA = [CommonRankColor, "#12e595", "#44daff", "#c05dff", "#fd932b", "#fc3740"];
    static readonly string[] _skillLevelColorStringRGBA = [CommonRankColor, "#8aee41", "#06e4f9", "#de73ff", "#eb6e13", "#f34a52"];
    static readonly string[] _personTypeStringList = ["无", "综合型", "财富型", "战略型"];
    static readonly string[] _bossRankStringList = ["普", "精"];
    public static readonly string[] RidePartRankString = ["粗糙", "普通", "精良", "完美", "绝世"];
    public static readonly string[] Person_Rank_Text = ["---", "绿色", "蓝色", "紫色", "橙色", "红色"];

    public static string RankColorStringRGBA(int rank) => Pick(_rankColorStringRGBA, rank, CommonRankColor);
    public static string GetSkillNameRankColorStringRGBA(int rank) => Pick(_skillNameColorStringRGBA, rank, CommonRankColor);
    public static string GetSkillLevelRankColorStringRGBA(int rank) => Pick(_skillLevelColorStringRGBA, rank, CommonRankColor);
    public static string GetPersonTypeString(int index) => Pick(_personTypeStringList, index, "");
    public static string GetBossRankString(int index) => Pick(_bossRankStringList, index, "");

    static string Pick(string[] table, int index, string fallback) => (uint)index < table.Length ? table[index] : fallback;

    public static bool IsConditionValid(E_ConditionType conditionType, int valA, int valB) => conditionType switch
    {
        E_ConditionType.equal => valA == valB,
        E_ConditionType.greaterThan => valA > valB,
        E_ConditionType.greaterEqual => valA >= valB,
        E_ConditionType.lessThan => valA < valB,
        E_ConditionType.lessEqual => valA <= valB,
        _ => false,
    };

    /// <summary>Moves one step in a diagonal grid, where "up" raises both coordinates.</summary>
    public static void HandleCoordByDir(ref Vector2Int coord, E_Dir dir) => coord += dir switch
    {
        E_Dir.up => new(1, 1),
        E_Dir.upRight => new(1, 0),
        E_Dir.right => new(1, -1),
        E_Dir.downRight => new(0, -1),
        E_Dir.down => new(-1, -1),
        E_Dir.downLeft => new(-1, 0),
        E_Dir.left => new(-1, 1),
        E_Dir.upLeft => new(0, 1),
        _ => default,
    };

    public static int GetTargetFrameRate() => Store.GetInt(PREFS_TARGET_FRAME_RATE, DEFAULT_TARGET_FRAME_RATE);
}
