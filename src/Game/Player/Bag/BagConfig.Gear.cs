namespace Yunfan.Game;

// Keepsakes, briefcases and manuals in the bag.
public partial class BagConfig
{
    IEnumerable<T> Gear<T>(TableItemTypeEnum kind) where T : ItemVo => _itemDic.Values.OfType<T>().Where(i => i.Config.type == kind);

    public List<EquipVo> GetItemListByDic() => [.. Gear<EquipVo>(TableItemTypeEnum.equip)];
    public EquipVo GetEquipVoByTempId(long templateId) => GetItemList(templateId).FirstOrDefault() as EquipVo;

    /// <summary>The first one of the highest power; 0 when none has any.</summary>
    public long GetEquipListMaxPowerId(List<EquipVo> list) => list.MaxBy(e => e.combatPower) is { combatPower: > 0 } best ? best.id : 0;

    /// <summary>Whether this is the best keepsake that was made for the hero.</summary>
    public bool IsRecommendShow(EquipVo stack, PersonVo hero) =>
        GetEquipListMaxPowerId(GetItemListByDic().FindAll(e => e.Config.tableData.heroId == hero.personId)) is not 0 and var best && best == stack.id;

    public List<OfficialVo> GetOfficialItemListByDic() =>
        [.. Gear<OfficialVo>(TableItemTypeEnum.Official).OrderBy(o => o.Config.tableData.rank).ThenBy(o => o.level)];

    public List<ManualVo> GetManualItemListByDic() => [.. Gear<ManualVo>(TableItemTypeEnum.Manual).OrderByDescending(m => m.Config.tableData.rank)];

    public List<ManualVo> GetManualItemListByDicNotContainRed() =>
        [.. Gear<ManualVo>(TableItemTypeEnum.Manual).Where(m => m.Config.tableData.rank <= BriefcaseRules.BestRankToMerge)];
}
