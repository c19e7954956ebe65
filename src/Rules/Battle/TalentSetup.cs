namespace Yunfan.Rules;

/// <summary>A talent that a player may take between two waves: a buff for all his heroes. Taken again it rises a level.</summary>
public sealed record TalentSetup(int Id, BuffSetup Buff);
