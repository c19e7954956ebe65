namespace Yunfan.Server;

public partial class PlayerState
{
    public LifeTreeState LifeTree = new();
}

public class LifeTreeState
{
    /// <summary>Its building stands. Until then the tree does nothing.</summary>
    public bool IsPlanted;
    public int Level = 1;

    /// <summary>One of the phases that <see cref="LifeTreeRules"/> names.</summary>
    public int Phase;

    /// <summary>The heroes whose levels it follows; none in the second stage.</summary>
    public List<int> TopHeroes = [];

    /// <summary>The first two are free. Requests count them from 1.</summary>
    public List<LifeTreeSlot> Slots = [new(), new()];
    public int SlotsForDiamonds, SlotsForItems;
    public int HaloLevel = 1, FruitsEaten;
}

public class LifeTreeSlot
{
    public int Hero;

    /// <summary>When it takes a hero again.</summary>
    public long RestsUntil;
}
