namespace Yunfan.Game;

/// <summary>The open skills of a unit, one below the other.</summary>
public sealed class MTSkillTipList : Component
{
    const int RES_ID_SKILL_ITEM = 101005;
    const float LeastHeight = 116, HeightWithoutDesc = 68, Gap = 8;

    readonly AssetPoolHelper _assetPool = new();

    /// <summary>Without what a monster is born with: that stands among its states.</summary>
    public float Show(MTBasicFightItem unit) => unit
        ? Show(unit.GetPersonOrMonsterID(), unit.GetStar(), unit.GetLevel(), unit.GetSkillID(), unit.pEntityType, withInborn: false)
        : Stack(0, 0, []);

    /// <summary>Answers the height that the list has taken.</summary>
    /// <param name="unitID">A hero's template or a monster.</param>
    public float Show(int unitID, int star, int level, int skillID, E_EntityType entityType, bool withInborn = true) =>
        TableDataManager.GetById<TablePerson>(unitID, false) is { } hero
        ? Stack(unitID, hero.personRank, PersonConfig.Instance.GetPersonSkillConfigVoByTempIdAndStar(unitID, star, level, skillID, entityType))
        : Stack(unitID, 0, PersonConfig.Instance.GetMonsterSkillVo(unitID)
            .Where(skill => withInborn || skill.personSkillConfigVo.e_SkillType != E_SkillType.Passive));

    float Stack(int unitID, int rank, IEnumerable<PersonSkillClientVo> skills)
    {
        foreach (var shown in Node.Children) _assetPool.SaveObjToPool(shown);
        float height = 0;
        foreach (var skill in skills.Where(static skill => skill.skillIsOpen))
        {
            _assetPool.GetObjFromPool(RES_ID_SKILL_ITEM, Node, null, out PersonSkillTipsInfo tip);
            tip.SetData(unitID, rank, skill.personSkillConfigVo.GetID(), 0, 0, out _);
            tip.Box.Height = Math.Max(LeastHeight, HeightWithoutDesc + tip.skillDesc.PreferredHeight);
            tip.Box.AnchoredPosition = new(0, -height);
            height += tip.Box.Height + Gap;
        }
        return Box.Height = height;
    }
}
