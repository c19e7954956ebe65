namespace Yunfan.Game;

/// <summary>The name of a gear skill; a tap explains it.</summary>
public sealed class EquipSkillItem : Component
{
    public Label SkillName;
    public ButtonScaler btnSkill;

    public void SetData(int skillId)
    {
        if (TableDataManager.GetById<TablePersonEquipSkill>(skillId) is not { } skill) return;
        SkillName.Text = $"【{skill.Name}】";
        btnSkill.onClick = () => UIManager.Instance.OpenPage(nameof(PersonEquipSkillInfoUI2022), skillId);
    }
}

/// <summary>A gear skill with its picture and what it does.</summary>
public sealed class PersonEquipSkillDetailItem : Component
{
    public ButtonScaler _btnSkill;
    public Image _bg, _icon;
    public Label _name, _desc;

    /// <summary>Shows the first of these skills, and hides without one.</summary>
    public void ShowFirst(List<EquipSkillVo2022> skills)
    {
        Node.Active = skills.Count > 0;
        if (skills.Count > 0) SetData(skills[0].skill_id);
    }

    public void SetData(int skillId)
    {
        if (TableDataManager.GetById<TablePersonEquipSkill>(skillId) is not { } skill) return;
        _btnSkill.onClick = () => UIManager.Instance.OpenPage(nameof(PersonEquipSkillInfoUI2022), skillId);
        _bg.Sprite = SpriteManager.GetPersonEquipSkillBg(skill.Rank);
        _icon.Sprite = SpriteManager.GetPersonEquipSkillIcon(skill.IconId);
        (_name.Text, _desc.Text) = (skill.Name, skill.Desc);
    }
}

public class PersonEquipSkillInfoUI2022View : UIViewBase
{
    public ButtonScaler bg_return, btnClose;
    public Image skillIconBg, skillIcon;
    public Label skillName, Level, BeiDong, CD, Desc;
}

/// <summary>All about one gear skill. Opened with its id.</summary>
public class PersonEquipSkillInfoUI2022 : UIPageRelateView<PersonEquipSkillInfoUI2022View>
{
    static TablePersonEquipSkill SkillOf(object[] args) => TableDataManager.GetById<TablePersonEquipSkill>(args.Arg(0, 0), false);

    public override bool IsCanOpen(object[] args) => SkillOf(args) != null;

    public override void OnShow(object[] args)
    {
        var skill = SkillOf(args);
        CloseBy(view.bg_return, view.btnClose);
        view.skillIconBg.Sprite = SpriteManager.GetPersonEquipSkillBg(skill.Rank);
        view.skillIcon.Sprite = SpriteManager.GetPersonEquipSkillIcon(skill.IconId);
        view.skillName.Text = skill.Name;
        view.Level.Text = $"Lv.{skill.Level}";
        view.BeiDong.Text = skill.BeiDongDesc;
        view.CD.Text = skill.CDDesc;
        view.Desc.Text = skill.Desc;
    }
}

public class PersonEquipSkillsShow2022View : UIViewBase
{
    public ButtonScaler bg_return, btnClose;
    public Flow Panel;
    public Box Window;
}

/// <summary>The skills that a piece of gear can get. Opened with its <see cref="TablePersonEquip"/> row.</summary>
public class PersonEquipSkillsShow2022 : UIPageRelateView<PersonEquipSkillsShow2022View>
{
    const float Margins = 100;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnClose);
        var skills = args.Arg<TablePersonEquip>(0)?.CanSkillLis ?? [];
        view.Panel.Node.ShowCopies<PersonEquipSkillDetailItem>(skills.Length, (row, i) => row.SetData(skills[i]));
        view.Window.FitAround(view.Panel, Margins);
    }
}
