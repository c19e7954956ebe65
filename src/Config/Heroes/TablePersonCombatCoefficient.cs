namespace Table;

public class TablePersonCombatCoefficientDao : DaoBase<TablePersonCombatCoefficient>;

/// <summary>Weights of a hero's power.</summary>
public class TablePersonCombatCoefficient
{
    public int id, attackCoefficient, hpCoefficient;
}
