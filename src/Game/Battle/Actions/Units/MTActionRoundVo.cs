namespace Yunfan.Game;

/// <summary>Brings a wave of monsters, a team of heroes, or both: at the start, between two waves, and when a battle is entered again.</summary>
public sealed class MTActionRoundVo : MTActionStepsVo
{
    const int LastGuideDungeon = 299;
    const float EntranceTime = .5f, LongestFall = 3, PanelDrop = 200, PanelOutTime = .3f, PanelInTime = .5f;

    /// <summary>One side's units, in the order of their places.</summary>
    sealed record Team(int Round, MTMonsterFormationConfigVo Formation, List<fight_body> Bodies);

    readonly Team _heroes, _monsters;
    readonly List<MTBuffContext> _buffs = [];
    readonly bool _followsAWave, _followsATeam;

    /// <summary>-1 for a side that stays as it stands.</summary>
    public int pHeroRound => _heroes?.Round ?? -1;
    public int pMonsterRound => _monsters?.Round ?? -1;

    public MTActionRoundVo(fighter_record record) : base(record.BaseRecord)
    {
        var (own, other) = record.OwnerCharId == UserDataModel.Instance.UID ? (record.Owners, record.Enemys) : (record.Enemys, record.Owners);
        if (own is [var heroes, ..]) _heroes = TeamOf(heroes.BatchId, heroes.BatchFormationId, heroes.Fighters);
        if (other is [var monsters, ..]) _monsters = TeamOf(monsters.BatchId, monsters.BatchFormationId, monsters.Fighters);
        (_followsAWave, _followsATeam) = (pMonsterRound > 0, pHeroRound > 0);
        foreach (var (_, body) in UnitsOf(_heroes)) Mgr.AddWillCreateHeroSMID(body.Id);
        foreach (var (_, body) in UnitsOf(_monsters).Where(static unit => unit.Body.CurHp >= 1)) Mgr.AddWillCreateMonsterSMID(body.Id);
    }

    public MTActionRoundVo(sm_fight_reEnter snapshot) : base(snapshot.BaseRecord)
    {
        bool isOwner = snapshot.OwnerCharId == UserDataModel.Instance.UID;
        _heroes = TeamOf(isOwner ? snapshot.Owners : snapshot.Enemys, E_EntityType.hero);
        _monsters = TeamOf(isOwner ? snapshot.Enemys : snapshot.Owners, E_EntityType.enemy);
    }

    Team TeamOf(fight_reEnter_fighter_team team, E_EntityType side)
    {
        if (team == null) return null;
        foreach (var fighter in team.Fighters.Where(static f => f.BaseBody is { Id: > 0 }))
            _buffs.AddRange(fighter.BuffInfo.Select(buff => new MTBuffContext(buff.BuffId, fighter.BaseBody.Id, side, 0, false, (int)buff.BuffTime)));
        return TeamOf(team.BatchId, team.BatchFormationId, team.Fighters.Select(static f => f.BaseBody));
    }

    static Team TeamOf(int batchID, int formationID, IEnumerable<fight_body> bodies) =>
        new(batchID - 1, formationID > 0 ? MTConfig.Instance.GetMonsterFormationConfig(formationID) : null, [.. bodies]);

    static IEnumerable<(int Place, fight_body Body)> UnitsOf(Team team) => (team?.Bodies ?? []).Index().Where(static u => u.Item is { Id: > 0 });

    public override string GetTitle() => "波次数据";

    public static bool IsGuideDungeon() => MTSystem.Instance.pMTParam.GetBattleID() <= LastGuideDungeon;

    public bool HasBossShowTime() =>
        !IsGuideDungeon() && UnitsOf(_monsters).Any(static unit => IsBoss(MTConfig.Instance.FindMonsterConfig(unit.Body.TemplaeId)));

    static bool IsBoss(MTMonsterConfigVo config) => config?.pMonsterTypeConfigVo.pShowTimeType == E_MonsterShowTimeType.boss;

    public override void Preprocess(List<MTActionBasicVo> actions, int index, MTServerFullDataVo server)
    {
        foreach (var (_, body) in UnitsOf(_heroes)) server.AddEntity(body, E_EntityType.hero);
        foreach (var (_, body) in UnitsOf(_monsters)) server.AddEntity(body, E_EntityType.enemy);
    }

    protected override IEnumerable<Func<bool>> Steps()
    {
        // The last gems may still be in the air, and whom they fell shall be seen to fall.
        var tooLong = Seconds(LongestFall);
        if (_followsAWave) yield return () => Mgr.pBattleMgr.pAllMonsters.Count == 0 || tooLong();
        if (_followsATeam) yield return () => Mgr.pHeroMgr.GetHeroList().All(static hero => hero.pHasDied) || tooLong();

        if (pMonsterRound >= 0) Mgr.SetRound(pMonsterRound);
        if (pHeroRound >= 0) Mgr.SetHeroRound(pHeroRound);
        EventManager.TriggerEvent(EventName.EVENT_MT_NEW_ROUND);
        foreach (var step in _monsters?.Formation != null ? BringWave() : ChangeTeam()) yield return step;
    }

    IEnumerable<Func<bool>> BringWave()
    {
        var entered = Seconds(EntranceTime);
        var monsters = CreateMonsters();
        CreateHeroes();
        CreateBuffs();
        bool announces = !IsGuideDungeon() && !Mgr.IsGMContinueKillMTRoutineRunning();
        var bosses = monsters.FindAll(monster => announces && IsBoss(monster.GetData().GetConfig()));
        foreach (var monster in monsters.Except(bosses)) monster.DoAnim(E_RoleAnimID.showTime);
        if (bosses.Count > 0)
            foreach (var step in Announce(bosses)) yield return step;
        yield return entered;
    }

    List<MTMonsterItem> CreateMonsters()
    {
        var field = Mgr.pBattleMgr;
        if (_monsters.Bodies.Count > 0) field.RecycleAllMonster();
        List<MTMonsterItem> monsters = [];
        foreach (var (place, body) in UnitsOf(_monsters).Where(static unit => unit.Body.CurHp >= 1))
            if (field.CreateMonster(body.ToStats(place), _monsters.Formation.GetStandPos(place)) is { } monster) monsters.Add(monster);
        field.RefreshArea();
        if (monsters.OrderBy(static monster => monster.GetRoundInfoPriority()).LastOrDefault() is { } foremost)
        {
            bool hasWaves = !MTFightTypeConfig.Instance.IsPvpMode(Mgr.pFightType);
            if (hasWaves) Mgr.pUIMiscCtrl.SetRoundInfo(string.Format(foremost.GetRoundInfo(), pMonsterRound + 1, Mgr.pMaxRound));
            EventManager.TriggerEvent(EventName.EVENT_MT_PLAY_BG_ANIM);
        }
        return monsters;
    }

    /// <summary>Bosses appear out of their effect, and a page introduces them.</summary>
    IEnumerable<Func<bool>> Announce(List<MTMonsterItem> bosses)
    {
        var types = bosses.ConvertAll(static boss => boss.GetData().GetConfig().pMonsterTypeConfigVo);
        var introduced = Seconds(types.Max(static type => type.pShowTimeUIDelayTime));
        foreach (var (boss, type) in bosses.Zip(types)) boss.BeginEntrance(type.GetBossShowTimeEffectResID(boss.GetElementID()));
        yield return Seconds(types.Max(static type => type.pShowTimeCreateRoleDelayTime));
        foreach (var boss in bosses) boss.EndEntrance();
        yield return introduced;
        if (Mgr.pReplayMode) yield break;
        foreach (var boss in bosses)
            UIManager.Instance.OpenPage(nameof(MatchThreeBossShowTimeUI), new MatchThreeBossShowTimeUI.ShowTimeInfo(
                boss.GetPersonOrMonsterID(), boss.GetElementID(), boss.GetSkillID(), boss.GetStar(), boss.GetLevel(), boss.pEntityType));
        yield return Closed(nameof(MatchThreeBossShowTimeUI));
    }

    /// <summary>The heroes' panel slides out and comes back with the next team.</summary>
    IEnumerable<Func<bool>> ChangeTeam()
    {
        var panel = Mgr.GetTsfHeroPanel();
        if (!panel || !UnitsOf(_heroes).Any()) yield break;
        // From its edge of the screen: the window may get another shape meanwhile.
        float y = panel.Box.AnchoredPosition.Y;
        panel.Box.SlideToY(y - PanelDrop, PanelOutTime);
        try
        {
            yield return Seconds(PanelOutTime);
            CreateHeroes();
            CreateBuffs();
        }
        finally
        {
            panel.KillTweens();
            panel.Box.SlideToY(y, PanelInTime);
        }
        yield return Seconds(PanelInTime);
    }

    void CreateHeroes()
    {
        if (!UnitsOf(_heroes).Any()) return;
        var row = Mgr.pHeroMgr;
        bool usesFormation = MTFightTypeConfig.Of(Mgr.pFightType).isHeroUseMonsterFormation;
        row.ClearHeroList();
        row.SetHeroCount(_heroes.Bodies.Count);
        foreach (var (place, body) in UnitsOf(_heroes))
            row.CreateHero(place, body.ToStats(place), _heroes.Formation?.GetStandPos(place), usesFormation, false);
        row.CreateHeroListDone();
    }

    /// <summary>Buffs that were there before the battle was entered again keep their shows, but do not announce themselves anew.</summary>
    void CreateBuffs()
    {
        foreach (var context in _buffs)
        {
            if (Mgr.pBuffMgr.CreateBuff(context, out bool isNew) is { } buff && isNew) Mgr.pSpecialShowMgr.TryAddSPShowByBuff(buff);
            MTBuffMgr.RefreshIcons(context.pSelfSMID);
        }
    }
}
