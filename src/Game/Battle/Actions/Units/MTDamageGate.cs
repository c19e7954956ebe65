namespace Yunfan.Game;

/// <summary>
/// Holds an action's damages back from the moment its record is read until the action plays. Whoever makes one must open it, at the latest
/// when the action is released. The log calls it by one label when it begins to hold, and by another when it opens.
/// </summary>
sealed class MTDamageGate(string holdLabel, string openLabel)
{
    public long pUUID { get; } = MTDamageVo.GetNewUUID(holdLabel);

    static MTDamageMgr Damages => MTDamageMgr.Instance;

    /// <summary>A second call does nothing.</summary>
    public void Open()
    {
        if (Damages.IsDmgActive(pUUID)) Damages.RemoveRecordDamageUUID(pUUID, openLabel);
    }

    public void Hold(MTDamageBundleVo bundle) => HoldBehind(pUUID, bundle);

    /// <summary>The bundle follows what its target still has to show, and waits for the gate only when there is nothing.</summary>
    public void HoldInTurn(MTDamageBundleVo bundle)
    {
        if (!Damages.AddDelayDmgBundleAuto(bundle)) Hold(bundle);
    }

    /// <summary>Behind a damage that is over the bundle plays at once: a dropped one would block its target for good.</summary>
    public static void HoldBehind(long uuid, MTDamageBundleVo bundle)
    {
        if (!Damages.AddDelayDmgBundleSpecifcPreDmgUUID(bundle, uuid)) Damages.DoDamageSkillPerformance(bundle);
    }
}

/// <summary>A place among the damages of a unit. It comes when those before it are shown, and those behind it wait until it is left.</summary>
sealed class MTPlaceInTurn : MTSkillPerformanceContext
{
    readonly MTDamageBundleVo _bundle = new();

    public bool pHasCome { get; private set; }

    public MTPlaceInTurn(int smID, string label)
    {
        _bundle.GetFirstDamgeVoBySMID(smID, label);
        _bundle.SetSkillPerformanceContext(this);
        pHasCome = !MTDamageMgr.Instance.AddDelayDmgBundleAuto(_bundle);
    }

    internal override void Perform(MTDamageBundleVo bundle) => pHasCome = true;

    public void Leave() => _bundle.Release();
}

static class MTDamageBundles
{
    /// <summary>Adds the server's numbers for a target to a bundle.</summary>
    /// <param name="source">The unit that deals them; 0 for none.</param>
    public static MTDamageVo AddHit(this MTDamageBundleVo bundle, int target, IList<damage_number> numbers, E_DmgResType kind, int source,
        MTServerFullDataVo server, string label)
    {
        var damage = bundle.GetFirstDamgeVoBySMID(target, label);
        damage.SetData(source, server.GetElementIDBySMID(source));
        damage.SetDataByDamageNumberList(kind, numbers);
        return damage;
    }

    /// <summary>Lets a magic show the bundle; an id below 1 changes nothing.</summary>
    public static void ShowByMagic(this MTDamageBundleVo bundle, int magicID, int caster, bool isHero, CellPos? beginCell = null)
    {
        if (magicID > 0) bundle.SetSkillPerformanceContext(new MTMagicContext(magicID, caster, isHero, beginCell, bundle));
    }

    /// <summary>Lets a bullet show the bundle. The caller says where it starts.</summary>
    public static MTBulletContext ShowByBullet(this MTDamageBundleVo bundle, int bulletID, bool isHero)
    {
        var bullet = new MTBulletContext(bulletID, isHero, bundle, BattleEffects.SkillOrder);
        bundle.SetSkillPerformanceContext(bullet);
        return bullet;
    }
}
