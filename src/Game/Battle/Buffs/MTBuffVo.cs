using System.Text;

namespace Yunfan.Game;

/// <summary>
/// One buff on a unit or on the board. It counts its turns only to show them: it leaves when the server says so, or with its unit.
/// Buffs of the server view's store are never played and stay inactive.
/// </summary>
public sealed class MTBuffVo(MTAllBuffDataVo store)
{
    long _stayEffectUUID;
    int _lastTriggeredTurn = -1, _givenTurns;
    bool _needPlayIn, _needPlayStackUp;
    MTMagicVo _getMagic, _triggerMagic;

    public bool pActive { get; private set; }
    public MTBuffConfigVo pConfig { get; private set; }
    public int pBuffID { get; private set; }
    /// <summary>Drawn anew whenever the server sets the buff, so it is greater than all that were drawn before.</summary>
    public long pUUID { get; private set; }
    /// <summary>For a board buff, the unit that the server's record names.</summary>
    public int pSelfSMID { get; private set; }
    public E_EntityType pEntityType { get; private set; }
    public bool pBoardBuff { get; private set; }
    public bool pEternal { get; private set; }
    /// <summary>The value of its turn counter at which it ends.</summary>
    public int pEndTurn { get; private set; }
    public int pBuffCount { get; private set; }

    public bool pMagicActive => _getMagic is { pActive: true } || _triggerMagic is { pActive: true };
    public bool pStayEffectShown => ZOEffectMgr.Instance.IsEffectRunning(_stayEffectUUID);
    public bool pIsDebuff => Row.buffType != (int)E_BuffType.buff;

    TableMTBuff Row => pConfig.pTableData;

    /// <summary>The turns of its side. One that counts at the start of a turn keeps its number while the other side moves.</summary>
    int CountedTurns(MTTurns turns) => turns.Of(pEntityType) - (Row.buffTickOnTurnStart > 0 && !turns.IsTurnOf(pEntityType) ? 1 : 0);

    /// <summary>The buff id must have a config.</summary>
    public void SetData(MTBuffContext context)
    {
        (_needPlayIn, _needPlayStackUp) = (!pActive, pActive);
        (pBuffID, pSelfSMID, pEntityType, pBoardBuff) = (context.pBuffID, context.pSelfSMID, context.pEntityType, context.pIsBoardBuff);
        (pEternal, pBuffCount, pUUID) = (context.pEternal, context.pBuffCount, MTMgr.Instance.GetNewUUID());
        pConfig = MTBuffConfig.Instance.GetBuffConfig(pBuffID);
        _givenTurns = context.pRemainTurn;
        pEndTurn = CountedTurns(context.pSince ?? MTMgr.Instance.pTurns) + _givenTurns;
    }

    public void ReloadConfig() => pConfig = MTBuffConfig.Instance.GetBuffConfig(pBuffID) ?? pConfig;

    /// <summary>Takes the buff out of its store. True when that changed the effects on gems.</summary>
    public bool Release()
    {
        if (BattleLog.IsOn(E_SystemID.MatchThree_Skill))
            BattleLog.Info($"技能Verbose. 移除buff成功：buffID: {pBuffID}, 目标: {pSelfSMID}, 层数: {pBuffCount}");
        pActive = false;
        SetStayEffectShow(false);
        return store.RemoveBuff(this);
    }

    // ---- The show ----

    /// <summary>After every creation and refresh.</summary>
    public void Play()
    {
        (pActive, _lastTriggeredTurn) = (true, -1);
        _getMagic = Row.getBuffMagicID > 0 ? PlayMagic(Row.getBuffMagicID, BundleOnOwnUnit()) : null;
        SetStayEffectShow(false);
        SetStayEffectShow(true);
    }

    /// <summary>A magic finds its targets in its bundle. This one changes nothing, so it shows no number.</summary>
    MTDamageBundleVo BundleOnOwnUnit()
    {
        var bundle = new MTDamageBundleVo();
        bundle.GetFirstDamgeVoBySMID(pSelfSMID, "添加buff-效果").SetData(pSelfSMID, 0);
        return bundle;
    }

    MTMagicVo PlayMagic(int magicID, MTDamageBundleVo bundle) =>
        MTMgr.Instance.pMagicMgr.CreateMagic(new(magicID, pSelfSMID, pEntityType == E_EntityType.hero, null, bundle));

    public void SetStayEffectShow(bool show)
    {
        if (!show) BattleEffects.Stop(ref _stayEffectUUID);
        else if (_stayEffectUUID == 0 && MTMgr.Instance.GetEntityBySMID(pSelfSMID) is { Alive: true } unit)
            _stayEffectUUID = BattleEffects.PlayOn(Row.stayEffectID, unit.Node);
    }

    /// <summary>True when a magic was started, which then owns the bundle.</summary>
    public bool TriggerBuffEffect(int turn, MTDamageBundleVo bundle)
    {
        _lastTriggeredTurn = turn;
        _triggerMagic = Row.triggerMagicID > 0 ? PlayMagic(Row.triggerMagicID, bundle) : null;
        return Row.triggerMagicID > 0;
    }

    public void OnTurnEnd(int turn)
    {
        if (turn != _lastTriggeredTurn) TriggerBuffEffect(turn, null);
    }

    /// <summary>The clip that its icon still has to play, once; null when there is none.</summary>
    public string TakeIconClip()
    {
        string clip = _needPlayIn ? "mtBuffTinyItemIn" : _needPlayStackUp ? "mtBuffTinyItemStackUp" : null;
        _needPlayIn = _needPlayStackUp = false;
        return clip;
    }

    // ---- Turns and stacks ----

    public int GetRemainTurn() => Math.Max(Row.turnOffset + Math.Min(pEndTurn - CountedTurns(MTMgr.Instance.pTurns), _givenTurns), 0);

    public void BuffRemoveDurationOneTurn()
    {
        if (pEndTurn >= 0) pEndTurn--;
    }

    /// <summary>True when the buff counts gems of this colour.</summary>
    public bool TryAddStackByElementAttack(int elementID, int count)
    {
        bool isCounted = pConfig.IsDestroyElementAddStack(elementID);
        if (isCounted) AddStacks(count);
        return isCounted;
    }

    public void TryAddStackByElementHitted(int elementID, int count)
    {
        if (elementID > 0 && IsSpecialEffect(E_BuffSpecialEffect.hittedByElementAddStack_COLOR_BEGIN + (elementID - 1))) AddStacks(count);
    }

    void AddStacks(int count)
    {
        pBuffCount += count;
        _needPlayStackUp = true;
    }

    // ---- What it does ----

    public bool IsHasSpecialEffect() => pConfig.pIsHasSpecialEffect;
    public bool IsSpecialEffect(E_BuffSpecialEffect effect) => Row.GetspecialEffect((int)effect) > 0;
    public string GetSkillCastBanningReason() => GetName() is { Length: > 0 } name ? name : WordConfig.GetText("MTSkillBanningDefaultReason");

    /// <summary>The side test of skills' ranges: the player counts every board buff, the enemy every unit buff.</summary>
    public bool IsOfSide(bool isHero) => pBoardBuff == isHero || pEntityType == (isHero ? E_EntityType.hero : E_EntityType.enemy);

    // ---- Where it is listed ----

    /// <param name="side">Only buffs of this side, unless it is anyType.</param>
    /// <param name="real">List it where it really lies, even when its config hides it or shows it elsewhere.</param>
    /// <param name="toUnit">The list is a unit's, not the board's.</param>
    /// <param name="smID">Only buffs of this unit, when above 0.</param>
    public bool IsCanShow(E_EntityType side, bool real, bool toUnit, int smID)
    {
        if (!pActive || (side != E_EntityType.anyType && side != pEntityType) || (smID > 0 && smID != pSelfSMID)) return false;
        if (real) return toUnit != pBoardBuff;
        if (!Row.isShow || (Row.removeBuffWhenTurnZero > 0 && !pEternal && GetRemainTurn() < 1)) return false;
        bool showsOnUnit = pBoardBuff
            ? pConfig.pDisplayMode == E_BuffDisplayMode.showOnPeron
            : pConfig.pDisplayMode is not (E_BuffDisplayMode.showOnBoard_notCombine or E_BuffDisplayMode.showOnBoard_combine);
        return toUnit == showsOnUnit;
    }

    public bool IsCanAddByBoardStack(HashSet<int> listedIDs) =>
        pConfig.pDisplayMode != E_BuffDisplayMode.showOnBoard_combine || !listedIDs.Contains(pBuffID);

    // ---- Words ----

    public string GetName() => Row.name ?? "";

    /// <summary>{0} in the description is what is left of the unit's shield.</summary>
    public string GetDesc()
    {
        string desc = StrParser.Unescape(Row.desc);
        var unit = MTMgr.Instance.GetEntityBySMID(pSelfSMID);
        try { return string.Format(desc, unit ? unit.GetAbsorbShield() : 0); }
        catch (FormatException e)
        {
            BattleLog.Error($"buff【{pBuffID}】描述解析异常: {e.Message}");
            return desc;
        }
    }

    public void GetDebugInfo(StringBuilder text) => text?.Append(
        $"(<color=#FAA755>{pBuffID} {GetName()}</color>, <color=#F58F98>{GetRemainTurn()}</color>, "
        + $"<color=#FAB27B>{pBuffCount}</color>): {GetDesc()}");
}
