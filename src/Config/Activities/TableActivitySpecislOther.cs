namespace Table;

public class TableActivitySpecislOtherDao : DaoBase<TableActivitySpecislOther>;

public class TableActivitySpecislOther
{
    public int id;
    public int[] score;
    public string award;
    public int[] awardNum;
}
