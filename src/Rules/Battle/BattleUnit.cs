namespace Yunfan.Rules;

/// <summary>A hero or monster that has entered the battle.</summary>
sealed class BattleUnit(int id, BattleSide side, FighterSetup setup, IReadOnlyList<CellPos> place, int maxPower)
{
    public int Id => id;
    public BattleSide Side => side;
    public FighterSetup Setup => setup;
    public int MaxPower => maxPower;

    /// <summary>The cells that the unit covers, from which gems find it.</summary>
    public IReadOnlyList<CellPos> Place => place;

    public readonly List<BattleBuff> Buffs = [];
    public long Hp = Math.Min(setup.Hp ?? setup.MaxHp, setup.MaxHp);
    public int Power = Math.Clamp(setup.Power, 0, maxPower);
    public int Countdown = setup.WaitRound;

    /// <summary>What the client has been told already.</summary>
    public bool IsDeathTold, IsFullTold = setup.Power >= maxPower;

    /// <summary>For the battle's most valuable fighter.</summary>
    public long Dealt, Taken, Healed;

    public bool IsAlive => Hp > 0;
    public bool IsFull => Power >= maxPower && setup.Skill != null;
    public bool IsInvincible => Buffs.Exists(b => b.Setup.Invincible);
    public bool IsCastingBanned => Buffs.Exists(b => b.Setup.BansCasting);
    public long Shield => Buffs.Sum(b => b.Shield);
    public long Attack => (long)(setup.Attack * Math.Max(0, 1 + Buffs.Sum(b => b.Setup.Attack * b.Count)));

    /// <summary>The part of a hit that comes through.</summary>
    public double Exposure => Math.Clamp(1 - setup.Guard - Buffs.Sum(b => b.Setup.Guard * b.Count), 0.1, 3);

    public bool Covers(int column)
    {
        foreach (var cell in place)
            if (cell.y == column) return true;
        return false;
    }

    /// <summary>Gives the part of a hit that the unit's shields take.</summary>
    public long TakeByShields(long damage)
    {
        long left = damage;
        foreach (var buff in Buffs)
        {
            long taken = Math.Min(buff.Shield, left);
            buff.Shield -= taken;
            left -= taken;
        }
        return damage - left;
    }

    public void GainPower(double amount)
    {
        if (setup.Skill == null) return;
        amount *= Math.Max(0, 1 + setup.PowerGain + Buffs.Sum(b => b.Setup.Power * b.Count));
        Power = Math.Min(Power + (int)amount, maxPower);
    }

    public fight_body ToBody() => new()
    {
        Id = id, TemplaeId = setup.TemplateId, MaxHp = setup.MaxHp, CurHp = Hp, Att = Attack, SkillId = (setup.Skill ?? setup.Attacks)?.Id ?? 0,
        ElementType = setup.Element, Star = setup.Star, Level = setup.Level, MaxPower = maxPower, CurPower = Power, WaitRound = Countdown,
    };

    public fight_body_attr ToAttributes() => new()
    {
        Id = id, MaxHp = setup.MaxHp, CurHp = Hp, CurPower = Power, CurAtt = Attack, CurAct = Countdown, CurShield = Shield,
    };
}
