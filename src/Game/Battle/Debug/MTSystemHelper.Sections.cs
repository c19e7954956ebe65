namespace Yunfan.Game;

// One section of the log for each record.
public static partial class MTSystemHelper
{
    /// <param name="Body">What follows the header, from its colon or line end on.</param>
    readonly record struct Section(E_Action Kind, fight_record Record, string Body)
    {
        public int HappenTime => Record?.HappenTime ?? -1;
        public string Title => $"<{HappenTime}>{GetTitleActionName(Kind)}";
        public string Text => $"<color=#FFE300>-----{Title}-----</color>{Body}";
    }

    static IEnumerable<Section> SectionsOf(sm_fight_opr data)
    {
        bool showsFullRage = !BattleLog.IsOn(E_SystemID.MatchThree_BanFullRageActionLog);
        return
        [
            .. data.FightRounds.Select(r => new Section(E_Action.nextRound, r.BaseRecord, $": 回合结束【{r.FightRound}】, 【{r.OprCharId}】\n")),
            .. data.FightBodyRecord.Select(Fighters),
            .. data.SkillDamage.Select(Skill),
            .. data.AddBuff.Select(r => BuffAdded(E_Action.ADD_BUFF, r.BaseRecord, r.BuffId, r.BuffTime, r.BuffCount)),
            .. data.RemoveBuff.Select(r => BuffRemoved(E_Action.REMOVE_BUFF, r.BaseRecord, r.BuffId, r.SkillId, r.DamageList)),
            .. data.Dies.Select(r => new Section(E_Action.DIE, r.BaseRecord, $": {Unit(r.BaseRecord)}当前能量：{r.CurPower}\n")),
            .. data.EnegyRecord.Where(_ => showsFullRage).Select(r => new Section(E_Action.ENERGY_FULL, r.BaseRecord, $": {Unit(r.BaseRecord)}\n")),
            .. One(data.FightResult).Select(Result),
            .. One(data.BodyAttr).Select(r => new Section(E_Action.BODY_ATTR, r.BaseRecord, "\n" + Each(r.FighterAttr, Attributes))),
            .. data.OneStoneEndRecord.Select(r => new Section(E_Action.MATCH_ONCE_DONE, r.BaseRecord, "\n\n")),
            .. One(data.StoneOprData).Select(Drag),
            .. data.DestroyStonesRecord.Select(r => new Section(E_Action.MATCH_DESTROY_STONE, r.BaseRecord, $"\n{Clearing(r)}\n")),
            .. data.RefreshStones.Select(r => new Section(E_Action.MATCH_NEW_STONE, r.BaseRecord, $"\n{Lines(r.RefreshStones, Stone)}\n")),
            .. data.GravityMoveStones.Select(r => new Section(E_Action.MATCH_GRAVITY_MOVE, r.BaseRecord, $"\n{Board(r.AllStoneInfo)}\n\n")),
            .. data.OwnerBuffEffects.Select(r => Passive(E_Action.SELF_PASSIVE_EFFECT, r)),
            .. data.EnemyBuffEffects.Select(r => Passive(E_Action.ENEMY_PASSIVE_EFFECT, r)),
            .. data.StoneAllRefreshs.Select(
                r => new Section(E_Action.REFRESH_ALL, r.BaseRecord, $"\n{(r.IsRefresh ? "" : "不")}刷新\n{Board(r.AllStoneInfo)}\n\n")),
            .. One(data.SceneRecord).Select(r => new Section(E_Action.SCENE_BUFF, r.BaseRecord, $"\n{Each(r.SceneBuffs, SceneBuff)}\n")),
            .. data.SummonFights.Select(r => Summon(E_Action.SUMMON_FIGHTER, r)),
            .. data.RefreshFights.Select(r => Summon(E_Action.SWITCH_FIGHTER, r)),
            .. data.ActRecords.Select(r => new Section(E_Action.CLIENT_ACT, r.BaseRecord, $": \n动作ID: {r.ActId}")),
            .. One(data.TalentRecord).Select(Talents),
            .. data.AddBoardBuffs.Select(r => BuffAdded(E_Action.ADD_BOARD_BUFF, r.BaseRecord, r.BuffId, r.BuffTime, r.BuffCount)),
            .. data.RemoveBoardBuffs.Select(r => BuffRemoved(E_Action.REMOVE_BOARD_BUFF, r.BaseRecord, r.BuffId, r.SkillId, r.DamageList)),
        ];

        static T[] One<T>(T record) => record == null ? [] : [record];
    }

    static Section Fighters(fighter_record r)
    {
        var (owners, enemies) = ((r.Owners, r.OwnerBatchCount), (r.Enemys, r.EnmeyBatchCount));
        var (own, other) = IsSelf(r.OwnerCharId) ? (owners, enemies) : (enemies, owners);
        return new(E_Action.FIGHTER, r.BaseRecord, $"\n{Side("英雄波次", own)}{Side("怪物波次", other)}");

        static string Side(string name, (IList<fighter_team_batch> Waves, int Count) side) => side.Waves is [var wave, ..]
            ? $"<color=#00A8FF>{name}</color>【{wave.BatchId}/{side.Count}】阵型编号【{wave.BatchFormationId}】\n{Lines(wave.Fighters, Body)}"
            : "";
    }

    static Section Skill(fight_skill_damage_record r)
    {
        string name = TableDataManager.GetById<TableMTSkill>(r.SkillId, false)?.name ?? "未找到技能配置";
        return new(E_Action.SKILL_DAMAGE, r.BaseRecord,
            $": {Unit(r.BaseRecord)}: 释放技能【{r.SkillId}({name})】\n技能伤害\n{Each(r.SkillDamage, Subsection)}"
            + Each(r.DestroyStonesRecord, cleared => $"\n销毁宝石\n{Clearing(cleared)}\n")
            + $"\n刷新宝石\n{Each(r.RefreshStonesRecord, Stone)}");
    }

    static Section BuffAdded(E_Action kind, fight_record record, int buffID, long turns, int stacks) =>
        new(kind, record, $"\n{BuffCarrier(record)} 添加buff：{Buff(buffID)}持续回合【{turns}】,层数【{stacks}】\n");

    static Section BuffRemoved(E_Action kind, fight_record record, int buffID, int skillID, IList<fight_be_damage> hits) =>
        new(kind, record, $"\n{BuffCarrier(record)} 移除buff：{Buff(buffID)}, 清理的技能编号【{skillID}】\n"
            + $"{Headed("<color=#00A8FF>产生的伤害</color>\n", Lines(hits, Hit))}\n");

    static string BuffCarrier(fight_record record) => $"smID: {record?.Id ?? 0}, uuid: {UUID(record?.Id ?? 0)}, {Name(record?.Id ?? 0)}";

    static Section Result(fight_result_record r)
    {
        string mvp = r.MvpData is not { } best ? ""
            : $"\nMVP勇士: {best.WaiterId} ({TableDataManager.GetById<TableMTMonster>(best.WaiterId, false)?.name ?? "未找到勇士"}), "
            + $"伤害占比：{best.AttPercent}, 承伤占比：{best.DefPercent}, 恢复占比: {best.AddHpPercent}";
        return new(E_Action.RESULT, r.BaseRecord,
            $": 【UID: {r.ResultId}】 {(r.Victory ? "胜利" : "失败")}, 战斗类型【{r.FightType}】\n"
            + Each(r.Rewards, reward => $"【{reward.ItemId} ({reward.ItemNum})】")
            + $"\n逃跑人编号: {r.EscapeId}{mvp}\n战斗回放编号: {r.FightRecordId}{Headed("\n遗言: ", r.ResultReason)}\n");
    }

    static Section Drag(fight_stone_opr_data r)
    {
        string use = r.UseStone is { } used ? $"使用宝石【{used.ToCell()}】\n" : "";
        string move = r.MovePos?.Position is { } moved ? $"移动宝石【{moved.ToCell()}】方向【{r.MovePos.MoveDir}】" : "";
        return new(E_Action.MATCH_DRAG_STONE, r.BaseRecord, $"\n{use}{move}\n");
    }

    static string Clearing(fight_destory_stone r) => $"{Each(r.DestroyStones, ClearedStone)}增加怒气：\n{Each(r.AddPowers, Hit)}Combo: {r.ComblCount}";

    static Section Passive(E_Action kind, stone_buff_effect_damage r) => new(kind, r.BaseRecord,
        $"\n目标：{r.BaseRecord?.Id ?? 0}\n被动效果编号：{r.BuffEffectId}\n效果拥有人: {r.MasterId}\n"
        + Headed("刷新的宝石----------\n", Each(r.InfoList, Stone), "\n")
        + Headed("多次消除----------\n", Each(r.HitStones, ClearedStone))
        + Headed("穿天猴消除位置----------\n", Each(r.LineBomb, position => $"【{position.ToCell()}】"), "\n")
        + Headed("效果影响到的Fighter-------\n", Each(r.EffectFighters, Hit), "\n")
        + $"宝石全体加成：{r.AllStoneRate}\nbuff产生的伤害: \n{Each(r.BuffDamage, BuffDamage)}\n援护他人: \n{Each(r.HelpFighter, Help)}\n");

    static string BuffDamage(fight_buff_damage_record r) =>
        $"------: \n{Unit(r.BaseRecord)}{Buff(r.BuffId)} \n{Headed("<color=#00A8FF>buff产生的伤害</color>\n", Each(r.DamageList, Number))}";

    static Section Summon(E_Action kind, fight_summon_fighter_record r) => new(kind, r.BaseRecord,
        $": 己方召唤战斗者：\n{Summoned(r.OwnerBaseBody)}敌方召唤战斗者：\n{Summoned(r.EnemyBaseBody)}释放者：{r.FighterId}, 被动效果编号：{r.BuffEffectId}\n");

    static Section Talents(fight_talent_record r) => new(E_Action.TALENT_RECORD, r.BaseRecord,
        $": \n能选择的天赋：{Each(r.TalentIds, id => $"{Talent(id)}, ")}\n已经持有的天赋：{Each(r.Infos, HeldTalent)}"
        + $"\n选择的天赋：{(r.SelectTalent == null ? "无" : HeldTalent(r.SelectTalent))}\n选择天赋的序号：{r.TalentIndex}");
}
