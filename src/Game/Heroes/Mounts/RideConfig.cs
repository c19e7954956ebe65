namespace Yunfan.Game;

/// <summary>The kinds of mounts.</summary>
public partial class RideConfig : Proxy<RideConfig>
{
    /// <summary>A part with this score is finished.</summary>
    public const int maxRidePartScore = MountRules.MaxPartScore;

    readonly Dictionary<long, RideConfigVo> _rideConfigDic = [];

    /// <summary>The shares that a mount gains when all its parts are perfect, and when all have the highest rank.</summary>
    public float perfectBouns, goldBouns;

    public List<TableRideRebirthReward> tableRideRebirthReward => TableDataManager.GetAll<TableRideRebirthReward>();

    public override void OnInit()
    {
        (perfectBouns, goldBouns) = MountRules.SetBonuses;
        _rideConfigDic.Clear();
        foreach (var row in TableDataManager.GetAll<TableRide>())
        {
            var kind = new RideConfigVo();
            kind.Fulldata(row);
            _rideConfigDic[row.id] = kind;
        }
        // The levels of a mount stand together and rise, so costs add up from row to row.
        RideLevelDataVo last = null;
        foreach (var row in TableDataManager.GetAll<TableRideLevel>())
        {
            var level = new RideLevelDataVo();
            level.Fulldata(row);
            if (last?.tableData.id == row.id) level.AppendLastLevelData(last);
            _rideConfigDic[row.id].AppendLevelConfig(level);
            last = level;
        }
        foreach (var row in TableDataManager.GetAll<TableRidePart>())
        {
            var part = new RidePartDataVo();
            part.Fulldata(row);
            _rideConfigDic[row.id].AppendPartRankConfig(row.pos, part);
        }
        foreach (var kind in _rideConfigDic.Values) kind.CheckRefitUnlock();
    }

    public RideConfigVo GetRideConfigVoByTempId(long id) => _rideConfigDic.GetValueOrDefault(id);

    /// <summary>The kinds of mounts, the plainest first.</summary>
    public List<RideConfigVo> GetRideBasicInfoList(Func<RideConfigVo, bool> filter = null) =>
        [.. _rideConfigDic.Values.Where(filter ?? (static _ => true)).OrderBy(static kind => kind.quality).ThenBy(static kind => kind.alpha)];

    /// <summary>The power of a new mount of this kind.</summary>
    public int GetPower(int templateId) => GetRideConfigVoByTempId(templateId)?.tableData is { } row ? ItemPower.Of(row.attack, row.hp) : 0;
}
