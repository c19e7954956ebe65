namespace Yunfan.Game;

/// <summary>The player's standing on the ladder, and the season.</summary>
public sealed class PvpRankPlayerDataVo(ladder_base_info data)
{
    const int RewardBits = 64;

    long _ladderRewardFlag = data.LadderRewardFlog;

    public int pGradeLevel => data.GradeLevel;
    public int pStarLevel => data.StarLevel;
    public int pExp => data.Exp;
    public LadderStanding Standing => new(pGradeLevel, pStarLevel, pExp);

    /// <summary>Grade 0 before the first match.</summary>
    public LadderStanding Best => LadderStanding.Unpack(data.MaxGradeStar);
    public LadderStanding SeasonBest => LadderStanding.Unpack(data.CurMaxGradeStar);

    public int pTotalWinCount => data.TotalWinCount;
    public int pTotalLoseCount => data.TotalLoseCount;

    /// <summary>In percent, rounded up; null before the first match.</summary>
    public int? WinRate => pTotalWinCount + pTotalLoseCount is > 0 and var games ? (pTotalWinCount * 100 + games - 1) / games : null;

    public int pSeasonID => data.SeasonId;

    /// <summary>In milliseconds since 1970.</summary>
    public long pSeasonStartTime => data.SeasonStartTime;
    public long pSeasonEndTime => data.SeasonEndTime;

    /// <summary>From 1; 0 while he is not listed.</summary>
    public int pMeRank => data.MeRank;
    public int pCityRank => data.CityRank;
    public string pCityName => data.CityName;

    /// <summary>Rewards count from 1.</summary>
    public bool IsLadderRewardGetted(int index) => (_ladderRewardFlag & Bit(index)) != 0;
    public void SetLadderRewardGetted(int index) => _ladderRewardFlag |= Bit(index);

    public bool CanClaim(PvpRankSeasonAwardConfigVo award) =>
        award.pCondition is { } goal && SeasonBest.Reaches(goal) && !IsLadderRewardGetted(award.pIndex + 1);

    static long Bit(int index) => index is >= 1 and <= RewardBits ? 1L << (index - 1) : 0;
}
