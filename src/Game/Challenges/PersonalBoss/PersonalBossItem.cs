namespace Yunfan.Game;

/// <summary>A lair, grey on the days on which it is closed.</summary>
public class PersonalBossCampItem : UIViewBase
{
    public Image bg, Icon;
    public Label Name, OpenTip;
    public Node Select, NotOpenTip;

    public void SetData(TableBossPersonCamp camp, bool isSelected)
    {
        bool isOpen = PersonalBossModel.IsOpenToday(camp);
        bg.Sprite = SpriteManager.GetPersonalBossUI($"BgIcon_{camp.Bg_FrameID}");
        Icon.Sprite = SpriteManager.GetPersonIcon(camp.IconId);
        UIGray.SetGray(bg.Node, !isOpen);
        (Name.Text, OpenTip.Text) = (camp.name, camp.OpenDesc);
        (Select.Active, NotOpenTip.Active) = (isSelected, !isOpen);
    }
}

/// <summary>A stage of a lair: its rewards, the player's grade, and its challenge or what it takes to unlock it.</summary>
public class PersonalBossItem : UIViewBase
{
    public Label title, maskNeedText;
    public ButtonScaler btnCollege;
    public ItemCellRow scrollRect;
    public Image grade;
    public Node mask, select;

    static PersonalBossModel Model => PersonalBossModel.Instance;

    public void SetData(TablePersonalBoss stage, bool isSelected, ScrollRect list)
    {
        title.Text = $"BOSS难度{stage.Id}";
        select.Active = isSelected;
        scrollRect.Show(StrParser.ItemsOf(stage.rewards), list);

        int best = Model.GradeAt(stage.campId, stage.Id);
        grade.Node.Active = best > 0;
        if (best > 0) grade.Sprite = SpriteManager.GetPersonalBossUI("Font_Grade" + NameOf(best));

        var locked = Model.LockOf(stage);
        (mask.Active, btnCollege.Node.Active) = (locked != StageLock.None, locked == StageLock.None);
        maskNeedText.Text = locked switch
        {
            StageLock.CityLevel => $"城市等级达到{stage.needCityLevel}级可解锁",
            StageLock.Tower => $"通关摩天大楼{stage.needClimbNum}层可解锁",
            _ => $"上一难度通关{NameOf(stage.needGrade)}评分可解锁",
        };
        btnCollege.Available = WhyNoFight(stage) == null;
        btnCollege.onClick = () => OnClickCollege(stage);
    }

    static string NameOf(int grade) => PersonalBossModel.pScoreLvTextArr.ElementAtOrDefault(grade - 1);

    static string WhyNoFight(TablePersonalBoss stage)
    {
        if (!OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.SoloBoss)) return "功能85未开启";
        if (!PersonalBossModel.IsOpenToday(TableDataManager.GetById<TableBossPersonCamp>(stage.campId))) return "该阵营未开启";
        if (!Model.CanPayAChallenge) return "挑战次数不足";
        return Model.LockOf(stage) == StageLock.None ? null : Model.LockOf(stage).Refusal();
    }

    static void OnClickCollege(TablePersonalBoss stage)
    {
        if (WhyNoFight(stage) is { } why)
        {
            TipsUIManager.Instance.Show(why);
            return;
        }
        (MTMgr.Instance.pPersonalBossCampId, MTMgr.Instance.pPersonalBossCurId) = (stage.campId, stage.Id);
        PersonalBossSystem.Instance.cm_personal_boss_challenge(stage.campId, stage.Id);
    }
}
