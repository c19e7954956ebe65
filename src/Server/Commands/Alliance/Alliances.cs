namespace Yunfan.Server;

/// <summary>The three alliances and who belongs to them. Other features ask here.</summary>
public static class Alliances
{
    const int LogLength = 50;

    /// <summary>Homes that the world map has room for in each alliance's field.</summary>
    const int Places = 20;

    public static IReadOnlyList<AllianceState> AllAlliances(this Realm realm)
    {
        AllianceLife.KeepUp(realm);
        return realm.State.Alliances;
    }

    /// <summary>Null for an id that no alliance has.</summary>
    public static AllianceState Alliance(this Realm realm, int id) => realm.AllAlliances().FirstOrDefault(alliance => alliance.Id == id);

    /// <summary>Null for a player who has not joined one.</summary>
    public static AllianceState Alliance(this Player player) =>
        player.Realm.AllAlliances().FirstOrDefault(alliance => alliance.Members.ContainsKey(player.State.Id));

    public static AllianceState RequireAlliance(this Player player) => player.Alliance() ?? throw player.Refuse("请先加入联盟");

    /// <summary>0 for none.</summary>
    public static int AllianceId(this Player player) => player.Alliance()?.Id ?? 0;
    public static MemberState Membership(this Player player) => player.Alliance()?.Members[player.State.Id];
    public static int Office(this Player player) => player.Membership()?.Office ?? 0;

    public static IEnumerable<Player> MembersOf(this Realm realm, AllianceState alliance) => alliance.Members.Keys.Select(realm.Anybody);

    /// <summary>The members who play right now: those to whom a change is pushed.</summary>
    public static IEnumerable<Player> PresentMembersOf(this Realm realm, AllianceState alliance) =>
        realm.Players.Values.Where(person => person.Session != null && alliance.Members.ContainsKey(person.State.Id));

    internal static MemberState Admit(this AllianceState alliance, long playerId) =>
        alliance.Members[playerId] = new() { Place = alliance.Members.Count < Places ? alliance.Members.Count + 1 : 0 };

    /// <summary>The arguments of a line are parted by "|"; the first is a member's name.</summary>
    public static void AddToLog(this AllianceState alliance, camp_log_type type, string info, long time)
    {
        alliance.Log.AddFirst(new() { Type = type, Info = info, Time = time }, keep: LogLength);
    }

    /// <summary>Contribution counts for the rankings, and is a money besides.</summary>
    public static void Contribute(this Player member, int points)
    {
        member.Membership().Credit(points);
        member.Give(MONEY_TYPE.CampMoney, points);
    }

    internal static void Credit(this MemberState member, int points)
    {
        member.Contribution += points;
        member.WeekContribution += points;
    }

    /// <summary>Books a donation for the alliance: fund, levels and log. Its log type has the number of its row.</summary>
    internal static void Receive(this AllianceState alliance, TableCampDonate donation, string donor, long time)
    {
        int fund = AllianceRules.FundOf(donation, alliance.DayFund);
        alliance.DayFund += fund;
        alliance.Exp += fund;
        var levels = TableDataManager.GetAll<TableCampLevel>();
        while (alliance.Level + 1 < levels.Count && alliance.Exp >= levels[alliance.Level].maxExp)
        {
            alliance.Exp -= levels[alliance.Level].maxExp;
            alliance.Level++;
        }
        alliance.Exp = Math.Min(alliance.Exp, levels[alliance.Level].maxExp);
        alliance.AddToLog((camp_log_type)donation.id, $"{donor}|{donation.devoteValue}|{fund}", time);
    }

    // ---- On the wire ----

    /// <summary>The client finds a home by the rank of power, so the place of the home is sent as that.</summary>
    public static camp_member_info MemberRecord(this Player member)
    {
        var (state, membership) = (member.State, member.Membership() ?? new());
        return new()
        {
            CampId = member.AllianceId(), CharId = state.Id, Name = state.Name, Level = state.Level, Vip = state.VipLevel, Power = member.Power(),
            OffcialId = membership.Office, Contri = membership.WeekContribution, PowerRank = membership.Place,
            HeadId = member.Head(), HeadBoxId = member.HeadFrame(), CityId = member.Look(E_FASHION.TypeCity),
        };
    }

    public static IEnumerable<camp_item> ToCampItems(this IEnumerable<(int Item, long Count)> items) =>
        items.Select(static item => new camp_item { ItemId = item.Item, Num = int.CreateSaturating(item.Count) });
}
