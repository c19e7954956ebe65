namespace Table;

public class TableNWorldEnergyBuyDao : DaoBase<TableNWorldEnergyBuy>;

/// <summary>Prices of world-map energy.</summary>
public class TableNWorldEnergyBuy
{
    public int id, costGold, getEnergy;
}
