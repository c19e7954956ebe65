namespace Yunfan.Game;

public class MatchThreePersonBuffSkillUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public Node tsfMainPanel, panel, LevelLine;
    public MTBuffTipUITopInfoCtrl topAreaCtrl;
    public PersonSkillInfo PersonSkillInfo;
    public PersonSkillTagCtrl TagCtrl;
    public Image skillIconBg, skillIcon;
    public Label Name, TypeName, Explain, Level, textDesc, textLevel;
    public MTBuffDetailsPanel buffDetailsPanel;
}

/// <summary>A fighting hero's numbers and buffs, and his skills one at a time. It takes his local id and his skill list.</summary>
public class MatchThreePersonBuffSkillUI : UIPageRelateView<MatchThreePersonBuffSkillUIView>
{
    const float HEIGHT_BASIC_PANEL = 695;

    List<PersonSkillClientVo> personSkillList;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return);
        long uuid = args.Arg<long>(0);
        var hero = MTMgr.Instance.GetEntityByUUID(uuid);
        view.topAreaCtrl.SetData(uuid);
        view.buffDetailsPanel.SetData(hero ? hero.GetSMID() : 0);
        view.tsfMainPanel.Box.Height = HEIGHT_BASIC_PANEL + view.buffDetailsPanel.GetHeight();

        personSkillList = args.Arg<List<PersonSkillClientVo>>(1, []);
        view.PersonSkillInfo.SetData(personSkillList, SetSkillDetailData);
        view.panel.Active = personSkillList.Count > 0;
        if (view.panel.Active) SetSkillDetailData(0);
    }

    void SetSkillDetailData(int index)
    {
        view.PersonSkillInfo.activeSkillInfo.SetSelectFrame(index);
        var entry = personSkillList[index];
        var skill = entry.personSkillConfigVo;
        var row = skill.tableData;
        (view.skillIconBg.Sprite, view.skillIcon.Sprite) = (skill.GetSkillBgIcon(), skill.GetSkillIcon());
        (view.Name.Text, view.TypeName.Text, view.Level.Text) = (skill.GetColoredName(), skill.GetTypeName(), $"Lv.{entry.curSkillLevel}");
        view.TagCtrl.SetAllTag(row);
        view.textDesc.Text = StrParser.Unescape(skill.GetDesc() + (entry.skillIsOpen ? "" : $" <color=lossLight>({row.UnLockTip})</color>"));
        view.textLevel.Text = string.Join('\n', PersonSkillInfoUI2022.LevelLines(entry));
        view.LevelLine.Active = view.textLevel.Text != "";
        view.Explain.Text = StrParser.Unescape(row.skillExplain);
    }
}
