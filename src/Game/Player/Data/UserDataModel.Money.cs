namespace Yunfan.Game;

// Money. The properties say what the server keeps; pages that show any currency ask GetMoneyCountByType, which also knows those that
// lie in the bag as items.
public partial class UserDataModel
{
    public long Gold => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.Gold);
    public long Coin => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.Coin);
    public long LuckyValue => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.LuckyValue);
    public long SuperShop => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.SuperShop);
    public long PersonStone => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.WaiterCoin);
    public long CityHappyCoin => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.CityHappyCoin);
    public long InvestCoin => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.InvestCoin);
    public long Money => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.WaiterUpCoin);
    public long WorldBattlePower => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.WorldBattlePower);
    public long GuildMoney => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.GuildMoney);
    public long PvpCoin => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.Arenacoin);
    public long RichManCoin => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.RichCoin);
    public long UnionDevoteMoney => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.CampMoney);
    public long BuildFame => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.BuildFame);
    public long EggCoin => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.EggCoin);
    public long TradePortMonry => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.TradeCoin);
    public long BuinessScore => playerOnlineVo.GetMoneyCountByType(MONEY_TYPE.SkillFolderCoin);

    /// <summary>The sea coins just before an item is used that pays some.</summary>
    public long OldMeiYuan;

    public void SetMoneyInfo(MoneyInfoVo money) => playerOnlineVo.UpdateMoney(money);

    public long GetMoneyCountByType(MONEY_TYPE type) =>
        GetMoneyCountByType(type, BagConfig.Instance.pBasicConfigVo.pClientMoneyTypeListVo.GetFakeMoneyVo(type)?.pItemID ?? 0);

    /// <summary>The currency's amount; for one that the server does not keep, how many of the item lie in the bag.</summary>
    public long GetMoneyCountByType(MONEY_TYPE type, long itemConfigID) =>
        playerOnlineVo.moneys.TryGetValue(type, out var money) ? money.Count
        : itemConfigID > 0 ? BagConfig.Instance.GetNumInBag(itemConfigID) : 0;

    public bool RichManRedPoint => OpenFuncSystem.Instance.GetFuncOpen((int)TableOpenFuncEnum.RichMan) && RichManCoin > 0;
}
