namespace Yunfan.Server;

/// <summary>Which of the game's functions are open to a player.</summary>
static class FunctionCommands
{
    public static bool IsOpen(this Player player, TableOpenFuncEnum function) => player.State.Functions.Contains((int)function);

    [SetUp("functions", Phase.Functions), On(Moment.Grow, Phase.Functions)]
    static void OpenAll(Player player) => player.State.Functions.UnionWith(Enum.GetValues<TableOpenFuncEnum>().Select(f => (int)f));

    [On(Moment.Enter, Phase.Functions)]
    static void PushFunctions(Player player)
    {
        player.Push(GAME.G_SMOpenFuncList, new sm_open_func_list { FuncId = { player.State.Functions } });
        // After the functions, whose guides it marks as seen; sent even when empty, since nothing else clears the last account's.
        player.Push(GAME.G_SMSettingList, new sm_setinfo_list
        {
            SetList = { player.State.Settings.Select(s => new player_setinfo { Setid = s.Key, SetInfo = s.Value }) },
        });
    }
}
