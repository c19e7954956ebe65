namespace Yunfan.Server;

/// <summary>What people can read of their fights for mines.</summary>
static class MarchReports
{
    const int Kept = 30;

    public static void File(Realm realm, MarchReport report)
    {
        foreach (long id in (long[])[report.Attacker, report.Defender])
        {
            if (!realm.Players.TryGetValue(id, out var person)) continue;
            var reports = person.State.World.Reports;
            reports.AddFirst(report, keep: Kept);
            person.Push(GAME.G_SMCampAddNewFightLog, new sm_camp_add_new_fight_log { FightLog = Record(realm, report) });
        }
    }

    static camp_fight_log Record(Realm realm, MarchReport report)
    {
        var (attacker, defender) = (realm.Anybody(report.Attacker), realm.Anybody(report.Defender));
        return new()
        {
            FightTime = report.Time, LineType = Line_move_type.MoveRes, ResId = report.Mine,
            FightLog = new() { FightResult = new() { Victory = report.AttackerWon } },
            Items = { new camp_item { ItemId = report.Item, Num = int.CreateSaturating(report.Count) } },
            AttCharid = report.Attacker, AttName = attacker.State.Name,
            AttHeadid = attacker.Head(), AttHeadBoxId = attacker.HeadFrame(),
            BeAttCharid = report.Defender, BeAttName = defender.State.Name,
            BeAttHeadid = defender.Head(), BeAttHeadBoxId = defender.HeadFrame(),
        };
    }

    [Command(GAME.G_CMCampFightLog)]
    static sm_camp_user_fight_log List(Player player, cm_camp_user_fight_log request) => new()
    {
        FightLogs = { player.State.World.Reports.Select(report => Record(player.Realm, report)) }, LastSeekTime = player.State.World.ReportsSeen,
    };

    [Command(GAME.G_CMCampSeekFightLog)]
    static sm_camp_user_seek_fight_log MarkAsRead(Player player, cm_camp_user_seek_fight_log request) =>
        new() { LastSeekTime = player.State.World.ReportsSeen = player.Realm.Clock.Now };

    [Command(GAME.G_CMCampDeleteAllFightLog)]
    static sm_camp_delete_all_fight_log DeleteAll(Player player, cm_camp_delete_all_fight_log request)
    {
        player.State.World.Reports.Clear();
        player.State.World.Raids.ForEach(Raids.Delete);
        return new();
    }
}
