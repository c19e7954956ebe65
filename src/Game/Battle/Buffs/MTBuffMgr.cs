using System.Numerics;

namespace Yunfan.Game;

/// <summary>The buffs that are on screen.</summary>
public sealed class MTBuffMgr
{
    readonly MTAllBuffDataVo _store = new();
    readonly Dictionary<int, MTBuffItem> _boardBuffItemDic = [];

    public IReadOnlyList<MTBuffVo> pAllBuffs => _store.pAllBuffs;

    public void GameEnd() => RemoveAllBuff();

    public void RemoveAllBuff()
    {
        _store.Clear();
        _boardBuffItemDic.Clear();
    }

    public void ReloadConfig()
    {
        foreach (var buff in pAllBuffs) buff.ReloadConfig();
    }

    // ---- Coming and going ----

    /// <summary>Creates the buff, or gives the one that is there the context's stacks and turns. Null for an id without config.</summary>
    public MTBuffVo CreateBuff(MTBuffContext context, out bool isNew)
    {
        var buff = _store.GetBuffVo(context.pIsBoardBuff, context.pSelfSMID, context.pBuffID);
        isNew = buff == null;
        if (MTBuffConfig.Instance.GetBuffConfig(context.pBuffID) == null)
        {
            BattleLog.Warn($"未找到 buff【{context.pBuffID}】");
            return buff;
        }
        buff ??= new(_store);
        buff.SetData(context);
        if (_store.AddBuff(buff)) MTMgr.Instance.MTMatchCellUpdateUI();
        buff.Play();
        if (BattleLog.IsOn(E_SystemID.MatchThree_Skill))
            BattleLog.Info($"技能Verbose. 添加buff成功：buffID: {context.pBuffID}, 目标: {context.pSelfSMID}, 层数: {context.pBuffCount}");
        return buff;
    }

    /// <summary>Gives the buff that was removed, or null.</summary>
    public MTBuffVo RemoveBuff(bool boardBuff, int smID, int buffID)
    {
        var buff = _store.GetBuffVo(boardBuff, smID, buffID);
        if (buff != null && buff.Release()) MTMgr.Instance.MTMatchCellUpdateUI();
        return buff;
    }

    /// <summary>Redraws the unit's card and the board's row after a change of buffs.</summary>
    internal static void RefreshIcons(int smID)
    {
        var unit = MTMgr.Instance.GetEntityBySMID(smID);
        if (unit) unit.UpdateUI();
        EventManager.TriggerEvent(EventName.EVENT_MT_BOARD_BUFF_LIST_UPDATE);
    }

    // ---- Turns and stacks ----

    /// <summary>Fires the buffs of the side whose turn has ended, each once for a turn.</summary>
    public void OnTurnEnd(E_EntityType side, int heroTurn, int enemyTurn)
    {
        foreach (var buff in pAllBuffs.ToArray())
            if (side == E_EntityType.anyType || buff.pEntityType == side)
                buff.OnTurnEnd(buff.pEntityType == E_EntityType.hero ? heroTurn : enemyTurn);
    }

    public void BuffRemoveDurationOneTurn(bool boardBuff, int smID, int buffID) =>
        _store.GetBuffVo(boardBuff, smID, buffID)?.BuffRemoveDurationOneTurn();

    /// <summary>Gems of this side have landed. The buffs that were there when these were cleared count them.</summary>
    /// <param name="clearedUUID">Drawn when the gems were cleared.</param>
    public void TryAddStackByElementAttack(bool isHero, int elementID, int count, long clearedUUID)
    {
        var side = isHero ? E_EntityType.hero : E_EntityType.enemy;
        foreach (var buff in pAllBuffs)
        {
            bool wasThere = buff.pEntityType == side && buff.pUUID < clearedUUID;
            if (wasThere && buff.TryAddStackByElementAttack(elementID, count)) RefreshIcons(buff.pSelfSMID);
        }
    }

    // ---- Look-ups ----

    public MTBuffVo GetBuffBySMID_BuffID(bool boardBuff, int smID, int buffID) => _store.GetBuffVo(boardBuff, smID, buffID);
    public void GetBuffVoListBySMID(int smID, bool allBuffs, List<MTBuffVo> list) => _store.GetBuffVoList(smID, E_EntityType.anyType, allBuffs, list);
    public void GetBuffVoListByEntityType(E_EntityType side, bool allBuffs, List<MTBuffVo> list) => _store.GetBuffVoList(-1, side, allBuffs, list);
    public void GetBuffVoListOnBoard(bool allBuffs, List<MTBuffVo> list) => _store.GetBuffVoListOnBoard(allBuffs, list);
    public bool IsHasBuff(bool isHero, IReadOnlySet<int> buffIDs) => _store.IsHasBuff(isHero, buffIDs);
    public List<int> GetStoneEffectList(bool ownSide, int elementID) => _store.GetStoneEffectList(ownSide, elementID);

    public long GetBuffHeroMonsterItemEffectVersion() => _store.GetBuffHeroMonsterItemEffectVersion();
    public long GetBuffSpecialEffectVersion() => _store.GetBuffSpecialEffectVersion();
    public long GetBuffStoneEffectVersion() => _store.GetBuffStoneEffectVersion();
    public long GetBuffDestroyStoneDmgUpVersion() => _store.GetBuffDestroyStoneDmgUpVersion();

    // ---- Icons of board buffs, from which bullets start ----

    public void RecordBoardBuffItem(int buffID, MTBuffItem icon) => _boardBuffItemDic[buffID] = icon;

    /// <summary>The icon of the buff. The enemy's have none: there it is the unit that has laid the buff, or where that one stood.</summary>
    public Vector3? GetBoardBuffRecordPos(int buffID)
    {
        if (_store.GetBoardBuff(buffID) is not { } buff) return null;
        var icon = _boardBuffItemDic.GetValueOrDefault(buffID);
        if (icon && icon.GetData() == buff) return icon.Node.Position;
        var unit = MTMgr.Instance.GetEntityBySMID(buff.pSelfSMID);
        return unit ? unit.Node.Position : MTMgr.Instance.GetEntityInitPosBySMID(buff.pSelfSMID);
    }
}
