namespace Table;

/// <summary>A kind of voyage that the trade port may offer.</summary>
public class RuleVoyage
{
    public int id;
    [Refers<TableTradePortRank>] public int rank;
    public int weight, heroes, star, heroLevel, exp;
    [Refers<TableItems>(KeysIn.Pairs)] public string rewards, extras;
}
