namespace Yunfan.Server;

static class SeaCommands
{
    [On(Moment.Enter, Phase.Sea)]
    static void PushSea(Player player)
    {
        player.Push(GAME.G_SMIslandChapterBaseInfoList, new sm_island_base_info_list());
        player.Push(GAME.G_SMIslandInfoList, new sm_island_data { ChapterData = new() { ChapterId = 1 } });
    }
}
