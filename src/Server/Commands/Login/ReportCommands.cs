namespace Yunfan.Server;

/// <summary>What clients tell of their use of the game. This server keeps no statistics; it only says that it has heard.</summary>
static class ReportCommands
{
    [Command(GAME.G_CMReportSystemUseInfo)]
    static sm_report_system_use_info Use(Player player, cm_report_system_use_info request) => new();

    [Command(GAME.G_CMReportNoviceGuideInfo)]
    static sm_report_novice_guide_info Guide(Player player, cm_report_novice_guide_info request) => new();

    [Command(GAME.G_CMPlayerSyncTimeLeave)]
    static void Leave(Player player, cm_player_sync_time_leave request) { }
}
