namespace Yunfan.Game;

/// <summary>So much of one currency.</summary>
public class MoneyInfoVo
{
    public MONEY_TYPE moneyType;
    public long Count;

    public void FillData(money_info data) => (moneyType, Count) = (data.MoneyType, data.Count);
}
