namespace Yunfan.Game;

/// <summary>A unit joins a running wave: a hero is introduced and slides into the row, a monster appears on a summon place.</summary>
public sealed class MTActionSummonFighterVo : MTActionStepsVo
{
    const float NEW_PERSON_AUTO_CLOSE_TIME = 6, NEW_PERSON_SLIDE_TIME = .5f;

    readonly fight_body _hero, _monster;
    readonly MTMonsterStandPosConfigVo _place;

    public int pMasterID { get; }
    public int pBuffEffectID { get; }

    public MTActionSummonFighterVo(fight_summon_fighter_record record) : base(record.BaseRecord)
    {
        (pMasterID, pBuffEffectID, _hero) = (record.FighterId, record.BuffEffectId, record.OwnerBaseBody.ValidBody());
        if (_hero == null && record.EnemyBaseBody?.PosInfo is [var formation, var place, ..])
            _place = MTConfig.Instance.GetMonsterFormationConfig(formation)?.GetSummonPos(place);
        if (_place != null) _monster = record.EnemyBaseBody.ValidBody();

        // Only who is going to come is announced: his side cannot fall before he is there.
        if (_hero != null) Mgr.AddWillCreateHeroSMID(_hero.Id);
        if (_monster != null) Mgr.AddWillCreateMonsterSMID(_monster.Id);
    }

    public override string GetTitle() => "召唤";

    public override bool IsSameAction(MTActionBasicVo other) =>
        other is MTActionSummonFighterVo next && (next.pMasterID, next.pBuffEffectID) == (pMasterID, pBuffEffectID);

    public override void Preprocess(List<MTActionBasicVo> actions, int index, MTServerFullDataVo server)
    {
        server.AddEntity(_hero, E_EntityType.hero);
        server.AddEntity(_monster, E_EntityType.enemy);
    }

    protected override IEnumerable<Func<bool>> Steps() => _hero != null ? BringHero() : _monster != null ? BringMonster() : [];

    IEnumerable<Func<bool>> BringHero()
    {
        if (TableDataManager.GetById<TablePerson>(_hero.TemplaeId, false) is not { } person)
        {
            Mgr.RemoveWillCreateHeroSMID(_hero.Id);
            yield break;
        }
        UIManager.Instance.OpenPage(nameof(PersonNewPersonUI), new PersonNewPersonUI.PersonNewPersonUIParam(person, NEW_PERSON_AUTO_CLOSE_TIME));
        yield return Closed(nameof(PersonNewPersonUI));

        var row = Mgr.pHeroMgr;
        int place = row.GetMaxIndex() + 1;
        row.SetHeroCount(place + 1);
        row.CreateHero(place, _hero.ToStats(place), null, false, true);
        row.CreateHeroListDone();
        row.HeroItemResetToStandPos(NEW_PERSON_SLIDE_TIME);
        yield return Seconds(NEW_PERSON_SLIDE_TIME);
    }

    /// <summary>Of several that are called together only the last one takes its time.</summary>
    IEnumerable<Func<bool>> BringMonster()
    {
        if (Mgr.pBattleMgr.CreateMonster(_monster.ToStats(), _place) is not { } monster) yield break;
        Mgr.pBattleMgr.RefreshArea();
        var config = monster.GetData().GetConfig();
        var (appears, isOver) = (Seconds(config.pSummonDelayCreateTime), Seconds(config.pSummonDurTime));
        TriggerShows(E_SPShowTriggerTiming.before);
        monster.BeginEntrance(config.pSummonEffectResID);
        yield return () => appears() || _nextSame;
        monster.EndEntrance();
        yield return () => isOver() || _nextSame;
        TriggerShows(E_SPShowTriggerTiming.after);
    }

    void TriggerShows(E_SPShowTriggerTiming timing) =>
        Mgr.pSpecialShowMgr.TryTriggerSPShow(new(E_SPShowTriggerType.summonAction, timing, _nextSame, pMasterID));
}
