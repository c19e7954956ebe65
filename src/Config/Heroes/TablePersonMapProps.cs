namespace Table;

public class TablePersonMapPropsDao : DaoBase<TablePersonMapProps>;

/// <summary>What a hero adds to the handbook, by first star and best star.</summary>
[SharedKey]
public class TablePersonMapProps
{
    public int personInitStar, star, attack, hp, addAttack, addHp;
}
