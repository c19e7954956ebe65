namespace Table;

public class TableFriendDao : DaoBase<TableFriend>;

/// <summary>How many hearts friends may give and take.</summary>
public class TableFriend
{
    public int id, friendLimit, giveNum, getScore, getNum;
}
