using ProtocPacket;
using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Tests;

public class FarmPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages { get; } = new()
    {
        [nameof(NWorldRobInfoUI)] = static () => [NWorldModel.Instance.NWorldRobInfoVo.fight_users[0]],
        [nameof(NWorldFarmWarResultPopUI)] = static () => [2],
        [nameof(NWorldFarmWarEnemyDefendInfoUI)] = static () => [],
        [nameof(NWorldFarmWarMassInfoUI)] = static () => [],
        [nameof(NWorldFarmWarInviteUserListUI)] = static () => [],
        [nameof(NWorldTeamWarInfoUI)] = static () => [],
    };

    public override void SetUp(GameRun game)
    {
        game.Do("gm alliance join 1\ngm hero team 30\ngm mass lead\nsleep 0.1");
        game.Pass(12, frame: .2f);      // the notices of his new heroes go
        var requests = NWorldSystem.Instance;
        requests.RequestSystemRecomm(refresh: true);
        requests.cm_camp_check_defense_info(Cast.FirstId);
        requests.cm_camp_team_boss_info();
        requests.SendCampCreateTeam(0, Line_move_type.MoveTeamBoss, 2, true, PersonModel.Instance.GetFightData(0), 2);
        game.Do($"wait {nameof(NWorldTeamWarInfoUI)}\nclose {nameof(NWorldTeamWarInfoUI)}\nsleep 0.5");
    }
}
