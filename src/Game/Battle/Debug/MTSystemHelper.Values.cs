using System.Text;
using Google.Protobuf;

namespace Yunfan.Game;

// The pieces that the sections are made of.
public static partial class MTSystemHelper
{
    static string Each<T>(IEnumerable<T> items, Func<T, string> print) => string.Concat(items.Select(print));
    static string Lines<T>(IEnumerable<T> items, Func<T, string> print) => Each(items, item => print(item) + "\n");

    /// <summary>Nothing at all when there is no text.</summary>
    static string Headed(string heading, string text, string end = "") => text == "" ? "" : heading + text + end;

    // ---- Gems ----

    public static StringBuilder AppendBoard(this StringBuilder sb, MTFullStoneDataVo board)
    {
        board.PrintToStringBuilder(sb, MTConfig.WrapperElementIDColor);
        return sb;
    }

    static string Board(ByteString bytes) => new StringBuilder().AppendBoard(bytes.ToBoard()).ToString();
    static string Position(stone_position position) => $"({position.ToCell()})";
    static string Move(stone_move_pos move) => move.Position == null ? "" : $"{Position(move.Position)}({Direction(move.MoveDir)})";

    static string Direction(E_Stone_Move_Dir dir) => dir switch
    {
        E_Stone_Move_Dir.NoneFlag => "无方向",
        E_Stone_Move_Dir.UpFlag => "上",
        E_Stone_Move_Dir.RightFlag => "右",
        E_Stone_Move_Dir.DownFlag => "下",
        E_Stone_Move_Dir.LeftFlag => "左",
        _ => $"{(int)dir}",
    };

    static string Stone(stone_refresh stone) =>
        $"【{stone?.Position?.ToCell()} ({(int?)stone?.Info?.StoneColor}=={(int?)stone?.Info?.EffectType}, {stone?.Info?.StoneEffectValue})】";

    static string ClearedStone(fight_one_stone_damage stone) =>
        $"{Stone(stone.DestroyStones)}普通伤害：{Each(stone.HitDamage, Hit)}效果伤害：{Each(stone.EffectDamage, Hit)}\n";

    // ---- Units ----

    static long UUID(int smID) => MTMgr.Instance.GetUUID_by_SMID(smID, true);
    static string Name(int smID) => MTMgr.Instance.GetEntityNameBySMID(smID, "(未找到实体)");
    static string Unit(fight_record record) => $"smID: {record?.Id ?? 0}, uuid: {UUID(record?.Id ?? 0)} {Name(record?.Id ?? 0)}";

    static string Body(fight_body body)
    {
        if (body == null) return "";
        var sb = new StringBuilder($"smID:{body.Id}, uuid:{UUID(body.Id)}, ");
        if (TableDataManager.GetById<TableMTMonster>(body.TemplaeId, false) is { } row)
            MTConfig.WrapperElementIDColor(sb, body.ElementType, $"{row.name}({body.TemplaeId}) ");
        else sb.Append($"未找到怪物ID【{body.TemplaeId}】");
        return $"{sb}血量【{body.CurHp}/{body.MaxHp}】能量【{body.CurPower}/{body.MaxPower}】等待出手【{body.WaitRound}】"
            + $"星级【{body.Star}】等级【{body.Level}】攻击力【{body.Att}】技能编号【{body.SkillId}】";
    }

    static string Attributes(fight_body_attr unit)
    {
        string line = $"smID: {unit.Id}, uuid: {UUID(unit.Id)}, {Name(unit.Id)}: 血量【{unit.CurHp} / {unit.MaxHp}】能量【{unit.CurPower}】"
            + $"攻击【{unit.CurAtt}】行动值【{unit.CurAct}】护盾【{unit.CurShield}】";
        return MTMgr.Instance.GetEntityBySMID(unit.Id)?.pEntityType == E_EntityType.enemy ? $"<color=#FF758E>{line}</color>\n" : line + "\n";
    }

    static string Summoned(fighter_full_info unit) =>
        unit == null ? "" : $"{Body(unit.OwnerBaseBody)}\n{Headed("目标位置(排,位置...)", Each(unit.PosInfo, number => $"{number},"))}\n";

    static string Team(fight_reEnter_fighter_team team)
    {
        if (team == null) return "";
        return $"<color=#00A8FF>基本信息</color>: 阵型【{team.BatchFormationId}】批次【{team.BatchId} / {team.MaxBatchCount}】\n<color=#00A8FF>战斗体信息</color>\n"
            + Lines(team.Fighters, unit => Body(unit.BaseBody) + Headed("buff:", Each(unit.BuffInfo, buff => $"【{buff.BuffId} ({buff.BuffTime})】")))
            + (team.StoneResult.IsEmpty ? "" : $"<color=#00A8FF>格子数据:</color>\n{Board(team.StoneResult)}");
    }

    // ---- Damage, buffs and talents ----

    static string Number(damage_number number) => $"【{number.Damage}({number.DamageType}, {number.ValueType}】";
    static string Hit(fight_be_damage hit) => Hit(hit.Id, hit.DamageList);
    static string Hit(int smID, IList<damage_number> numbers) => $"smid: {smID}, uuid: {UUID(smID)}, {Name(smID)}受到伤害;{Each(numbers, Number)}";

    static string Subsection(skill_subsection_damage part) =>
        $"技能分段\nfight_me_damage: \n{Each(part.MeDamageList, own => Hit(own.Id, own.DamageList))}fight_be_damage: \n{Each(part.HitDamage, Hit)}";

    static string Help(fight_help_record help) =>
        $"援护数据：援护者【{help.HelpId}({MTMgr.Instance.GetEntityNameBySMID(help.HelpId)})】"
        + $"-> 被援护者【{help.BeHelpId}{MTMgr.Instance.GetEntityNameBySMID(help.BeHelpId)}】伤害\n{Each(help.EffectFighters, Hit)}\n";

    static string Buff(int id) => $"{id}({TableDataManager.GetById<TableMTBuff>(id, false)?.name ?? "未找到buff配置"})";
    static string SceneBuff(fight_scene_buff_data buff) => $"{buff.SceneBuffid}: {buff.Round}";
    static string Talent(int id) => $"{id}: {TableDataManager.GetById<TableKillsCityTalent>(id, false)?.tName ?? "无配置"}";
    static string HeldTalent(talent_info talent) => $"{Talent(talent.TalentId)} Lv.{talent.TalentLevel}, ";

    // ---- Records that no reply carries, for a developer's own log lines ----

    public static void ParseServerData_fightDamage(StringBuilder sb, fight_damage data)
    {
        string unit = data.BaseRecord is { Id: var id } ? $"smid: {id}, uuid: {UUID(id)}, {Name(id)}" : "baseRecord空(未找到实体)";
        sb.Append($"{unit}受到伤害【{data.Damage}】");
    }

    public static void ParseServerData_stoneSpecialDamage(StringBuilder sb, stone_special_damage data) =>
        sb.Append($"序号【{data.Index}】效果【{data.StoneEffect}】")
            .Append(data.HitDamage.Count < 2 ? Each(data.HitDamage, Hit) : "造成伤害：\n" + Lines(data.HitDamage, Hit));

    public static void ParseServerData_fightDestoryStoneAddPower(StringBuilder sb, fight_destory_stone_add_power data) =>
        sb.Append($"颜色【{data.StoneColor}】能量【{data.Power}】，");

    /// <summary>A whole board given gem by gem; nothing for any other number of gems.</summary>
    public static void ParseServerData_stoneInfoList(StringBuilder sb, IList<stone_info> stones)
    {
        if (stones.Count != MTHelper.AllCells.Count) return;
        var board = new MTFullStoneDataVo();
        foreach (var (pos, stone) in MTHelper.AllCells.Zip(stones)) board.SetStoneCellInfo(pos, new((int)stone.StoneColor, stone.EffectType));
        sb.Append("  ").AppendBoard(board);
    }
}
