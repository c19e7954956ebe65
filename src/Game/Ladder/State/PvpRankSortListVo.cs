namespace Yunfan.Game;

/// <summary>A ranking of the ladder. It is fetched in blocks, as its rows come into sight.</summary>
public sealed class PvpRankSortListVo
{
    readonly Dictionary<int, ladder_sort_user_info> rows = [];

    /// <summary>The places that have come since the ranking last changed.</summary>
    readonly HashSet<int> fresh = [];
    readonly Dictionary<int, float> askedAt = [];

    /// <summary>How many players it lists.</summary>
    public int Count { get; private set; }

    /// <summary>From 1; 0 while the player is not listed.</summary>
    public int SelfRank { get; private set; }

    /// <summary>Null for a place that nobody holds, or that has not come yet.</summary>
    public ladder_sort_user_info this[int place] => rows.GetValueOrDefault(place);

    public void Take(sm_ladder_sort_list block)
    {
        (SelfRank, Count) = (block.MeRank, block.MaxNum);
        foreach (var (index, row) in block.SortInfo.Index())
        {
            rows[block.StartRank + index + 1] = row;
            fresh.Add(block.StartRank + index + 1);
        }
    }

    /// <summary>The rows go on showing until they have been fetched again.</summary>
    public void MakeStale()
    {
        fresh.Clear();
        askedAt.Clear();
    }

    /// <summary>Whether to ask for the block of a place now: it is missing or stale, and has not just been asked for.</summary>
    public bool TryRecordRequestSortRankTime(int place, out int startRank)
    {
        var config = PvpRankConfig.Instance.pBasicConfig.pRankListInfo;
        startRank = config.pOneRequestNum == 0 ? 0 : (place - 1) / config.pOneRequestNum * config.pOneRequestNum;
        float now = TimeHelper.Instance.GetTime();
        bool isAwaited = askedAt.TryGetValue(startRank, out float then) && now - then <= config.pOneTipWaitServerTime;
        if (fresh.Contains(place) || isAwaited) return false;
        askedAt[startRank] = now;
        return true;
    }
}
