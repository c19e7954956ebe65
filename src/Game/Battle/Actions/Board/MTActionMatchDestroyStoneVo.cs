namespace Yunfan.Game;

/// <summary>One clearing of a board: the gems go, fly at their targets, fill the heroes' power and count the combo.</summary>
public sealed class MTActionMatchDestroyStoneVo(bool bSelfTurn, fight_destory_stone data, MTActionDestroyStoneExtendDataVo extendData = null)
    : MTActionBasicVo(data.BaseRecord)
{
    /// <summary>Rates come in ten-thousandths.</summary>
    const int RateOfPercent = 100;

    readonly MTClearedStones cleared = new(bSelfTurn);

    public override string GetTitle() => "宝石消除";

    public override void Preprocess(List<MTActionBasicVo> actionList, int index, MTServerFullDataVo serverData)
    {
        List<MTActionBasicVo> later = [.. actionList.Skip(index + 1).TakeWhile(action => action is not MTActionMatchDestroyStoneVo)];
        foreach (var passive in later.TakeWhile(action => action is not MTActionMatchGravityMoveVo).OfType<MTActionPassiveSkillEffectVo>())
            TakeOverConversions(passive.pServerData);
        base.Preprocess(actionList, index, serverData);

        var rageShares = ShareRage(serverData);
        foreach (var stone in data.DestroyStones)
            if (cleared.Add(stone, rageShares) is { } damage) extendData?.LaunchNextFrom(damage.pHideDmgVoUUID, bSelfTurn);
        extendData?.Release();

        int bonus = later.OfType<MTActionPassiveSkillEffectVo>().Sum(passive => passive.pServerData.AllStoneRate)
            + serverData.GetAllBuffDataVo().GetDestroyStoneDmgUp(bSelfTurn);
        if (bonus >= 1) WriteOnGround($"伤害+{bonus / RateOfPercent}%");

        foreach (var rocket in cleared.pPass.pClearDataList.Where(static gem => gem.pCellInfo.IsRocket))
            rocket.pSpecItemLevelUp = Mgr.TryGetSpecItemLevelUp(rocket.pPos, pHappenTime, rocket.pCellInfo.pSpecialType);
        var board = serverData.GetFullStoneDataVo(bSelfTurn);
        Mgr.pMatchHelper.MatchThreeReadCheck_SpecialClearCheck(board, cleared.pPass, bJustAddSpTriggerInfo: true);
        cleared.EmptyCellsOf(board);
    }

    /// <summary>Gems that a passive skill changes beside the cleared ones change while these go, not afterwards.</summary>
    void TakeOverConversions(stone_buff_effect_damage effect)
    {
        HashSet<stone_position> removed = [.. data.DestroyStones.Select(stone => stone.DestroyStones?.Position)];
        List<stone_refresh> beside = [.. effect.InfoList.Where(change => !removed.Contains(change.Position))];
        if (beside.Count == 0) return;
        foreach (var change in beside) effect.InfoList.Remove(change);
        AddSubAction(new MTActionPassiveSkillEffectVo(bSelfTurn, new() { BaseRecord = new(), InfoList = { beside } }, null));
    }

    /// <summary>By colour: the power that each gem of that colour brings to each unit.</summary>
    ILookup<int, (int SMID, long Rage)> ShareRage(MTServerFullDataVo serverData)
    {
        List<(int Element, int SMID, long Rage)> shares = [];
        foreach (var gains in data.AddPowers.GroupBy(gain => gain.Id))
        {
            long rage = gains.SelectMany(gain => gain.DamageList).Sum(RageOf);
            int element = serverData.GetElementIDBySMID(gains.Key);
            int gems = data.DestroyStones.Count(stone => (int?)stone.DestroyStones?.Info?.StoneColor == element);
            if (element < 1) PrintParseProtcErrorLog($"添加怒气结构 未找到勇士 {gains.Key} 的颜色");
            else if (gems == 0) PrintParseProtcErrorLog($"添加怒气结构 勇士 {gains.Key} 的颜色 {element} 没有消除棋子");
            else shares.Add((element, gains.Key, rage / gems));
        }
        return shares.ToLookup(share => share.Element, share => (share.SMID, share.Rage));
    }

    long RageOf(damage_number number)
    {
        if (number.ValueType == EDamageValueType.ValuePower) return -number.Damage;
        PrintParseProtcErrorLog($"添加怒气结构里不应该出现其它伤害 {number.ValueType}");
        return 0;
    }

    /// <summary>The text stands on each special gem; without one, in the middle of each group of cleared gems.</summary>
    void WriteOnGround(string text)
    {
        var all = cleared.pPass.pClearDataList;
        List<CellPos> places = [.. all.Where(gem => gem.pCellInfo.pSpecialType > 0).Select(gem => gem.pPos)];
        if (places.Count == 0)
        {
            var groups = GridHelper.SplitConnectList([.. all.Select(gem => gem.pPos)]);
            places.AddRange(groups.Where(group => group.Count > 0).Select(GridHelper.GetMiddleCell));
        }
        foreach (var pos in places) cleared.pPass.SetSPGroundInfo(pos, text);
    }

    void PrintParseProtcErrorLog(string problem) =>
        BattleLog.Warn("消除棋子Acton解析异常：HappenTime：{0}, {1}", (int)pHappenTime, problem);

    public override void Play()
    {
        base.Play();
        if (cleared.pPass.IsEmpty()) return;
        _isEnd = false;
        Mgr.MTMatchDestroyClearAndFly(bSelfTurn, cleared, DoEnd);
        cleared.EmptyCellsOf(Mgr.MTMatchGetServerFullStoneDataVo(bSelfTurn));
        SubActionPlayImpl();
        ShowCombo(data.ComblCount);
        if (bSelfTurn) Mgr.pStatistics.AddCleared(cleared.pPass);
    }

    /// <summary>A combo that leaps shows its next step, and the leap as a bonus. Its words stand in a row in which no gem has any.</summary>
    void ShowCombo(int combo)
    {
        var (shown, bonus) = combo - Mgr.pMatchCombo >= 2 ? (Mgr.pMatchCombo + 1, combo) : (combo, 0);
        Mgr.SetMatchCombo(combo);
        var written = cleared.pPass.pClearDataList.Where(gem => gem.pSPGroundInfo != "").Select(gem => gem.pPos.x).ToHashSet();
        Mgr.pUIMiscCtrl.SetComboInfo(shown, bonus, Enumerable.Range(1, DEFAULT_MT_MAX_ROW - 1).FirstOrDefault(row => !written.Contains(row), 1));
        Mgr.MTMatchClearCombo(combo);
    }

    public override void Release()
    {
        base.Release();
        cleared.Release();
        extendData?.Release();
    }
}
