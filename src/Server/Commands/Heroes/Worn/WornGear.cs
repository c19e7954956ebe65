namespace Yunfan.Server;

/// <summary>What gear is worth to its wearer, and what chance gives it.</summary>
static class WornGear
{
    /// <summary>Gear that nothing has happened to yet has no state of its own.</summary>
    public static GearState GearState(this ItemState piece) => piece.Gear ??= new();

    public static storage_object ToWornMessage(this ItemState piece)
    {
        var record = piece.ToMessage();
        record.ObjectNum = 1;
        return record;
    }

    [HeroRecord]
    static void Tell(Player player, HeroState hero, WaiterData record) => record.WaiterPosEquips.AddRange(hero.Gear.Values.Select(ToWornMessage));

    [HeroUndress]
    public static void TakeOffAll(Player player, HeroState hero)
    {
        foreach (var piece in hero.Gear.Values) player.PutBack(piece);
        hero.Gear.Clear();
    }

    [Strength(Stronger.PowerWaiterEquipSum)]
    static long PowerInTeams(Player player) => player.PowerWorn(AddToHero);

    // ---- Attributes ----

    [HeroBonus]
    static void AddToHero(Player player, HeroState hero, HeroProps props)
    {
        var pieces = hero.Gear.Values;
        foreach (var piece in pieces) AddPiece(piece, props);
        props.Add(GearRules.Master([.. pieces.Select(static piece => piece.Level)]).Reached?.Bonuses ?? []);
        props.Add(GearRules.Resonance([.. pieces.Select(static piece => piece.Row().starNum)]).Reached?.Bonuses ?? []);
    }

    static void AddPiece(ItemState piece, HeroProps props)
    {
        props.Add(GearRules.MainAttributes(piece.Template, piece.Level));
        if (piece.Gear?.Current is not { } roll) return;
        props.Add(roll.Attributes.Select(static attribute => (Range(attribute.Key).AttributeType, attribute.Value)));
        if (TableDataManager.GetById<RuleGearSkill>(roll.Skill, false) is { } skill) props.Add([new AttributeBonus(skill.attribute, skill.value)]);
    }

    static TablePersonEquipSecondAttribute Range(int id) => TableDataManager.GetById<TablePersonEquipSecondAttribute>(id);

    // ---- Messages ----

    public static void Describe(ItemState piece, storage_other_data details)
    {
        var props = new HeroProps();
        AddPiece(piece, props);
        details.Power = ItemPower.Of((int)props.Attack, (int)props.Hp);
        if (piece.Gear is not { } gear) return;
        details.IsLockSkill = gear.KeepsSkill;
        details.SubFightData.AddRange(AttributesOf(gear.Current));
        details.SkillIds.AddRange(SkillsOf(gear.Current));
        if (gear.Offered == null) return;
        details.PreSubFightData.AddRange(AttributesOf(gear.Offered));
        details.PreSkillIds.AddRange(SkillsOf(gear.Offered));
    }

    static IEnumerable<storage_waiter_equip_sub_fight> AttributesOf(GearRoll roll)
    {
        foreach (var (id, value) in roll.Attributes)
        {
            var props = new HeroProps();
            props.Add([(Range(id).AttributeType, value)]);
            yield return new() { SubId = id, SubFightData = props.ToMessage() };
        }
    }

    static storage_waiter_equip_sub_skill[] SkillsOf(GearRoll roll) => roll.Skill == 0 ? [] : [new() { SubId = 1, SkillId = roll.Skill }];

    // ---- Chance ----

    /// <summary>Rolls what the piece's level has opened and the roll doesn't have yet.</summary>
    public static void Complete(GearRoll roll, ItemState piece, Random random)
    {
        var row = GearRules.Row(piece.Template);
        bool IsOpen(int level) => level >= 0 && piece.Level >= level;
        if (roll.Skill == 0 && IsOpen(row.OpenSkillLevel)) roll.Skill = random.Pick(row.CanSkillLis);
        if (roll.Attributes.Count > 0 || !IsOpen(row.OpenSecondAttributeLevel)) return;

        // One plain value and one rate, so that every recast shows in the hero's power.
        var ranges = row.CanSecondAttribute.Select(Range).GroupBy(static range => new AttributeBonus(range.AttributeType, 0).Row.IsRate);
        foreach (var kind in ranges)
        {
            var range = kind.ElementAt(random.Next(kind.Count()));
            long Units(float value) => new AttributeBonus(range.AttributeType, value).Units;
            roll.Attributes[range.id] = random.NextInt64(Units(range.lowValue), Units(range.HighValue) + 1);
        }
    }
}
