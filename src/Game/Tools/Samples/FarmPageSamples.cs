using System.Collections;

namespace Yunfan.Game;

public sealed class FarmPageSamples : PageSamples
{
    public override Dictionary<string, Func<object[]>> Pages { get; } = new()
    {
        // These two first: the mass attack is over after two minutes.
        [nameof(NWorldFarmWarMassInfoUI)] = static () => [],
        [nameof(NWorldFarmWarInviteUserListUI)] = static () => [],
        [nameof(NWorldRobInfoUI)] = static () => [NWorldModel.Instance.NWorldRobInfoVo.fight_users[0]],
        [nameof(NWorldFarmWarResultPopUI)] = static () => [2],
        [nameof(NWorldFarmWarEnemyDefendInfoUI)] = static () => [],
        [nameof(NWorldTeamWarInfoUI)] = static () => [],
    };

    public override IEnumerator SetUp()
    {
        yield return JoinAlliance(1);
        yield return FillTeam(30);
        yield return GMTools.Ask("mass lead");
        var requests = NWorldSystem.Instance;
        requests.RequestSystemRecomm(refresh: true);
        requests.cm_camp_check_defense_info(SocialPageSamples.FirstNeighbour);
        requests.cm_camp_team_boss_info();
        if (NWorldModel.Instance.MeCampQueuePosDataList.All(static fleet => fleet.team_data == null))
            requests.SendCampCreateTeam(0, Line_move_type.MoveTeamBoss, 2, true, PersonModel.Instance.GetFightData(0), 2);
        yield return GMTools.Ask();
        UIManager.Instance.ClosePage(nameof(NWorldTeamWarInfoUI));
    }
}
