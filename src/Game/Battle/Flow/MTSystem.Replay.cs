namespace Yunfan.Game;

// Stored battles: they are played like any other, one operation whenever the last has been shown.
public partial class MTSystem
{
    readonly Dictionary<long, save_battle_fight_data> _replayDataCacheDic = [];

    /// <summary>The operations that are still to be played.</summary>
    readonly Queue<sm_fight_opr> _replayFightOprList = [];

    public void SendRequestHistoryBattle(long fightRecordID)
    {
        if (_replayDataCacheDic.TryGetValue(fightRecordID, out var known)) ReplayData(known);
        else Send(GAME.G_CMFightGetHistoryInfo, new cm_fight_get_history_info { FightRecordId = fightRecordID }, onlyNow: true);
    }

    void TakeStoredBattle(sm_fight_get_history_info data)
    {
        if (data.FightInfo == null) return;
        _replayDataCacheDic[data.FightTime] = data.FightInfo;
        ReplayData(data.FightInfo);
    }

    public void ReplayData(save_battle_fight_data stored)
    {
        // Playing changes the records, and the stored battle may be asked for again.
        var data = stored?.Clone();
        bool isRunning = pMTParamState == E_MTParamState.run;
        if (!pMTParam.FullData(data)) return;
        BeginServerView(data.StartCmd);
        foreach (var operation in data.FightOprs) _replayFightOprList.Enqueue(operation);
        _tmpFightStartOprUnlockTIme = NoHold;
        if (isRunning) ResetGameData();
        else TryEnterGame();
    }

    public void TryReplayOneStep()
    {
        if (!_replayFightOprList.TryDequeue(out var operation)) return;
        _serverFightOprQueue.Enqueue(operation);
        TryParseFightOprQueue();
    }

    public void TryReplaySkipToResult()
    {
        if (_replayFightOprList.LastOrDefault()?.FightResult is not { } result) return;
        _replayFightOprList.Clear();
        JumpToResult(result);
    }

    static void LogRecordList(sm_fight_record_datas data)
    {
        if (data.Infos.Count == 0) return;
        var lines = data.Infos.OrderBy(info => info.FightRecordId).Select(info =>
        {
            string time = TimeHelper.Instance.FormatTimestamp(info.FightRecordId / 1000, "<color=#FFFB00>%Y/%m/%d-%H:%M</color>");
            return $"{info.FightRecordId}: {time}: {info.FightType}\n";
        });
        BattleLog.Info("回放列表：\n" + string.Concat(lines));
    }
}
