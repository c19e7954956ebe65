namespace Table;

public class TablePersonCombatCoefficientDao : DaoBase<TablePersonCombatCoefficient>;

/// <summary>How attack and life weigh in a hero's power.</summary>
public class TablePersonCombatCoefficient
{
    public int id, attackCoefficient, hpCoefficient;
}
