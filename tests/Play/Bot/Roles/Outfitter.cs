namespace Yunfan.Tests.Bot;

/// <summary>Dresses the team in the best gear, keepsakes and briefcases from the bag, and whets the gear.</summary>
sealed class Outfitter(Seat seat) : Role(seat)
{
    public override void Pursue(Goal task)
    {
        if (task.Fact is Fact.GearLevelsGained or Fact.KeepsakesWorn or Fact.BriefcasesWorn) Tend(task);
    }

    public override void Tend(Goal task)
    {
        foreach (var hero in Team)
        {
            if (Me.LevelOf(hero) >= TableConfig.PersonEquip2022UnLockLevel) PutOnGear(hero);
            if (Me.LevelOf(hero) >= Row<TableOpenFunc>((int)TableOpenFuncEnum.PersonKeepsake).personLevel) GiveKeepsake(hero);
            if (hero.Briefcase == null && Best(Pieces.Briefcase).FirstOrDefault() is { } briefcase)
                Do(new cm_skill_folder_waiter_equip_folder { ToWaiterId = hero.Id, FromObjId = briefcase.Id });
        }
        while (WhetDullest()) { }
    }

    IEnumerable<ItemState> Best(int type) => State.Items.Where(item => item.Row().itemType == type).OrderByDescending(item => item.Row().rank);

    void PutOnGear(HeroState hero)
    {
        int WornRank(ItemState piece) => hero.Gear.GetValueOrDefault(ItemRows.Slot(piece.Template))?.Row().rank ?? 0;
        var better = Best(Pieces.Gear).Where(piece => piece.Row().rank > WornRank(piece)).DistinctBy(piece => ItemRows.Slot(piece.Template)).ToList();
        if (better.Count > 0) Do(new cm_storage_equip_waiter_item { WaiterObjId = hero.Id, ItemObjId = { better.Select(piece => piece.Id) } });
    }

    void GiveKeepsake(HeroState hero)
    {
        if (IsOpen(TableOpenFuncEnum.PersonKeepsake) && hero.Keepsake == null && Best(Pieces.Keepsake).FirstOrDefault() is { } keepsake)
            Do(new cm_waiter_equip_obj { WaiterObjId = hero.Id, ObjectId = keepsake.Id });
    }

    /// <summary>By three levels, with the smallest kind of stones of which there are enough.</summary>
    bool WhetDullest()
    {
        var worn = Team.SelectMany(hero => hero.Gear, (hero, entry) => (Hero: hero, Slot: entry.Key, Piece: entry.Value));
        var (wearer, slot, piece) = worn.OrderBy(gear => gear.Piece.Level).FirstOrDefault();
        if (piece == null || new Strengthening(piece.Template, piece.Level, piece.Exp) is not { IsAtTop: false } rule) return false;

        int lacking = rule.ExpTo(Math.Min(piece.Level + 3, rule.MaxLevel));
        foreach (int stone in Strengthening.Stones)
        {
            int count = (int)Math.Ceiling((double)lacking / Strengthening.ExpOf(stone));
            if (!CanPay([(stone, count), (Gold, rule.With(count * Strengthening.ExpOf(stone)).Cost)])) continue;
            Do(new cm_storage_upgrade_waiter_equip
            {
                WaiterObjId = wearer.Id, WaiterEquipPos = slot, Items = { new simple_storage_item { Itemid = stone, Num = count } },
            });
            return true;
        }
        return false;
    }
}
