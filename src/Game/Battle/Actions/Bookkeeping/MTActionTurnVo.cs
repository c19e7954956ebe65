namespace Yunfan.Game;

/// <summary>Closes the turn of one side; after a cut connection it only restates the turns, and the clock runs on.</summary>
public sealed class MTActionTurnVo(fight_next_round data, bool isRestated) : MTActionBasicVo(data.BaseRecord)
{
    public E_EntityType pEntityType { get; } = data.OprCharId == UserDataModel.Instance.UID ? E_EntityType.hero : E_EntityType.enemy;
    public int pTurn { get; } = data.FightRound;

    public override string GetTitle() => "切换回合";

    public override void Preprocess(List<MTActionBasicVo> actionList, int index, MTServerFullDataVo serverData) =>
        serverData.EndTurn(pEntityType, pTurn);

    public override void Play()
    {
        base.Play();
        var (heroTurn, enemyTurn) = (Mgr.pHeroTurn, Mgr.pEnemyTurn);
        if (pEntityType == E_EntityType.hero)
        {
            Mgr.SetPvpFightTurn(E_PvpFightTurn.enemy, isRestated);
            Mgr.SetHeroTurn(pTurn);
        }
        else
        {
            Mgr.SetPvpFightTurn(E_PvpFightTurn.self, isRestated);
            Mgr.SetEnemyTurn(pTurn);
        }
        EventManager.TriggerEvent(EventName.EVENT_MT_NEW_TURN);
        Mgr.pBuffMgr.OnTurnEnd(pEntityType, heroTurn, enemyTurn);
        Mgr.pSpecialShowMgr.TryTriggerSPShow(new(E_SPShowTriggerType.turnAction, E_SPShowTriggerTiming.all, _nextSame));
    }
}
