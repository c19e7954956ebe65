using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Tests;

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

    public override void SetUp(GameRun game)
    {
        game.OnServer(player =>
        {
            (player.State.Tasks.Title, player.State.Tasks.TookTitleGift, player.State.Tasks.Day.Score) = (2, true, 40);
            player.Report(Fact.BattlesWon, 0, 100);
            player.Report(Fact.HeroLevelsGained, 0, 2);
        });
        game.LogInAgain();
    }
}
