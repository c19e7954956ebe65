namespace Yunfan.Rules;

/// <summary>Units that enter together; each takes the formation's place of its own number.</summary>
public sealed record WaveSetup(IReadOnlyList<FighterSetup> Fighters, FormationSetup Formation);
