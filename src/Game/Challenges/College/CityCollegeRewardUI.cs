namespace Yunfan.Game;

/// <summary>The classes that have a reward to fetch.</summary>
public class CityCollegeRewardUI : GoalListPage<GoalListView>
{
    protected override EventId Claimed => EventName.EVENT_COLLEGE_GETREWARD_CALLBACK;

    protected override IEnumerable<GoalVo> Goals() => CityCollegeConfig.Instance.StageEnds.Select(GoalOf);

    static GoalVo GoalOf(CityCollegeClassVo lesson) => new($"通关 {lesson.Chapter}-{lesson.Place} {lesson.table.name}",
        StrParser.ItemsOf(lesson.table.StageReward()), CityCollegeModel.Instance.StateOfStage(lesson),
        () => CityCollegeSystem.Instance.SendCityCollegeGetReward(lesson.Id))
    {
        LockedTip = "未达到层数,无法领取",
    };
}
