namespace Yunfan.Game;

// Attributes and power. Until the server has told them they are worked out here, from all but the six pieces of gear.
public partial class PersonVo
{
    const int Attack = (int)TablePersonPropTypeEnum.attack, Hp = (int)TablePersonPropTypeEnum.hp;

    readonly float[] props = new float[HeroProps.Count];

    /// <summary>The attributes as the server last told them; null before it has.</summary>
    public SaveFightDataVo saveFightDataVo { get; set; }

    /// <summary>The same for the power; -1 before.</summary>
    public long personPower { get; private set; } = -1;

    public long GetAttack() => saveFightDataVo?.pAttack ?? (long)GetProps()[Attack];
    public long GetHp() => saveFightDataVo?.pMaxHP ?? (long)GetProps()[Hp];

    /// <summary>By <see cref="TablePersonPropTypeEnum"/>. The array is the hero's own.</summary>
    public float[] GetProps()
    {
        if (saveFightDataVo != null) return props;
        Array.Clear(props);
        (props[Attack], props[Hp]) = HeroRules.Base(Growth, UserDataModel.Instance.ServerBaseData);
        foreach (var (attribute, value) in (ride?.GetProps() ?? []).Take(props.Length).Index()) props[attribute] += value;
        if (equip.pValid) Add(equip.attack, equip.hp);
        if (Official.pValid) Add(Official.attack, Official.hp);
        return props;

        void Add(float attack, float hp)
        {
            props[Attack] += attack;
            props[Hp] += hp;
        }
    }

    public int GetPower()
    {
        if (personPower >= 0) return int.CreateSaturating(personPower);
        var now = GetProps();
        return HeroRules.Power(now[Attack], now[Hp]);
    }

    public void SetPersonAttributeDetail(sm_waiter_one_attri detail)
    {
        personPower = detail.Power;
        saveFightDataVo = new();
        saveFightDataVo.FullData(detail.FightData ?? new(), isSaveLis: true, isTotalCalu: true);
        for (int i = 0; i < props.Length; i++) props[i] = Math.Max(saveFightDataVo.props[i], 0);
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
