namespace Yunfan.Game;

/// <summary>A lesson of battles, and whether the player has had it.</summary>
public sealed class MTGuideVo(MTGuideConfigVo config)
{
    bool _bPlayed;

    /// <summary>He has never been through it.</summary>
    public bool pVirgin = true;

    public MTGuideConfigVo pConfig => config;
    public int pID => config.pBasicInfo.pID;
    public int pPriority => config.pBasicInfo.pPriority;

    static MTMgr Battle => MTMgr.Instance;

    public void OnGameStart() => _bPlayed = false;
    public void ResetGuide() => (pVirgin, _bPlayed) = (true, false);
    public void StopGuide() => (pVirgin, _bPlayed) = (false, true);

    /// <summary>Once in a battle, and some only once in a life.</summary>
    public bool IsCanGuide() => !_bPlayed && (pVirgin || !config.pBasicInfo.pJustOnce);

    public bool CheckCondition(MTGuideGameCtx context)
    {
        context.SetElementCheckPos(default, E_DragDirection.None);
        bool isMet = false;
        foreach (var condition in config.pConditionList.Where(condition => condition.pCheckType != E_GuideConditionCheckType.none))
        {
            bool holds = condition.CheckCondition(context);
            if (!holds && condition.pCheckType == E_GuideConditionCheckType.must) return false;
            isMet |= holds;
        }
        if (!isMet || !GetElementTarget(out var cell, out var direction) || Battle.MTMatchIsMTDragCheck(true, cell, direction)) return isMet;
        BattleLog.Warn("引导； 指定的位置【{0}】拖拽【{1}】不构成三消，请检查 引导【{2}】的指引 或 副本【{3}】的棋盘配置",
            cell, direction, pID, Battle.pDungeonID);
        return false;
    }

    // ---- What it points at ----

    public bool IsElementTargetForce() => config.pTargetElementInfo is { pEnable: true, pForce: true };

    public bool GetElementTarget(out CellPos cell, out E_DragDirection direction)
    {
        var (target, found) = (config.pTargetElementInfo, Battle.pGuideGameCtx);
        (cell, direction) = target.pDir >= 0 ? (new(target.pPos.x, target.pPos.y), target.pDir) : (found.pElementCheckPos, found.pElementCheckDir);
        return target.pEnable && direction >= 0;
    }

    /// <summary>Null when there is none.</summary>
    public Node GetHeroTarget()
    {
        var target = config.pTargetHeroInfo;
        MTGuideMgr.Note($"三消引导 勇士使用技能 guideId={pID} personId={target.pSpecificPersonID}");
        return target.pEnable && RagingHero(target.pSpecificPersonID, target.pForce) is { Alive: true } hero ? hero._tsfReadyArea : null;
    }

    /// <summary>Below 1 the id stands for any hero.</summary>
    public static MTHeroItem RagingHero(int personID, bool force) =>
        personID < 1 ? Battle.pHeroMgr.GetFirstHeroFullRage() : Battle.pHeroMgr.GetSpecificPersonIDFullRage(personID, force);

    /// <summary>Null when there is none.</summary>
    public Node GetUITarget() => config.pTargetUIInfo switch
    {
        { pEnable: false } => null,
        { pSearchUIByName: true, pName: var name } => UIManager.Instance.GetUIPage<MatchThreeUI>()?.GetUITargetByName(name),
        { pName: "monsterAtkIndicator" } => Battle.pBattleMgr.GetMonsterList().MinBy(monster => monster.GetAttackRemainTurn())?.GetAtkIndicator(),
        { pName: "monsterRage" } => Battle.pBattleMgr.GetFirstValidMonsterItem()?._objRageBars,
        { pName: "monsterFeetHalo" } => Battle.pBattleMgr.GetFirstValidMonsterItem()?.GetHintFeetHalo(),
        { pName: "edgeUI" } => Battle.GetTsfUIElementEdgePanel(),
        _ => null,
    };
}

/// <summary>What the lessons know of the battle that runs.</summary>
public sealed class MTGuideGameCtx
{
    public int pChapter { get; private set; }
    public int pFloor { get; private set; }

    /// <summary>The move that the last condition has found.</summary>
    public CellPos pElementCheckPos { get; private set; }
    public E_DragDirection pElementCheckDir { get; private set; } = E_DragDirection.None;

    public void SetChapter(int chapter, int floor) => (pChapter, pFloor) = (chapter, floor);

    /// <summary>Says whether it is a move.</summary>
    public bool SetElementCheckPos(CellPos cell, E_DragDirection direction)
    {
        (pElementCheckPos, pElementCheckDir) = (cell, direction);
        return direction != E_DragDirection.None;
    }
}
