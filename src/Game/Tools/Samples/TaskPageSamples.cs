using System.Collections;

namespace Yunfan.Game;

public sealed class TaskPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        [nameof(TaskUI)] = () => [0],
        [nameof(TaskChapterUINew)] = () => [],
        [nameof(TaskChapterUI)] = () => [],
        [nameof(TaskTitleUI)] = () => [],
        [nameof(TaskTitleDetailUI)] = () => [],
        [nameof(TaskTitleGetRewardUI)] = () => [],
        [nameof(TaskTitleTipUI)] = () => [25],
        [nameof(TaskTitleUpLevel)] = () => [new List<ItemInfo> { new(102, 60), new(112, 1) }],
        [nameof(AchievementUI)] = () => [],
    };

    public override IEnumerator SetUp() => Unless(TaskModel.Instance.pCurTaskTitleLevel >= 2, "task settitle 2");
}
