using Google.Protobuf;
using Yunfan.Rules;
using static Yunfan.Rules.MTDefines;
using static Yunfan.Tests.BattleFixture;

namespace Yunfan.Tests;

public class BattleTests
{
    /// <summary>A drag that the board allows, at random.</summary>
    static cm_fight_opr RandomDrag(MTMatchHelper rules, MTFullStoneDataVo board, Random random, int round)
    {
        while (true)
        {
            CellPos pos = new(random.Next(5), random.Next(7));
            var dir = (E_DragDirection)random.Next(4);
            if (!MTHelper.GetPosByDragDir(5, 7, pos, dir, out var other) || !rules.MatchThreeReadCheck_PreForceCheck(board, pos, other)) continue;
            return Drag(pos, dir, round);
        }
    }

    static cm_fight_opr Drag(CellPos pos, E_DragDirection dir, int round) => new()
    {
        TotalRoundId = round, MovePos = new() { Position = new() { X = pos.x, Y = pos.y }, MoveDir = MTHelper.ClientDragDirToServerMoveDir(dir) },
    };

    [Fact]
    public void Twenty_thousand_moves_leave_the_same_board_on_both_sides()
    {
        var session = new BattleSession(Setup([Hero(1)], [Monster(2, long.MaxValue / 4, waitRound: 0)]));
        var client = new ClientView(session.Start);
        var (rules, random) = (new MTMatchHelper(new Random(3)), new Random(4));
        for (int i = 0; i < 20_000; i++) client.Play(session.Handle(RandomDrag(rules, client.Board, random, i + 2)));
        Assert.InRange(client.Falls, 20_000, 60_000);
    }

    static readonly BuffSetup poison = new(501, 2, RuleBuffKind.Poison, 0.3) { IsHarmful = true, MaxCount = 3 },
        shield = new(502, 3, RuleBuffKind.Shield, 3) { TicksAtTurnStart = true },
        fury = new(503, 2, RuleBuffKind.Attribute) { Rates = Rates.Of(TablePersonPropTypeEnum.AttRate, 0.5), MaxCount = 3 },
        silence = new(504, 1, RuleBuffKind.Silence) { IsHarmful = true };

    /// <summary>A buff of any kind; one that may lie on the board sometimes does.</summary>
    static BuffSetup AnyBuff(Random random, int turns)
    {
        var kind = random.GetItems(Enum.GetValues<RuleBuffKind>(), 1)[0];
        if (kind is RuleBuffKind.Invincible or RuleBuffKind.Regrowth or RuleBuffKind.Silence) turns = 2;
        bool isOnBoard = turns > 0 && kind >= RuleBuffKind.Barrage && random.Next(2) == 0;
        return new((isOnBoard ? 700 : 600) + (int)kind, turns, kind, 0.3) { IsOnBoard = isOnBoard, Chance = 0.5 };
    }

    static readonly SkillSetup[] skills =
    [
        new(1, SkillTarget.Enemy) { Damage = 8, Buff = poison },
        new(2, SkillTarget.AllEnemies) { Damage = 4, Dispels = true },
        new(3, SkillTarget.AllFriends) { Heal = 2, Buff = shield, Dispels = true, Power = 20 },
        new(4, SkillTarget.Stones) { StoneRange = E_SkillStoneDragRangeType.RectFour },
        new(5, SkillTarget.Enemy) { Damage = 6, Drain = 0.5, Power = -30, IsAimed = true },
        new(6, SkillTarget.Stones) { StoneRange = E_SkillStoneDragRangeType.Cross, ConvertTo = 3, Buff = silence },
        new(7, SkillTarget.Friend) { Buff = fury },
        new(8, SkillTarget.Friend) { Heal = 3, Revives = true },
        new(9, SkillTarget.Enemy) { Damage = 2, Bounces = 2, FollowUp = new(10, SkillTarget.Enemy) { Damage = 1 } },
    ];

    static BattleSetup RandomSetup(int seed)
    {
        var random = new Random(seed);
        FighterSetup AnyHero(int element) =>
            Hero(element, skills[random.Next(skills.Length)] with { OwnBuff = AnyBuff(random, 2) }) with { Buffs = [AnyBuff(random, -1)] };
        FighterSetup[] heroes = [.. Enumerable.Range(1, random.Next(2, 6)).Select(AnyHero)];
        heroes[0] = heroes[0] with { Power = random.Next(101), Hp = random.Next(1, 1001) };
        SkillSetup[] attacks =
        [
            new(900, SkillTarget.Enemy) { Damage = 3 }, new(901, SkillTarget.AllEnemies) { Damage = 1, Buff = poison, Power = -10 },
            new(902, SkillTarget.Enemy) { Buff = silence, Damage = 2 },
        ];
        FighterSetup[] Wave() => [.. Enumerable.Range(0, random.Next(1, 4)).Select(_ =>
            Monster(random.Next(1, 6), random.Next(300, 6000), attacks[random.Next(3)], random.Next(1, 4)) with { Buffs = [AnyBuff(random, -1)] })];
        var boss = Monster(5, 5000, attacks[1], 2) with
        {
            Skill = new(950, SkillTarget.Friend) { Buff = fury, Summon = Monster(1, 500) },
            NextForm = Monster(4),
            Ally = Hero(5) with { TemplateId = 7 },
        };
        return Setup(heroes, Wave(), Wave(), [boss]) with
        {
            Seed = seed,
            TurnLimit = seed % 5 == 0 ? 12 : 0,
            Talents = seed % 3 == 0 ? [new(1, fury.Rates), new(2, Rates.Of(TablePersonPropTypeEnum.HpRate, 0.2))] : [],
            Numbers = new() { EdgeTo = new Dictionary<int, int> { [1] = 2, [2] = 3, [3] = 1 } },
        };
    }

    /// <summary>Whatever a broken or dishonest client may send.</summary>
    static cm_fight_opr Garbage(Random random, int round)
    {
        int Any() => random.Next(10) == 0 ? random.Next(int.MinValue, int.MaxValue) : random.Next(-2, 12);
        var operation = new cm_fight_opr { TotalRoundId = random.Next(3) == 0 ? Any() : round, LockStoneInfo = ByteString.CopyFrom((byte)Any()) };
        if (random.Next(3) == 0) operation.SkillUser = Any();
        if (random.Next(3) == 0) operation.LockObjId.Add(Any());
        if (random.Next(3) == 0) operation.TalentIndex = Any();
        if (random.Next(3) == 0) operation.UseStone = new() { X = Any(), Y = Any() };
        if (random.Next(3) == 0) operation.MovePos = new() { Position = new() { X = Any(), Y = Any() }, MoveDir = (E_Stone_Move_Dir)Any() };
        return operation;
    }

    [Fact]
    public void A_bot_plays_a_thousand_battles_to_their_end()
    {
        int won = 0, lost = 0, casts = 0, deaths = 0, buffs = 0, waves = 0, summoned = 0;
        Parallel.For(0, 1000, new() { MaxDegreeOfParallelism = 2 }, seed =>
        {
            var session = new BattleSession(RandomSetup(seed));
            var client = new ClientView(session.Start);
            client.Play(session.Opening);
            var (rules, random) = (new MTMatchHelper(new Random(seed)), new Random(seed));
            int round = 2;
            while (client.Result == null)
            {
                var operation = random.Next(3) > 0 ? session.Suggest() : RandomDrag(rules, client.Board, random, round);
                client.Play(session.Handle(operation));
                Assert.True(++round < 2000, "the battle does not end");
                var garbage = session.Handle(Garbage(random, round));
                if (garbage.ErrorRecord != null || garbage.TotalRoundId < round) continue;
                client.Play(garbage);
                round++;
            }
            Assert.Equal((Player, session.Result.IsWon), (client.Result.ResultId, client.Result.Victory));
            lock (skills)
            {
                (won, lost) = client.Result.Victory ? (won + 1, lost) : (won, lost + 1);
                casts += client.Casts;
                deaths += client.Deaths;
                buffs += client.BuffsSeen;
                waves += client.Waves;
                summoned += client.Summoned;
            }
        });
        Assert.True(won > 100 && lost > 100 && casts > 1000 && deaths > 1000 && buffs > 1000 && waves > 500 && summoned > 10,
            $"{won} won, {lost} lost, {casts} casts, {deaths} deaths, {buffs} buffs, {waves} waves, {summoned} summoned");
    }

    /// <summary>An operation of some kind, as (error, number of the last one that was carried out).</summary>
    static (E_fight_opr_error, int) Refusal(BattleSession session, cm_fight_opr operation)
    {
        var reply = session.Handle(operation);
        Assert.Equal(reply.TotalRoundId, reply.ErrorRecord.TotalRoundId);
        return (reply.ErrorRecord.ErrorCode, reply.TotalRoundId);
    }

    [Fact]
    public void Operations_are_numbered_and_answered_once()
    {
        var session = new BattleSession(Setup([Hero(1)], [Monster(2, 1_000_000)]));
        var first = session.Suggest();
        Assert.Equal(2, first.TotalRoundId);
        Assert.Equal((E_fight_opr_error.ResErrorReq, 1), Refusal(session, new(first) { TotalRoundId = 1 }));
        var reply = session.Handle(first);
        Assert.Equal(2, reply.TotalRoundId);
        Assert.Same(reply, session.Handle(first.Clone()));
        Assert.Equal((E_fight_opr_error.ResErrorReq, 2), Refusal(session, new() { TotalRoundId = 2, UseStone = new() }));
        Assert.Equal((E_fight_opr_error.ResErrorReq, 2), Refusal(session, new(session.Suggest()) { TotalRoundId = 4 }));
        Assert.Equal(3, session.Handle(session.Suggest()).TotalRoundId);
    }

    [Fact]
    public void Heroes_who_are_tapped_before_an_answer_is_heard_all_cast()
    {
        SkillSetup skill = new(5, SkillTarget.Enemy) { Damage = 1 };
        FighterSetup[] heroes = [.. Enumerable.Range(1, 3).Select(element => Hero(element, skill) with { Power = 100 })];
        var session = new BattleSession(Setup(heroes, [Monster(2, 1_000_000)]));
        for (int hero = 1; hero <= heroes.Length; hero++)
        {
            cm_fight_opr cast = new() { TotalRoundId = 2, SkillUser = hero };
            var reply = session.Handle(cast);
            Assert.Equal((1 + hero, 1), (reply.TotalRoundId, reply.SkillDamage.Count));
            Assert.Same(reply, session.Handle(cast.Clone()));
        }
    }

    [Fact]
    public void Illegal_operations_are_refused_and_change_nothing()
    {
        SkillSetup aimed = new(5, SkillTarget.Enemy) { Damage = 1, IsAimed = true }, red = new(6, SkillTarget.Enemy) { Limits = [new(5, 30, 35)] };
        var (ready, silenced) = (Hero(1, aimed) with { Power = 100 }, Hero(4, aimed) with { Power = 100, Buffs = [silence] });
        var session = new BattleSession(Setup([ready, Hero(2, aimed), Hero(3, red) with { Power = 100 }, silenced], [Monster(2, 1_000_000)]));
        var board = new MTFullStoneDataVo();
        board.FullData(session.Start.OwnerStoneResult);
        var rules = new MTMatchHelper(new Random(1));
        var dull = Enumerable.Range(0, 28).Select(i => new CellPos(i / 7, i % 7))
            .First(p => !rules.MatchThreeReadCheck_PreForceCheck(board, p, new(p.x + 1, p.y)));

        // The client waits for ever on other codes than these.
        cm_fight_opr Cast(int caster, int target = 5) => new() { TotalRoundId = 2, SkillUser = caster, LockObjId = { target } };
        cm_fight_opr Aim(byte cell) => new() { TotalRoundId = 2, SkillUser = 1, LockStoneInfo = ByteString.CopyFrom(cell) };
        foreach (var (expected, operation) in new (E_fight_opr_error, cm_fight_opr)[]
        {
            (E_fight_opr_error.ResErrorCantMove, Drag(dull, E_DragDirection.Down, 2)),
            (E_fight_opr_error.ResErrorCantMove, Drag(new(0, 3), E_DragDirection.Up, 2)),
            (E_fight_opr_error.ResErrorCantMove, Drag(new(-1, 99), E_DragDirection.Down, 2)),
            (E_fight_opr_error.ResErrorCantMove, Drag(dull, E_DragDirection.None, 2)),
            (E_fight_opr_error.ResErrorCantMove, new() { TotalRoundId = 2, MovePos = new() }),
            (E_fight_opr_error.ResErrorCantOpr, new() { TotalRoundId = 2, UseStone = new() { X = 1, Y = 1 } }),
            (E_fight_opr_error.ResErrorCantOpr, new() { TotalRoundId = 2, UseStone = new() { X = int.MaxValue, Y = int.MinValue } }),
            (E_fight_opr_error.ResErrorCantOpr, new() { TotalRoundId = 2 }),
            (E_fight_opr_error.ResErrorLessPower, Cast(2)),
            (E_fight_opr_error.ResErrorCantSkill, Cast(3)),
            (E_fight_opr_error.ResErrorCantSkill, Cast(4)),
            (E_fight_opr_error.ResErrorCantSkill, Cast(5)),
            (E_fight_opr_error.ResErrorCantSkill, Cast(99)),
            (E_fight_opr_error.ResErrorCantSkill, Cast(1, 99)),
            (E_fight_opr_error.ResErrorCantSkill, Cast(1, 2)),
            (E_fight_opr_error.ResErrorCantSkill, Aim(0x57)),
            (E_fight_opr_error.ResErrorNoShowTalent, new() { TotalRoundId = 2, TalentIndex = 1 }),
        })
        {
            var reply = session.Handle(operation);
            Assert.Equal((operation.ToString(), expected), (operation.ToString(), reply.ErrorRecord.ErrorCode));
            bool isAboutBoard = expected is E_fight_opr_error.ResErrorCantMove or E_fight_opr_error.ResErrorCantOpr;
            Assert.Equal(isAboutBoard ? session.Start.OwnerStoneResult : [], reply.ErrorRecord.OwnerAllStoneInfo);
        }
        Assert.Null(session.Handle(Cast(1)).ErrorRecord);
    }

    [Fact]
    public void The_killing_blow_is_told_in_full()
    {
        var session = new BattleSession(Setup([Hero(1, new(1, SkillTarget.Enemy) { Damage = 50 }) with { Power = 100 }], [Monster(2, 10)]));
        var reply = session.Handle(session.Suggest());
        var number = reply.SkillDamage[0].SkillDamage[0].HitDamage[0].DamageList[0];
        Assert.True(number.Damage >= 5000);
        Assert.Equal(2, reply.Dies[0].BaseRecord.Id);
        Assert.Equal([1], reply.BodyAttr.FighterAttr.Select(a => a.Id));
        Assert.Equal((true, Player, 101), (reply.FightResult.Victory, reply.FightResult.ResultId, reply.FightResult.MvpData.WaiterId));
        Assert.Equal((E_fight_opr_error.ResBattleEnd, 2), Refusal(session, new() { TotalRoundId = 3 }));
    }

    [Fact]
    public void The_best_hero_is_named_also_when_his_team_has_fallen_and_another_one_wins()
    {
        var setup = Setup([Hero(1) with { MaxHp = 1 }], [Monster(2, 1_000_000, waitRound: 1)]);
        WaveSetup second = new([Hero(2) with { Attack = 5 }], FormationSetup.Heroes);
        var session = new BattleSession(setup with { Owner = setup.Owner with { Waves = [.. setup.Owner.Waves, second] } });
        Assert.Single(session.Handle(session.Suggest()).FightBodyRecord);
        for (int move = 0; move < 5; move++) session.Handle(session.Suggest());
        var best = session.Decide(isWon: true).FightResult.MvpData;
        Assert.Equal((101, true), (best.WaiterId, best.AttPercent is > 50 and < 100));
    }

    [Fact]
    public void A_monster_attacks_when_its_countdown_ends()
    {
        var session = new BattleSession(Setup([Hero(1)], [Monster(2, 1_000_000, waitRound: 2)]));
        var turns = Enumerable.Range(0, 4).Select(_ => session.Handle(session.Suggest())).ToList();
        Assert.Equal([0, 1, 0, 1], turns.Select(t => t.SkillDamage.Count));
        Assert.Equal([1, 2, 1, 2], turns.Select(t => t.BodyAttr.FighterAttr[1].CurAct));
        Assert.Equal([(4, Player), (4, 0)], turns[3].FightRounds.Select(r => (r.FightRound, r.OprCharId)));
    }

    [Fact]
    public void A_shield_takes_its_part_and_goes_when_it_is_used_up()
    {
        var guarded = Hero(1) with { Buffs = [new(502, -1, RuleBuffKind.Shield, 1)] };
        var session = new BattleSession(Setup([guarded], [Monster(1, 1_000_000, new(900, SkillTarget.Enemy) { Damage = 2.5 }, 1)]) with
        {
            Numbers = new() { CriticalChance = 0 },
        });
        Assert.Equal(100, session.Opening.BodyAttr.FighterAttr[0].CurShield);
        var reply = session.Handle(session.Suggest());
        Assert.Equal([(EDamageValueType.ValueHp, 50), (EDamageValueType.ValueShield, 100)],
            reply.SkillDamage[0].SkillDamage[0].HitDamage[0].DamageList.Select(n => (n.ValueType, n.Damage)));
        Assert.Equal(502, reply.RemoveBuff[0].BuffId);
        Assert.Equal((950, 0), (reply.BodyAttr.FighterAttr[0].CurHp, reply.BodyAttr.FighterAttr[0].CurShield));
    }

    [Fact]
    public void Talents_are_offered_between_two_waves()
    {
        TalentSetup[] talents = [new(7, fury.Rates), new(8, fury.Rates)];
        var session = new BattleSession(Setup([Hero(1)], [Monster(1, 1)], [Monster(2, 1_000_000)]) with { Talents = talents });
        sm_fight_opr reply;
        do reply = session.Handle(session.Suggest()); while (reply.TalentRecord == null);
        Assert.Equal([7, 8], reply.TalentRecord.TalentIds.Order());
        Assert.True(reply.TalentRecord.BaseRecord.HappenTime < reply.FightBodyRecord[0].BaseRecord.HappenTime);
        int round = reply.TotalRoundId + 1;
        Assert.Equal(E_fight_opr_error.ResErrorTalentIndex, Refusal(session, new() { TotalRoundId = round, TalentIndex = 3 }).Item1);
        var chosen = session.Handle(new() { TotalRoundId = round, TalentIndex = 2 });
        Assert.Equal((reply.TalentRecord.TalentIds[1], 1, 2),
            (chosen.TalentRecord.SelectTalent.TalentId, chosen.TalentRecord.Infos[0].TalentLevel, chosen.TalentRecord.TalentIndex));
        Assert.Equal(150, chosen.BodyAttr.FighterAttr[0].CurAtt);
    }

    [Fact]
    public void Two_waves_that_are_beaten_before_a_talent_is_chosen_bring_two()
    {
        SkillSetup skill = new(5, SkillTarget.Enemy) { Damage = 1 };
        FighterSetup[] heroes = [.. Enumerable.Range(1, 2).Select(element => Hero(element, skill) with { Power = 100 })];
        var setup = Setup(heroes, [Monster(1, 1)], [Monster(1, 1)], [Monster(2, 1_000_000)]) with { Talents = [new(7, fury.Rates)] };
        var session = new BattleSession(setup);
        for (int hero = 1; hero <= heroes.Length; hero++) session.Handle(new() { TotalRoundId = 1 + hero, SkillUser = hero });
        for (int held = 1; held <= 2; held++)
            Assert.Equal(held, session.Handle(new() { TotalRoundId = 3 + held, TalentIndex = 1 }).TalentRecord?.Infos[0].TalentLevel);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Leaving_loses_and_skipping_plays_to_the_end(bool skip)
    {
        var session = new BattleSession(Setup([Hero(1), Hero(2)], [Monster(2)], [Monster(3)]));
        session.Handle(session.Suggest());
        var end = skip ? session.QuickFinish().FightInfo : session.Exit();
        Assert.Equal((skip, Player, 2), (end.FightResult.Victory, end.FightResult.ResultId, end.TotalRoundId));

        // The whole battle can be watched again.
        var saved = session.ToSavedBattle();
        var client = new ClientView(saved.StartCmd);
        foreach (var told in saved.FightOprs) client.Play(told);
        Assert.Equal(end.FightResult, client.Result);
    }

    [Fact]
    public void Two_players_move_in_turn_each_on_his_own_board()
    {
        var setup = Setup([Hero(1, skills[1]), Hero(2)], [Hero(3, skills[3]), Hero(4)]) with { TurnSeconds = 20 };
        var session = new BattleSession(setup with { Enemy = setup.Enemy with { CharId = 5, HasBoard = true } });
        var client = new ClientView(session.Start);
        client.Play(session.Handle(session.Suggest()));
        Assert.Equal(E_fight_opr_error.ResErrorCantMove, Refusal(session, Drag(new(0, 0), E_DragDirection.Right, 3)).Item1);
        Assert.Null(session.Tick(2));
        session.Unlock();
        var answer = session.Tick(1);
        Assert.Equal((5, 2), (answer.OprCharId, answer.TotalRoundId));
        Assert.True(answer.NextMovePos != null || answer.NextUseStone != null, "the rival's move brings a hint for the player's");
        client.Play(answer);

        var back = session.ReEnter([new() { CharId = Player }, new() { CharId = 5 }]);
        Assert.Equal((Player, 20, 105), (back.NextOprUser, back.NextEndTime, back.Enemys.StoneResult.Length));
        var rest = session.CatchUp();
        Assert.Equal((answer.NextMovePos, answer.NextUseStone), (rest.NextMovePos, rest.NextUseStone));

        // Whoever lets his turn run out is moved for.
        session.Unlock();
        Assert.Null(session.Tick(19));
        while (client.Result == null) client.Play(session.Tick(30));
    }

    [Fact]
    public void A_rival_takes_his_time_and_does_not_always_make_the_best_move()
    {
        (int Tenths, stone_position From) Answer(int seed, BattleNumbers numbers)
        {
            var team = new TeamSetup { CharId = 5, HasBoard = true, Waves = [new([Hero(1), Hero(2)], FormationSetup.Heroes)] };
            var session = new BattleSession(Setup([Hero(3), Hero(4)]) with { Enemy = team, Seed = seed, Numbers = numbers });
            session.Handle(session.Suggest());
            session.Unlock();
            for (int tenths = 1; ; tenths++)
                if (session.Tick(.1) is { } move) return (tenths, move.StoneOprData?.MovePos?.Position);
        }

        var seeds = Enumerable.Range(1, 20).ToList();
        var best = seeds.ConvertAll(seed => Answer(seed, new()));
        var human = seeds.ConvertAll(seed => Answer(seed, new() { RivalPonderSeconds = 2, RivalSlipChance = .5 }));
        Assert.All(human, answer => Assert.InRange(answer.Tenths, 10, 31));
        Assert.True(human.DistinctBy(answer => answer.Tenths).Count() > 5);
        Assert.InRange(best.Zip(human).Count(pair => !Equals(pair.First.From, pair.Second.From)), 2, 15);
    }
}
