namespace Yunfan.Game;

/// <summary>Shows a bundle as a magic. Link lines start at the begin cell when there is one, else at the caster.</summary>
public sealed class MTMagicContext(int magicID, int selfSMID, bool isHeroMagic, CellPos? beginGridPos, MTDamageBundleVo mainDmgBundle)
    : MTSkillPerformanceContext
{
    public int pMagicID => magicID;
    /// <summary>0 for a magic without a caster.</summary>
    public int pSelfSMID => selfSMID;
    public bool pIsHeroMagic => isHeroMagic;
    public CellPos? pBeginGridPos => beginGridPos;
    /// <summary>Null for a magic that is only to be seen.</summary>
    public MTDamageBundleVo pMainDmgBundle => mainDmgBundle;

    internal override void Perform(MTDamageBundleVo bundle) => MTMgr.Instance.pMagicMgr.CreateMagic(this);
}

/// <summary>The magics that are being shown.</summary>
public sealed class MTMagicMgr
{
    readonly List<MTMagicVo> _magicList = [];

    public int pActiveCount => _magicList.Count;

    /// <summary>Starts the magic. Without a config there is none, and its damage lands at once.</summary>
    public MTMagicVo CreateMagic(MTMagicContext magicCtx)
    {
        if (BattleLog.IsOn(E_SystemID.MatchThree_AboutCreate)) Trace(magicCtx);
        magicCtx.pMainDmgBundle?.SetSkillPerformanceContext(null);
        if (MTMagicConfig.Instance.GetMagicConfigVoByID(magicCtx.pMagicID) is not { } config)
        {
            MTDamageMgr.Instance.DoDamageSkillPerformance(magicCtx.pMainDmgBundle);
            return null;
        }
        var magic = new MTMagicVo(config, magicCtx);
        _magicList.Add(magic);
        magic.Play();
        return magic;
    }

    /// <summary>A magic that starts meanwhile gets its first tick in the next frame.</summary>
    public void Tick(float deltaTime)
    {
        for (int i = 0, count = _magicList.Count; i < count && i < _magicList.Count; i++) _magicList[i].Tick(deltaTime);
        _magicList.RemoveAll(static magic => !magic.pActive);
    }

    public void GameEnd() => Clear();

    public void Clear()
    {
        MTMagicVo[] running = [.. _magicList];
        _magicList.Clear();
        foreach (var magic in running) magic.End();
    }

    static void Trace(MTMagicContext magic)
    {
        string name = MTMagicConfig.Instance.GetMagicNameByID(magic.pMagicID), caster = MTMgr.Instance.GetEntityNameBySMID(magic.pSelfSMID, "");
        BattleEffects.TraceCreated("47EFFF", "创建魔法",
            $"魔法ID：{magic.pMagicID} ( {name} ), 施法者smID: {magic.pSelfSMID} ( {caster} ): 目标：{magic.pMainDmgBundle?.GetDebugInfo()}");
    }
}
