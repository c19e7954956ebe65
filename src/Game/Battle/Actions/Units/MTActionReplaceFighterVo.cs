namespace Yunfan.Game;

/// <summary>A monster takes another colour, or becomes another monster, where it stands.</summary>
public sealed class MTActionReplaceFighterVo(fight_summon_fighter_record record) : MTActionStepsVo(record.BaseRecord)
{
    readonly fight_body _body = record.EnemyBaseBody.ValidBody();

    /// <summary>The record's HP have all earlier hits taken off: one that landed afterwards would count twice.</summary>
    MTPlaceInTurn _turn;

    public override string GetTitle() => "转换";

    public override void Preprocess(List<MTActionBasicVo> actions, int index, MTServerFullDataVo server)
    {
        server.AddEntity(record.OwnerBaseBody.ValidBody(), E_EntityType.hero);
        server.AddEntity(_body, E_EntityType.enemy);
        if (_body != null) _turn = new(_body.Id, GetTitle());
    }

    public override void Release()
    {
        _turn?.Leave();
        base.Release();
    }

    protected override IEnumerable<Func<bool>> Steps()
    {
        if (_body == null) yield break;
        yield return () => _turn?.pHasCome != false;
        if (Mgr.GetEntityBySMID(_body.Id) is not MTMonsterItem monster || MTConfig.Instance.FindMonsterConfig(_body.TemplaeId) == null) yield break;
        foreach (var step in monster.GetPersonOrMonsterID() != _body.TemplaeId ? ChangeAvatar(monster) : ChangeColor(monster)) yield return step;
    }

    IEnumerable<Func<bool>> ChangeColor(MTMonsterItem monster)
    {
        if (monster.GetElementID() == _body.ElementType) yield break;
        Mgr.pSpecialShowMgr.TryClearSPShow(new(E_SPShowClearType.changeColor, _body.Id));
        monster.DoChangeColor(_body.ToStats());
        yield return () => monster.GetUUID() == 0 || monster.GetAnimState() == MTMonsterItem.E_AnimState.none;
    }

    IEnumerable<Func<bool>> ChangeAvatar(MTMonsterItem old)
    {
        // While the place is empty, the battle must not count the monster as beaten.
        var (field, place, uuid) = (Mgr.pBattleMgr, old.GetStandPos(), old.GetUUID());
        Mgr.AddWillCreateMonsterSMID(_body.Id);
        field.RecycleMonster(old);
        if (field.CreateMonster(_body.ToStats(), place, uuid) is not { } monster) yield break;
        field.RefreshArea();

        var config = monster.GetData().GetConfig();
        var isOver = Seconds(config.pSummonDurTime);
        TriggerShows(E_SPShowTriggerTiming.before);
        monster.BeginEntrance(config.pSummonEffectResID);
        yield return Seconds(config.pSummonDelayCreateTime);
        monster.EndEntrance();
        yield return isOver;
        TriggerShows(E_SPShowTriggerTiming.after);
    }

    void TriggerShows(E_SPShowTriggerTiming timing) =>
        Mgr.pSpecialShowMgr.TryTriggerSPShow(new(E_SPShowTriggerType.refreshAction, timing, _nextSame, pMonsterID: _body.TemplaeId));
}
