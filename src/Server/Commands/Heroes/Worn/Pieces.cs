namespace Yunfan.Server;

/// <summary>What gear, keepsakes, briefcases and manuals have in common: finding them, using them up, and telling the client of them.</summary>
static class Pieces
{
    public const int Keepsake = 1, Briefcase = 21, Manual = 22, Gear = 23;

    public static TableItems Row(this ItemState piece) => ItemRows.Find(piece.Template);

    /// <summary>The piece in the bag that a request names; it is refused when there is none of this kind.</summary>
    public static ItemState NamedPiece(this Player player, long id, int kind) =>
        player.State.Items.Find(item => item.Id == id && item.Row()?.itemType == kind) ?? throw player.Refuse("背包里没有这件物品");

    /// <summary>At least one, each named once, and never the piece that they are for.</summary>
    public static List<ItemState> NamedMaterials(this Player player, IReadOnlyCollection<long> ids, int kind, ItemState target = null)
    {
        List<ItemState> materials = [.. ids.Select(id => player.NamedPiece(id, kind))];
        if (materials.Count == 0) throw player.Refuse("请选择材料");
        if (materials.Distinct().Count() < materials.Count || materials.Contains(target)) throw player.Refuse("不能重复使用同一件物品");
        return materials;
    }

    public static void RequireLevel(this Player player, HeroState hero, int level)
    {
        if (player.LevelOf(hero) < level) throw player.Refuse($"勇士达到{level}级后开启");
    }

    public static void RequireLevel(this Player player, HeroState hero, TableOpenFuncEnum function) =>
        player.RequireLevel(hero, TableDataManager.GetById<TableOpenFunc>((int)function).personLevel);

    /// <summary>Moves a piece from the bag into a place, and what was there into the bag. Gives what the place now holds.</summary>
    public static ItemState Swap(this Player player, ItemState held, ItemState fromBag)
    {
        if (fromBag != null) player.Take(fromBag, 1);
        if (held != null) player.PutBack(held);
        return fromBag;
    }

    /// <summary>Before the reply about a changed piece: the client hears of it by the bag, or of its wearer's new power.</summary>
    public static void PushChanged(this Player player, ItemState piece, HeroState wearer)
    {
        if (wearer == null) player.Changed(piece);
        else player.PushPower();
    }

    /// <summary>Lets a keepsake or a briefcase swallow others of its kind.</summary>
    public static void Advance(this Player player, ItemState target, List<ItemState> materials, Func<int, Advancement> ofRank)
    {
        int rank = target.Row().rank;
        var rule = ofRank(rank);
        if (rule.At(target.Level).IsTop) throw player.Refuse("已经是最高等级了");
        int exp = materials.Sum(material => ofRank(material.Row().rank).ExpAsMaterial(material.Level, rank));
        var outcome = rule.With(target.Level, target.Exp, exp);
        player.Pay(outcome.CostItem, outcome.Cost);
        foreach (var material in materials) player.Take(material, 1);
        (target.Level, target.Exp) = (outcome.Level, outcome.Exp);
    }

    /// <summary>All that the client knows of an item besides its kind and count.</summary>
    public static storage_other_data Details(this ItemState item, HeroState wearer = null)
    {
        var details = new storage_other_data { Level = item.Level, Exp = item.Exp, LastOpenLevel = item.LastOpenLevel };
        switch (item.Row()?.itemType)
        {
            case Gear: WornGear.Describe(item, details); break;
            case Keepsake: details.Power = KeepsakeCommands.PowerOf(item); break;
            case Briefcase: BriefcaseCommands.Describe(item, wearer, details); break;
            case Manual: ManualCommands.Describe(item, details); break;
        }
        return details;
    }

    /// <summary>The form in which worn briefcases and placed manuals travel; null for an empty place.</summary>
    public static storage_simple_item ToSimpleMessage(this ItemState piece, HeroState wearer = null) =>
        piece == null ? null : new() { ItemId = piece.Template, Num = 1, CreatTime = piece.Created, OtherData = piece.Details(wearer) };

    public static void Add(this HeroProps props, IEnumerable<AttributeBonus> bonuses) =>
        props.Add(bonuses.Select(static bonus => (bonus.Type, bonus.Units)));

    /// <summary>"gear all [count]": so many of every piece of gear, keepsake, briefcase and manual, and plenty of what they cost.</summary>
    [Gm("gear all")]
    static void GiveAll(Player player, GmText text)
    {
        const int Pages = 134, RecastStone = 102111, SkillSeal = 102112, Ink = 102151, ChosenInk = 102152;
        foreach (var row in TableDataManager.GetAll<TableItems>())
            if (row.itemType is Gear or Keepsake or Briefcase or Manual) player.Give(row.id, Math.Max(1, text.Number(2)));
        foreach (int item in (int[])[.. Strengthening.Stones, RecastStone, SkillSeal, Ink, ChosenInk]) player.Give(item, 200);
        player.Give([(MoneyItems.Gold, 5_000_000), (Pages, 2000)]);
    }
}
