namespace Yunfan.Game;

// What city, hall and cards give the player. The server sends rates in hundredths of a percent, or in percents.
public partial class UserDataModel
{
    const float Percent = 100, PerTenThousand = 10_000;
    const int HallDepartment = 6;

    /// <summary>What idling can bring, and how much of it comes now. Both lists share their entries.</summary>
    public readonly List<ItemInfo> hangUpConfigItemList = [], hangUpItemList = [];

    public save_fight_data ServerBaseData { get; private set; } = new();
    public player_high_pro serverHighData { get; private set; } = new();

    public void SetServerBaseData(save_fight_data data) => ServerBaseData = data;

    public void SetServerHighData(player_high_pro data)
    {
        serverHighData = data;
        hangUpItemList.Clear();
        foreach (var info in hangUpConfigItemList)
        {
            if (data.BoxRewards.FirstOrDefault(r => r.ItemId == info.id) is not { Num: > 0 } rate) continue;
            info.num = rate.Num;
            hangUpItemList.Add(info);
        }
    }

    void InitHangUpItems()
    {
        hangUpConfigItemList.Clear();
        StrParser.ParseStrToItemInfoList(TableDataManager.GetById<TableMunicipalHallLevel>(1)?.items, hangUpConfigItemList);
        // Only the sea's tax brings these.
        hangUpConfigItemList.Add(new(TradeRules.TradeCoin, 0));
    }

    public long GetItemHangUpOutSpeed(int itemId) => hangUpItemList.Find(i => i.id == itemId)?.num ?? 0;

    /// <summary>What the city earns in a minute.</summary>
    public long GetBusiness => GetItemHangUpOutSpeed(MoneyItems.SeaCoins);

    public float BuildSubCostRate => serverHighData.BuildSubCostRate / Percent;
    public float GetDecBuildAddRate => serverHighData.BuildScenWealthRate / Percent;
    public float GetCityHallAddRate => MunicipalHallModel.Instance.GetBuildBouns(HallDepartment) / Percent;
    public long GetAddValue(long a) => (long)((1 + serverHighData.CityAllHappyRate / PerTenThousand) * a);

    public int GetBuildingUpLevelConsumeCoin(int type, int consumeNum) => type == (int)BuildType.BuildBusiness
        ? (int)((1 - serverHighData.BuildBusinessUpSubRate / PerTenThousand) * consumeNum) : consumeNum;

    public bool isOpenPointGoldWeekCard => serverHighData.ClickGoldMiddle > 0;
    public bool isOpenPointGoldMonthCard => serverHighData.ClickGoldHigh > 0;
    /// <summary>Ten heroes may be hired at once.</summary>
    public bool isOpenMarketWaiterTen => serverHighData.MarketWaiterTen > 0;
    public bool IsUnlockAutoBattle => serverHighData.AutoFight > 0;
    public bool IsUnlockAccBattle => serverHighData.FightSpeed > 0;
    public int GetArenaAddTime => serverHighData.ArenaAddTime;

    /// <summary>Reads the tables; once, before any message arrives.</summary>
    public void InitConfig()
    {
        InitLevels();
        InitHangUpItems();
    }
}
