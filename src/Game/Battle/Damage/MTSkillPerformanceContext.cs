namespace Yunfan.Game;

/// <summary>How a bundle is shown when its turn comes: as a magic, a bullet, a change of buffs, a protect move or a sync of stats.</summary>
public abstract class MTSkillPerformanceContext
{
    /// <summary>Takes the bundle over: the performance releases it, now or when it has been shown.</summary>
    internal abstract void Perform(MTDamageBundleVo bundle);
}

/// <summary>One unit steps in front of another and takes the hit. The bundle holds the protector's damage.</summary>
public sealed class MTProtectContext(int smID, int protectSMID, MTDamageBundleVo dmgBundle) : MTSkillPerformanceContext
{
    public int pSMID => smID;
    public int pProtectSMID => protectSMID;
    public MTDamageBundleVo pDmgBundle => dmgBundle;

    internal override void Perform(MTDamageBundleVo bundle)
    {
        var protector = MTMgr.Instance.GetEntityBySMID(smID);
        if (protector) protector.PushProtectContext(this);
        else bundle.Release();
    }
}
