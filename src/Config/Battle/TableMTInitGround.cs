namespace Table;

public class TableMTInitGroundDao : DaoBase<TableMTInitGround>;

/// <summary>Boards that a battle can begin with.</summary>
[SharedKey]
public class TableMTInitGround
{
    public int id;
    public string name;
    public static readonly List<int> columnIndex = [0, 1, 2, 3, 4, 5, 6];
    [Columns(2, 3, 4, 5, 6, 7, 8)] public string[] column = new string[7];
    public string Getcolumn(int key) => columnIndex.Pick(column, key);
    public int[] specificNewElementList;
}
