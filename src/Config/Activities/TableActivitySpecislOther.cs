namespace Table;

public class TableActivitySpecislOtherDao : DaoBase<TableActivitySpecislOther>;

/// <summary>Not in use.</summary>
public class TableActivitySpecislOther
{
    public int id;
    public int[] score;
    public string award;
    public int[] awardNum;
}
