namespace Yunfan.Game;

public readonly record struct PvpRankMatchFightPersonVo(int pPersonID, int pStar, int pLevel);

/// <summary>One of the two players of a ladder battle, with his team.</summary>
public sealed class PvpRankMatchFightVo
{
    public bool pValid { get; private set; }
    public long pCharID { get; private set; }
    public string pName { get; private set; } = "";
    public int pHeadID { get; private set; }
    public int pCampID { get; private set; }
    public int pGradeLevel { get; private set; }
    public int pStarLevel { get; private set; }
    public long pTotalPower { get; private set; }
    public int pBatchFormationID { get; private set; }
    public List<PvpRankMatchFightPersonVo> pPersonList { get; private set; } = [];

    public void Clear() => pValid = false;

    public void FullData(ladder_match_fight_info data)
    {
        pValid = true;
        pCharID = data.CharId;
        pName = data.Name;
        pHeadID = data.HeadId;
        pCampID = data.CampId;
        (pGradeLevel, pStarLevel, pTotalPower) = (data.GradeLevel, data.StarLevel, data.TotalPower);
        if (data.AttWaiters is not { } team) return;
        pBatchFormationID = team.Information;
        pPersonList = [.. team.AttWaiters.Select(hero => new PvpRankMatchFightPersonVo(hero.WaiterId, hero.Star, hero.Level))];
    }

    public void PrintDebugLog(System.Text.StringBuilder text) => text
        .Append($"charID【{pCharID}】名字【{pName}】段位【{pGradeLevel}】星星【{pStarLevel}】实力【{pTotalPower}】阵营ID【{pCampID}】")
        .Append($"头像ID【{pHeadID}】阵型【{pBatchFormationID}】勇士[勇士编号/星级/等级]<color=#00A8FF>【")
        .AppendJoin("", pPersonList.Select(static hero => $"[{hero.pPersonID}/{hero.pStar}/{hero.pLevel}], ")).Append("】</color>");
}
