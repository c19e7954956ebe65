namespace Table;

public class TableWorldMapEnergyBuyDao : DaoBase<TableWorldMapEnergyBuy>;

/// <summary>Not in use.</summary>
public class TableWorldMapEnergyBuy
{
    public int id, costGold, getEnergy;
}
