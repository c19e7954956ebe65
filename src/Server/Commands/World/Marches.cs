using static ProtocPacket.Line_State;

namespace Yunfan.Server;

/// <summary>
/// The life of all marches: out, fight, stay at a mine, back, load waiting. Each step happens at the moment at which it was due, in the
/// order of those moments, however late somebody looks; a person's timer only makes sure that somebody does.
/// </summary>
public static class Marches
{
    const long FightTime = 4000;

    /// <summary>Who wins a mine takes this share of what its holder has gathered.</summary>
    const double BootyShare = .3;

    public static List<MarchState> AllMarches(this Realm realm)
    {
        var marches = realm.State.Marches;
        Seafarers.SkipLongAbsence(realm);
        while (true)
        {
            var next = marches.Where(static march => march.State != LineReward).MinBy(static march => march.Until);
            if (Math.Min(next?.Until ?? long.MaxValue, realm.State.NextSailing) > realm.Clock.Now) return marches;
            if (next?.Until <= realm.State.NextSailing) Step(realm, next);
            else Seafarers.SendNext(realm);
        }
    }

    public static IEnumerable<MarchState> MarchesOf(this Player player) => player.Realm.AllMarches().Where(march => march.Owner == player.State.Id);

    /// <summary>The march that a request names; it is refused unless that is the player's own.</summary>
    public static MarchState NamedMarch(this Player player, long lineId) =>
        player.MarchesOf().FirstOrDefault(march => march.Id == lineId) ?? throw player.Refuse("没有找到队伍");

    /// <summary>A hero is away until his fleet's load is collected.</summary>
    public static bool IsMarching(this Player player, int heroId) => player.MarchesOf().Any(march => march.Heroes.Contains(heroId));

    /// <summary>On a march or in a boss team. Fleets count from 1.</summary>
    public static bool IsFleetOut(this Player player, int fleet) =>
        player.MarchesOf().Any(march => march.Fleet == fleet) || player.PlaceInBossTeam()?.Fleet == fleet;

    [HeroBusy]
    static string WhyBusy(Player player, HeroState hero) => player.IsMarching(hero.Id) ? "该勇士正在出海" : null;

    /// <summary>The march that gathers at a mine; null for a free one.</summary>
    internal static MarchState HolderOf(Realm realm, int mine) => realm.State.Marches.Find(march => march.Target == mine && march.State == LineWait);

    internal static List<arena_waiter_data> FightersOf(this Player owner, MarchState march) =>
        owner.Fighters(march.Heroes.Select(owner.Hero).Where(static hero => hero != null));

    internal static long TravelTime(this MarchState march)
    {
        var (from, to) = (WorldRules.CellOf(march.Home).Value, WorldRules.CellOf(march.Point).Value);
        return (long)(double.Hypot(to.X - from.X, to.Y - from.Y) * WorldRules.MillisecondsACell);
    }

    internal static long StayTime(this MarchState march) => WorldRules.Mine(march.Target).totleTime * 1000L;

    // ---- Steps ----

    internal static MarchState SetOut(Player owner, int fleet, IEnumerable<int> heroes, int target, long time)
    {
        var mine = WorldRules.Mine(target);
        var march = new MarchState
        {
            Id = ++owner.Realm.State.LastLineId, Owner = owner.State.Id, Fleet = fleet, Heroes = [.. heroes], Target = target, State = LineStart,
            Type = mine != null ? Line_move_type.MoveRes : Line_move_type.MoveTrade, Home = owner.HomeId(), Point = WorldRules.PointOf(target),
        };
        march.Until = time + march.TravelTime();
        owner.Realm.State.Marches.Add(march);
        Watch(owner.Realm, march);
        return march;
    }

    /// <summary>Begins the march's next state and tells its owner.</summary>
    internal static void Begin(Realm realm, MarchState march, Line_State state, long until)
    {
        (march.State, march.Until) = (state, until);
        if (state == LineRelease) realm.State.Marches.Remove(march);
        Watch(realm, march);
        if (realm.Players.TryGetValue(march.Owner, out var person)) person.PushMarch(march);
    }

    /// <summary>Sets the timers of the people who must hear of the march's next step: its owner, and the one whom it attacks.</summary>
    static void Watch(Realm realm, MarchState march)
    {
        foreach (long id in (long[])[march.Owner, HolderOf(realm, march.Target)?.Owner ?? 0])
        {
            if (!realm.Players.TryGetValue(id, out var person)) continue;
            person.CancelTimer(Look, march.Id);
            if (march.State is not (LineReward or LineRelease))
                person.After(TimeSpan.FromMilliseconds(march.Until - realm.Clock.Now), Look, march.Id);
        }
    }

    [Timer("march")]
    static void Look(Player player, long lineId) => player.Realm.AllMarches();

    static void Step(Realm realm, MarchState march)
    {
        long now = march.Until;
        bool isFreeMine = march.Type == Line_move_type.MoveRes && HolderOf(realm, march.Target) == null;
        switch (march.State)
        {
            case LineStart or LineFight when isFreeMine: Occupy(realm, march, now); break;
            case LineStart: Begin(realm, march, LineFight, now + FightTime); break;
            case LineFight when march.Type == Line_move_type.MoveRes: FightForMine(realm, march, now); break;
            case LineFight: FightPirates(realm, march, now); break;
            case LineWait: TurnBack(realm, march, now); break;
            default: Begin(realm, march, march.Load.Count > 0 && !Cast.Includes(march.Owner) ? LineReward : LineRelease, now); break;
        }
    }

    static void Occupy(Realm realm, MarchState march, long now)
    {
        Begin(realm, march, LineWait, now + march.StayTime());
        foreach (var rival in realm.State.Marches.Where(other => other.Target == march.Target && other.State is LineStart or LineFight))
            Watch(realm, rival);
    }

    /// <summary>From where it is, with what it has gathered.</summary>
    internal static void TurnBack(Realm realm, MarchState march, long now)
    {
        if (march.State == LineWait) march.Stow([Gathered(march, now)]);
        long way = march.TravelTime() - (march.State == LineStart ? march.Until - now : 0);
        Begin(realm, march, LineBack, now + way);
    }

    static (int Item, long Count) Gathered(MarchState march, long now) =>
        WorldRules.Yield(WorldRules.Mine(march.Target), march.StayTime() - (march.Until - now), march.IsDoubled);

    static void Stow(this MarchState march, IEnumerable<(int Item, long Count)> items) =>
        march.Load = ItemList.Sum(march.Cargo().Concat(items)).ToDictionary();

    internal static IEnumerable<(int Item, long Count)> Cargo(this MarchState march) => march.Load.Select(static item => (item.Key, item.Value));

    // ---- Fights ----

    static void FightForMine(Realm realm, MarchState march, long now)
    {
        var holder = HolderOf(realm, march.Target);
        var (attacker, defender) = (realm.Anybody(march.Owner), realm.Anybody(holder.Owner));
        var fight = new Fight(E_Fight_Type.FightFightCampRes, Fight.PlainDungeon)
        {
            Heroes = attacker.FightersOf(march), Rival = new(holder.Owner, defender.FightersOf(holder)),
        };
        march.HasWon = attacker.DecideFight(fight) is { IsWon: true };
        var (item, gathered) = Gathered(holder, now);
        long booty = march.HasWon ? (long)(gathered * BootyShare) : 0;
        if (march.HasWon)
        {
            holder.Stow([(item, gathered - booty)]);
            Begin(realm, holder, LineBack, now + holder.TravelTime());
            march.Stow([(item, booty)]);
            Occupy(realm, march, now);
        }
        else TurnBack(realm, march, now);
        MarchReports.File(realm, new()
        {
            Time = now, Attacker = march.Owner, Defender = holder.Owner, Mine = march.Target, AttackerWon = march.HasWon, Item = item, Count = booty,
        });
    }

    /// <summary>Nobody sees how an invented player fares, so his fight is not fought.</summary>
    static void FightPirates(Realm realm, MarchState march, long now)
    {
        if (realm.Players.TryGetValue(march.Owner, out var person))
        {
            var war = TableDataManager.GetById<TableNWTradeWarInfo>(march.Target);
            var fight = new Fight(E_Fight_Type.FightFightCampTrade, war.MTDungeonId) { Heroes = person.FightersOf(march) };
            march.HasWon = person.DecideFight(fight) is { IsWon: true };
            if (march.HasWon) WinTradeWar(person, march, war);
            else person.Notify("商战失利，船队正在返航");
        }
        TurnBack(realm, march, now);
    }

    static void WinTradeWar(Player person, MarchState march, TableNWTradeWarInfo war)
    {
        march.Stow(ItemList.Parse(war.gifts));
        int next = Math.Min(war.level + 1, TableDataManager.GetAll<TableNWTradeWarInfo>()[^1].level);
        if (next <= person.State.World.TradeLevel) return;
        person.State.World.TradeLevel = next;
        person.Push(GAME.G_SMCampUpdataBaseInfo, new sm_camp_update_base_info { MaxPersionTradeLevel = next });
    }
}
