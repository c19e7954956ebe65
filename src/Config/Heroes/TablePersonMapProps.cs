namespace Table;

public class TablePersonMapPropsDao : DaoBase<TablePersonMapProps>;

/// <summary>Hero handbook values, one row per initial star and handbook star.</summary>
[SharedKey]
public class TablePersonMapProps
{
    public int personInitStar, star, attack, hp, addAttack, addHp;
}
