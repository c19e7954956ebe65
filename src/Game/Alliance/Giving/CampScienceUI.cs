namespace Yunfan.Game;

public class CampScienceUIView : UIViewBase
{
    public ButtonScaler btn_Close;
    public Label level;
    public ExpandTipsCircularScrollView ScrollList;
}

/// <summary>The alliance's skills, which each member raises for himself with contribution.</summary>
public class CampScienceUI : UIPageRelateView<CampScienceUIView>
{
    int _oldStrength;

    static List<TableCampScienceSkill> Skills => TableDataManager.GetAll<TableCampScienceSkill>();

    protected override void BindView()
    {
        base.BindView();
        CloseBy(view.btn_Close);
        view.ScrollList.Init(static (cell, index) => cell.View<CampScienceItem>().SetData(Skills[index - 1]));
        Listen(EventName.EVENT_CAMP_SKILL_UPDATE, OnScienceLevelUpBack);
        Listen(EventName.EVENT_CAMP_INFO_UPDATE, ShowSkills);
        Listen(EventName.EVENT_MONEY_UPDATE, money =>
        {
            if (money?.moneyType == MONEY_TYPE.CampMoney) ShowSkills();
        });
    }

    public override void OnShow(object[] args)
    {
        _oldStrength = PersonModel.Instance.GetTeamPower;
        ShowSkills();
        AddScrollRectPreventSlippery(view.ScrollList.ScrollRectView);
    }

    void ShowSkills()
    {
        view.level.Text = $"{CampModel.Instance.CampInfo.level}";
        view.ScrollList.ShowList(Skills.Count);
    }

    void OnScienceLevelUpBack()
    {
        ShowSkills();
        int power = PersonModel.Instance.GetTeamPower;
        if (power <= _oldStrength) return;
        UIManager.Instance.OpenPage(nameof(CombatPowerTipUI), _oldStrength, power);
        _oldStrength = power;
    }
}

public class CampScienceItem : UIViewBase
{
    const int TopLevelWord = 10000060, NowAndNextWord = 30800038;

    public Image img_quality, img_icon;
    public ProgressBar progress;
    public Label steps, txt_name, txt_level, txt_desc, txt_devote, txt_needUnionLevel;
    public ButtonScaler btn_levelUp;
    public Node obj_mask, devoteObj;

    public void SetData(TableCampScienceSkill skill)
    {
        int level = CampModel.Instance.GetCampSkillInfoById(skill.id)?.skillLevel ?? 0;
        var now = CampModel.GetCampSciencesSkillLevelCfg(skill.id, level);
        var next = CampModel.GetCampSciencesSkillLevelCfg(skill.id, level + 1);
        bool isTop = level == skill.MaxLevel;

        img_quality.Sprite = SpriteManager.GetCampScienceItemQuality(skill.quality);
        img_icon.Sprite = SpriteManager.GetCampScienceItemIcon(skill.iconId);
        progress.SetPercentage((float)level / skill.MaxLevel);
        steps.Text = $"{level}/{skill.MaxLevel}";
        txt_name.Text = skill.name;
        txt_level.Text = isTop ? WordConfig.GetText(TopLevelWord) : $"Lv.{level}";
        // What is raised by percents ends with their sign, which belongs behind the numbers.
        string raised = skill.des.TrimEnd('%'), unit = skill.des[raised.Length..];
        txt_desc.Text = isTop ? $"{raised}+{now.AddValue}{unit}"
            : WordConfig.GetText(NowAndNextWord, raised, $"{now.AddValue}{unit}", $"{next.AddValue}{unit}");
        btn_levelUp.Node.Active = devoteObj.Active = !isTop;
        txt_devote.Text = $"{next.costDonate}";
        txt_devote.Color = UserDataModel.Instance.UnionDevoteMoney < next.costDonate ? UIColors.Loss : UIColors.Text;
        obj_mask.Active = CampModel.Instance.CampInfo.level < next.unionLevel;
        txt_needUnionLevel.Text = $"{next.unionLevel}";
        btn_levelUp.AvailableAtPrice((AllianceRules.ContributionItem, next.costDonate));
        btn_levelUp.onClick = () =>
        {
            if (OwnedPrice.CanPayOrShowSource((AllianceRules.ContributionItem, next.costDonate)))
                CampSystem.Instance.SendCampScienceLevelUp(skill.id);
        };
    }
}
