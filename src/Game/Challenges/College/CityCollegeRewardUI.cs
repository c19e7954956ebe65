namespace Yunfan.Game;

/// <summary>The classes that have a reward to fetch.</summary>
public class CityCollegeRewardUI : GoalListPage<GoalListView>
{
    protected override EventId Claimed => EventName.EVENT_COLLEGE_GETREWARD_CALLBACK;

    protected override IEnumerable<GoalVo> Goals() => CityCollegeConfig.Instance.StageEnds.Select(GoalOf);

    static GoalVo GoalOf(CityCollegeClassVo lesson)
    {
        var model = CityCollegeModel.Instance;
        string colour = model.Cleared < lesson.Id ? "loss" : "gain";
        string title = $"通关<size=26> {lesson.Chapter}-{lesson.Place} </size>关 <color={colour}>({model.Cleared}/{lesson.Id})</color>";
        var items = StrParser.ItemsOf(lesson.table.StageReward());
        return new(title, items, model.StateOfStage(lesson), () => CityCollegeSystem.Instance.SendCityCollegeGetReward(lesson.Id))
        {
            LockedTip = "未达到层数,无法领取",
        };
    }
}
