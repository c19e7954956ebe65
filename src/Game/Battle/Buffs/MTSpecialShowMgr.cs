namespace Yunfan.Game;

/// <summary>Something that happened in the battle, on which special shows may speak.</summary>
/// <param name="pNextSame">Another event of the same kind follows at once.</param>
public readonly record struct MTSpecialShowTriggerContext(E_SPShowTriggerType pTriggerType, E_SPShowTriggerTiming pEffectTriggerTiming,
    bool pNextSame, int pSelfSMID = 0, int pBuffID = 0, int pMonsterID = 0);

/// <summary>Something that happened in the battle, on which special shows may fall silent.</summary>
public readonly record struct MTSpecialShowClearContext(E_SPShowClearType pClearType, int pSelfSMID, int pBuffEffectID = 0);

/// <summary>The little stories of a battle. A show comes with a buff, and lets its unit speak on certain events until the buff goes.</summary>
public sealed class MTSpecialShowMgr
{
    readonly List<MTSpecialShowVo> _runningShowVoList = [];

    public void GameCreate() => Clear();
    public void GameEnd() => Clear();

    public void Clear()
    {
        foreach (var show in _runningShowVoList) show.Stop();
        _runningShowVoList.Clear();
    }

    public void TryAddSPShowByBuff(MTBuffVo buffVo)
    {
        foreach (int showID in buffVo?.pConfig.GetSPShowIDList() ?? [])
            if (MTConfig.Instance.GetSPShowConfigVo(showID) is { } config) _runningShowVoList.Add(new(buffVo, config));
    }

    public void RemoveSPShowByBuff(int smID, int buffID)
    {
        foreach (var show in _runningShowVoList.FindAll(show => show.pBindMTEnitySMID == smID && show.pBindBuffID == buffID))
        {
            if (!show.IsLastWord) show.Stop();
            _runningShowVoList.Remove(show);
        }
    }

    public void TryTriggerSPShow(MTSpecialShowTriggerContext context)
    {
        foreach (var show in _runningShowVoList)
        {
            if (!show.TryTriggerAndEffect(context) || !show.IsSameIDAutoReplace()) continue;
            foreach (var other in _runningShowVoList)
                if (other != show && other.GetShowID() == show.GetShowID()) other.Stop();
        }
    }

    public void TryClearSPShow(MTSpecialShowClearContext context)
    {
        foreach (var show in _runningShowVoList) show.TryStop(context);
    }
}
