namespace Yunfan.Server;

/// <summary>
/// Marks a method, long (Player) or long (Player, SORT_TYPE), that tells what a ranking counts of a player. It is asked for invented
/// players too. Who has 0 is not listed, and a ranking without such a method is empty.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class RankingAttribute(SORT_TYPE type) : Attribute
{
    public readonly SORT_TYPE Type = type;
}

/// <summary>Rankings of the realm's players among the invented ones, and the daily reward for paying respects to each.</summary>
public static class RankCommands
{
    const int Length = 100;
    static readonly (int Item, long Count)[] adoreReward = [(MoneyItems.Diamonds, 5), (MoneyItems.Gold, 500)];

    static readonly Dictionary<SORT_TYPE, Func<Player, SORT_TYPE, long>> values = Marked.With<RankingAttribute>().ToDictionary(
        static found => found.Mark.Type,
        static found => found.Method.GetParameters().Length == 2
            ? found.Method.CreateDelegate<Func<Player, SORT_TYPE, long>>()
            : (player, _) => (long)found.Method.Invoke(null, [player]));

    /// <summary>The best first; of two equal ones, he who came first.</summary>
    public static List<(Player Player, long Value)> Ranking(this Realm realm, SORT_TYPE type)
    {
        if (!values.TryGetValue(type, out var valueOf)) return [];
        var rows = realm.Everybody.Select(player => (Player: player, Value: valueOf(player, type))).Where(static row => row.Value > 0);
        return [.. rows.OrderByDescending(static row => row.Value).ThenBy(static row => row.Player.State.Id)];
    }

    /// <summary>From 1; 0 when he is not listed.</summary>
    public static int PlaceIn(this Player player, SORT_TYPE type) => player.Realm.Ranking(type).FindIndex(row => row.Player == player) + 1;

    // ---- What is counted ----

    [Ranking(SORT_TYPE.Power)]
    static long Power(Player player) => player.Power();

    /// <summary>His best team stands for him.</summary>
    [Ranking(SORT_TYPE.TeamPower)]
    static long TeamPower(Player player) => Enumerable.Range(0, HeroRules.Teams).Max(player.TeamPower);

    [Ranking(SORT_TYPE.Level)]
    static long Level(Player player) => player.State.Level;

    [Ranking(SORT_TYPE.Wealth)]
    static long Wealth(Player player) => player.Income();

    /// <summary>Invented players do not sail: their level stands for it. None of them comes to the end of the last sea.</summary>
    [Ranking(SORT_TYPE.Tower)]
    static long Voyage(Player player)
    {
        const int LevelsForASea = 5;
        int chapter = player.State.Sea.Chapter;
        if (!player.IsInvented) return SeaRules.Progress(chapter, player.IslandsBeaten(chapter));
        int level = Math.Min(player.State.Level, LevelsForASea * TableDataManager.GetAll<TableSeaChapter>().Count - 1);
        return SeaRules.Progress(1 + level / LevelsForASea, level % LevelsForASea);
    }

    [Ranking(SORT_TYPE.Clearseasidescore)]
    static long Pirates(Player player) => player.IsInvented ? player.State.Level * player.State.Level / 30 * 100 : player.State.Sea.RoverScore;

    /// <summary>Power, level and income once more, within each of the three alliances.</summary>
    [Ranking(SORT_TYPE.Camp1Power), Ranking(SORT_TYPE.Camp2Power), Ranking(SORT_TYPE.Camp3Power)]
    [Ranking(SORT_TYPE.Camp1Level), Ranking(SORT_TYPE.Camp2Level), Ranking(SORT_TYPE.Camp3Level)]
    [Ranking(SORT_TYPE.Camp1Wealth), Ranking(SORT_TYPE.Camp2Wealth), Ranking(SORT_TYPE.Camp3Wealth)]
    static long WithinAlliance(Player player, SORT_TYPE type)
    {
        var (kind, alliance) = Math.DivRem(type - SORT_TYPE.Camp1Power, 3);
        if (player.AllianceId() != alliance + 1) return 0;
        return kind switch { 0 => Power(player), 1 => Level(player), _ => Wealth(player) };
    }

    // ---- Lists ----

    [Command(GAME.G_CMSortList)]
    static sm_sort_list List(Player player, cm_sort_list request) => player.Realm.RankList(request.SortType);

    public static sm_sort_list RankList(this Realm realm, SORT_TYPE type)
    {
        var rows = type == SORT_TYPE.Guild ? AllianceRows(realm) : realm.Ranking(type).Take(Length).Select(static row => Row(row.Player, row.Value));
        return new() { SortType = type, Datas = { rows } };
    }

    static sort_data Row(Player player, long value) => new()
    {
        Id = player.State.Id, Name = player.State.Name, Value = value, Vip = player.State.VipLevel,
        HeadIcon = player.Head(), HeadBoxId = player.HeadFrame(),
        CampId = player.AllianceId(), CampOffical = player.Office(),
    };

    static IEnumerable<sort_data> AllianceRows(Realm realm) =>
        realm.AllAlliances().Select(alliance => Row(realm, alliance)).OrderByDescending(static row => row.Value);

    /// <summary>An alliance counts the power of all its members, and shows its leader's face.</summary>
    static sort_data Row(Realm realm, AllianceState alliance)
    {
        var members = realm.MembersOf(alliance).ToList();
        var leader = members.Find(static member => member.Office() == AllianceRules.Leader) ?? members[0];
        var row = Row(leader, members.Sum(Power));
        (row.Id, row.Vip) = (alliance.Id, 0);
        row.Name = row.GuildName = TableDataManager.GetById<TableCamp>(alliance.Id).unionName;
        row.ShowData = new() { GuildData = new() { LeaderName = leader.State.Name, CurMember = members.Count } };
        return row;
    }

    [Command(GAME.G_CMSortLayerPowerData)]
    public static sm_sort_layer_power_data Layers(Player player, cm_sort_layer_power_data _)
    {
        var ranking = player.Realm.Ranking(SORT_TYPE.Power);
        long Above(int percent) => ranking[(ranking.Count - 1) * (100 - percent) / 100].Value;
        return new() { Power20 = Above(20), Power80 = Above(80), Power100 = Above(100) };
    }

    // ---- Paying respects ----

    static IEnumerable<SORT_TYPE> Adorable => TableDataManager.GetAll<TableRankList>().Select(static tab => (SORT_TYPE)tab.SORT_TYPE);

    [Command(GAME.G_CMSortAdoreReward, Needs = TableOpenFuncEnum.RankList)]
    static sm_sort_adore_reward Adore(Player player, cm_sort_adore_reward request)
    {
        if (!Adorable.Contains(request.SortType)) throw player.Refuse("没有这个排行榜");
        if (!player.State.Adored.Add(request.SortType)) throw player.Refuse("今天已经膜拜过了");
        player.Give(adoreReward);
        var items = adoreReward.Select(static item => new sort_item { ItemId = item.Item, Num = (int)item.Count });
        return new() { SortType = request.SortType, Items = { items } };
    }

    [On(Moment.NewDay)]
    static void ForgetAdored(Player player)
    {
        player.State.Adored.Clear();
        PushAdored(player);
    }

    [On(Moment.Enter), On(Moment.Return)]
    static void PushAdored(Player player) => player.Push(GAME.G_SMSortOnlineData, new sm_sort_base_info
    {
        Infos = { Adorable.Select(type => new sort_adore_info { SortType = type, HadReward = player.State.Adored.Contains(type) }) },
    });
}
