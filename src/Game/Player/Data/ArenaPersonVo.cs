namespace Yunfan.Game;

/// <summary>A hero in a team that fights in an arena or on the world map.</summary>
public class ArenaPersonVo : IPoolRecord
{
    public int pID, pLevel, pStar, pObjID;
    public readonly SaveFightDataVo pFightData = new();
    public long pTotalPower;
    /// <summary>How he came out of earlier fights; null when he is fresh.</summary>
    public FightOtherDataVo pFightOtherDataVo;

    public static ArenaPersonVo Get() => CommonPoolHelper.Instance.Get<ArenaPersonVo>();

    public void Release()
    {
        pFightOtherDataVo = null;
        CommonPoolHelper.Instance.Release(this);
    }

    public void FullData(arena_waiter_data data)
    {
        pID = data.Id;
        pLevel = data.Level;
        pStar = data.Star;
        pTotalPower = data.TotalPower;
        pObjID = data.ObjId;
        pFightData.FullData(data.FightData ?? new(), isSaveLis: true, isTotalCalu: true);
        if (data.OtherData == null) return;
        pFightOtherDataVo = new();
        pFightOtherDataVo.FullData(data.OtherData);
    }
}

/// <summary>What a fighter keeps from one fight to the next.</summary>
public class FightOtherDataVo
{
    public readonly List<long> temp_values = [];
    public int hp_percent, cur_power;

    public void FullData(fight_other_data data)
    {
        temp_values.Clear();
        temp_values.AddRange(data.TempValues);
        (hp_percent, cur_power) = (data.HpPercent, data.CurPower);
    }
}
