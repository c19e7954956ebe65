namespace Yunfan.Game;

/// <summary>Stands beside <see cref="TalentCenterSystem"/>, which does all the work.</summary>
public class TalentSystem : Proxy<TalentSystem>;
