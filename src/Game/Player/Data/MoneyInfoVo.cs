namespace Yunfan.Game;

/// <summary>So much of one currency.</summary>
public class MoneyInfoVo
{
    public MONEY_TYPE moneyType;
    public long Count;

    public void FillData(money_info data)
    {
        (moneyType, Count) = (data.MoneyType, data.Count);
        // The dice wait for these coins.
        if (moneyType == MONEY_TYPE.RichCoin) EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.FuBen);
    }
}
