namespace Yunfan.Game;

/// <summary>A briefcase with its manuals, in the bag or on a hero. A worn one has no object id.</summary>
public class OfficialVo : ItemVo
{
    /// <summary>A hero wears it. A cleared record keeps its last values: readers ask this first.</summary>
    public bool pValid;

    /// <summary>It is inscribed to the hero who wears it.</summary>
    public bool pExclusive;

    /// <summary>The hero, by template, to whom it is inscribed.</summary>
    public int personId;
    public int level, upLevelExp;

    /// <summary>The totals, and the part of them that comes from the inscription.</summary>
    public int hp, attack, addHp, addAttack;

    /// <summary>In percent.</summary>
    public float harmReduce, addHarmReduce;
    public int combatPower;
    public OfficialLevelPropsVo propsVo;

    /// <summary>A place for every position that it can ever have, the inscribed hero's included; null where no manual lies.</summary>
    public readonly List<ManualVo> manualVoList = [];

    /// <summary>The positions below this one are open.</summary>
    public int manualUnlockNum;

    public int manualMaxNum => manualVoList.Count;
    public bool isHaveNullManual => Manuals.Count() < manualUnlockNum;
    public override string LevelText => level > 0 ? $"Lv.{level}" : "";

    IEnumerable<ManualVo> Manuals => manualVoList.OfType<ManualVo>();

    public override void FullData(storage_object data)
    {
        base.FullData(data);
        Fill(data.OtherData ?? new());
        if (manualUnlockNum > manualMaxNum)
            ZOLogger.LogError(E_ZOLogType.Official, "name：{0}----服务器返回手册数量 异常---- -{1}", Config.name, manualUnlockNum);
        pExclusive = false;
        SetData();
    }

    public void FullData(storage_simple_item data, PersonVo wearer)
    {
        pValid = true;
        config = BagConfig.Instance.GetConfig(data.ItemId);
        rank = Config.initRank;
        Fill(data.OtherData ?? new());
        if (manualUnlockNum > manualMaxNum) ZOLogger.LogError(E_ZOLogType.Official, "公文包装备手册数据错误！");
        if (wearer != null) pExclusive = wearer.personId == personId;
        SetData();
    }

    /// <summary>Refills one position in place; a record without <c>other_data</c> empties it.</summary>
    public void FullDataManual(storage_simple_item data, int pos)
    {
        if ((uint)pos >= manualMaxNum) return;
        if (data?.OtherData == null) manualVoList[pos] = null;
        else (manualVoList[pos] ??= new()).FullData(data);
        SetData();
    }

    public bool IsHaveManual() => Manuals.Any();

    public void Clear() => pValid = pExclusive = false;

    void Fill(storage_other_data data)
    {
        (level, upLevelExp, personId, manualUnlockNum) = (data.Level, data.Exp, data.WaiterId, data.EquipPos.Count);
        propsVo = OfficialConfig.Instance.GetOfficialUpLevelPropsVo(rank, level);
        manualVoList.Clear();
        for (int pos = 0; pos <= OfficialConfig.Instance.GetMaxManualNum(rank); pos++)
        {
            var placed = data.EquipPos.ElementAtOrDefault(pos);
            var manual = placed is { ItemId: > 0 } ? new ManualVo() : null;
            manual?.FullData(placed);
            manualVoList.Add(manual);
        }
    }

    void SetData()
    {
        if (propsVo == null)
            ZOLogger.LogError(E_ZOLogType.Official, "公文包升级表：TableOfficialUpLevelProps 没有配置品质为{0}的数据", (TableItemRankEnum)rank);
        else
            (attack, hp, harmReduce, addAttack, addHp, addHarmReduce) =
                BriefcaseRules.Values(Config.tableData, propsVo.tableData, pExclusive, Manuals.Select(static manual => manual.Config.tableData));
        combatPower = ItemPower.Of(attack, hp);
    }
}
