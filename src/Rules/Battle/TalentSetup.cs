namespace Yunfan.Rules;

/// <summary>What a talent adds to every hero of the player. Taken again it rises a level.</summary>
public sealed record TalentSetup(int Id, Rates Rates);
