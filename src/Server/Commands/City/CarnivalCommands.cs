namespace Yunfan.Server;

/// <summary>Building makes the people happy; when they are happy enough, the city celebrates and money rolls in.</summary>
static class CarnivalCommands
{
    const int JoyOfBuilding = 50;
    /// <summary>How often each grade comes, in percent.</summary>
    static readonly int[] odds = [40, 35, 20, 5];

    [On(Moment.Progress)]
    static void Rejoice(Player player)
    {
        if (player.Reported.Overlaps([Fact.Buildings, Fact.BuildingLevelsGained])) player.Give(MONEY_TYPE.CityHappyCoin, JoyOfBuilding);
    }

    [Command(GAME.G_CMCityEventAllHappy)]
    static sm_city_evnet_all_happy Celebrate(Player player, cm_city_evnet_all_happy request)
    {
        var rule = TableDataManager.GetById<TableEventCommon>(1);
        if (player.Money(MONEY_TYPE.CityHappyCoin) < rule.happyLimit || !player.TryTake(MONEY_TYPE.CityHappyCoin, rule.happyCost))
            throw player.Refuse("欢乐值不足");
        int grade = 1;
        for (int lot = player.Realm.Random.Next(100); lot >= odds[grade - 1]; grade++) lot -= odds[grade - 1];
        long coins = player.Income() * (long)TableDataManager.GetById<TableEventCarnival>(grade).carnivalTime;
        player.Give(MoneyItems.SeaCoins, coins);
        player.Report(Fact.Carnivals);
        return new() { HappyType = grade, TotalCoin = coins };
    }
}
