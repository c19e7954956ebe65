using System.Numerics;

namespace Yunfan.Game;

/// <summary>What one cleared gem does: its hit when it lands, its side effect when it goes, and the power that flows back from the hit.</summary>
public sealed class MTMatchClearDamageContext
{
    readonly bool isHero;
    readonly MTStoneDataVo stone;
    MTDamageBundleVo _normalDamageBundle, _effectDamageBundle;

    /// <summary>A damage id that stays active until the gem has landed, also when it hits nobody. What follows the gem waits for it.</summary>
    public long pHideDmgVoUUID { get; }

    /// <summary>Whom the gem flies at; 0 when it hits nobody.</summary>
    public int pFirstDstSMID => _normalDamageBundle?.GetFirstTargetSMID() ?? 0;

    static MTMgr Mgr => MTMgr.Instance;

    int ElementID => stone.pCellInfo.pElementID;
    TableMTElement ElementRow => MTConfig.Instance.GetElementConfig(ElementID, true)?.pTableData;

    internal MTMatchClearDamageContext(bool isHero, MTStoneDataVo stone, fight_one_stone_damage data, IEnumerable<(int SMID, long Rage)> rageShares)
    {
        (this.isHero, this.stone) = (isHero, stone);
        _normalDamageBundle = Bundle(data.HitDamage, "宝石消除-消除伤害");
        _effectDamageBundle = Bundle(data.EffectDamage, "宝石消除-Effect");
        pHideDmgVoUUID = MTDamageVo.GetNewUUID(_normalDamageBundle != null ? "宝石消除-隐藏" : "宝石消除-模拟/隐藏");
        foreach (var (smID, rage) in rageShares) SendRage(smID, rage);
    }

    MTDamageBundleVo Bundle(IList<fight_be_damage> hits, string note)
    {
        if (hits.Count == 0) return null;
        var bundle = new MTDamageBundleVo();
        foreach (var hit in hits)
        {
            var damage = bundle.GetFirstDamgeVoBySMID(hit.Id, note);
            damage.SetData(0, ElementID);
            damage.SetDataByDamageNumberList(E_DmgResType.stone, hit.DamageList);
        }
        return bundle;
    }

    void SendRage(int smID, long rage)
    {
        var bundle = new MTDamageBundleVo();
        bundle.GetFirstDamgeVoBySMID(smID, "宝石消除-能量回复").AddStatAction()
            .SetData(E_Stats.rage, rage, E_DmgResType.stone, DamageType.DamageNone, MTStatAction.ShowNothing, MTStatAction.ShowNothing);
        if (ElementRow?.energyGenEffectBulletID is >= 1 and int bulletID) LaunchAfter(pHideDmgVoUUID, bundle, bulletID, isHero);
        else MTDamageMgr.Instance.DoDamageSkillPerformance(bundle);
    }

    /// <summary>Lets a bullet carry the bundle from where a damage id is shown, as soon as it is.</summary>
    internal static void LaunchAfter(long dmgUUID, MTDamageBundleVo bundle, int bulletID, bool isHero)
    {
        bundle.ShowByBullet(bulletID, isHero).SetLauncher_DmgPosMode(dmgUUID);
        MTDamageGate.HoldBehind(dmgUUID, bundle);
    }

    /// <summary>A propeller shoots its side effect at each target. That of any other gem shows on the targets at once.</summary>
    internal void PlayEffectDamage()
    {
        if (_effectDamageBundle is not { } whole) return;
        _effectDamageBundle = null;
        int bulletID = stone.pCellInfo.pSpecialType == E_Stone_Effect.TypeVrille ? ElementRow?.spVrilleBulletID ?? 0 : 0;
        foreach (var bundle in whole.GetSplitStatsChangeBundle())
        {
            if (bulletID >= 1 && Mgr.GetEntityBySMID(bundle.GetFirstTargetSMID()) is not null)
                bundle.ShowByBullet(bulletID, isHero).SetLauncher_GridMode(isHero, stone.pPos);
            MTDamageMgr.Instance.DoDamageSkillPerformance(bundle);
        }
        whole.Release();
    }

    /// <summary>The gem has landed here.</summary>
    internal void Hit(Vector3 place)
    {
        foreach (var damage in _normalDamageBundle?.pDmgList ?? [])
        {
            MTDamageMgr.Instance.AddRecordDmgPos(damage.pUUID, place);
            if (Mgr.GetEntityBySMID(damage.pDstSMID) is not { } target) continue;
            CountHitOnBuffs(target);
            target.DoAnim(E_RoleAnimID.hit);
            target.DoDamage(new(damage));
        }
        MTDamageMgr.Instance.AddRecordDmgPos(pHideDmgVoUUID, place);
        Release();
    }

    void CountHitOnBuffs(MTBasicFightItem target)
    {
        if (!target.IsBuffSpecialEffect(E_BuffSpecialEffect.hittedByElementAddStack_COLOR_BEGIN + ElementID - 1)) return;
        foreach (var buff in target.GetEntityVo().GetBuffs()) buff.TryAddStackByElementHitted(ElementID, 1);
    }

    /// <param name="note">Tells the damage trace why the hidden id ends.</param>
    public void Release(string note = "宝石飞行命中")
    {
        _normalDamageBundle?.Release();
        _effectDamageBundle?.Release();
        _normalDamageBundle = _effectDamageBundle = null;
        MTDamageMgr.Instance.RemoveRecordDamageUUID(pHideDmgVoUUID, note);
    }
}
