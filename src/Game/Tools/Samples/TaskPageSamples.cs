using System.Collections;

namespace Yunfan.Game;

public sealed class TaskPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages => new()
    {
        ["TaskUI"] = () => [0],
        ["TaskChapterUINew"] = () => [],
        ["TaskChapterUI"] = () => [],
        ["TaskTitleUI"] = () => [],
        ["TaskTitleDetailUI"] = () => [],
        ["TaskTitleGetRewardUI"] = () => [],
        ["TaskTitleTipUI"] = () => [25],
        ["TaskTitleUpLevel"] = () => [new List<ItemInfo> { new(102, 60), new(112, 1) }],
        ["AchievementUI"] = () => [],
    };

    public override IEnumerator SetUp() => Unless(TaskModel.Instance.pCurTaskTitleLevel >= 2, "task settitle 2");
}
