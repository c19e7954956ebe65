using static Yunfan.Rules.MTDefines;

namespace Yunfan.Tests;

/// <summary>
/// The whole client plays seeded battles against the server, over all heroes, monsters and buffs of the content. Whenever all has come to
/// rest the screen must show what the server counts. A board that differs from the server's and an action that runs into its time limit are
/// logged, and so fail the test. BATTLES=200 plays more of them, and FIRST=45 begins with that one.
/// </summary>
public sealed class BattleSoakTests : BattleTest
{
    const float Frame = 1 / 20f, LongestBattle = 900, LongestEffect = 3, Rest = 1;
    const int FirstMonster = 20001, Monsters = 24, FirstBoss = 20101, Bosses = 10, Power = 6000;

    /// <summary>Four whose skills lay buffs on the whole board, and one who counts gems: what one side does must not touch the other's.</summary>
    static readonly int[] twins = [1002, 1004, 1009, 1017, 1018];

    static readonly int first = Number("FIRST", 0), battles = Number("BATTLES", 45);

    /// <summary>Weather and wealth, and the lairs of the personal bosses.</summary>
    static readonly int[] scenes = [.. Enumerable.Range(31, 6), .. Enumerable.Range(51, 5)];

    readonly Dictionary<int, long> shown = [];
    readonly List<string> faults = [];
    readonly HashSet<int> skills = [], buffs = [];
    bool isCut, isRight;

    static int Number(string name, int usual) => int.TryParse(Environment.GetEnvironmentVariable(name), out int number) ? number : usual;

    [Fact]
    public void Every_battle_shows_what_the_server_sent_and_leaves_nothing_behind()
    {
        HPChangeMgr.Instance.Created += text => shown[text.pSMID] = shown.GetValueOrDefault(text.pSMID) + text.pVal;
        for (int seed = first; seed < first + battles; seed++) Play(seed);
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        var active = TableDataManager.GetAll<RuleSkill>().Where(skill => skill.kind != (int)RuleSkillKind.Passive && skill.id % 1000 == 1);
        Assert.Empty(active.Select(skill => skill.id).Except(skills));
        if (battles < 200) return;
        Assert.Empty(TableDataManager.GetAll<RuleSkill>().Select(skill => skill.id).Where(id => id > 50000).Except(skills));
        Assert.Empty(TableDataManager.GetAll<RuleBuff>().Select(buff => buff.id).Except(buffs));
    }

    /// <summary>Heroes and monsters take turns, so that few battles show them all. Some are against a rival, with or without his own board.</summary>
    static Fight FightOf(int seed)
    {
        var random = new Random(seed);
        var all = TableDataManager.GetAll<TablePerson>();
        var type = (seed % 7) switch { 3 => E_Fight_Type.FightFightPvp, 6 => E_Fight_Type.FightArenaRank, _ => E_Fight_Type.FightFightIsland };
        int stride = seed / 20 % 2 == 0 ? 4 : 7;
        int[] team = [.. Enumerable.Range(0, seed % 4 == 0 ? 4 : 5).Select(place => all[(seed * 3 + place * stride) % all.Count].id)];
        bool isMirrored = type == E_Fight_Type.FightFightPvp && seed % 2 == 0;
        if (isMirrored) team = twins;
        var heroes = BattleTables.TeamOf(team, Power * random.Next(60, 110) / 100);
        foreach (var hero in heroes) hero.FightData.InitPower = random.Next(40, 130);
        string Monster(int place) => $"{FirstMonster + (seed * 5 + place) % Monsters}";
        return new(type, BossIsland)
        {
            About = new BattleGm.Trial(), Heroes = heroes, Power = Power, SceneBuffs = [scenes[seed % scenes.Length]],
            Monsters = $"3|{Monster(0)}|{Monster(1)}|{Monster(2)},6|{FirstBoss + seed % Bosses}|{Monster(3)}|{Monster(4)}",
            Rival = type == E_Fight_Type.FightFightIsland ? null : new(1, isMirrored ? heroes : BattleTables.InventTeam(Power, seed)),
            OffersTalents = seed % 6 == 1, TurnLimit = seed % 9 == 2 ? 7 : 0,
            Talents = seed % 5 == 4 ? [.. TableDataManager.GetAll<RuleTalent>().Select(talent => talent.id).Where(_ => random.Next(2) == 0)] : [],
            Change = setup => (seed % 8 == 5 ? InTwoTeams(setup) : setup) with { Seed = seed },
        };
    }

    static BattleSetup InTwoTeams(BattleSetup setup)
    {
        var team = setup.Owner.Waves[0];
        return setup with
        {
            Owner = setup.Owner with
            {
                Waves = [team with { Fighters = [.. team.Fighters.Take(2)] }, team with { Fighters = [.. team.Fighters.Skip(2)] }],
            },
        };
    }

    void Play(int seed)
    {
        shown.Clear();
        (isCut, isRight) = (false, true);
        int effectsBefore = ZOEffectMgr.Instance.pRunningCount;
        OnServer(player => player.BeginFight(FightOf(seed)));
        RunUntil(() => Mgr.pRunning, seed, "the battle runs");
        RunUntil(() => Act(seed), seed, "the result is shown");
        RunUntil(() => MTDamageMgr.Instance.pActiveCount == 0 && HPChangeMgr.Instance.pItems.Count == 0, seed, "all damages are shown");
        Assert.Equal((seed, 0, 0), (seed, Mgr.pSkillMgr.pActiveCount, Mgr.pBulletMgr.pActiveCount));
        RunUntil(() => Mgr.pMagicMgr.pActiveCount == 0, seed, "the light of the last magic has faded");

        faults.AddRange(game.TakeProblems().Distinct().Select(problem => $"Battle {seed}: {problem}"));
        var told = OnServer(player => player.LastBattle.ToSavedBattle()).FightOprs;
        var late = HealedAfterEnd(told[^1]);
        var (sent, seen) = (Text(Sent(told), late), Text(shown, late));
        if (sent != seen && !isCut) faults.Add($"Battle {seed}:\nsent  {sent}\nshown {seen}");
        skills.UnionWith(told.SelectMany(reply => reply.SkillDamage).Select(cast => cast.SkillId));
        buffs.UnionWith(told.SelectMany(reply => reply.AddBuff.Select(b => b.BuffId).Concat(reply.AddBoardBuffs.Select(b => b.BuffId))));

        MatchThreeResultUI.FinalCloseMT();
        RunUntil(() => Mgr.pStage == MTMgr.E_Stage.end && !IsOpen(nameof(MatchThreeUI)), seed, "the battle is gone");
        Assert.Equal((seed, 0, 0), (seed, Mgr.pBuffMgr.pAllBuffs.Count, Mgr.GetAllEntityList().Count));
        game.Pass(LongestEffect, Frame);
        Assert.Equal((seed, effectsBefore), (seed, ZOEffectMgr.Instance.pRunningCount));
    }

    void RunUntil(Func<bool> condition, int seed, string what)
    {
        for (float time = 0; !condition(); time += Frame)
        {
            if (time > LongestBattle) Assert.Fail($"Battle {seed}: waited in vain until {what}. {string.Join('\n', game.TakeProblems().Take(3))}");
            game.Step(Frame);
        }
    }

    /// <summary>
    /// Plays as a player does: a patient one looks at everything before he acts, an eager one only in every third turn, and casts while the last
    /// move still plays. True when the result is shown.
    /// </summary>
    bool Act(int seed)
    {
        var pages = UIManager.Instance;
        if (pages.isOpenPage(nameof(MatchThreeResultUI))) return true;
        pages.ClosePage(nameof(MatchThreeBossShowTimeUI));
        if (pages.isOpenPage(nameof(KillsCityTalentUI)))
        {
            Proxy.SendChooseTalent(1 + seed % 3);
            game.Pass(Rest, Frame);
            return false;
        }
        bool isEager = seed % 2 == 1, looks = !isEager || Mgr.pHeroTurn % 3 == 2;
        if (Mgr.GetWillResultType() != E_MTResultType.none || !(isEager || Mgr.IsFree()) || Proxy.pWaitingServer) return false;
        if (seed % 5 == 3 && !isCut && Mgr.pHeroTurn > seed % 4)
        {
            isCut = true;
            CutConnection();
            return false;
        }
        if (looks && !Look(seed)) return false;
        var ready = Mgr.pHeroMgr.GetHeroList().Where(hero => Mgr.IsCanCastSkill(false, hero.GetData()));
        if (ready.Any(hero => hero.CastSkill(MTSkillCastContext.ByTap))) return false;
        if (Mgr.IsFree() && Mgr.CheckNextMoveWithGridData(out var pos, out var dir)) Mgr.GetGrid(pos).GetHasCellItem().DoDrag(dir, false);
        return false;
    }

    /// <summary>False while something still moves.</summary>
    bool Look(int seed)
    {
        if (!IsStill()) return false;
        game.Pass(Rest, Frame);
        if (!IsStill()) return false;
        if (isRight && BattleSight.Faults(Session) is { Count: > 0 } seen)
        {
            isRight = false;      // what follows from it in this battle says nothing new
            faults.AddRange(seen.Select(fault => $"Battle {seed}, turn {Mgr.pHeroTurn}: {fault}"));
        }
        return true;
    }

    static bool IsStill() => Mgr.IsFree() && MTDamageMgr.Instance.pActiveCount == 0;

    /// <summary>For each unit, the sum of all numbers on HP and shield that the server has sent.</summary>
    static Dictionary<int, long> Sent(IEnumerable<sm_fight_opr> told)
    {
        Dictionary<int, long> sums = [];
        foreach (var reply in told)
        {
            var effects = reply.OwnerBuffEffects.Concat(reply.EnemyBuffEffects).ToList();
            var clears = reply.DestroyStonesRecord.Concat(reply.SkillDamage.SelectMany(cast => cast.DestroyStonesRecord));
            var stones = clears.SelectMany(clear => clear.DestroyStones).Concat(effects.SelectMany(effect => effect.HitStones));
            AddHits(stones.SelectMany(stone => stone.HitDamage.Concat(stone.EffectDamage)));
            AddHits(effects.SelectMany(effect => effect.EffectFighters).Concat(reply.RemoveBuff.SelectMany(removal => removal.DamageList)));
            foreach (var act in effects.SelectMany(effect => effect.BuffDamage)) Add(act.BaseRecord.Id, act.DamageList);
            foreach (var help in effects.SelectMany(effect => effect.HelpFighter))
                Add(help.HelpId, help.EffectFighters.SelectMany(h => h.DamageList));
            foreach (var cast in reply.SkillDamage)
            {
                AddHits(cast.SkillDamage.SelectMany(section => section.HitDamage));
                Add(cast.BaseRecord.Id, cast.SkillDamage.SelectMany(section => section.MeDamageList).SelectMany(change => change.DamageList));
            }
        }
        return sums;

        void AddHits(IEnumerable<fight_be_damage> hits)
        {
            foreach (var hit in hits) Add(hit.Id, hit.DamageList);
        }

        void Add(int unit, IEnumerable<damage_number> numbers) =>
            sums[unit] = sums.GetValueOrDefault(unit) + numbers.Where(n => n.ValueType != EDamageValueType.ValuePower).Sum(n => n.Damage);
    }

    /// <summary>The result page opens when one side has fallen, and drops what the rest of the chain would heal.</summary>
    static HashSet<int> HealedAfterEnd(sm_fight_opr last)
    {
        int end = last.Dies.Select(death => death.BaseRecord.HappenTime).DefaultIfEmpty(int.MaxValue).Max();
        var rest = last.DestroyStonesRecord.Where(clear => clear.BaseRecord.HappenTime > end).SelectMany(clear => clear.DestroyStones);
        return [.. rest.SelectMany(stone => stone.EffectDamage).Select(hit => hit.Id)];
    }

    static string Text(Dictionary<int, long> sums, HashSet<int> except) =>
        string.Join(' ', sums.Where(sum => sum.Value != 0 && !except.Contains(sum.Key)).OrderBy(sum => sum.Key));
}
