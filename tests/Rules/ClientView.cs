using Google.Protobuf;
using Yunfan.Rules;

namespace Yunfan.Tests;

/// <summary>
/// Plays a battle from its records alone, as the client does: in happen-time order, with nothing worked out that was not told. Whatever
/// does not add up is a fault of the session.
/// </summary>
class ClientView
{
    readonly sm_fight_start _start;
    readonly Dictionary<int, (fight_body Body, bool IsEnemy)> _units = [];
    readonly Dictionary<int, long> _hp = [], _power = [];
    readonly Dictionary<(int Unit, int Buff), long> _buffs = [];
    readonly HashSet<int> _boardBuffs = [];
    readonly Dictionary<int, fight_body> _fallenHeroes = [];
    readonly MTFullStoneDataVo _enemyBoard = new();
    int _lastTime;

    public readonly MTFullStoneDataVo Board = new();
    public int Falls, Deaths, Casts, BuffsSeen, Waves, Summoned;
    public fight_result_record Result;

    public ClientView(sm_fight_start start)
    {
        _start = start;
        Board.FullData(start.OwnerStoneResult);
        _enemyBoard.FullData(start.EnemyStoneResult);
        Assert.True(Board.IsValid());
        Enter(start.StartFight);
        _lastTime = start.StartFight.BaseRecord.HappenTime;
    }

    public bool IsFull(int unit) => _power[unit] == _units[unit].Body.MaxPower;

    public void Play(sm_fight_opr reply)
    {
        Assert.Null(reply.ErrorRecord);
        Assert.Null(Result);
        List<(fight_record Base, Action Play)> records = [];
        void Add<T>(IEnumerable<T> list, Func<T, fight_record> head, Action<T> play) =>
            records.AddRange(list.Select(r => (head(r), (Action)(() => play(r)))));
        void One<T>(T record, Func<T, fight_record> head, Action<T> play) where T : class => Add(record == null ? [] : new[] { record }, head, play);

        var board = reply.OprCharId == _start.StartFight.OwnerCharId ? Board : _enemyBoard;
        One(reply.StoneOprData, r => r.BaseRecord, r => Drag(board, r));
        Add(reply.DestroyStonesRecord, r => r.BaseRecord, r => Clear(board, r));
        Add(reply.RefreshStones, r => r.BaseRecord, r => Put(board, r.RefreshStones));
        Add(reply.GravityMoveStones, r => r.BaseRecord, r => Fall(board, r.AllStoneInfo));
        Add(reply.OneStoneEndRecord, r => r.BaseRecord, _ => { });
        Add(reply.StoneAllRefreshs, r => r.BaseRecord, r => board.FullData(r.AllStoneInfo));
        Add(reply.SkillDamage, r => r.BaseRecord, r => Cast(board, r));
        Add(reply.Dies, r => r.BaseRecord, Die);
        Add(reply.EnegyRecord, r => r.BaseRecord, r => Assert.True(_units[r.BaseRecord.Id].IsEnemy || IsFull(r.BaseRecord.Id)));
        Add(reply.AddBuff, r => r.BaseRecord, AddBuff);
        Add(reply.RemoveBuff, r => r.BaseRecord, RemoveBuff);
        Add(reply.AddBoardBuffs, r => r.BaseRecord, r => _boardBuffs.Add(r.BuffId));
        Add(reply.RemoveBoardBuffs, r => r.BaseRecord, r => Assert.True(_boardBuffs.Remove(r.BuffId)));
        Add(reply.OwnerBuffEffects, r => r.BaseRecord, r => Act(Board, r));
        Add(reply.EnemyBuffEffects, r => r.BaseRecord, r => Act(_enemyBoard, r));
        Add(reply.FightRounds, r => r.BaseRecord, CloseTurn);
        Add(reply.FightBodyRecord, r => r.BaseRecord, r => { Waves++; Enter(r); });
        Add(reply.SummonFights, r => r.BaseRecord, Summon);
        Add(reply.RefreshFights, r => r.BaseRecord, r => Change(r.EnemyBaseBody.OwnerBaseBody));
        One(reply.TalentRecord, r => r.BaseRecord, _ => { });
        One(reply.BodyAttr, r => r.BaseRecord, Compare);
        One(reply.FightResult, r => r.BaseRecord, r => Result = r);

        foreach (var (head, play) in records.OrderBy(r => r.Base.HappenTime))
        {
            Assert.True(head.HappenTime > _lastTime, "a happen time has been used before");
            _lastTime = head.HappenTime;
            play();
        }
    }

    void Enter(fighter_record record)
    {
        // A new wave takes the place of everybody on its side.
        foreach (var (batches, isEnemy) in new[] { (record.Owners, false), (record.Enemys, true) })
        {
            if (batches.Count == 0) continue;
            foreach (int id in _units.Where(u => u.Value.IsEnemy == isEnemy).Select(u => u.Key).ToList()) Leave(id);
            foreach (var body in batches[0].Fighters) Enter(body, isEnemy);
        }
    }

    void Enter(fight_body body, bool isEnemy)
    {
        Assert.True(body.CurHp > 0 && body.Id > 0);
        _units.Add(body.Id, (body, isEnemy));
        (_hp[body.Id], _power[body.Id]) = (body.CurHp, body.CurPower);
    }

    void Summon(fight_summon_fighter_record record)
    {
        Summoned++;
        Enter((record.EnemyBaseBody ?? record.OwnerBaseBody).OwnerBaseBody, record.EnemyBaseBody != null);
    }

    void Change(fight_body body)
    {
        Assert.Equal(_hp[body.Id], body.CurHp);
        _units[body.Id] = (body, true);
    }

    void Leave(int id)
    {
        _units.Remove(id);
        foreach (var buff in _buffs.Keys.Where(b => b.Unit == id).ToList()) _buffs.Remove(buff);
    }

    void Die(fight_die_record record)
    {
        Assert.Equal(0, _hp[record.BaseRecord.Id]);
        Deaths++;
        if (_units[record.BaseRecord.Id] is (var hero, false)) _fallenHeroes.Add(hero.Id, hero);
        Leave(record.BaseRecord.Id);
    }

    void Hit(IEnumerable<fight_be_damage> hits)
    {
        foreach (var hit in hits) Hit(hit.Id, hit.DamageList);
    }

    void Hit(int id, IEnumerable<damage_number> numbers)
    {
        Assert.True(_units.ContainsKey(id), "somebody who is gone was hit");
        foreach (var number in numbers)
        {
            if (number.ValueType == EDamageValueType.ValueHp) _hp[id] = Math.Clamp(_hp[id] - number.Damage, 0, _units[id].Body.MaxHp);
            if (number.ValueType == EDamageValueType.ValuePower) _power[id] -= number.Damage;
        }
    }

    void Cast(MTFullStoneDataVo board, fight_skill_damage_record record)
    {
        Casts++;
        int caster = record.BaseRecord.Id;
        Assert.True(_hp[caster] > 0);
        if (record.SkillId == _units[caster].Body.SkillId) _power[caster] = 0;
        foreach (var section in record.SkillDamage)
        {
            Hit(section.HitDamage.Where(hit => hit.DamageList.Count > 0));
            foreach (var drain in section.MeDamageList) Hit(caster, drain.DamageList);
        }
        Put(board, record.RefreshStonesRecord);
        foreach (var clear in record.DestroyStonesRecord) Clear(board, clear);
    }

    void AddBuff(fight_add_buff_record record)
    {
        BuffsSeen++;
        Assert.True(_hp[record.BaseRecord.Id] > 0 || _fallenHeroes.ContainsKey(record.BaseRecord.Id));     // he is being raised
        _buffs[(record.BaseRecord.Id, record.BuffId)] = record.BuffTime;
    }

    void RemoveBuff(fight_remove_buff_record record)
    {
        Assert.True(_buffs.Remove((record.BaseRecord.Id, record.BuffId)));
        Hit(record.DamageList);
    }

    void Act(MTFullStoneDataVo board, stone_buff_effect_damage record)
    {
        Assert.True(_buffs.ContainsKey((record.MasterId, record.BuffEffectId)) || _boardBuffs.Contains(record.BuffEffectId));
        foreach (var act in record.BuffDamage.Where(act => act.DamageList.Count > 0)) Hit(act.BaseRecord.Id, act.DamageList);
        foreach (var help in record.HelpFighter) Hit(help.HelpId, help.EffectFighters.SelectMany(hit => hit.DamageList));
        Hit(record.EffectFighters);
        Put(board, record.InfoList);
        Clear(board, new() { DestroyStones = { record.HitStones } });
    }

    /// <summary>Shown turns fall by one when the carrier's side closes its turn. A buff at 0 must have been taken off by the next close.</summary>
    void CloseTurn(fight_next_round record)
    {
        bool isEnemy = record.OprCharId != _start.StartFight.OwnerCharId;
        foreach (var buff in _buffs.Keys.Where(b => _units[b.Unit].IsEnemy == isEnemy).ToList())
        {
            Assert.NotEqual(0, _buffs[buff]);
            if (_buffs[buff] > 0) _buffs[buff]--;
        }
    }

    /// <summary>The snapshot lists the living, as the numbers have left them. Only revival and more maximum HP need no number.</summary>
    void Compare(fight_body_attr_record record)
    {
        foreach (var attributes in record.FighterAttr)
        {
            if (_fallenHeroes.Remove(attributes.Id, out var risen))
                Enter(new fight_body(risen) { CurHp = attributes.CurHp, MaxHp = attributes.MaxHp, CurPower = 0 }, false);
            var (body, isEnemy) = _units[attributes.Id];
            _hp[body.Id] += attributes.MaxHp - body.MaxHp;
            _units[body.Id] = (new(body) { MaxHp = attributes.MaxHp }, isEnemy);
        }
        Assert.Equal(_units.Keys.Order(), record.FighterAttr.Select(a => a.Id).Order());
        foreach (var attributes in record.FighterAttr)
        {
            Assert.Equal((attributes.Id, _hp[attributes.Id]), (attributes.Id, attributes.CurHp));
            if (!_units[attributes.Id].IsEnemy) Assert.Equal((attributes.Id, _power[attributes.Id]), (attributes.Id, attributes.CurPower));
            _power[attributes.Id] = attributes.CurPower;
        }
    }

    static void Drag(MTFullStoneDataVo board, fight_stone_opr_data record)
    {
        if (record.MovePos == null) return;
        CellPos pos = new(record.MovePos.Position.X, record.MovePos.Position.Y);
        var dir = MTHelper.ServerMoveDirToClientDragDir(record.MovePos.MoveDir);
        board.SwapStone(pos, MTMatchHelper.GetNeighbourPos(pos, dir, board.pMaxRow, board.pMaxCol));
    }

    void Clear(MTFullStoneDataVo board, fight_destory_stone record)
    {
        foreach (var stone in record.DestroyStones)
        {
            var (position, info) = (stone.DestroyStones.Position, stone.DestroyStones.Info);
            Assert.Equal(new((int)info.StoneColor, info.EffectType), board.GetCellInfo(position.X, position.Y));
            Hit(stone.HitDamage);
        }
        Hit(record.DestroyStones.SelectMany(stone => stone.EffectDamage));
        foreach (var stone in record.DestroyStones) board.SetStoneColor(new(stone.DestroyStones.Position.X, stone.DestroyStones.Position.Y), 0);
        foreach (var gain in record.AddPowers)
        {
            Assert.Contains(record.DestroyStones, s => (int)s.DestroyStones.Info.StoneColor == _units[gain.Id].Body.ElementType);
            Hit(gain.Id, gain.DamageList);
        }
    }

    static void Put(MTFullStoneDataVo board, IEnumerable<stone_refresh> stones)
    {
        foreach (var stone in stones)
            board.SetStoneCellInfo(new(stone.Position.X, stone.Position.Y), new((int)stone.Info.StoneColor, stone.Info.EffectType));
    }

    /// <summary>Gems rise towards row 0; the holes take what the server's board shows there. Then both boards must agree.</summary>
    void Fall(MTFullStoneDataVo board, ByteString told)
    {
        Falls++;
        var server = new MTFullStoneDataVo();
        server.FullData(told);
        for (int column = 0; column < board.pMaxCol; column++)
        {
            int rest = 0;
            for (int row = 0; row < board.pMaxRow; row++)
            {
                var info = board.GetCellInfo(row, column);
                if (info.pElementID == 0) continue;
                board.SetStoneColor(new(row, column), 0);
                board.SetStoneCellInfo(new(rest++, column), info);
            }
            for (; rest < board.pMaxRow; rest++) board.SetStoneCellInfo(new(rest, column), server.GetCellInfo(rest, column));
        }
        Assert.True(board.IsSame(server), "the client's board differs from the server's");
    }
}
