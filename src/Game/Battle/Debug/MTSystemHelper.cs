using System.Text;
using Google.Protobuf;

namespace Yunfan.Game;

/// <summary>The battle's messages as coloured text for the log. Testers get it with the switch for the battle's actions.</summary>
public static partial class MTSystemHelper
{
    const string DefaultColor = "FFAF00";

    /// <summary>By <see cref="E_Action"/>.</summary>
    static readonly string[] titles =
    [
        "回合切换", "波次数据", "技能伤害", "添加buff", "移除buff", "添加棋盘buff", "移除棋盘buff", "场景buff", "buff伤害", "死亡", "满能量", "战斗结束", "同步属性",
        "宝石消除结束", "操作宝石", "消除宝石", "宝石特殊生成", "宝石重力移动", "己方被动技能效果", "敌方被动技能效果", "宝石全部刷新", "召唤战友", "更换角色信息",
        "客户端动作数据", "天赋选择",
    ];

    /// <summary>By <see cref="E_fight_opr_error"/>.</summary>
    static readonly string[] errors =
    [
        "副本不存在", "副本已经结束", "请求重复", "异常的请求编号", "不是你的回合", "不可移动的位置", "时间锁定中", "勇士已经死亡", "能量不足", "不能进行的操作",
        "重复过快发送", "功能未开启", "禁止释放技能", "快速战斗中", "战斗力不满足，不能快速战斗", "没有可供选择的天赋", "异常的天赋选择", "异常的技能选择宝石",
    ];

    static bool IsSelf(long charID) => UserDataModel.Instance.UID == 0 || UserDataModel.Instance.UID == charID;

    // ---- Titles ----

    public static string GetTitleActionJustName(E_Action kind) => titles.ElementAtOrDefault((int)kind) ?? "";

    /// <summary>The title in the colour that a tester has stored for it, or in its own.</summary>
    public static string GetTitleActionName(E_Action kind)
    {
        if (GetTitleActionJustName(kind) is not { Length: > 0 } title) return "";
        string stored = PrefsManager.Instance.GetString(PrefsType.MTProtocolTtileColor, kind.ToString());
        return $"<color=#{(stored != "" ? stored : ColorOf(kind))}>{title}</color>";
    }

    static string ColorOf(E_Action kind) => kind switch
    {
        E_Action.SKILL_DAMAGE => "FF412F",
        E_Action.ADD_BUFF or E_Action.ADD_BOARD_BUFF => "9B95C9",
        E_Action.REMOVE_BUFF or E_Action.REMOVE_BOARD_BUFF => "6A6DA9",
        E_Action.MATCH_DESTROY_STONE => "F2EADA",
        E_Action.SELF_PASSIVE_EFFECT or E_Action.ENEMY_PASSIVE_EFFECT => "AFB4DB",
        _ => DefaultColor,
    };

    // ---- Messages ----

    public static void Log(IMessage message)
    {
        var sb = new StringBuilder();
        ParseServerData_smFightStart(sb, message as sm_fight_start);
        ParseServerData_smFightOpr(sb, message as sm_fight_opr);
        ParseServerData_smFightReEnter(sb, message as sm_fight_reEnter);
        if (sb.Length > 0) BattleLog.Info(sb.ToString());
    }

    public static void ParseServerData_smFightOpr(StringBuilder sb, sm_fight_opr data)
    {
        if (data == null) return;
        List<Section> sections = [.. SectionsOf(data).OrderBy(section => section.HappenTime)];
        var error = data.ErrorRecord;
        sb.Append($"---( {data.TotalRoundId} ) <color=#FF00A8>服务器数据</color> ");
        if (error != null)
        {
            string reason = errors.ElementAtOrDefault((int)error.ErrorCode) ?? $"{(int)error.ErrorCode}";
            sb.Append($"<color=#FF0000>(操作异常)</color> {reason}上次最后的TotalRoundID: {data.TotalRoundId}");
        }
        sb.Append($"; oprCharID【{data.OprCharId}】: ").Append(Each(sections, section => section.Title));
        if (data.NextMovePos != null) sb.Append($" 提示动宝石：{Move(data.NextMovePos)}");
        if (data.NextUseStone != null) sb.Append($" 提示使用宝石：{Position(data.NextUseStone)}");
        sb.Append($" 锁定时间：{data.FightLockTime}</color>\n<color=#00ff00>");
        if (error?.OwnerAllStoneInfo.Length > 0) sb.Append($"\n己方棋盘\n{Board(error.OwnerAllStoneInfo)}");
        if (error?.EnemyAllStoneInfo.Length > 0) sb.Append($"\n敌方棋盘\n{Board(error.EnemyAllStoneInfo)}");
        sb.Append(Each(sections, section => section.Text));
    }

    public static void ParseServerData_smFightStart(StringBuilder sb, sm_fight_start data)
    {
        if (data == null) return;
        string battle = MTConfig.Instance.GetDungeonConfig(data.BattleId, true) != null ? $"{data.BattleId}" : $"{data.BattleId}(未找到配置)";
        sb.Append($"---<color=#FF00A8>服务器数据</color> 开始战斗返回: 战斗编号【{battle}】出战队伍【{data.FightTeamId}】战斗类型【{data.FightType}】")
            .Append($"val【{data.Value}】，使用其它颜色的属性万分比【{data.NoColorDmgRate}】");
        if (data.StartFight == null)
        {
            sb.Append("！！异常！！没有战斗双方阵容数据");
            return;
        }
        sb.Append("</color>\n<color=#00FF00>").Append(Fighters(data.StartFight).Text);
        bool isOwner = IsSelf(data.StartFight.OwnerCharId);
        var (own, other) = isOwner ? (data.OwnerStoneResult, data.EnemyStoneResult) : (data.EnemyStoneResult, data.OwnerStoneResult);
        if (own.Length > 0) sb.Append($"\n<color=#00A8FF>己方格子数据:</color> \n{Board(own)}\n");
        if (other.Length > 0) sb.Append($"\n<color=#00A8FF>敌方格子数据:</color> \n{Board(other)}\n");
    }

    public static void ParseServerData_smFightReEnter(StringBuilder sb, sm_fight_reEnter data)
    {
        if (data == null) return;
        sb.Append($"---( {data.TotalRoundId} ) ");
        if (data.ErrorCode != 0) sb.Append($"服务器数据 <color=#FF0000>重连失败</color>, ErrorCode【{data.ErrorCode}】FightState【{data.FightState}】： ");
        else if (data.FightState == BattleState.End)
            sb.Append($"<color=#FF00A8>服务器数据</color> 重连<color=#FF0000>副本已经结束</color>：副本状态【{data.FightState}】");
        else
        {
            var (own, other) = IsSelf(data.OwnerCharId) ? (data.Owners, data.Enemys) : (data.Enemys, data.Owners);
            sb.Append($"<color=#FF00A8>服务器数据</color> 重连成功：副本状态【{data.FightState}】 战斗类型【{data.FightType}】")
                .Append($"{(IsSelf(data.NextOprUser) ? "己方" : "敌方")}操作，剩余 {data.NextEndTime} 秒. 自动战斗【{own?.IsAutoFight == true}】")
                .Append($"</color>\n<color=#00ff00><color=#FFE300>己方信息</color>\n{Team(own)}\n<color=#FFE300>敌方信息</color>\n{Team(other)}\n");
        }
    }
}
