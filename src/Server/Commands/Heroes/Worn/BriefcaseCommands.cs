namespace Yunfan.Server;

/// <summary>Wearing, raising and inscribing briefcases, and placing manuals in them.</summary>
static class BriefcaseCommands
{
    /// <summary>The briefcase that a request names: its wearer's, or without a hero one in the bag.</summary>
    public static (ItemState Briefcase, HeroState Wearer) NamedBriefcase(this Player player, long itemId, int heroId)
    {
        if (heroId == 0) return (player.NamedPiece(itemId, Pieces.Briefcase), null);
        var hero = player.NamedHero(heroId);
        return (hero.Briefcase ?? throw player.Refuse("该勇士没有携带公文包"), hero);
    }

    static TableOfficialUpLevelProps LevelRow(ItemState briefcase) => BriefcaseRules.LevelRow(briefcase.Row().rank, briefcase.Level);

    static bool IsExclusive(ItemState briefcase, HeroState wearer) => wearer?.Template == briefcase.Briefcase.Inscribed;

    /// <summary>Those of its level, and one more in the hands of the hero to whom it is inscribed.</summary>
    static int Positions(ItemState briefcase, HeroState wearer) => LevelRow(briefcase).ManualNum + (IsExclusive(briefcase, wearer) ? 1 : 0);

    public static void Describe(ItemState briefcase, HeroState wearer, storage_other_data details)
    {
        details.WaiterId = briefcase.Briefcase.Inscribed;
        for (int pos = 0; pos < Positions(briefcase, wearer); pos++)
            details.EquipPos.Add(briefcase.Briefcase.Manuals.GetValueOrDefault(pos).ToSimpleMessage() ?? new());
    }

    /// <summary>The manuals from this position on go back to the bag.</summary>
    static void EmptyFrom(Player player, ItemState briefcase, int firstPos)
    {
        var manuals = briefcase.Briefcase.Manuals;
        foreach (var (pos, manual) in manuals.Where(placed => placed.Key >= firstPos).ToList())
        {
            manuals.Remove(pos);
            player.PutBack(manual);
        }
    }

    static int AnotherHero(Player player, int except)
    {
        var heroes = TableDataManager.GetAll<TablePerson>().FindAll(row => row.id != except);
        return player.Realm.Random.Pick(heroes).id;
    }

    // ---- New ones ----

    [Grant(Pieces.Briefcase)]
    static void GiveNew(Player player, TableItems row, long count)
    {
        foreach (var briefcase in player.GivePieces(row.id, count)) Inscribe(player, briefcase);
    }

    [SetUp("briefcases")]
    static void InscribeOlderOnes(Player player)
    {
        foreach (var item in player.State.Items)
            if (item.Row()?.itemType == Pieces.Briefcase && item.Briefcase == null) Inscribe(player, item);
    }

    static void Inscribe(Player player, ItemState briefcase) => briefcase.Briefcase = new() { Inscribed = AnotherHero(player, 0) };

    // ---- Its wearer ----

    [HeroRecord]
    static void Tell(Player player, HeroState hero, WaiterData record) => record.SkillFolder = hero.Briefcase.ToSimpleMessage(hero);

    [HeroBonus]
    static void AddToHero(Player player, HeroState hero, HeroProps props)
    {
        if (hero.Briefcase is not { } briefcase) return;
        var manuals = briefcase.Briefcase.Manuals.Values;
        var values = BriefcaseRules.Values(briefcase.Row(), LevelRow(briefcase), IsExclusive(briefcase, hero), manuals.Select(Pieces.Row));
        props.Add(values.Attack, values.Hp);
        props.Add([new AttributeBonus((int)TablePersonPropTypeEnum.FinalSubDmgRate, values.HarmReduce)]);
        props.Add(manuals.SelectMany(ManualCommands.Effects));
    }

    [Strength(Stronger.PowerWaiterPackageSum)]
    static long PowerInTeams(Player player) => player.PowerWorn(AddToHero);

    /// <summary>A reborn hero keeps his briefcase; only one who leaves gives it back.</summary>
    [HeroLeaves]
    static void GiveBack(Player player, HeroState hero) => Wear(player, hero, null);

    static void Wear(Player player, HeroState hero, ItemState fromBag)
    {
        if (hero.Briefcase is { } old) EmptyFrom(player, old, Positions(old, null));
        hero.Briefcase = player.Swap(hero.Briefcase, fromBag);
    }

    /// <summary>Briefcase 0 takes the hero's off.</summary>
    [Command(GAME.G_CMSkillFolderWaiterEquipFolder, Needs = TableOpenFuncEnum.Person)]
    static sm_skill_folder_waiter_equip_folder ChangeBriefcase(Player player, cm_skill_folder_waiter_equip_folder request)
    {
        var hero = player.NamedHero(request.ToWaiterId);
        var briefcase = request.FromObjId == 0 ? null : player.NamedPiece(request.FromObjId, Pieces.Briefcase);
        if (briefcase == null && hero.Briefcase == null) throw player.Refuse("该勇士没有携带公文包");
        Wear(player, hero, briefcase);
        if (briefcase != null) player.Report(Fact.BriefcasesWorn);
        player.PushPower();
        return new() { FolderInfos = { new waiter_equip_folder_info { WaiterObjId = hero.Id, ItemInfo = briefcase.ToSimpleMessage(hero) } } };
    }

    // ---- Growing ----

    /// <summary>The manuals in the materials go back to the bag.</summary>
    [Command(GAME.G_CMSkillFolderUpLevel, Needs = TableOpenFuncEnum.Person)]
    static sm_skill_folder_up_level RaiseLevel(Player player, cm_skill_folder_up_level request)
    {
        var (briefcase, wearer) = player.NamedBriefcase(request.ObjId, request.WaiterObjId);
        var materials = player.NamedMaterials(request.CostObjectIds, Pieces.Briefcase, briefcase);
        player.Advance(briefcase, materials, Advancement.OfBriefcases);
        foreach (var material in materials) EmptyFrom(player, material, 0);
        player.PushChanged(briefcase, wearer);
        return new() { ObjId = request.ObjId, WaiterObjId = request.WaiterObjId, ItemInfo = briefcase.ToSimpleMessage(wearer) };
    }

    [Command(GAME.G_CMSkillFolderResetWaiter, Needs = TableOpenFuncEnum.Person)]
    static sm_skill_folder_reset_waiter InscribeAnew(Player player, cm_skill_folder_reset_waiter request)
    {
        var (briefcase, wearer) = player.NamedBriefcase(request.ObjId, request.WaiterObjId);
        bool isChosen = request.Opr == BriefcaseRules.ChosenInscription;
        if (!isChosen && request.Opr != BriefcaseRules.RandomInscription) throw player.Refuse("无法铭刻");
        if (isChosen && TableDataManager.GetById<TablePerson>(request.WaiterId, false) == null) throw player.Refuse("请选择要铭刻的勇士");
        if (isChosen && request.WaiterId == briefcase.Briefcase.Inscribed) throw player.Refuse("公文包已经属于该勇士专属");
        player.Pay([BriefcaseRules.InscriptionCost(request.Opr)]);

        briefcase.Briefcase.Inscribed = isChosen ? request.WaiterId : AnotherHero(player, briefcase.Briefcase.Inscribed);
        EmptyFrom(player, briefcase, Positions(briefcase, wearer));
        player.PushChanged(briefcase, wearer);
        return new() { ObjId = request.ObjId, WaiterObjId = request.WaiterObjId, Opr = request.Opr, ItemInfo = briefcase.ToSimpleMessage(wearer) };
    }

    /// <summary>Manual 0 empties the position.</summary>
    [Command(GAME.G_CMSkillFolderEquipSkill, Needs = TableOpenFuncEnum.Person)]
    static sm_skill_folder_equip_skill PlaceManual(Player player, cm_skill_folder_equip_skill request)
    {
        var (briefcase, wearer) = player.NamedBriefcase(request.ObjId, request.WaiterObjId);
        var manuals = briefcase.Briefcase.Manuals;
        var manual = request.EquipObjId == 0 ? null : player.NamedPiece(request.EquipObjId, Pieces.Manual);
        if (request.Pos < 0 || request.Pos >= Positions(briefcase, wearer)) throw player.Refuse("这个位置还没有开启");
        if (manual == null && !manuals.ContainsKey(request.Pos)) throw player.Refuse("这个位置没有手册");

        manuals.Remove(request.Pos, out var old);
        player.Swap(old, manual);
        if (manual != null) manuals[request.Pos] = manual;
        player.PushChanged(briefcase, wearer);
        return new() { ObjId = request.ObjId, WaiterObjId = request.WaiterObjId, Pos = request.Pos, ItemInfo = manual.ToSimpleMessage() };
    }
}
