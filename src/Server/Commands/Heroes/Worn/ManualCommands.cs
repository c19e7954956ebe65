namespace Yunfan.Server;

/// <summary>Recasting and merging career manuals.</summary>
static class ManualCommands
{
    /// <summary>From this rank on a manual has two skills.</summary>
    const int RankOfSecondSkill = 4;

    /// <summary>
    /// The manual that a request names: the one at a position of a hero's briefcase, or without a hero one in the bag. A manual in a
    /// briefcase that nobody wears has no name.
    /// </summary>
    static (ItemState Manual, HeroState Wearer) NamedManual(Player player, long itemId, int heroId, int pos)
    {
        if (heroId == 0) return (player.NamedPiece(itemId, Pieces.Manual), null);
        var (briefcase, wearer) = player.NamedBriefcase(0, heroId);
        return (briefcase.Briefcase.Manuals.GetValueOrDefault(pos) ?? throw player.Refuse("这个位置没有手册"), wearer);
    }

    public static void Describe(ItemState manual, storage_other_data details)
    {
        static skill_folder_info Info(KeyValuePair<int, int> skill) => new() { SkillId = skill.Key, Level = skill.Value };
        details.SkillInfos.AddRange(manual.Manual.Skills.Select(Info));
        details.PreItemId = manual.Manual.OfferedItem;
        details.PreSkillInfos.AddRange(manual.Manual.OfferedSkills.Select(Info));
    }

    public static IEnumerable<AttributeBonus> Effects(ItemState manual) =>
        from skill in manual.Manual.Skills
        let rule = TableDataManager.GetById<RuleManualSkill>(skill.Key)
        select new AttributeBonus(rule.attribute, rule.perLevel * skill.Value);

    // ---- New ones ----

    [Grant(Pieces.Manual)]
    static void GiveNew(Player player, TableItems row, long count)
    {
        foreach (var manual in player.GivePieces(row.id, count)) Write(player, manual);
    }

    [SetUp("manuals")]
    static void WriteOlderOnes(Player player)
    {
        foreach (var item in player.State.Items)
            if (item.Row()?.itemType == Pieces.Manual && item.Manual == null) Write(player, item);
    }

    static void Write(Player player, ItemState manual) => manual.Manual = new() { Skills = RollSkills(manual.Row().rank, player.Realm.Random) };

    /// <summary>Different skills, each at the level of the manual's rank or one below.</summary>
    static Dictionary<int, int> RollSkills(int rank, Random random)
    {
        var skills = TableDataManager.GetAll<RuleManualSkill>().ToArray();
        random.Shuffle(skills);
        return skills.Take(rank >= RankOfSecondSkill ? 2 : 1).ToDictionary(static skill => skill.id, _ => rank - random.Next(2));
    }

    // ---- Recasting ----

    /// <summary>Offers any manual of the same rank, with new skills.</summary>
    [Command(GAME.G_CMSkillFolderResetSkill, Needs = TableOpenFuncEnum.Person)]
    static sm_skill_folder_reset_skill Recast(Player player, cm_skill_folder_reset_skill request)
    {
        var (manual, wearer) = NamedManual(player, request.ObjId, request.WaiterObjId, request.Pos);
        int rank = manual.Row().rank;
        player.Pay([BriefcaseRules.RecastCost(rank)]);
        var kinds = TableDataManager.GetAll<TableItems>().FindAll(row => row.itemType == Pieces.Manual && row.rank == rank);
        manual.Manual.OfferedItem = player.Realm.Random.Pick(kinds).id;
        manual.Manual.OfferedSkills = RollSkills(rank, player.Realm.Random);
        player.PushChanged(manual, wearer);
        return new() { ObjId = request.ObjId, WaiterObjId = request.WaiterObjId, Pos = request.Pos, ItemInfo = manual.ToSimpleMessage() };
    }

    [Command(GAME.G_CMSkillFolderAffirm, Needs = TableOpenFuncEnum.Person)]
    static sm_skill_folder_affirm SettleRecast(Player player, cm_skill_folder_affirm request)
    {
        var (manual, wearer) = NamedManual(player, request.ObjId, request.WaiterObjId, request.Pos);
        var state = manual.Manual;
        if (state.OfferedItem == 0) throw player.Refuse("没有可以保存的重铸结果");
        if (request.IsAffirm) (manual.Template, state.Skills) = (state.OfferedItem, state.OfferedSkills);
        (state.OfferedItem, state.OfferedSkills) = (0, []);
        player.PushChanged(manual, wearer);
        return new()
        {
            ObjId = request.ObjId, WaiterObjId = request.WaiterObjId, Pos = request.Pos, IsAffirm = request.IsAffirm,
            ItemInfo = manual.ToSimpleMessage(),
        };
    }

    // ---- Merging ----

    /// <summary>The first manual's recipe must be met exactly; that manual counts in it.</summary>
    [Command(GAME.G_CMSkillFolderCombinSkill, Needs = TableOpenFuncEnum.Person)]
    static sm_skill_folder_combin_skill Merge(Player player, cm_skill_folder_combin_skill request)
    {
        var manuals = player.NamedMaterials(request.ObjectIds, Pieces.Manual);
        var first = manuals[0].Row();
        if (first.rank > BriefcaseRules.BestRankToMerge) throw player.Refuse("红色手册不能合成");
        var recipe = BriefcaseRules.Recipe(first);
        var offered = manuals.CountBy(static manual => manual.Row().rank).ToList();
        if (offered.Count != recipe.Count || offered.Exists(rank => recipe.GetValueOrDefault(rank.Key) != rank.Value))
            throw player.Refuse("没有足够多的材料");

        foreach (var manual in manuals) player.Take(manual, 1);
        var made = player.GivePieces(BriefcaseRules.MergeResult(first.id), 1)[0];
        Write(player, made);
        return new() { ObjId = made.Id, ObjectIds = { request.ObjectIds }, ItemInfo = made.ToSimpleMessage() };
    }
}
