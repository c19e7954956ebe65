namespace Yunfan.Game;

/// <summary>The star goals of a chapter. Its argument is a class of that chapter.</summary>
public class CityCollegeStarRewardUI : GoalListPage<GoalListView>
{
    CityCollegeClassVo lesson;

    protected override EventId Claimed => EventName.EVENT_COLLEGE_STARREWARD_CALLBACK;

    public override bool IsCanOpen(object[] args) => args is [CityCollegeClassVo, ..];

    public override void OnShow(object[] args)
    {
        lesson = args.Arg<CityCollegeClassVo>(0);
        base.OnShow(args);
    }

    protected override IEnumerable<GoalVo> Goals() => lesson.starAwardList.Select((items, index) => GoalOf(index + 1, items));

    GoalVo GoalOf(int goal, List<ItemInfo> items)
    {
        int chapter = lesson.Chapter, stars = CityCollegeConfig.Instance.GetStarAllNumByRank(chapter), needed = CollegeRules.StarsFor(goal);
        string colour = stars < needed ? "FF3900" : "07FF00";
        string title = $"本章达到<size=26>{needed}</size>个星级目标 (<color=#{colour}>{stars}</color><color=#07FF00>/{needed}</color>)";
        var state = CityCollegeModel.Instance.StateOfGoal(goal, chapter);
        return new(title, items, state, () => CityCollegeSystem.Instance.SendCityStarReward(goal, chapter))
        {
            Go = () => UIManager.Instance.ClosePage(ID),
        };
    }
}
