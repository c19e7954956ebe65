namespace Yunfan.Game;

// A protector takes a hit for another unit: a copy of its card stands in front of that unit for a moment, and its own card is hidden meanwhile.
public abstract partial class MTBasicFightItem
{
    readonly Queue<MTProtectContext> _willProtectContextQueue = [];
    readonly List<(MTBasicFightItem Copy, float RemoveTime)> _copyEntityRemoveTimeList = [];

    public bool IsCopyEmpty() => _copyEntityRemoveTimeList.Count == 0;

    public void PushProtectContext(MTProtectContext protectCtx) => _willProtectContextQueue.Enqueue(protectCtx);

    /// <summary>A card with the same stats that no manager lists.</summary>
    protected abstract MTBasicFightItem CopySelf();

    void TickProtect(float deltaTime, float time)
    {
        if (_willProtectContextQueue.TryDequeue(out var job)) ProtectOther(job, time);
        for (int i = _copyEntityRemoveTimeList.Count - 1; i >= 0; i--)
        {
            var (copy, removeTime) = _copyEntityRemoveTimeList[i];
            copy.OnTick(deltaTime, time);
            if (time < removeTime) continue;
            _copyEntityRemoveTimeList.RemoveAt(i);
            copy.Release();
            if (IsCopyEmpty()) SetEnable(true);
        }
    }

    void ProtectOther(MTProtectContext job, float time)
    {
        var protectedUnit = MTMgr.Instance.GetEntityBySMID(job.pProtectSMID);
        var place = protectedUnit ? protectedUnit.GetProtectBindPos() : Node.Position;
        BattleEffects.PlayAt(Basic.pSkillSPProtectInfo.pBeginEffectID, place);
        DoDamage(new(job.pDmgBundle.GetFirstDamgeVoBySMID(GetSMID(), "援护"), 0, protectedUnit ? place : null));
        job.pDmgBundle.Release();
        if (!protectedUnit || CopySelf() is not { Alive: true } copy) return;

        // The copy is only a picture: it must not die in the protector's name.
        copy.pHasDied = true;
        copy.Node.Position = place;
        copy.SetMainSortingOrder(GetBasicSortingOrder() + Orders.GetProtectByEntityType(pEntityType));
        copy.DoAnim(E_RoleAnimID.hit);
        _copyEntityRemoveTimeList.Add((copy, time + Basic.pSkillSPProtectInfo.pStayTime));
        SetEnable(false);
    }

    void ClearProtect()
    {
        while (_willProtectContextQueue.TryDequeue(out var job)) job.pDmgBundle.Release();
        foreach (var (copy, _) in _copyEntityRemoveTimeList) copy.Release();
        _copyEntityRemoveTimeList.Clear();
    }
}
