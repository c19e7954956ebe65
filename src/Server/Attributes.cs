namespace Yunfan.Server;

/// <summary>Marks the method that answers one command: (Player or Session, request message), returning the reply or nothing.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class CommandAttribute(GAME command) : Attribute
{
    public readonly GAME Command = command;

    /// <summary>The command is refused until this function is open to the player.</summary>
    public TableOpenFuncEnum Needs { get; set; }
}

/// <summary>Marks a method (Player) that runs at a moment of every player's life; earlier phases first.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class OnAttribute(Moment moment, Phase phase = Phase.Features) : Attribute
{
    public readonly Moment Moment = moment;
    public readonly Phase Phase = phase;
}

/// <summary>
/// Marks a method (Player) that fills a feature's first state. It runs once for each player: when his role is made, or at the
/// next start of the server if he is older than the feature. The name is saved and must never change.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public class SetUpAttribute(string name, Phase phase = Phase.Features) : Attribute
{
    public readonly string Name = name;
    public readonly Phase Phase = phase;
}

/// <summary>Marks a method (Player, long) that <see cref="Player.After"/> may call later. The name is saved and must never change.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class TimerAttribute(string name) : Attribute
{
    public readonly string Name = name;
}

/// <summary>Marks a method (Player, GmText) that carries out the GM texts beginning with these words.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class GmAttribute(string words) : Attribute
{
    public readonly string Words = words;

    /// <summary>How many arguments must follow the words.</summary>
    public int Needs { get; set; }

    /// <summary>How many of the first arguments are texts. All others must be numbers.</summary>
    public int Texts { get; set; }
}

/// <summary>Marks a method (Player, TableItems, long count) that hands over the items of a type which do not go into the bag.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class GrantAttribute(int itemType) : Attribute
{
    public readonly int ItemType = itemType;
}

/// <summary>Marks a method (Player, sm_player_fight_data) that adds a feature's share to the player's bonuses.</summary>
[AttributeUsage(AttributeTargets.Method)]
public class BonusAttribute : Attribute;
