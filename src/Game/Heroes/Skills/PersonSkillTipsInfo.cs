using static Yunfan.Game.PersonSkillConfigVo;

namespace Yunfan.Game;

/// <summary>A dark panel that explains one skill of a hero or monster. It is as high as its description needs.</summary>
public sealed class PersonSkillTipsInfo : Component
{
    const float initSkillTitleHeight = 106, initSkillNameHeight = 70;

    public Node itemBg, activeSkillObj, passiveSkillObj, exclusiveSkillObj, skillTipsRect;
    public Image skillBg, skillIcon;
    public Label skillName, skillDesc, skillLevel, skillLevelText, skillAngerLimit, skillAngerLimitText, _textDebugInfo;

    /// <param name="unitId">The template of a hero, or a monster.</param>
    /// <param name="descScroll">What scrolls the description in a layout that has such a thing, for the page to hold still while it opens.</param>
    public void SetData(int unitId, int rank, int skillId, int curLevel, int maxLevel, out ScrollRect descScroll)
    {
        var skill = PersonConfig.Instance.GetPersonSkillConfig(skillId);
        string colour = GetSkillLevelRankColorStringRGBA(rank);
        (skillIcon.Sprite, skillBg.Sprite) = (skill.GetSkillIcon(), skill.GetSkillBgIcon());
        skillName.Text = skill.GetColoredName();
        skillDesc.Text = StrParser.Unescape(skill.GetDesc());
        _textDebugInfo.Text = GMTools.Instance.pGMDebug ? skillId.ToString() : "";

        bool hasLevels = maxLevel > 0;
        skillLevelText.Text = hasLevels ? Colored(colour, "等级:") : "";
        skillLevel.Text = hasLevels ? Colored("FFFFFF", curLevel) + Colored(colour, $"/{maxLevel}") : "";

        // A hero has a row there too: it says how quickly he gathers power.
        var monster = TableDataManager.GetById<TableMTMonster>(unitId, false);
        var speed = TableDataManager.GetById<TableMTSkillSpeed>(monster?.skillAngerLimit ?? 0, false);
        skillAngerLimitText.Text = speed != null ? Colored(colour, "怒气速度:") : "";
        skillAngerLimit.Text = speed != null ? speed.MtSkillSpeedDesc1 + "　" : "";

        activeSkillObj.Active = skill.e_SkillType == E_SkillType.Active;
        passiveSkillObj.Active = skill.e_SkillType == E_SkillType.Passive;
        exclusiveSkillObj.Active = skill.e_SkillType == E_SkillType.Exculsive;
        skillTipsRect.Box.Height = initSkillTitleHeight + skillDesc.PreferredHeight + initSkillNameHeight;
        descScroll = skillDesc.Get<ScrollRect>();
    }

    /// <summary>For pages that lay the panel on a dark ground of their own.</summary>
    public void SetSpecialData() => itemBg.Active = false;
}
