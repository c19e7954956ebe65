namespace Yunfan.Server;

/// <summary>The moments of a player's life at which methods marked <c>[On]</c> run.</summary>
public enum Moment
{
    /// <summary>The first sign of life in a week that began on Monday, just before <see cref="NewDay"/>.</summary>
    NewWeek,
    /// <summary>The first sign of life on a new day, or midnight while the player is here: refill what refills daily.</summary>
    NewDay,
    /// <summary>The client enters the game and knows nothing yet: push everything it shows.</summary>
    Enter,
    /// <summary>
    /// The same as <see cref="Return"/> and just before it, but only if the server was restarted meanwhile: push what is told to an absent player,
    /// too. On a client that has missed nothing it would close the page that the player is on, or undo what he has picked there.
    /// </summary>
    Restart,
    /// <summary>
    /// The client is back on a new connection and has been sent what it missed: push what an absent player is not told, and what a server that
    /// was restarted meanwhile cannot send again.
    /// </summary>
    Return,
    /// <summary>The player has gone, or his connection is cut.</summary>
    Leave,
    /// <summary>The server ends, whether the player is here or not: turn into state what would not be saved.</summary>
    Close,
    /// <summary>A request or timer has reported facts (<see cref="Player.Reported"/>), and its reply has gone out.</summary>
    Progress,
    /// <summary>A test or a tester skips the beginning: open what a beginner has to earn, and count all lessons as done.</summary>
    Grow,
}

/// <summary>The order of the methods of one moment. At login each phase may rely on the client knowing the earlier ones.</summary>
public enum Phase
{
    Player,
    Functions,
    Vip,
    Heroes,
    Tasks,
    City,
    /// <summary>What depends on the city's hall: departments and looks.</summary>
    Hall,
    Sea,
    /// <summary>Everything that only needs the above.</summary>
    Features,
    /// <summary>What sums up the features.</summary>
    Last,
}
