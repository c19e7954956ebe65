using System.Numerics;

namespace Yunfan.Game;

// The two ways in which a unit's numbers change: one hit of a damage, or a whole record from the server.
public abstract partial class MTBasicFightItem
{
    /// <param name="pHitIndex">Which hit of a damage that is split over several.</param>
    /// <param name="pSpecifcPos">Where the numbers start, when not over the unit.</param>
    public readonly record struct DoDamageParamData(MTDamageVo pDamageVo, int pHitIndex = 0, Vector3? pSpecifcPos = null);

    string StatsText => $"{data.pHP}/{data.pMaxHP}, {data.pRage}/{data.pMaxRage}";

    /// <summary>Changes the record only; the caller redraws the card.</summary>
    public void SyncStats(MTStatsVo statsVo)
    {
        string before = BattleLog.IsOn(E_SystemID.MatchThree_EntityStats) ? StatsText : null;
        data.SetStats(statsVo, false);
        if (before != null)
            BattleLog.Info($"属性变化Verbose. <color=#d64ff4>同步属性</color>【{GetSMID()}({GetName()})】同步属性前({before}) "
                + $"同步属性后({StatsText}) 【{statsVo.GetDebugInfo()}】");
    }

    public virtual void DoDamage(DoDamageParamData param)
    {
        var damage = param.pDamageVo;
        string before = BattleLog.IsOn(E_SystemID.MatchThree_Damage) ? StatsText : null;
        if (damage.IsHasStoneOrSkillDamage())
            MTMgr.Instance.pSpecialShowMgr.TryTriggerSPShow(new(E_SPShowTriggerType.hitted, E_SPShowTriggerTiming.all, false, GetSMID()));
        foreach (var action in damage.pStatActionList)
        {
            if (action.pStatType is not (E_Stats.hp or E_Stats.rage or E_Stats.absorbShield)) continue;
            if (!action.GetStatValBySplit(param.pHitIndex, out long share)) continue;
            // What is left of a shield comes with the next record of stats.
            if (action.pStatType == E_Stats.hp) data.DoDamage(-share);
            else if (action.pStatType == E_Stats.rage) data.AddRage((int)share);
            ShowChange(param, action, -share);
        }
        if (before != null) TraceDamage(damage, before);
        UpdateUI();
    }

    void ShowChange(DoDamageParamData param, MTStatAction action, long loss)
    {
        var (hpChangeID, effectID) = (action.pSuggestHPChangeID, action.pSuggestEffectID);
        var row = MTConfig.Instance.GetMTDamageShow(action.pDamageType, param.pDamageVo.pSourceElementID, GetElementID(), pEntityType,
            action.pSourceResType, loss, IsBuffSpecialEffect(E_BuffSpecialEffect.invincible));
        if (row != null)
        {
            (hpChangeID, effectID) = (Choose(hpChangeID, row.hpChangeID), Choose(effectID, row.hittedEffectID));
            if (row.specialEffect == (int)E_DamageShowSpecialEffect.suddenDeath) data.DoDamage(data.pMaxHP);
        }
        var from = param.pSpecifcPos ?? _tsfDamageFloatPoint.Position;
        HPChangeMgr.Instance.CreateHPChange(new(from, hpChangeID, GetSMID(), loss, MTMgr.Instance.pBasicSortingOrder + Orders.pUIHPChange));
        BattleEffects.PlayAt(effectID, param.pSpecifcPos ?? Node.Position);

        int Choose(int suggested, int ofRow) => suggested == 0 || (suggested > 0 && !row.dontForceEffect) ? ofRow : suggested;
    }

    void TraceDamage(MTDamageVo damage, string before) => BattleLog.Info(
        $"属性变化Verbose. <color=#d64ff4>受伤</color> 【{GetSMID()}({GetName()})】受伤前 属性({before}) 受伤属性后({StatsText}) "
        + string.Concat(damage.pStatActionList.Select(action => $"\n{action.pStatType}, {action.pDamageType}, {action.pStatVal}")));
}
