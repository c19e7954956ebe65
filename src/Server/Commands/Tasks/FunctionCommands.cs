namespace Yunfan.Server;

/// <summary>
/// Which of the game's functions are open to a player. One that a main task names opens when that task is finished, one in
/// <see cref="RuleFunction"/> as that table says, and all others are open from the start.
/// </summary>
static class FunctionCommands
{
    public static bool IsOpen(this Player player, TableOpenFuncEnum function) => player.State.Functions.Contains((int)function);

    public static void Require(this Player player, TableOpenFuncEnum function)
    {
        if (!player.IsOpen(function)) throw player.Refuse(FunctionRules.TextOfOpener((int)function));
    }

    static IEnumerable<int> All => TableDataManager.GetAll<TableOpenFunc>().Select(row => row.id);

    static bool IsEarned(Player player, int function)
    {
        var rule = TableDataManager.GetById<RuleFunction>(function, false);
        if (rule is { building: > 0 } && player.State.City.Buildings.Exists(b => b.Template == rule.building && b.Done == 0)) return true;
        if (Goals.MainLine.FirstOrDefault(task => task.openFuncID == function) is { } opener)
            return opener.id <= player.State.DoneTask || opener == Goals.MainRow(player) && Goals.Of(opener).IsReached(player);
        return rule == null
            || player.State.Level >= rule.level && (rule.with == 0 || player.State.Functions.Contains(rule.with) || IsEarned(player, rule.with));
    }

    [SetUp("functions", Phase.Functions)]
    public static void OpenEarnedFunctions(this Player player) =>
        Open(player, All.Where(function => !player.State.Functions.Contains(function) && IsEarned(player, function)));

    [On(Moment.Grow, Phase.Functions)]
    static void OpenAll(Player player) => Open(player, All);

    public static void Open(Player player, IEnumerable<int> functions)
    {
        foreach (int function in functions.ToList())
            if (player.State.Functions.Add(function)) player.Push(GAME.G_SMOpenFuncNew, new sm_open_func_new { FuncId = function });
        TradeCommands.OpenWhenEarned(player);
    }

    [On(Moment.Return, Phase.Functions)]
    static void PushFunctions(Player player) => player.Push(GAME.G_SMOpenFuncList, new sm_open_func_list { FuncId = { player.State.Functions } });

    [On(Moment.Enter, Phase.Functions)]
    static void Enter(Player player)
    {
        PushFunctions(player);
        // After the functions, whose guides it marks as seen; sent even when empty, since nothing else clears the last account's.
        player.Push(GAME.G_SMSettingList, new sm_setinfo_list
        {
            SetList = { player.State.Settings.Select(s => new player_setinfo { Setid = s.Key, SetInfo = s.Value }) },
        });
    }

    /// <summary>Takes a function's number or name.</summary>
    [Gm("openFunc open", Needs = 1, Texts = 1)]
    static void OpenOne(Player player, GmText text)
    {
        bool isNamed = Enum.TryParse(text.Words.ElementAtOrDefault(2), out TableOpenFuncEnum function);
        if (!isNamed || !All.Contains((int)function)) throw player.Refuse("没有这个功能");
        Open(player, [(int)function]);
        TaskCommands.PushProgress(player);
    }
}
