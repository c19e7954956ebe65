namespace Yunfan.Game;

/// <summary>A mount of the player.</summary>
public class RideVo : BasicVo
{
    public int level;

    /// <summary>The power as the server tells it.</summary>
    public long combatPower;
    public readonly RidePartVo[] parts =
        [.. Enumerable.Range(1, (int)RidePartType.COUNT - 1).Select(pos => new RidePartVo { pos = (RidePartType)pos })];

    readonly int[] props = new int[(int)TablePersonPropTypeEnum.COUNT];
    bool propsDirty = true;

    public RideVo(RideConfigVo kind) => (num, config) = (1, kind);

    public RideConfigVo Config => config as RideConfigVo;

    public void FullData(rideData data)
    {
        (id, combatPower) = (data.Id, data.Power);
        SetLevel(data.Level);
        foreach (var part in data.RefitDatas) SetPart(part.Pos, part);
    }

    public void SetLevel(int value) => (level, propsDirty) = (value, true);

    public void SetPart(int pos, rideRefitData data)
    {
        if (GetPart(pos) is not { } part)
        {
            ZOLogger.LogError(E_ZOLogType.Person, "座驾{0}没有部件{1}", id, pos);
            return;
        }
        if (data.Rank is < 1 or > MountRules.TopRank)
        {
            ZOLogger.LogError(E_ZOLogType.Person, "座驾{0}的部件{1}没有品质{2}", id, pos, data.Rank);
            return;
        }
        (part.rank, part.score, propsDirty) = ((RidePartRank)data.Rank, data.Score, true);
    }

    public void Reset()
    {
        foreach (var part in parts) (part.rank, part.score) = (RidePartRank.Green, 0);
        SetLevel(1);
    }

    public bool GetIsReset() => parts.All(p => p.score == 0);
    public bool GetIsRefited() => parts.Any(p => p.score > 0);
    public int GetTotalPartScore() => parts.Sum(p => p.score);

    /// <summary>Positions count from 1.</summary>
    public RidePartVo GetPart(int pos) => parts.ElementAtOrDefault(pos - 1);

    /// <summary>Whether every part is golden or better.</summary>
    public bool GetPerfectPartNum() => parts.All(p => p.rank >= RidePartRank.Gold);

    /// <summary>Whether every part has the highest rank.</summary>
    public bool GetGoldPartBountNum() => parts.All(p => p.rank == RidePartRank.Red);

    public int[] GetProps()
    {
        if (propsDirty) Recompute();
        return props;
    }

    public int GetProp(int kind) => GetProps()[kind];

    public int GetPower() => ItemPower.Of(GetProp(0), GetProp(1));

    public bool IsHavePerson() => RideConfig.Instance.GetRidePeopleIdByRideId(id) != 0;

    /// <summary>The share of its own values that refitting has added.</summary>
    public float RefitBonus => MountRules.RefitBonus(
        Array.ConvertAll(parts, part => new MountPart((int)part.rank, part.score, DataOf(part)?.refitScoreRatio ?? 0)),
        (RideConfig.Instance.perfectBouns, RideConfig.Instance.goldBouns));

    /// <summary>The row of a part's position and rank; null for a mount that cannot be refitted.</summary>
    public RidePartDataVo DataOf(RidePartVo part) => Config.GetPartDataVo((int)part.pos, (int)part.rank);

    void Recompute()
    {
        propsDirty = false;
        float bonus = RefitBonus;
        var ofLevel = Config.GetLevelDataOrLower(level)?.props;
        for (int i = 0; i < props.Length; i++) props[i] = MountRules.Value(Config.props[i], ofLevel?[i] ?? 0, bonus);
    }
}
