namespace Yunfan.Game;

/// <summary>A keepsake, in the bag or on a hero. A worn one has no object id.</summary>
public class EquipVo : ItemVo
{
    /// <summary>A hero wears it. A cleared record keeps its last values: readers ask this first.</summary>
    public bool pValid;

    /// <summary>It was made for the hero who wears it.</summary>
    public bool pExclusive;

    /// <summary>The tables call the level "star".</summary>
    public int level, upLevelExp;
    public int hp, attack;
    public long combatPower;
    public EquipDescVo equipDescVo;
    public EquipUpStarPropsVo propsVo;

    PersonVo _person;

    public override string LevelText => level > 0 ? $"Lv.{level}" : "";
    public override int OwnHeroId => Config?.tableData?.heroId ?? 0;
    public override int CombatPower() => int.CreateSaturating(combatPower);

    public override void FullData(storage_object data)
    {
        base.FullData(data);
        if (data.OtherData is { } other) (level, upLevelExp, combatPower) = (other.Level, other.Exp, other.Power);
        SetData();
    }

    public void FullData(waiter_equip_info info, PersonVo wearer)
    {
        pValid = true;
        _person = wearer ?? _person;
        config = BagConfig.Instance.GetConfig(info.ItemId);
        (rank, level, upLevelExp, combatPower) = (Config.initRank, info.Level, info.Exp, info.Power);
        SetData();
    }

    public void SetStar(int star)
    {
        level = star;
        SetData();
    }

    public void Clear() => pValid = pExclusive = false;

    void SetData()
    {
        var row = Config.tableData;
        propsVo = EquipConfig.Instance.GetEquipUpStarPropsVo(row.rank, level);
        (attack, hp) = KeepsakeRules.Values(row, level);
        pExclusive = _person != null && _person.personId == row.heroId;
        equipDescVo = EquipConfig.Instance.GetEquipDescVo(row.id, row.rank, level);
        if (equipDescVo != null) return;
        ZOLogger.LogError(E_ZOLogType.others, "装备描述表：TableEquipDesc ---找到不到对应属性： itemId:{0}-----rank:{1}-----star:{2}",
            row.id, (TableItemRankEnum)row.rank, level);
    }
}
