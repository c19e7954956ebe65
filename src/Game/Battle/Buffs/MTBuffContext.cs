namespace Yunfan.Game;

/// <summary>A buff to create or refresh.</summary>
/// <param name="pRemainTurn">Below 0 for a buff that never runs out.</param>
/// <param name="pSince">
/// From which turns pRemainTurn counts: those in which the server gave the buff, as the screen may show it earlier or later. Null for the
/// turns on the screen.
/// </param>
public readonly record struct MTBuffContext(int pBuffID, int pSelfSMID, E_EntityType pEntityType, int pBuffCount, bool pIsBoardBuff, int pRemainTurn,
    MTTurns? pSince = null)
{
    public bool pEternal => pRemainTurn < 0;
}

/// <summary>Adds or refreshes a buff when its bundle plays. The bundle's entries only hold its place in the order: they deal nothing.</summary>
public sealed class MTDmgAddBuffContext(MTBuffContext buff) : MTSkillPerformanceContext
{
    internal override void Perform(MTDamageBundleVo bundle)
    {
        if (BattleLog.IsOn(E_SystemID.MatchThree_Skill)) BattleLog.Info($"技能Verbose 执行添加buff： 目标: {buff.pSelfSMID}, buffID: {buff.pBuffID}");
        var battle = MTMgr.Instance;
        battle.GetEntityBySMID(buff.pSelfSMID)?.FinishFall();
        var added = battle.pBuffMgr.CreateBuff(buff, out bool isNew);
        if (isNew && added != null)
        {
            battle.pSpecialShowMgr.TryAddSPShowByBuff(added);
            battle.pSpecialShowMgr.TryTriggerSPShow(new(E_SPShowTriggerType.whenAdd, E_SPShowTriggerTiming.all, true, buff.pSelfSMID, buff.pBuffID));
        }
        MTBuffMgr.RefreshIcons(buff.pSelfSMID);
        bundle.Release();
    }
}

/// <summary>Removes a buff when its bundle plays. The origin skill is the one that dispelled it, or 0.</summary>
public sealed class MTDmgRemoveBuffContext(int smID, int buffID, int originSkillID, bool isBoardBuff) : MTSkillPerformanceContext
{
    internal override void Perform(MTDamageBundleVo bundle)
    {
        if (BattleLog.IsOn(E_SystemID.MatchThree_Skill)) BattleLog.Info($"技能Verbose 执行移除buff： 目标: {smID}, buffID: {buffID}");
        var battle = MTMgr.Instance;
        battle.pSpecialShowMgr.TryTriggerSPShow(new(E_SPShowTriggerType.whenRemove, E_SPShowTriggerTiming.all, true, smID, buffID));
        var removed = battle.pBuffMgr.RemoveBuff(isBoardBuff, smID, buffID);
        battle.pSpecialShowMgr.RemoveSPShowByBuff(smID, buffID);
        if (removed != null && originSkillID > 0) ShowDispel(removed);
        MTBuffMgr.RefreshIcons(smID);
        bundle.Release();
    }

    void ShowDispel(MTBuffVo buff)
    {
        var unit = MTMgr.Instance.GetEntityBySMID(smID);
        var effects = MTConfig.Instance.pBasicConfig.pBuffEffectInfo;
        if (unit) BattleEffects.PlayAt(buff.pIsDebuff ? effects.pClearDeBuffEffectID : effects.pClearBuffEffectID, unit.Node.Position);
    }
}
