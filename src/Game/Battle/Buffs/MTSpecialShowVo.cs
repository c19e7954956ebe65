namespace Yunfan.Game;

public sealed class MTSpecialShowConfigVo(TableMTBSpecialShow row)
{
    public int pID => row.id;
    public E_SPShowTriggerType pTriggerType => (E_SPShowTriggerType)row.triggerType;
    /// <summary>It speaks at the end of an event, not at its start.</summary>
    public bool pAfterEffectTrigger => row.afterEffectTrigger;
    /// <summary>Of several events in a row it speaks only on the last.</summary>
    public bool pAutoCombine => row.autoCombine;
    public bool pSameIDAutoReplace => row.sameIDAutoReplace;
    public int pMaxTriggerTimes => row.maxTriggerTimes;
    public E_SPShowClearType pClearType => (E_SPShowClearType)row.clearType;
    public string pPopMsg => row.popMsg;
    public float pPopMsgDurTime => row.popMsgDurTime;
    public string pMiddleMsg => row.middleMsg;
    public int pPopStoryID => row.popStoryID;

    public int pTriggerRefreshActionParam_monsterID { get; } = StrParser.ParseDecIntEx(row.triggerParam, 0);
    public HashSet<int> pTriggerTurnActionParam_turnSet { get; } = [.. ListText.Ints(row.triggerParam)];
    public int pClearPassiveSkillTriggeredParam_buffEffectID { get; } = StrParser.ParseDecIntEx(row.clearParam, 0);
}

/// <summary>One special show, bound to a buff and its unit.</summary>
public sealed class MTSpecialShowVo(MTBuffVo buff, MTSpecialShowConfigVo config)
{
    static readonly System.Numerics.Vector4 MiddleMsgRect = new(0, 0, 570, 150);

    long _popMsgUUID;

    public int pBindBuffID => buff.pBuffID;
    public int pBindMTEnitySMID => buff.pSelfSMID;

    /// <summary>It speaks of the buff's end, and its bubble stays for its time although the buff has gone.</summary>
    public bool IsLastWord => config is { pTriggerType: E_SPShowTriggerType.whenRemove, pPopMsgDurTime: > 0 };

    public int GetShowID() => config.pID;
    public bool IsSameIDAutoReplace() => config.pSameIDAutoReplace;

    /// <summary>True when the show has spoken. One whose buff went with its unit's death stays silent.</summary>
    public bool TryTriggerAndEffect(MTSpecialShowTriggerContext context)
    {
        if (!buff.pActive || context.pTriggerType != config.pTriggerType || (context.pNextSame && config.pAutoCombine)) return false;
        if (!CheckTiming(context.pEffectTriggerTiming, config.pAfterEffectTrigger) || !Concerns(context)) return false;
        var overlay = MTMgr.Instance.pUIMiscCtrl;
        if (!string.IsNullOrEmpty(config.pPopMsg) && MTMgr.Instance.GetEntityBySMID(pBindMTEnitySMID) is MTMonsterItem { Alive: true } monster)
        {
            bool toTheRight = monster.GetExpectMsgPopPoint(out var worldPos);
            _popMsgUUID = overlay.PlayPopMsg(pBindMTEnitySMID, toTheRight, worldPos, ParseMsgString(config.pPopMsg), config.pPopMsgDurTime);
        }
        if (!string.IsNullOrEmpty(config.pMiddleMsg)) overlay.SetHintText(true, MiddleMsgRect, ParseMsgString(config.pMiddleMsg));
        if (config.pPopStoryID > 0) EventManager.TriggerEvent(EventName.EVENT_STORY_SHOW, config.pPopStoryID);
        return true;
    }

    public static bool CheckTiming(E_SPShowTriggerTiming timing, bool afterEffectTrigger) =>
        timing == E_SPShowTriggerTiming.all || (timing == E_SPShowTriggerTiming.after) == afterEffectTrigger;

    bool Concerns(MTSpecialShowTriggerContext context) => context.pTriggerType switch
    {
        E_SPShowTriggerType.hitted or E_SPShowTriggerType.summonAction => context.pSelfSMID == pBindMTEnitySMID,
        E_SPShowTriggerType.whenAdd or E_SPShowTriggerType.whenRemove => context.pSelfSMID == pBindMTEnitySMID && context.pBuffID == pBindBuffID,
        E_SPShowTriggerType.refreshAction => context.pMonsterID == config.pTriggerRefreshActionParam_monsterID,
        E_SPShowTriggerType.turnAction when config.pTriggerTurnActionParam_turnSet is { Count: > 0 } turns => turns.Contains(buff.GetRemainTurn()),
        _ => true,
    };

    /// <summary>{0} is the buff's remaining turns, {1} the unit's name, {2} the name of its colour.</summary>
    public string ParseMsgString(string formatStr)
    {
        var unit = MTMgr.Instance.GetEntityBySMID(pBindMTEnitySMID);
        string color = unit && unit.GetElementID() > 0 ? WordConfig.GetText($"MTElementName{unit.GetElementID()}") : "";
        try { return string.Format(formatStr, buff.GetRemainTurn(), unit ? unit.GetName() : "", color); }
        catch (FormatException)
        {
            BattleLog.Error($"MTBSpecialShow.xlsx 三消特殊展示表，{config.pID}, 信息配置异常");
            return formatStr;
        }
    }

    public void TryStop(MTSpecialShowClearContext context)
    {
        if (config.pClearType == E_SPShowClearType.none || context.pClearType != config.pClearType || context.pSelfSMID != pBindMTEnitySMID) return;
        bool isItsEffect = context.pBuffEffectID == config.pClearPassiveSkillTriggeredParam_buffEffectID;
        if (isItsEffect || context.pClearType == E_SPShowClearType.changeColor) Stop();
    }

    /// <summary>Closes its bubble; the show may speak again.</summary>
    public void Stop()
    {
        if (_popMsgUUID > 0) MTMgr.Instance.pUIMiscCtrl.ClosePopMsg(pBindMTEnitySMID, _popMsgUUID);
        _popMsgUUID = 0;
    }
}
