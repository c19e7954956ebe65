namespace Yunfan.Tests.Bot;

/// <summary>Runs the city: its income, its level, the hall and its departments, and the carnival.</summary>
sealed class Mayor(Seat seat) : Role(seat)
{
    const int Hall = 201;

    /// <summary>Income is not worth the walk before it has added up for so many milliseconds.</summary>
    const long WorthFetching = 20 * TimeSpan.MillisecondsPerMinute;

    public override void Pursue(Goal task)
    {
        switch (task.Fact)
        {
            case Fact.IncomeCollected: FetchIncome(); break;
            case Fact.CityLevel or Fact.IslandsCleared: RaiseCity(); break;
            case Fact.BuildingLevel when task.Argument == Hall: RaiseHall(); break;
            case Fact.HeroesInHall: Appoint(); break;
            case Fact.Carnivals: Celebrate(); break;
        }
    }

    public override void Tend(Goal task)
    {
        if (IsOpen(TableOpenFuncEnum.SeaChapterRevenue)) FetchIncome();
        RaiseCity();
        RaiseHall();
        Appoint();
        Celebrate();
    }

    void FetchIncome()
    {
        if (Now - State.IncomeSince >= WorthFetching) Do(new cm_tower_box_reward());
        if (State.QuickIncomes == 0) Do(new cm_tower_quick_revenue());
    }

    void RaiseCity()
    {
        while (Row<TableUserLevelNew>(State.Level) is var next && State.Exp >= next.CurLevelMaxExp && Me.Income() >= next.CurLevelMaxMakeMoney)
            Do(new cm_player_up_level());
    }

    void RaiseHall()
    {
        var price = ItemList.Parse(Rows<TableMunicipalHallLevel>().Find(row => row.level == Me.HallLevel()).costItemInfo);
        if (price.Count > 0 && CanPay(price)) Do(new cm_build_up_level { BuildObjId = State.City.Buildings.Find(b => b.Template == Hall).Id });
    }

    /// <summary>One hero for each department.</summary>
    void Appoint()
    {
        var serving = State.Hall.Seats.Values.SelectMany(seats => seats);
        var idle = Rows<TablePerson>().Select(row => row.id).Except(serving).Where(hero => Me.StarOf(hero) >= HallRules.LeastStar).ToList();
        var empty = Rows<TableMunicipalHallBase>().FindAll(row => !State.Hall.Seats.ContainsKey(row.Id));
        foreach (var (department, hero) in empty.Zip(idle))
            Do(new cm_gov_depeartment_set_waiter { DepeartmentId = (uint)department.Id, WaiterId = { hero } });
    }

    void Celebrate()
    {
        if (Me.Money(MONEY_TYPE.CityHappyCoin) >= Row<TableEventCommon>(1).happyLimit) Do(new cm_city_evnet_all_happy());
    }
}
