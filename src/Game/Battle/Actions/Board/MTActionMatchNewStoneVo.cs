namespace Yunfan.Game;

/// <summary>The special gems that a clearing has made.</summary>
public sealed class MTActionMatchNewStoneVo : MTActionBasicVo
{
    readonly bool _bSelfTurn;
    readonly List<MTStoneDataVo> stones = [];
    readonly MTMatchOnceInfo _matchOnceInfo = new();
    readonly Dictionary<CellPos, (int BuffEffectID, int CasterSMID)> _passiveTriggerSPItemDic = [];
    readonly HashSet<CellPos> _alreadyUseAsSPGenItemToSKill = [];

    public MTActionMatchNewStoneVo(bool bSelfTurn, fight_refresh_stone data) : base(data.BaseRecord)
    {
        _bSelfTurn = bSelfTurn;
        foreach (var made in data.RefreshStones)
            if (MTSystem.ServerStoneRefreshDataToClientStoneDataVo(made, out var stone)) stones.Add(stone);
    }

    public override string GetTitle() => "特殊生成";

    /// <summary>Notes that a unit's passive skill made this gem, so that it flies in from him. False when none is made there.</summary>
    public bool TryAddSPStoneInfoFromPassiveSkill(MTStoneDataVo stone, int buffEffectID, int casterSMID) =>
        stones.Exists(made => made.pPos == stone.pPos) && _passiveTriggerSPItemDic.TryAdd(stone.pPos, (buffEffectID, casterSMID));

    /// <summary>A new gem of one of these colours from which a skill may start. Each is given out once.</summary>
    public CellPos? TryGetSPItemByElementIDSetJustOnce(IReadOnlySet<int> elementIDs)
    {
        foreach (var (pos, gem) in stones)
            if (elementIDs?.Contains(gem.pElementID) == true && _alreadyUseAsSPGenItemToSKill.Add(pos)) return pos;
        return null;
    }

    public override void Preprocess(List<MTActionBasicVo> actionList, int index, MTServerFullDataVo serverData)
    {
        var gravity = actionList.Skip(index + 1).TakeWhile(action => action is not MTActionMatchOnceDoneVo)
            .OfType<MTActionMatchGravityMoveVo>().FirstOrDefault();
        foreach (var (pos, gem) in stones)
        {
            var (buffEffectID, casterSMID) = _passiveTriggerSPItemDic.GetValueOrDefault(pos);
            _matchOnceInfo.AddNewSpItem(pos, gem.pElementID, gem.pSpecialType, buffEffectID, casterSMID);
            bool willMove = gravity != null && gravity.pRealFullStoneVo.GetCellInfo(pos) != gem with { pElementEffect = 0 };
            if (willMove) _matchOnceInfo.AddDropInfo(pos.y, pos.x, pos.x - 1);
        }
        WriteTo(serverData.GetFullStoneDataVo(_bSelfTurn));
    }

    public override void Play()
    {
        base.Play();
        _isEnd = false;
        if (_bSelfTurn) Mgr.pStatistics.AddMade(_matchOnceInfo);
        Mgr.MTMatchPlayNewStone(_bSelfTurn, _matchOnceInfo, DoEnd);
        WriteTo(Mgr.MTMatchGetServerFullStoneDataVo(_bSelfTurn));
    }

    void WriteTo(MTFullStoneDataVo board)
    {
        foreach (var made in _matchOnceInfo.pNewSpItemList) board?.SetStoneCellInfo(made.pPos, made.pCellInfo);
    }
}
