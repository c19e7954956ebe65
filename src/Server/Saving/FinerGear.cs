using System.Text.Json.Nodes;

namespace Yunfan.Server;

/// <summary>Up to version 2 the levels of gear took ten times as much experience, and whetstones gave as much more.</summary>
static class FinerGear
{
    [Upgrade(3)]
    static void DivideExperience(JsonObject game)
    {
        foreach (var player in game["Players"].AsArray())
        {
            var worn = (player["Heroes"]?.AsArray() ?? []).SelectMany(hero => hero["Gear"]?.AsObject() ?? []).Select(slot => slot.Value);
            foreach (var piece in worn.Concat(player["Items"]?.AsArray() ?? []))
                if (piece["Exp"] is { } experience && ItemRows.IsGear((int)piece["Template"])) piece["Exp"] = (int)experience / 10;
        }
    }
}
