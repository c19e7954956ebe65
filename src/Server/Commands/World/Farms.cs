namespace Yunfan.Server;

public static class Farms
{
    const int FirstPlots = 3;

    public static camp_finca_data FarmRecord(this Player member) => new()
    {
        WorldPos = member.HomeId(), PlotDatas = { Enumerable.Range(0, FirstPlots).Select(static _ => new camp_plot_data()) },
    };

    [Command(GAME.G_CMCampTeamBossInfo)]
    static sm_camp_team_boss_info ListBosses(Player player, cm_camp_team_boss_info request) => new();

    [AllianceRecord]
    static void AddFarm(Player player, sm_camp_user_info record) => record.FincaData = player.Alliance() == null ? null : player.FarmRecord();
}
