namespace Yunfan.Game;

// Attributes and power. They are worked out here from all but the six pieces of gear, which only the server reckons in. What has been gained
// since it last told them is added to what it said.
public partial class PersonVo
{
    const int Attack = (int)TablePersonPropTypeEnum.attack, Hp = (int)TablePersonPropTypeEnum.hp;

    /// <summary>Attack and life, or only the power, as they were worked out here when the server told its own.</summary>
    (long Attack, long Hp) knownThen;
    int powerThen;

    /// <summary>The attributes as the server last told them; null before it has.</summary>
    public SaveFightDataVo saveFightDataVo
    {
        get;
        set => (field, knownThen) = (value, WithoutGear());
    }

    /// <summary>The power as the server last told it; -1 before it has.</summary>
    public int personPower
    {
        get;
        set => (field, powerThen) = (value, PowerOf(WithoutGear()));
    } = -1;

    public long GetAttack() => AttackAndHp().Attack;
    public long GetHp() => AttackAndHp().Hp;

    /// <summary>The one power that pages show, sort and fill by.</summary>
    public int GetPower() => PowerOf(AttackAndHp()) + (saveFightDataVo != null || personPower < 0 ? 0 : personPower - powerThen);

    static int PowerOf((long Attack, long Hp) numbers) => HeroRules.Power(numbers.Attack, numbers.Hp);

    /// <summary>By <see cref="TablePersonPropTypeEnum"/>. All but attack and life are known only from the server.</summary>
    public float[] GetProps()
    {
        var props = new float[HeroProps.Count];
        foreach (var (attribute, value) in (saveFightDataVo?.props ?? []).Index()) props[attribute] = Math.Max(value, 0);
        (props[Attack], props[Hp]) = AttackAndHp();
        return props;
    }

    (long Attack, long Hp) AttackAndHp()
    {
        var (attack, hp) = WithoutGear();
        return saveFightDataVo is not { } told ? (attack, hp)
            : (told.pAttack + attack - knownThen.Attack, told.pMaxHP + hp - knownThen.Hp);
    }

    (long Attack, long Hp) WithoutGear()
    {
        var own = HeroRules.Base(Growth, UserDataModel.Instance.ServerBaseData);
        long attack = (long)own.Attack, hp = (long)own.Hp;
        if (ride is { } mount) Add(mount.GetProp(Attack), mount.GetProp(Hp));
        if (equip.pValid) Add(equip.attack, equip.hp);
        if (Official.pValid) Add(Official.attack, Official.hp);
        return (attack, hp);

        void Add(int moreAttack, int moreHp) => (attack, hp) = (attack + moreAttack, hp + moreHp);
    }

    public void SetPersonAttributeDetail(sm_waiter_one_attri detail)
    {
        var told = new SaveFightDataVo();
        told.FullData(detail.FightData ?? new(), isSaveLis: true, isTotalCalu: true);
        saveFightDataVo = told;
    }

    /// <summary>Attack, life and power as they will be when he has grown so far, with all that he wears now.</summary>
    public (long Attack, long Hp, int Power) Preview(HeroGrowth grown)
    {
        var player = UserDataModel.Instance.ServerBaseData;
        var (now, then) = (HeroRules.Base(Growth, player), HeroRules.Base(grown, player));
        long attack = GetAttack() + (long)then.Attack - (long)now.Attack, hp = GetHp() + (long)then.Hp - (long)now.Hp;
        return (attack, hp, HeroRules.Power(attack, hp));
    }

    /// <summary>Whether the page of attributes lists this one for him.</summary>
    public bool IsNeedDisplayOnDetails(TablePersonAttributeType row, out float value)
    {
        bool shown = row is { detailShowType: > 0, AttributeType: >= 0 and < HeroProps.Count }
            && Allows(row.detailElementLimitList, tabPerson.personType) && Allows(row.detailPersonLimitList, personId);
        value = shown ? GetProps()[row.AttributeType] : 0;
        return shown;

        static bool Allows(int[] limit, int id) => limit is not { Length: > 0 } || limit.Contains(id);
    }
}
