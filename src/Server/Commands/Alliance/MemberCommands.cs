namespace Yunfan.Server;

/// <summary>The members of an alliance: their rankings and offices.</summary>
static class MemberCommands
{
    [Command(GAME.G_CMCampMemberList)]
    static sm_camp_member_list ListByPlace(Player player, cm_camp_member_list request)
    {
        var alliance = player.Realm.Alliance(request.CampId) ?? throw player.Refuse("没有这个联盟");
        var asked = player.Realm.MembersOf(alliance).Where(member => request.CampPos.Contains(member.Membership().Place));
        return new() { CampId = alliance.Id, MePowerRank = player.Membership()?.Place ?? 0, MemberList = { asked.Select(Alliances.MemberRecord) } };
    }

    // ---- Rankings ----

    /// <summary>All members, also those who have given nothing: the page of members is made from these lists.</summary>
    static List<Player> Ranked(Player player, Func<MemberState, int> points) =>
        [.. player.Realm.MembersOf(player.RequireAlliance()).OrderByDescending(member => points(member.Membership()))];

    [Command(GAME.G_CMCampContriList)]
    static sm_camp_contri_member_list RankWeek(Player player, cm_camp_contri_member_list request)
    {
        var members = Ranked(player, static member => member.WeekContribution);
        return new()
        {
            MeContriRank = members.IndexOf(player) + 1, MeContri = player.Membership().WeekContribution,
            MemberList = { members.Select(Alliances.MemberRecord) },
        };
    }

    [Command(GAME.G_CMCampHistoryRankList)]
    static sm_camp_history_contri_list RankAllTime(Player player, cm_camp_history_contri_list request)
    {
        var members = Ranked(player, static member => member.Contribution);
        return new()
        {
            MeContriRank = members.IndexOf(player) + 1, MeContri = player.Membership().Contribution, MemberList = { members.Select(HistoryRecord) },
        };
    }

    static history_member_info HistoryRecord(Player member)
    {
        var record = member.MemberRecord();
        return new()
        {
            CharId = record.CharId, Name = record.Name, Level = record.Level, Power = record.Power, Vip = record.Vip, OffcialId = record.OffcialId,
            HeadId = record.HeadId, HeadBoxId = record.HeadBoxId, Contri = member.Membership().Contribution,
        };
    }

    // ---- Offices ----

    [Command(GAME.G_CMCampChangeOffcial)]
    static void Appoint(Player player, cm_camp_change_offcial request)
    {
        var alliance = player.RequireAlliance();
        if (player.Office() != AllianceRules.Leader) throw player.Refuse("只有盟主可以任命职位");
        if (request.CharId == player.State.Id || !alliance.Members.ContainsKey(request.CharId)) throw player.Refuse("只能任命本盟的其他成员");
        Seat(player, request.CharId, request.OffcialId);
    }

    /// <summary>Who held the office loses it. Office 0 is none.</summary>
    static void Seat(Player player, long memberId, int office)
    {
        var alliance = player.RequireAlliance();
        if (office != 0 && TableDataManager.GetById<TableCampOffical>(office, false) == null) throw player.Refuse("没有这个职位");
        foreach (var (id, member) in alliance.Members)
        {
            bool isUnseated = office != 0 && member.Office == office;
            if (id != memberId && !isUnseated) continue;
            member.Office = id == memberId ? office : 0;
            foreach (var present in player.Realm.PresentMembersOf(alliance)) PushOffice(present, id, member.Office);
        }
        if (office == AllianceRules.Leader)
            foreach (var present in player.Realm.PresentMembersOf(alliance)) present.PushAllianceInfo();
    }

    static void PushOffice(Player player, long memberId, int office) =>
        player.Push(GAME.G_SMCampChangeOffcial, new sm_camp_change_offcial { CharId = memberId, OffcialId = office });

    [On(Moment.NewWeek)]
    static void TellNewWeek(Player player)
    {
        if (player.Session == null || player.Alliance() == null) return;
        PushOffice(player, player.State.Id, player.Office());
        player.Push(GAME.G_SMCampContriList, RankWeek(player, null));
    }

    /// <summary>"alliance office 1" makes the tester the leader.</summary>
    [Gm("alliance office")]
    static void TakeOffice(Player player, GmText text) => Seat(player, player.State.Id, (int)text.Number(2));
}
