namespace Yunfan.Server;

/// <summary>Testers start the world map over.</summary>
static class WorldGm
{
    /// <summary>His fleets come home at once. His farm, his reports and the day's counts are as on his first day.</summary>
    [Gm("worldbattle resetall")]
    static void ResetAll(Player player, GmText text)
    {
        player.RequireAlliance();
        var realm = player.Realm;
        while (player.MarchesOf().FirstOrDefault(static march => march.State != Line_State.LineReward) is { } march) march.Until = realm.Clock.Now;
        var old = player.State.World;
        player.State.World = new() { NextStamina = old.NextStamina, Mass = old.Mass, Farm = { Collected = realm.Clock.Now } };
        realm.State.FarmShields.Clear();
        player.WatchCrops();
        player.PushAlliance();
    }

    /// <summary>Only the plots of a new farm stay, and they are empty.</summary>
    [Gm("campfinca lostPlot")]
    static void LosePlots(Player player, GmText text)
    {
        player.RequireAlliance();
        player.Farm().Plots = new FarmState().Plots;
        player.WatchCrops();
        player.PushFarm();
    }

    [Gm("campbattle clearnum")]
    static void ForgetTeams(Player player, GmText text)
    {
        player.RequireAlliance();
        var today = player.State.World.Today;
        (today.TeamsLed, today.TeamsHelped) = (0, 0);
        player.PushAlliance();
    }
}
