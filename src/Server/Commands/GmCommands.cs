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
        if (!player.Realm.Options.Debug) return;
        var words = request.Cmd.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (int count = Math.Min(words.Length, 2); count > 0; count--)
        {
            if (!Handlers.Gm.TryGetValue(string.Join(' ', words.Take(count)), out var method)) continue;
            method(player, new(words, request.Values));
            return;
        }
        player.Notify($"未知的GM指令：{request.Cmd}");
    }

    [Gm("item add")]
    static void AddItem(Player player, GmText text)
    {
        if (text.Number(2) > 0 && text.Number(3) > 0) player.Give((int)text.Number(2), text.Number(3));
    }

    [Gm("money add")]
    static void AddMoney(Player player, GmText text)
    {
        if (text.Number(3) > 0) player.Give((MONEY_TYPE)text.Number(2), text.Number(3));
    }

    [Gm("exp add")]
    static void AddExperience(Player player, GmText text)
    {
        if (text.Number(2) > 0) player.GiveExperience((int)text.Number(2));
    }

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

    [Gm("player abort")]
    static void Abort(Player player, GmText text) => player.Kick((ABORT_REASON)text.Number(2));
}
