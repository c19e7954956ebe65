namespace Table;

/// <summary>What a talent of the maze or the city's defence gives every hero of the team.</summary>
public class RuleTalent
{
    public int id;

    /// <summary>A <see cref="TablePersonPropTypeEnum"/>, and the percent added to it.</summary>
    public int attribute, power;
}
