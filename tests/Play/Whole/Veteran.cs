namespace Yunfan.Tests;

/// <summary>A player in the middle of the game, who has something of everything and can pay for nearly all.</summary>
static class Veteran
{
    /// <summary>Logs in as a new player and makes one of him.</summary>
    public static void EnterAsVeteran(this GameRun game)
    {
        game.EnterCity();
        game.MakeVeteran();
    }

    /// <summary>Makes one of the player who stands in his city.</summary>
    public static void MakeVeteran(this GameRun game)
    {
        game.Play("veteran");
        game.LogInAgain();
    }
}
