using System.Collections.Frozen;

namespace Yunfan.Rules;

/// <summary>The words that all parts of a match-three battle share: sizes, fixed ids and kinds.</summary>
public static partial class MTDefines
{
    /// <summary>Every board has 5 rows and 7 columns.</summary>
    public const int DEFAULT_MT_MAX_ROW = 5;
    public const int DEFAULT_MT_MAX_COL = 7;

    /// <summary>Rows of the area in which monsters stand.</summary>
    public const int BATTLE_AREA_MAX_ROW = 5;

    public const int TEMP_FIGHT_TEAM_ID = 0;
    public const int TEMP_FIGHT_BATTLE_ID = 101;
    public const int TEMP_MONSTER_HITTED_ADD_RAGE = 10;
    public const int TEMP_MONSTER_BOSS_FULL_RAGE_GUIDE_ID = 402;
    public const int DEFAULT_SUCK_HP_BULLET_ID = 306;
    public const int FLY_ITEM_FLY_SPEED_CURVE_ID = 200001;
    public const string MT_RESULT_PANEL_ID = "MatchThreeResultUI";
    public const string SP_BIND_TSF_NAME_RAGE_BAR = "__rageBar";
    public const string SP_STONE_TYPE_DESC = "0: 常规；1：炸弹；2：磁铁；3：螺旋飞行; 4: 列炸弹; 5: 行炸弹";

    /// <summary>Steps that the client adds between two records of the server stand this far from the record's happen time.</summary>
    public const float CLIENT_MOCK_HAPPENTIME_DRAG_SUC = -0.3f;
    public const float CLIENT_MOCK_HAPPENTIME_PARSE_SERVER_MOVE_STONE = -0.2f;
    public const float CLIENT_MOCK_HAPPENTIME_PASSIVE_SKILL_EFFECT = -0.1f;
    public const float CLIENT_MOCK_HAPPENTIME_PVP_ACTION_TURN = 0.2f;
    public const float CLIENT_MOCK_HAPPENTIME_JUST_UPDATE_UI = 0.3f;
    public const float CLIENT_MOCK_HAPPENTIME_MOCK_JUST_ADD_BUFF = 0.4f;

    public const string pDefaultBarHPColor = "#FF4A47";

    /// <summary>Bind points that a unit finds itself, by name.</summary>
    public static readonly FrozenDictionary<string, E_SPBindTsfType> pSPBindTsfNameDic =
        new Dictionary<string, E_SPBindTsfType> { [SP_BIND_TSF_NAME_RAGE_BAR] = E_SPBindTsfType.basicFightItem }.ToFrozenDictionary();

    static readonly string[] layerColors = ["#46EEEF", "#46EF64", "#EB46EF", "#EFBC46", "#FF4A47"];

    /// <summary>The name of a special kind, as players read it; empty for an ordinary gem.</summary>
    public static string GetSpName(int specialType) => specialType switch
    {
        1 => "炸弹",
        2 => "磁铁",
        3 => "螺旋桨",
        4 => "列穿天猴",
        5 => "行穿天猴",
        _ => "",
    };

    /// <summary>The colour of one layer of a boss's bar. The colours repeat over 20 layers; beyond them there is none.</summary>
    public static string GetCampBossHPColor(int layer) => layer is >= 0 and < 20 ? layerColors[layer % layerColors.Length] : "";
}
