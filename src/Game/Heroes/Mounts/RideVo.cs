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

    public int GetPower() => PersonConfig.Instance.PowerOf(GetProp(0), GetProp(1));

    void Recompute()
    {
        propsDirty = false;
        float bonus = 0;
        foreach (var part in parts) bonus += (Config.GetPartDataVo((int)part.pos, (int)part.rank)?.refitScoreRatio ?? 0) * part.score;
        if (GetPerfectPartNum()) bonus += RideConfig.Instance.perfectBouns;
        if (GetGoldPartBountNum()) bonus += RideConfig.Instance.goldBouns;

        var ofLevel = Config.GetLevelDataOrLower(level)?.props;
        for (int i = 0; i < props.Length; i++) props[i] = (int)MathF.Floor((bonus + 1) * Config.props[i] + (ofLevel?[i] ?? 0));
    }
}
