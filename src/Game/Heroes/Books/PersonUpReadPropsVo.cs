namespace Yunfan.Game;

/// <summary>What a hero gains each time he studies a book, by <see cref="TablePersonPropTypeEnum"/>.</summary>
public class PersonUpReadPropsVo
{
    public TablePersonRead tableData;
    public readonly int[] propsRead = new int[(int)TablePersonPropTypeEnum.COUNT];

    public void FullData(TablePersonRead row)
    {
        tableData = row;
        (propsRead[0], propsRead[1]) = (row.attack, row.hp);
    }
}
