using Yunfan.Game;

namespace Yunfan.Tests;

public class FarmPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages { get; } = new()
    {
        [nameof(NWorldRobInfoUI)] = static () => [NWorldModel.Instance.NWorldRobInfoVo.fight_users[0]],
        [nameof(NWorldFarmWarResultPopUI)] = static () => [2],
    };

    public override void SetUp(GameRun game)
    {
        game.OnServer(static player =>
        {
            if (Server.Alliances.Alliance(player) == null) Server.AllianceCommands.Join(player, 1);
        });
        NWorldSystem.Instance.RequestSystemRecomm(refresh: true);
        NWorldSystem.Instance.cm_camp_check_defense_info(Server.Cast.FirstId);
        game.Do("gm mass lead\nsleep 0.1");
    }
}
