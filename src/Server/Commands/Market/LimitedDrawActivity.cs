namespace Yunfan.Server;

/// <summary>The limited draws of heroes and of decorations. Each has four rounds, which take turns by the week.</summary>
sealed class LimitedDrawActivity(ActivityId id, ActivityId[] rounds) : Activity(id)
{
    /// <summary>The heroes of the pool's commonest kind.</summary>
    const int CommonStars = 3;

    const int PiecesItemType = 18, PiecesAtOnce = 5;

    [Activities]
    static IEnumerable<Activity> All() =>
        new[] { LimitedDraws.Heroes, LimitedDraws.Decorations }.SelectMany(rounds => rounds.Select(id => new LimitedDrawActivity(id, rounds)));

    public override TimeWindow? Window(Player player)
    {
        var realm = player.Realm;
        int weeks = ServerClock.WeekOf(realm.Clock.Today) - ServerClock.WeekOf(ServerClock.DayOf(realm.State.Opened));
        return rounds[Math.Abs(weeks) % rounds.Length] == Id ? TimeWindow.Week(realm.Clock) : null;
    }

    public override sm_activity_info Info(Player player) => new() { TimeDraw = new() { MainId = (int)Id } };

    public override void Claim(Player player, int position)
    {
        bool drawsHeroes = rounds == LimitedDraws.Heroes, ten = position == LimitedDraws.Ten;
        player.Require(drawsHeroes ? TableOpenFuncEnum.ChouKa_Tab : TableOpenFuncEnum.ChouKa_Dec);
        if (position is not (LimitedDraws.One or LimitedDraws.Ten)) throw player.Refuse("购买数量不正确");
        var (item, count) = drawsHeroes ? LimitedDraws.HeroPrice(ten) : LimitedDraws.DecorationPrice(ten);
        player.Pay(item, count);
        var pool = drawsHeroes ? HeroPool() : DrawPool.Of((int)rounds[0]);
        Announce(player, position, pool.DrawFor(player, ten ? MarketIds.TenDraws : 1));
    }

    /// <summary>Made of the very row that the details page shows: for each of three kinds of heroes, their cards and then their pieces.</summary>
    public static DrawPool HeroPool()
    {
        var details = TableDataManager.GetById<TableMarketCardPoolDetails>(LimitedDraws.HeroPool);
        var heroes = TableDataManager.GetAll<TablePerson>();
        List<TablePerson>[] kinds =
        [
            heroes.FindAll(hero => hero.id == details.URPersionId),
            heroes.FindAll(hero => details.SSRPersionIdList.Contains(hero.id)),
            heroes.FindAll(hero => hero.starNum == CommonStars),
        ];
        var prizes = kinds.SelectMany(kind => new[] { kind.ConvertAll(Card), kind.ConvertAll(Pieces) });
        return new(details.probably.Zip(prizes, (percent, prize) => new DrawPool.Outcome(percent, prize)));
    }

    static (int, long) Card(TablePerson hero) => (hero.ItemTabId, 1);

    static (int, long) Pieces(TablePerson hero) =>
        (TableDataManager.GetAll<TableItems>().Find(item => item.itemType == PiecesItemType && item.subType == hero.id).id, PiecesAtOnce);
}
