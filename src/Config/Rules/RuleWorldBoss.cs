namespace Table;

/// <summary>A fight with the world boss of a period.</summary>
public class RuleWorldBoss
{
    [Refers<TableWorldBoss>] public int id;
    public int turns;

    /// <summary>What each challenge and each sweep gives, whatever the damage.</summary>
    [Refers<TableItems>(KeysIn.Pairs)] public string rewards;
}
