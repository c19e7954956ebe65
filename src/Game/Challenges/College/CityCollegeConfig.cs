namespace Yunfan.Game;

/// <summary>The three stars of a class.</summary>
public sealed record CityCollegeServerVo(bool conditionWin, bool conditionPersonType, bool conditionLive)
{
    public CityCollegeServerVo(sm_tower_dungeon_data.Types.ChallengeData.Types.Data data)
        : this(data.Win, data.WaiterNumCondition, data.WaiterLiveCondition) { }

    public int starNum => (conditionWin ? 1 : 0) + (conditionPersonType ? 1 : 0) + (conditionLive ? 1 : 0);
}

/// <summary>A class of the college, with the player's result in it.</summary>
/// <param name="place">Its place in its chapter, from 1.</param>
public sealed class CityCollegeClassVo(TableCityCollegeClass row, int place)
{
    public readonly TableCityCollegeClass table = row;
    public readonly List<ItemInfo> itemList = StrParser.ItemsOf(row.awardList), sweepItemList = StrParser.ItemsOf(row.sweepAwardList);

    /// <summary>The rewards of its chapter's goals.</summary>
    public readonly List<List<ItemInfo>> starAwardList = [.. row.GoalRewards().Select(StrParser.ItemsOf)];

    /// <summary>Null until it is won.</summary>
    public CityCollegeServerVo cityCollegeServerVo;

    public int Id => table.Id;
    public int Chapter => table.rank;
    public int Place => place;
    public bool HasAllStars => Stars == CollegeRules.StarsOfAClass;
    public bool CanBeBettered => cityCollegeServerVo != null && !HasAllStars;
    public int Stars => cityCollegeServerVo?.starNum ?? 0;

    /// <summary>What the second star asks of the team, a line for each colour.</summary>
    public IEnumerable<string> MixTexts() =>
        table.Minimums().Select(static least => $"{Person_Rank_Text[least.Rank]}勇士≥{least.Count}名")
            .Concat(table.Maximums().Select(static most => $"{Person_Rank_Text[most.Rank]}勇士≤{most.Count}名"));
}

public class CityCollegeConfig : Proxy<CityCollegeConfig>
{
    /// <summary>All classes, in the order in which they are fought.</summary>
    public List<CityCollegeClassVo> Classes { get; private set; } = [];

    /// <summary>The classes that have a reward to fetch.</summary>
    public IEnumerable<CityCollegeClassVo> StageEnds => Classes.Where(static lesson => lesson.table.StageReward() != null);

    public List<TableCityCollegeChapter> pChaptersList => TableDataManager.GetAll<TableCityCollegeChapter>();

    public override void OnInit() => Classes =
    [
        .. TableDataManager.GetAll<TableCityCollegeClass>().GroupBy(static row => row.rank)
            .SelectMany(static chapter => chapter.Select(static (row, index) => new CityCollegeClassVo(row, index + 1))),
    ];

    /// <summary>The last class beyond it; null before the first.</summary>
    public CityCollegeClassVo GetCityCollegeClassVoByLayer(int layer) => Classes.FindLast(lesson => lesson.Id <= layer);

    public List<CityCollegeClassVo> GetDataVoByRank(int chapter) => Classes.FindAll(lesson => lesson.Chapter == chapter);
    public int GetStarAllNumByRank(int chapter) => GetDataVoByRank(chapter).Sum(static lesson => lesson.Stars);
    public int GetAllStar() => Classes.Sum(static lesson => lesson.Stars);

    public bool CurChapterIsFinish(int chapter) => GetDataVoByRank(chapter).TrueForAll(static lesson => lesson.cityCollegeServerVo != null);

    /// <summary>The city's level and the stars of the chapter before suffice.</summary>
    public bool IsChapterOpen(int chapter)
    {
        var row = pChaptersList[chapter - 1];
        return UserDataModel.Instance.Level >= row.levelLimit && GetStarAllNumByRank(Math.Max(chapter - 1, 1)) >= row.starLimit;
    }

    /// <summary>The player has come through to the chapter, and has in it the stars that it asked of the one before.</summary>
    public bool CurChapterIsOver(int chapter)
    {
        var row = pChaptersList[chapter - 1];
        return GetStarAllNumByRank(chapter) >= row.starLimit && CurChapterIsFinish(Math.Max(chapter - 1, 1))
            && UserDataModel.Instance.Level >= row.levelLimit;
    }
}
