namespace Yunfan.Game;

// What glows on a gem: the mark of its kind, the outline of an aimed skill, and its enchantments, which take turns.
public sealed partial class MTCellItem
{
    List<MTElementEffectConfigVo> _spEffectAllList = [];
    long _stickEffectUUID, _selectEffectUUID, _spEffectUUID;
    Tween _seqCheckSpEffectTimer;

    /// <summary>What the enchantments on screen were made for; null before the first look.</summary>
    (int Element, long Bits, long BuffVersion)? enchantedFor;

    /// <summary>Lets the effect run on when it is the wanted one, and replaces it otherwise.</summary>
    void KeepEffect(ref long uuid, int resID, int order)
    {
        if (ZOEffectMgr.Instance.GetEffectDirectResID(uuid) == resID) return;
        BattleEffects.Stop(ref uuid);
        uuid = board.AttachEffect(resID, view.imgIcon.Node, board.BasicOrder + order);
    }

    void UpdateEnchantments(bool announce)
    {
        var state = (_data.pElementID, _data.pElementEffect, Mgr.pBuffMgr.GetBuffStoneEffectVersion());
        if (enchantedFor == state || !_dstGrid) return;
        enchantedFor = state;

        var before = _spEffectAllList;
        _spEffectAllList = FindEnchantments();
        ShowEnchantment(0);
        if (announce && _spEffectAllList.Except(before).LastOrDefault() is { } added) AttachEnchantment(added.GetBornEffectID(_data.pElementID));
    }

    /// <summary>The gem's own, then those that buffs lay on all gems of its colour.</summary>
    List<MTElementEffectConfigVo> FindEnchantments()
    {
        List<int> ids = [];
        _data.GetElementEffectList(ids);
        var buffCounts = Mgr.pBuffMgr.GetStoneEffectList(!board.pPlateSideEnemy, _data.pElementID);
        for (int i = 0; i < buffCounts?.Count; i++)
            if (buffCounts[i] > 0) ids.Add(i + 1);
        return [.. ids.Distinct().Select(MTConfig.Instance.GetElementEffectConfig).Where(config => config != null)];
    }

    void ShowEnchantment(int index)
    {
        _seqCheckSpEffectTimer?.Kill();
        BattleEffects.Stop(ref _spEffectUUID);
        if (_spEffectAllList.Count == 0) return;
        var shown = _spEffectAllList[index % _spEffectAllList.Count];
        _spEffectUUID = AttachEnchantment(shown.GetRunningEffectID(_data.pElementID));
        if (_spEffectAllList.Count > 1)
            _seqCheckSpEffectTimer = Tween.Call(shown.pTableData.totalTime, () => ShowEnchantment(index + 1)).SetOwner(Node);
    }

    long AttachEnchantment(int effectID) =>
        board.AttachConfiguredEffect(effectID, view.imgIcon.Node, board.BasicOrder + Basic.pSortingOrderInfo.pElementCell);

    void RemoveEffects()
    {
        BattleEffects.Stop(ref _stickEffectUUID);
        BattleEffects.Stop(ref _selectEffectUUID);
        _spEffectAllList.Clear();
        ShowEnchantment(0);
        enchantedFor = null;
    }
}
