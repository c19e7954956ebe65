namespace Yunfan.Rules;

/// <summary>How far a hero has come by himself, without what he wears.</summary>
/// <param name="BookLevel">Books read through.</param>
/// <param name="BookExp">Successful readings of the next one.</param>
public readonly record struct HeroGrowth(TablePerson Row, int Level, int Star, int BookLevel = 0, int BookExp = 0);

/// <summary>One of a hero's skill places at some level. Places count from 1.</summary>
public readonly record struct HeroSkill(int Place, int Id, int Level, int MaxLevel, bool IsOpen);
