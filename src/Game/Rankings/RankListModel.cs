namespace Yunfan.Game;

/// <summary>The rankings as the server last sent them, and which of them the player has paid his respects to today.</summary>
public class RankListModel : Singleton_Object<RankListModel>
{
    public const int Unranked = -1;

    /// <summary>The rankings whose reward lights the red point on the main screen.</summary>
    static readonly SORT_TYPE[] Main = [SORT_TYPE.Power, SORT_TYPE.Tower, SORT_TYPE.Level];

    readonly Dictionary<SORT_TYPE, List<RankListDataVo>> _rankListData = [];
    readonly Dictionary<SORT_TYPE, bool> _MobaiFlagDic = [];

    /// <summary>The ranking that came last, whoever asked for it.</summary>
    public SORT_TYPE CurSortType { get; private set; }

    /// <summary>Null until it is asked for.</summary>
    public SortLayerPowerDataVo pSortLayerPowerDataVo { get; set; }

    public void Clear()
    {
        _rankListData.Clear();
        _MobaiFlagDic.Clear();
        (CurSortType, pSortLayerPowerDataVo) = (default, null);
    }

    /// <summary>The best first; empty until it has come. Later answers change the same list.</summary>
    public List<RankListDataVo> GetRankListDataBySortType(SORT_TYPE sortType) =>
        _rankListData.GetValueOrDefault(sortType) ?? (_rankListData[sortType] = []);

    public void UpdateRankListData(SORT_TYPE sortType, IEnumerable<sort_data> rows)
    {
        CurSortType = sortType;
        var list = GetRankListDataBySortType(sortType);
        list.Clear();
        list.AddRange(rows.Select(static row => new RankListDataVo(row)));
    }

    /// <summary>From 1, or <see cref="Unranked"/>.</summary>
    public int GetRankPos(SORT_TYPE sortType, long id)
    {
        int index = GetRankListDataBySortType(sortType).FindIndex(row => row.Id == id);
        return index < 0 ? Unranked : index + 1;
    }

    public int GetMyRankPos() => GetRankPos(CurSortType, UserDataModel.Instance.UID);
    public int GetOtherStrengthRankPos(long id) => GetRankPos(SORT_TYPE.Power, id);
    public RankListDataVo GetMyRankData() => GetRankListDataBySortType(CurSortType).Find(static row => row.IsPlayer) ?? RankListDataVo.OfPlayer();

    public void SetMoBaiReward(SORT_TYPE sortType, bool isTaken) => _MobaiFlagDic[sortType] = isTaken;
    public bool isGetMoBaiReward(SORT_TYPE sortType) => _MobaiFlagDic.GetValueOrDefault(sortType);
    public bool IsShowRankRedPoint() => !Array.TrueForAll(Main, isGetMoBaiReward);
}

/// <summary>How strong the player is who has left so many percent of all behind him.</summary>
public sealed record SortLayerPowerDataVo(long power20, long power80, long power100)
{
    /// <summary>The power of a boss that is made for a layer: 0 is the strongest.</summary>
    public int GetPowerByIndex(int index) => BossChallengeRules.PowerFor(index switch { 0 => power100, 1 => power80, 2 => power20, _ => 0 });
}
