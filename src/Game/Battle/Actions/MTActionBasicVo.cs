namespace Yunfan.Game;

/// <summary>
/// One record of the server, or one step that the client adds, as it is shown. It is made and pre-processed when its reply is read,
/// and played when all earlier ones have ended. An action that takes time clears <see cref="_isEnd"/> in <see cref="Play"/>.
/// </summary>
public abstract class MTActionBasicVo
{
    public const float DEFAULT_MAX_ACTION_RUNNING_TIME = 10;

    readonly List<MTActionBasicVo> _subActionList = [];

    protected bool _isEnd = true;

    /// <summary>The next action in the queue is of the same sort.</summary>
    protected bool _nextSame;

    protected MTActionBasicVo(float happenTime = 0) => pHappenTime = happenTime;

    protected MTActionBasicVo(fight_record record)
    {
        (pID, pHappenTime) = (record?.Id ?? 0, record?.HappenTime ?? 0);
        Trace("FullData");
    }

    /// <summary>For most records the server id of the unit that acts.</summary>
    public int pID { get; }

    /// <summary>Its place in the battle's order of events. The server's are whole numbers; the client's stand between them.</summary>
    public float pHappenTime { get; set; }
    public float pCreateTime { get; } = TimeHelper.Instance.GetTime();

    protected static MTMgr Mgr => MTMgr.Instance;

    /// <summary>Applies the record to the server's view of the battle.</summary>
    /// <param name="actionList">All actions of the same reply, earliest first; this one stands at the index.</param>
    public virtual void Preprocess(List<MTActionBasicVo> actionList, int index, MTServerFullDataVo serverData)
    {
        foreach (var sub in _subActionList) sub.Preprocess(actionList, index, serverData);
    }

    public virtual void Play() => Trace("Play");

    public virtual void OnEnd()
    {
        foreach (var sub in _subActionList) sub.OnEnd();
    }

    /// <summary>Lets go of what the action holds, above all its damage ids. It is also called for an action that was never played.</summary>
    public virtual void Release()
    {
        Trace("Release");
        foreach (var sub in _subActionList) sub.Release();
        _subActionList.Clear();
    }

    public virtual bool IsEnd() => _isEnd;
    public virtual void DoEnd() => _isEnd = true;
    public virtual void FastEnd() => _isEnd = true;

    /// <summary>Seconds after which it is ended anyway.</summary>
    public virtual float GetMaxActionRunningTime() => DEFAULT_MAX_ACTION_RUNNING_TIME;

    public virtual bool IsSameAction(MTActionBasicVo other) => false;
    public virtual void SetNextSame(bool nextSame) => _nextSame = nextSame;
    public virtual bool IsMonsterTurn() => false;
    public virtual bool IsMatchThreeTurn() => false;
    public virtual bool IsSelfAction() => true;
    public virtual bool IsSkillTime() => false;
    public virtual string GetTitle() => "";
    public virtual string GetExtendDebugInfo() => "";

    // ---- Actions that play inside this one ----

    public void AddSubAction(MTActionBasicVo action) => _subActionList.Add(action);
    protected void SubActionPlayImpl() => _subActionList.ForEach(static sub => sub.Play());
    protected bool IsSubActionEnd() => _subActionList.TrueForAll(static sub => sub.IsEnd());

    void Trace(string step)
    {
        if (BattleLog.IsOn(E_SystemID.MatchThree_Action))
            BattleLog.Info("ActionVerbose: {0} <{1}>{2}", step, pHappenTime, GetTitle());
    }
}
