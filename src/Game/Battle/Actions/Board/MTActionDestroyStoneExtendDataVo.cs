namespace Yunfan.Game;

/// <summary>The damage of a draining skill that flies out of the gems it clears: the first target's from the first gem, and so on.</summary>
public sealed class MTActionDestroyStoneExtendDataVo
{
    readonly Queue<MTDamageBundleVo> bundles = [];

    public int pExtendDmgBulletID { get; private set; }

    /// <summary>Takes all hits out of the skill's record. False when there is nothing to take, or nothing to carry it.</summary>
    public bool TryParseSkillDamageSuckHP(int bulletID, fight_skill_damage_record skill, fight_destory_stone cleared)
    {
        if (bulletID <= 0 || skill == null || cleared is not { DestroyStones.Count: > 0 }) return false;
        Release();
        pExtendDmgBulletID = bulletID;
        foreach (var hits in skill.SkillDamage.SelectMany(section => section.HitDamage).GroupBy(hit => hit.Id))
        {
            var bundle = new MTDamageBundleVo();
            var damage = bundle.GetFirstDamgeVoBySMID(hits.Key, "技能消珠-技能伤害-附着在宝石上");
            foreach (var hit in hits) damage.SetDataByDamageNumberList(E_DmgResType.skill, hit.DamageList);
            bundles.Enqueue(bundle);
        }
        skill.SkillDamage.Clear();
        return bundles.Count > 0;
    }

    /// <summary>The next target's damage flies from where this damage id is shown, once it is.</summary>
    internal void LaunchNextFrom(long dmgUUID, bool bSelfTurn)
    {
        if (bundles.TryDequeue(out var bundle)) MTMatchClearDamageContext.LaunchAfter(dmgUUID, bundle, pExtendDmgBulletID, bSelfTurn);
    }

    public void Release()
    {
        while (bundles.TryDequeue(out var bundle)) bundle.Release();
    }
}
