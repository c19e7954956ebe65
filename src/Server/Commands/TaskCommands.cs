namespace Yunfan.Server;

static class TaskCommands
{
    [On(Moment.Enter, order: 50)]
    static void PushTasks(Player player)
    {
        player.Push(GAME.G_SMPlayerTitleData, new sm_player_title_data());
        player.Push(GAME.G_SMTaskList, new sm_task_list());
    }
}
