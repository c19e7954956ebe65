namespace Yunfan.Server;

/// <summary>The handbook remembers the best star of every hero that the player ever had, and its steps make all his heroes stronger.</summary>
public static class HandbookCommands
{
    /// <summary>The most stars that the player has had of a hero; 0 for one that never came.</summary>
    public static int StarOf(this Player player, int template) => player.State.Heroes.Where(h => h.Template == template)
        .Select(static h => h.Star).Append(player.State.Handbook.GetValueOrDefault(template)?.BestStar ?? 0).Max();

    /// <summary>The entry to write into; it is made when there is none yet.</summary>
    public static HandbookEntry HandbookEntry(this Player player, int template) =>
        player.State.Handbook.GetValueOrDefault(template) ?? (player.State.Handbook[template] = new());

    public static Waiter_map_list HandbookRecord(this Player player, int template)
    {
        var entry = player.State.Handbook.GetValueOrDefault(template) ?? new();
        return new() { PersonId = template, Star = player.StarOf(template), CurActiveStar = entry.ActiveStar, RecvPropStar = entry.RewardStar };
    }

    /// <summary>A hero has more stars than ever. The hall earns by those of its members.</summary>
    public static void PushHandbook(this Player player, int template)
    {
        player.Push(GAME.G_SMWaiterMapUpdate, new sm_waiter_map_Update { WaiterAtlas = player.HandbookRecord(template) });
        if (player.ServesInHall(template)) player.PushBonuses();
    }

    [Command(GAME.G_CMWaiterMapActive, Needs = TableOpenFuncEnum.PersonMap)]
    static sm_waiter_map_Active Activate(Player player, cm_waiter_map_Active request)
    {
        if (TableDataManager.GetById<TablePerson>(request.PersonId, false) is not { IsPersonAtlas: true } row) throw player.Refuse("没有这位勇士");
        var record = player.HandbookRecord(row.id);
        int step = HandbookRules.NextStep(row, record.CurActiveStar);
        if (step == 0) throw player.Refuse("已升至满级");
        if (record.Star < step) throw player.Refuse($"{row.personName}卡达到{step}星可升级");
        player.HandbookEntry(row.id).ActiveStar = step;
        player.Report(Fact.HandbookSteps);
        player.PushHeroBonuses();
        return new() { WaiterAtlas = player.HandbookRecord(row.id) };
    }

    [Bonus]
    static void AddSteps(Player player, sm_player_fight_data bonuses)
    {
        var (attack, hp) = HandbookRules.Bonus(
            player.State.Handbook.Select(static entry => (TableDataManager.GetById<TablePerson>(entry.Key), entry.Value.ActiveStar)));
        bonuses.BaseData.Attack += attack;
        bonuses.BaseData.MaxHp += hp;
    }
}
