namespace Yunfan.Game;

public class PersonSkillInfoUI2022View : UIViewBase
{
    public ButtonScaler bg_return;
    public Image skillIconBg, skillIcon;
    public Label Name, Level, TypeName, Desc, Explain, LevelBar1, LevelBar2, LevelBar3, LevelBar4, LevelBar5;
    public PersonSkillTagCtrl TagCtrl;
    public Node LevelLine;
}

/// <summary>A hero's skill in full: what it does now, and what each of its levels brings.</summary>
public class PersonSkillInfoUI2022 : UIPageRelateView<PersonSkillInfoUI2022View>
{
    /// <summary>The last digit of a skill's id is its level.</summary>
    const int Levels = 10;

    public override bool IsCanOpen(object[] args) => args is [PersonSkillClientVo { personSkillConfigVo: not null }, ..];

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return);
        var entry = args.Arg<PersonSkillClientVo>(0);
        var skill = entry.personSkillConfigVo;
        var row = skill.tableData;
        (view.skillIconBg.Sprite, view.skillIcon.Sprite) = (skill.GetSkillBgIcon(), skill.GetSkillIcon());
        view.Name.Text = skill.GetColoredName();
        view.Level.Text = $"Lv.{entry.curSkillLevel}";
        view.TypeName.Text = skill.GetTypeName();
        view.TagCtrl.SetAllTag(row);
        view.Desc.Text = StrParser.Unescape(entry.skillIsOpen ? skill.GetDesc() : $"{skill.GetDesc()} <color=lossLight>({row.UnLockTip})</color>");
        view.Explain.Node.Active = !string.IsNullOrEmpty(row.skillExplain);
        view.Explain.Text = StrParser.Unescape(row.skillExplain ?? "");

        var lines = LevelLines(entry);
        view.LevelLine.Active = lines.Count > 0;
        foreach (var (index, bar) in new[] { view.LevelBar1, view.LevelBar2, view.LevelBar3, view.LevelBar4, view.LevelBar5 }.Index())
        {
            bar.Node.Active = index < lines.Count;
            if (bar.Node.Active) bar.Text = lines[index];
        }
    }

    /// <summary>What each level brings; those that the hero has not reached are grey and say what opens them.</summary>
    public static List<string> LevelLines(PersonSkillClientVo entry)
    {
        int id = entry.personSkillConfigVo.GetID(), family = id / Levels * Levels;
        return
        [
            .. from level in Enumerable.Range(1, entry.maxSkillLevel)
               let row = TableDataManager.GetById<TableMTSkill>(family + level)
               where row?.LevelDesc != null
               let line = $"Lv.{level} {row.LevelDesc}"
               let reached = row.id < id || (row.id == id && entry.skillIsOpen)
               select StrParser.Unescape(reached ? line : $"<color=#cccccc>{line}</color> <color=lossLight>({row.UnLockTip})</color>"),
        ];
    }
}
