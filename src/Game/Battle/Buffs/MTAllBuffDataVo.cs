namespace Yunfan.Game;

/// <summary>
/// All buffs of a battle, in the order of their coming, and their sums for each side. A version rises whenever what it stands for changes,
/// and never falls, so that readers can keep what they have computed.
/// </summary>
public sealed class MTAllBuffDataVo
{
    readonly List<MTBuffVo> _buffs = [];
    /// <summary>For a side and an element, how many buffs give its gems each element effect; effect n is entry n - 1.</summary>
    readonly Dictionary<(bool Own, int ElementID), List<int>> _stoneEffects = [];
    int _heroDestroyStoneDmgUp, _monsterDestroyStoneDmgUp;
    long _itemEffectVersion, _specialEffectVersion, _stoneEffectVersion, _destroyStoneDmgUpVersion;

    public IReadOnlyList<MTBuffVo> pAllBuffs => _buffs;

    public long GetBuffHeroMonsterItemEffectVersion() => _itemEffectVersion;
    public long GetBuffSpecialEffectVersion() => _specialEffectVersion;
    public long GetBuffStoneEffectVersion() => _stoneEffectVersion;
    public long GetBuffDestroyStoneDmgUpVersion() => _destroyStoneDmgUpVersion;

    /// <summary>Null when no buff has ever enchanted these gems.</summary>
    public List<int> GetStoneEffectList(bool ownSide, int elementID) => _stoneEffects.GetValueOrDefault((ownSide, elementID));

    /// <summary>In hundredths of a percent.</summary>
    public int GetDestroyStoneDmgUp(bool ownSide) => ownSide ? _heroDestroyStoneDmgUp : _monsterDestroyStoneDmgUp;

    // ---- Coming and going. True means that the effects on gems have changed. ----

    /// <summary>A unit holds one buff of an id, and so do both boards together: a second one takes the place of the first.</summary>
    public bool AddBuff(MTBuffVo buff)
    {
        if (_buffs.Contains(buff)) return false;
        var former = buff.pBoardBuff ? GetBoardBuff(buff.pBuffID) : GetBuffVo(false, buff.pSelfSMID, buff.pBuffID);
        if (former is { pBoardBuff: false }) BattleLog.Error($"buff 对象【{buff.pSelfSMID}】buff【{buff.pBuffID}】已经存在，重复添加");
        former?.Release();
        _buffs.Add(buff);
        return Count(buff, 1);
    }

    public bool RemoveBuff(MTBuffVo buff) => _buffs.Remove(buff) && Count(buff, -1);

    public void Clear()
    {
        while (_buffs is [.., var last]) last.Release();
        _stoneEffects.Clear();
        _heroDestroyStoneDmgUp = _monsterDestroyStoneDmgUp = 0;
    }

    bool Count(MTBuffVo buff, int sign)
    {
        var (config, row) = (buff.pConfig, buff.pConfig.pTableData);
        bool own = buff.pEntityType == E_EntityType.hero;
        if (config.pIsHasSpecialEffect) _specialEffectVersion++;
        if (row.heroMonsterItemEffectID > 0) _itemEffectVersion++;
        if (row.destroyStoneDmgUp > 0)
        {
            _destroyStoneDmgUpVersion++;
            if (own) _heroDestroyStoneDmgUp += sign * row.destroyStoneDmgUp;
            else _monsterDestroyStoneDmgUp += sign * row.destroyStoneDmgUp;
        }
        if (config.pEnchantStoneList.Count == 0) return false;
        foreach (var (elementID, effectID) in config.pEnchantStoneList) BuffStoneEffectHandleImpl(own, elementID, effectID, sign);
        _stoneEffectVersion++;
        return true;
    }

    void BuffStoneEffectHandleImpl(bool ownSide, int elementID, int effectID, int count)
    {
        var counters = GetStoneEffectList(ownSide, elementID) ?? (_stoneEffects[(ownSide, elementID)] = []);
        while (counters.Count < effectID) counters.Add(0);
        counters[effectID - 1] += count;
    }

    // ---- Look-ups ----

    /// <summary>A buff on this unit, or one that it has laid on its board.</summary>
    public MTBuffVo GetBuffVo(bool boardBuff, int smID, int buffID) =>
        _buffs.Find(buff => buff.pBuffID == buffID && buff.pBoardBuff == boardBuff && buff.pSelfSMID == smID);

    /// <summary>Whoever has laid it there.</summary>
    public MTBuffVo GetBoardBuff(int buffID) => _buffs.Find(buff => buff.pBuffID == buffID && buff.pBoardBuff);

    public bool IsHasBuff(bool isHero, IReadOnlySet<int> buffIDs) => _buffs.Exists(buff => buffIDs.Contains(buff.pBuffID) && buff.IsOfSide(isHero));

    /// <summary>The buffs of one unit, or of all units when the id is below 1; with allBuffs also the hidden ones.</summary>
    public void GetBuffVoList(int smID, E_EntityType side, bool allBuffs, List<MTBuffVo> list)
    {
        list.Clear();
        foreach (bool onBoard in (ReadOnlySpan<bool>)[false, true])
            foreach (var buff in _buffs)
                if (buff.pBoardBuff == onBoard && buff.IsCanShow(side, allBuffs, true, smID)) list.Add(buff);
    }

    /// <summary>What the board's row shows: only buffs of the player's side.</summary>
    public void GetBuffVoListOnBoard(bool allBuffs, List<MTBuffVo> list)
    {
        list.Clear();
        HashSet<int> listed = [];
        foreach (var buff in _buffs.OrderBy(static buff => buff.pBoardBuff))
        {
            if (!buff.IsCanShow(E_EntityType.hero, allBuffs, false, 0) || !buff.IsCanAddByBoardStack(listed)) continue;
            list.Add(buff);
            listed.Add(buff.pBuffID);
        }
    }
}
