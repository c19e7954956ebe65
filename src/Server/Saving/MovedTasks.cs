using System.Text.Json.Nodes;

namespace Yunfan.Server;

/// <summary>In version 1 the main line had 82 tasks. New ones came between them, and five changed their order.</summary>
static class MovedTasks
{
    const int FirstMoved = 1031, LastOld = 1082, LastBeforeReordered = 1047, LastReordered = 1053;

    /// <summary>The setting in which the client keeps "id,state,id,state" of its guides. A task's guide has the task's id.</summary>
    const string GuideStates = "1";

    static int NewId(int old) => old switch
    {
        < FirstMoved or > LastOld => old,
        <= 1037 => old + 1,
        <= 1043 => old + 3,
        1044 => 1049,
        <= 1047 => old + 6,
        1048 => 1058,
        1049 => 1061,
        1050 => 1057,
        <= 1052 => old + 3,
        1053 => 1060,
        _ => old + 8,
    };

    [Upgrade(2)]
    static void Renumber(JsonObject game)
    {
        foreach (var player in game["Players"].AsArray())
        {
            RenumberTasks(player);
            if (player["Settings"]?[GuideStates] is { } states) states.ReplaceWith(RenumberGuides((string)states));
        }
    }

    /// <summary>A player among the reordered tasks goes back to their beginning; the line passes over those that he was paid for.</summary>
    static void RenumberTasks(JsonNode player)
    {
        int done = (int?)player["DoneTask"] ?? 0;
        if (done < FirstMoved) return;
        if (done is <= LastBeforeReordered or > LastReordered)
        {
            player["DoneTask"] = NewId(done);
            return;
        }
        player["DoneTask"] = NewId(LastBeforeReordered);
        for (int paid = LastBeforeReordered + 1; paid <= done; paid++) player["Tasks"]["Taken"].AsArray().Add(NewId(paid));
    }

    static string RenumberGuides(string states) =>
        string.Join(',', states.Split(',').Select(static (word, i) => i % 2 == 0 && int.TryParse(word, out int id) ? $"{NewId(id)}" : word));
}
