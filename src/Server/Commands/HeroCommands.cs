namespace Yunfan.Server;

static class HeroCommands
{
    [On(Moment.Enter, order: 40)]
    static void PushHeroes(Player player) => player.Push(GAME.G_SMWaiterListInfo, new sm_waiter_list());
}
