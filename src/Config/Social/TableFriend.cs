namespace Table;

public class TableFriendDao : DaoBase<TableFriend>;

/// <summary>The friend limits.</summary>
public class TableFriend
{
    public int id, friendLimit, giveNum, getScore, getNum;
}
