namespace Yunfan.Rules;

/// <summary>A hero or monster that has entered the battle.</summary>
sealed class BattleUnit
{
    /// <summary>However well a unit is guarded, so much of a hit comes through.</summary>
    const double LeastExposure = 0.1;

    public readonly int Id, MaxPower;
    public readonly BattleSide Side;

    /// <summary>The cells that the unit covers, from which gems find it.</summary>
    public readonly IReadOnlyList<CellPos> Place;
    public readonly List<BattleBuff> Buffs = [];

    public FighterSetup Setup;
    public long Hp;
    public int Power, Countdown;

    /// <summary>It was called into a running wave.</summary>
    public bool IsSummoned;

    /// <summary>What the client has been told already.</summary>
    public bool IsDeathTold, IsFullTold;

    /// <summary>For the battle's most valuable fighter.</summary>
    public long Dealt, Taken, Healed;

    public BattleUnit(int id, BattleSide side, FighterSetup setup, IReadOnlyList<CellPos> place, int maxPower)
    {
        Id = id;
        Side = side;
        Setup = setup;
        Place = place;
        MaxPower = maxPower;
        AddUpRates();
        Hp = setup.Hp is { } left && left < setup.MaxHp ? Math.Max(1, (long)((Int128)left * MaxHp / setup.MaxHp)) : MaxHp;
        Power = Math.Clamp(setup.Power, 0, maxPower);
        Countdown = setup.WaitRound;
        IsFullTold = IsFull;
    }

    /// <summary>Its own rates with those of its buffs and of its side.</summary>
    public Rates Rates { get; private set; }
    public long MaxHp { get; private set; }

    public int Element => Setup.Element;
    public long Attack => (long)(Setup.Attack * Math.Max(0, 1 + Rates[Prop.AttRate]));
    public bool IsAlive => Hp > 0;
    public bool IsFull => Power >= MaxPower && Setup.Skill != null;
    public double Health => (double)Hp / MaxHp;
    public long Shield => Buffs.Sum(b => b.Kind == RuleBuffKind.Shield ? b.Amount : 0);

    /// <summary>Its first buff of a kind, or null.</summary>
    public BattleBuff Find(RuleBuffKind kind)
    {
        foreach (var buff in Buffs)
            if (buff.Kind == kind) return buff;
        return null;
    }

    /// <summary>To be called when a buff or talent has changed. More maximum HP come filled.</summary>
    public void AddUpRates()
    {
        var rates = Setup.Rates.Plus(Side.Rates);
        foreach (var buff in Buffs) rates = rates.Plus(buff.Setup.Rates, buff.Count);
        long maxHp = Math.Max(1, Setup.MaxHp + (long)(Setup.MaxHp * rates[Prop.HpRate]));
        if (IsAlive) Hp = Math.Min(Hp + Math.Max(0, maxHp - MaxHp), maxHp);
        (Rates, MaxHp) = (rates, maxHp);
    }

    /// <summary>What the unit adds to each gem of its colour. Its ordinary attack, if it has no board, stands for a share of such gems.</summary>
    public Blow GemBlow(double share = 1) => GemBlow(share, Element);

    public Blow GemBlow(double share, int element) => new(
        Attack * share * (1 + Rates[Prop.StoneDmgRate] + Rates[Prop.StoneDmgGreenRate, element] + Rates[Prop.FinalDmgRate]), element, IsGem: true,
        Critical: Rates[Prop.StoneCriticalRate] + Rates[Prop.StoneCriticalGreen, element],
        CriticalDamage: Rates[Prop.StoneCriticalDmgRate] + Rates[Prop.StoneCriticalDmgGreen, element]);

    /// <param name="share">The part of its attack that the skill strikes with.</param>
    public Blow SkillBlow(double share) => new(
        Attack * share * (1 + Rates[Prop.SkillDamageRate] + Rates[Prop.FinalDmgRate]), Element, IsGem: false,
        Critical: Rates[Prop.SkillCritical], CriticalDamage: Rates[Prop.SkillCriticalDmgRate]);

    /// <summary>What is left of a blow after the unit's guards.</summary>
    public Blow Ward(Blow blow)
    {
        double guard = Rates[Prop.FinalSubDmgRate] + (blow.IsGem
            ? Rates[Prop.StoneBeAttSubDmgRate] + Rates[Prop.StoneBeAttGreenSubDmgRate, blow.Element]
            : Rates[Prop.SkillBeAttSubDmgRate]);
        return blow with
        {
            Amount = blow.Amount * Math.Max(LeastExposure, 1 - guard),
            Critical = blow.Critical - Rates[blow.IsGem ? Prop.StoneBeAttSubCriticalRate : Prop.SkillBeAttSubCriticalRate],
            CriticalDamage = blow.CriticalDamage - Rates[blow.IsGem ? Prop.StoneBeAttSubCriticalDmgRate : Prop.SkillBeAttSubCriticalDmgRate],
        };
    }

    public bool Covers(int column)
    {
        for (int i = 0; i < Place.Count; i++)
            if (Place[i].y == column) return true;
        return false;
    }

    /// <summary>Gives the part of a hit that the unit's shields take.</summary>
    public long TakeByShields(long damage)
    {
        long left = damage;
        foreach (var buff in Buffs)
        {
            if (buff.Kind != RuleBuffKind.Shield) continue;
            long taken = Math.Min(buff.Amount, left);
            buff.Amount -= taken;
            buff.IsSpent = buff.Amount == 0;
            left -= taken;
        }
        return damage - left;
    }

    /// <summary>Returns how much it has gained.</summary>
    public int GainPower(int amount)
    {
        if (Setup.Skill == null) return 0;
        int gained = Math.Min((int)(amount * Math.Max(0, 1 + Rates[Prop.RecoverPowerRate])), MaxPower - Power);
        Power += gained;
        return gained;
    }

    public FighterState ToState() => new(Setup, (int)Math.Ceiling(100 * Health), Power);

    public fight_body ToBody() => new()
    {
        Id = Id, TemplaeId = Setup.TemplateId, MaxHp = MaxHp, CurHp = Hp, Att = Attack, SkillId = (Setup.Skill ?? Setup.Attacks)?.Id ?? 0,
        ElementType = Element, Star = Setup.Star, Level = Setup.Level, MaxPower = MaxPower, CurPower = Power, WaitRound = Countdown,
    };

    public fight_body_attr ToAttributes() => new()
    {
        Id = Id, MaxHp = MaxHp, CurHp = Hp, CurPower = Power, CurAtt = Attack, CurAct = Countdown, CurShield = Shield,
    };
}
