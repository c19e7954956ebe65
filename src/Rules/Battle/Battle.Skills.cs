using Google.Protobuf;
using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

// Skills.
sealed partial class Battle
{
    /// <summary>Where an area skill lands when nobody aims it.</summary>
    static readonly CellPos defaultAim = new(2, 3);

    /// <summary>Whether a unit may cast its skill now.</summary>
    public bool MayCast(BattleUnit caster) => caster.IsFull && !caster.IsCastingBanned && caster.Setup.Skill.Limits.All(limit =>
    {
        int count = Enumerable.Range(0, MTFullStoneDataVo.CellCount).Count(cell => caster.Side.Board.ColorAt(cell) == limit.Element);
        return count >= limit.Min && count <= limit.Max;
    });

    /// <param name="chosen">Whom the player points at; none lets the skill choose.</param>
    /// <param name="aim">The cell that the player points at; may be none.</param>
    public void Cast(BattleUnit caster, SkillSetup skill, BattleUnit chosen, CellPos? aim)
    {
        var record = new fight_skill_damage_record { BaseRecord = Stamp(caster.Id), SkillId = skill.Id };
        _reply.SkillDamage.Add(record);
        if (skill == caster.Setup.Skill) caster.Power = 0;
        if (skill.Target == SkillTarget.Stones)
        {
            CastOnStones(caster, skill, aim ?? defaultAim, record);
            return;
        }
        List<BattleUnit> targets = [.. TargetsOf(caster, skill, chosen)];
        FillHits(caster, skill, targets, record);
        WriteAftermath();
        if (skill.Buff != null)
            foreach (var target in targets.Where(t => t.IsAlive)) AddBuff(target, skill.Buff, caster.Attack);
        if (skill.Summon != null) Summon(caster, skill.Summon);
    }

    IEnumerable<BattleUnit> TargetsOf(BattleUnit caster, SkillSetup skill, BattleUnit chosen)
    {
        bool isFriendly = skill.Target is SkillTarget.Friend or SkillTarget.AllFriends;
        var side = isFriendly ? caster.Side : Foe(caster.Side);
        if (skill.Target is SkillTarget.AllEnemies or SkillTarget.AllFriends) return side.Living;
        if (chosen?.Side == side && chosen.IsAlive) return [chosen];
        BattleUnit[] living = [.. side.Living];
        if (living.Length == 0) return [];
        if (isFriendly) return [living.MinBy(u => (double)u.Hp / u.Setup.MaxHp)];

        // Players strike the front row; monsters anybody, since heroes stand in one row.
        return caster.Side.Board != null ? [living.MinBy(u => u.Place[0].x)] : [living[_random.Next(living.Length)]];
    }

    static double ForceOf(BattleUnit caster, SkillSetup skill) => caster.Attack * skill.Damage * (1 + caster.Setup.SkillDamage);

    void FillHits(BattleUnit caster, SkillSetup skill, List<BattleUnit> targets, fight_skill_damage_record record)
    {
        var section = new skill_subsection_damage();
        double force = ForceOf(caster, skill);
        long healing = (long)(caster.Attack * skill.Heal * (1 + caster.Setup.Healing));
        foreach (var target in targets)
        {
            if (healing > 0) section.HitDamage.Add(new fight_be_damage { Id = target.Id, DamageList = { Heal(target, healing, caster) } });
            if (force <= 0) continue;
            long before = target.Hp;
            section.HitDamage.Add(Strike(target, force, caster.Setup.SkillCritical, caster.Setup.Element));
            long dealt = before - target.Hp, drained = (long)(dealt * skill.Drain);
            caster.Dealt += dealt;
            if (drained > 0) section.MeDamageList.Add(new fight_me_damage { Id = target.Id, DamageList = { Heal(caster, drained, caster) } });
        }
        if (section.HitDamage.Count > 0) record.SkillDamage.Add(section);
    }

    /// <summary>Clears or recolours the gems around a cell, and lets the board come to rest.</summary>
    void CastOnStones(BattleUnit caster, SkillSetup skill, CellPos aim, fight_skill_damage_record record)
    {
        var board = caster.Side.Board;
        record.LockStoneInfo = ByteString.CopyFrom((byte)(aim.x << 4 | aim.y));
        _passes.Clear();
        var cells = GetStoneRange(skill.StoneRange, aim);
        if (skill.ConvertTo == 0)
        {
            // The clear belongs to the skill, what follows from it stands on its own.
            _rules.ClearCells(board, _passes, false, DrawElement, cells);
            var clear = new fight_destory_stone();
            record.DestroyStonesRecord.Add(clear);
            FillClears(caster.Side, _passes.pMatchList[0], clear, ForceOf(caster, skill));
            WriteRest(_passes.pMatchList[0]);
            WritePasses(caster.Side, 1);
            return;
        }
        foreach (var pos in cells)
        {
            board.SetStoneColor(pos, skill.ConvertTo);
            record.RefreshStonesRecord.Add(ToRecord(pos, board.GetCellInfo(pos)));
        }
        _rules.ClearCells(board, _passes, false, DrawElement, []);
        WritePasses(caster.Side, 0);
    }

    /// <summary>The cells that a skill reaches around the one it is dropped on.</summary>
    public static List<CellPos> GetStoneRange(E_SkillStoneDragRangeType range, CellPos center)
    {
        List<CellPos> cells = [];
        for (int row = 0; row < DEFAULT_MT_MAX_ROW; row++)
            for (int column = 0; column < DEFAULT_MT_MAX_COL; column++)
            {
                int down = row - center.x, right = column - center.y;
                bool isReached = range switch
                {
                    E_SkillStoneDragRangeType.RectThree => Math.Abs(down) <= 1 && Math.Abs(right) <= 1,
                    E_SkillStoneDragRangeType.RectFour => down is >= -1 and <= 2 && right is >= -1 and <= 2,
                    E_SkillStoneDragRangeType.RectFive => Math.Abs(down) <= 2 && Math.Abs(right) <= 2,
                    E_SkillStoneDragRangeType.Cross => Math.Abs(down) + Math.Abs(right) <= 1,
                    E_SkillStoneDragRangeType.Col => right == 0,
                    E_SkillStoneDragRangeType.Row => down == 0,
                    _ => false,
                };
                if (isReached) cells.Add(new(row, column));
            }
        return cells;
    }

    /// <summary>Calls a unit onto the first free summon place; without one nobody comes.</summary>
    void Summon(BattleUnit caster, FighterSetup fighter)
    {
        var formation = caster.Side.Wave.Formation;
        for (int i = 0; i < formation.SummonPlaces.Count; i++)
        {
            var place = formation.SummonPlaces[i];
            if (caster.Side.Units.Exists(u => u.IsAlive && u.Place == place)) continue;
            var unit = NewUnit(caster.Side, fighter, place);
            caster.Side.Units.Add(unit);
            var record = new fight_summon_fighter_record { BaseRecord = Stamp(), FighterId = caster.Id };
            var entering = new fighter_full_info { OwnerBaseBody = unit.ToBody(), PosInfo = { formation.Id, i } };
            if (caster.Side == Owner) record.OwnerBaseBody = entering;
            else record.EnemyBaseBody = entering;
            _reply.SummonFights.Add(record);
            return;
        }
    }
}
