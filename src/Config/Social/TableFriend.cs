namespace Table;

public class TableFriendDao : DaoBase<TableFriend>;

/// <summary>How many friends a player may have, and how many hearts he may give and collect in a day.</summary>
public class TableFriend
{
    public int id, friendLimit, giveNum, getScore, getNum;
}
