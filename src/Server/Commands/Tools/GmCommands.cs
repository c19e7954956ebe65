namespace Yunfan.Server;

/// <summary>A tester's command: its words and the values sent beside them.</summary>
public record GmText(string[] Words, gm_values Values)
{
    /// <summary>The number at a place among the words, 0 when there is none.</summary>
    public long Number(int place) => place < Words.Length && long.TryParse(Words[place], out long number) ? number : 0;
}

/// <summary>Carries out GM texts, in debug mode only: whoever may send them may do anything.</summary>
static class GmCommands
{
    [Command(GAME.G_CMGmCmd)]
    static void Run(Player player, cm_gm_cmd request)
    {
        if (!player.Realm.Options.Debug) throw player.Refuse("服务器未开启GM指令");
        var words = request.Cmd.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (int count = Math.Min(words.Length, 2); count > 0; count--)
        {
            if (!Handlers.Gm.TryGetValue(string.Join(' ', words.Take(count)), out var command)) continue;
            var arguments = words[count..];
            bool areNumbers = arguments.Skip(command.Mark.Texts).All(static word => long.TryParse(word, out _));
            if (arguments.Length < command.Mark.Needs || !areNumbers) throw player.Refuse($"GM指令参数有误：{request.Cmd}");
            command.Method(player, new(words, request.Values));
            return;
        }
        player.Notify($"未知的GM指令：{request.Cmd}");
    }

    /// <summary>The positive number at this place; anything else is refused.</summary>
    public static long Amount(this Player player, GmText text, int place) =>
        text.Number(place) > 0 ? text.Number(place) : throw player.Refuse("数量必须大于0");

    /// <summary>The item of this id; an unknown one is refused.</summary>
    public static int NamedItem(this Player player, long id) => ItemRows.Find(int.CreateSaturating(id))?.id ?? throw player.Refuse($"没有道具{id}");

    [Gm("item add", Needs = 2)]
    static void AddItem(Player player, GmText text) => player.Give(player.NamedItem(text.Number(2)), player.Amount(text, 3));

    /// <summary>Fills up every money and everything that stacks in the bag.</summary>
    [Gm("item plenty")]
    static void AddPlenty(Player player, GmText text) => GivePlenty(player);

    public static void GivePlenty(Player player)
    {
        foreach (var row in TableDataManager.GetAll<TableItems>())
        {
            long plenty = MoneyItems.KindOf(row.id) != null ? 200_000 : 30;
            if (row.id == ItemIds.Experience || ItemRows.IsSingle(row.id) || Handlers.Grants.ContainsKey(row.itemType)) continue;
            player.Give(row.id, Math.Max(0, plenty - player.Count(row.id)));
        }
    }

    /// <summary>The items come as values beside the text.</summary>
    [Gm("item addmore")]
    static void AddItems(Player player, GmText text)
    {
        if (text.Values is not { Items.Count: > 0 } values || values.Items.Any(static item => item.Num < 1)) throw player.Refuse("数量必须大于0");
        player.Give([.. values.Items.Select(item => (player.NamedItem(item.ItemId), (long)item.Num))]);
    }

    [Gm("item clear")]
    static void EmptyBag(Player player, GmText text)
    {
        foreach (var stack in player.State.Items.FindAll(static stack => stack.Count > 0)) player.Take(stack, stack.Count);
    }

    [Gm("money add", Needs = 2)]
    static void AddMoney(Player player, GmText text)
    {
        var type = (MONEY_TYPE)text.Number(2);
        if (!Enum.IsDefined(type)) throw player.Refuse("没有这种货币");
        player.Give(type, player.Amount(text, 3));
    }

    [Gm("exp add", Needs = 1), Gm("exp level", Needs = 1)]
    static void AddExperience(Player player, GmText text) => player.GiveExperience(int.CreateSaturating(player.Amount(text, 2)));

    /// <summary>"score add 0 N" is experience, "score add 1 N" stamina.</summary>
    [Gm("score add", Needs = 2)]
    static void AddScore(Player player, GmText text)
    {
        if (text.Number(2) == 0) player.GiveExperience(int.CreateSaturating(player.Amount(text, 3)));
        else if (text.Number(2) == 1) player.Give(MONEY_TYPE.CampPower, player.Amount(text, 3));
        else throw player.Refuse("没有这种分数");
    }

    /// <summary>Does again what midnight does for him. The date stays.</summary>
    [Gm("time zero")]
    static void PassMidnight(Player player, GmText text) => Handlers.Run(Moment.NewDay, player);

    /// <summary>Maintenance begins: nobody enters until the server is started again.</summary>
    [Gm("server close")]
    static void Close(Player player, GmText text)
    {
        player.Realm.IsInMaintenance = true;
        player.Realm.SendAway(ABORT_REASON.ServerClose);
    }

    /// <summary>The client learns of it with its next login.</summary>
    [Gm("player grow")]
    static void Grow(Player player, GmText text) => Handlers.Run(Moment.Grow, player);

    [Gm("player abort", Needs = 1)]
    static void Abort(Player player, GmText text) => player.Kick((ABORT_REASON)text.Number(2));
}
