namespace Yunfan.Game;

/// <summary>The kinds of mounts.</summary>
public class RideConfig : Proxy<RideConfig>
{
    /// <summary>A part with this score is finished.</summary>
    public const int maxRidePartScore = 50;

    readonly Dictionary<long, RideConfigVo> _rideConfigDic = [];
    readonly Dictionary<long, RideVo> _rideDic = [];

    /// <summary>What a mount gains when all its parts are golden, and when all have the highest rank.</summary>
    public float perfectBouns, goldBouns;

    /// <summary>A mount can be put together; the garage has finished something.</summary>
    public bool IsBuildRedPoint => false;
    public bool IsMakeRedPoint => false;

    public override void OnInit()
    {
        base.OnInit();
        if (TableDataManager.GetAll<TableRideFerfectGoldBouns>() is [var perfect, var gold, ..])
            (perfectBouns, goldBouns) = (perfect.bouns / 100f, gold.bouns / 100f);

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
            _rideConfigDic[row.id].AppendLevelConfig(last = level);
        }
        foreach (var row in TableDataManager.GetAll<TableRidePart>())
        {
            var part = new RidePartDataVo();
            part.Fulldata(row);
            _rideConfigDic[row.id].AppendPartRankConfig(row.pos, part);
        }
        foreach (var kind in _rideConfigDic.Values) kind.CheckRefitUnlock();
    }

    /// <summary>The player's mounts, the best first.</summary>
    public List<RideVo> GetRideList(Func<RideVo, bool> filter = null) =>
        [.. _rideDic.Values.Where(filter ?? (_ => true)).OrderByDescending(r => r.level).ThenByDescending(r => r.combatPower)];

    public RideConfigVo GetRideConfigVoByTempId(long id) => _rideConfigDic.GetValueOrDefault(id);
}
