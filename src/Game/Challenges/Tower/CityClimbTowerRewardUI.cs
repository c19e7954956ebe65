namespace Yunfan.Game;

/// <summary>The floors that have a reward to fetch.</summary>
public class CityClimbTowerRewardUI : GoalListPage<GoalListView>
{
    protected override EventId Claimed => EventName.EVENT_CLIMBTOWER_GETREWARD_CALLBACK;

    protected override IEnumerable<GoalVo> Goals() => CityClimbTowerConfig.Instance.GetSectionRewardList().Select(GoalOf);

    static GoalVo GoalOf(CityClimbTowerVo floor)
    {
        var model = CityClimbTowerModel.Instance;
        string colour = model.Cleared < floor.Id ? "#EE4343" : "#43EE43";
        string title = $"通关<size=26> {floor.Id} </size>层 <color={colour}>({model.Cleared}/{floor.Id})</color>";
        var state = model.RewardStateOf(floor);
        return new(title, floor.sectionItemList, state, () => CityClimbTowerSystem.Instance.SendCityClimbTowerGetReward(floor.Id))
        {
            LockedTip = "未达到层数,无法领取",
        };
    }
}
