namespace Yunfan.Game;

/// <summary>A briefcase and who wears it; the wearer is null while it lies in the bag.</summary>
public record OwnedBriefcase(OfficialVo Vo, PersonVo Wearer)
{
    public int HeroId => Wearer?.id ?? 0;
    public E_EquipPanelType PanelType => Wearer == null ? E_EquipPanelType.Bag : E_EquipPanelType.Person;
    public string InscribedName => TableDataManager.GetById<TablePerson>(Vo.personId, false)?.personName ?? "";
}

public class OfficialMainUIView : UIViewBase
{
    public ButtonScaler btnClose, btnLvUp, btnUnLoad, changeBtn;
    public ExpandTipsCircularScrollView list;
    public PropItem OfficialItem;
    public ProgressBar barLevel;
    public Image rank;
    public Label itemName, power, lv, exp, exclusiveName, hpValue, AttackValue, HarmReduceValue, ManualValue;
    public Label addHpValue, addAttackValue, addHarmReduceValue, addManualValue;
}

/// <summary>A briefcase with its values, its inscription and its manuals. Opened with the briefcase, the panel type and, if worn, the hero.</summary>
public class OfficialMainUI : UIPageRelateView<OfficialMainUIView>
{
    OwnedBriefcase briefcase;

    public override bool IsCanOpen(object[] args) => args is [OfficialVo { config: not null }, ..];

    public override void OnShow(object[] args)
    {
        var wearer = args.Arg<PersonVo>(2);
        briefcase = new(wearer?.Official ?? args.Arg<OfficialVo>(0), wearer);
        CloseBy(view.btnClose);
        view.btnLvUp.onClick = () => UIManager.Instance.OpenPage(nameof(OfficialLevelUpUI), briefcase.PanelType, briefcase.Vo, wearer);
        view.changeBtn.onClick = () => UIManager.Instance.OpenPage(nameof(OfficialRefineUI), briefcase.Vo, briefcase.PanelType, wearer);
        view.btnUnLoad.onClick = () => OfficialSystem.Instance.SendEquipOfficial(0, briefcase.HeroId);
        view.btnUnLoad.Node.Active = wearer != null;
        view.list.Init((cell, index) => cell.View<OfficialManualItem>().SetData(briefcase, index - 1));
        Listen(EventName.EVENT_PERSON_EQUIPOFFICIAL_CALLBACK, () => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_OFFICIAL_LEVELUP_CALLBACK, Refresh);
        Listen(EventName.EVENT_OFFICIAL_EQUIPMANUAL_CALLBACK, Refresh);
        Listen(EventName.EVENT_MANUAL_RESETOK_CALLBACK, Refresh);
        Listen(EventName.EVENT_OFFICIAL_RESETPERSON_CALLBACK, Refresh);
        Refresh();
    }

    void Refresh()
    {
        var vo = briefcase.Vo;
        var progress = Advancement.OfBriefcases(vo.rank).With(vo.level, vo.upLevelExp, 0);
        view.OfficialItem.SetData(vo, 1, false);
        view.itemName.Text = vo.Config.name;
        view.rank.Sprite = SpriteManager.GetOfficialRank(vo.rank);
        view.lv.Text = $"Lv.{vo.level}";
        view.barLevel.SetPercentage(progress.IsTop ? 1 : (float)progress.Exp / progress.Need);
        view.exp.Text = progress.IsTop ? "已满级" : $"{progress.Exp}/{progress.Need}";
        view.power.Text = vo.combatPower.ToString();
        view.hpValue.Text = vo.hp.ToString();
        view.AttackValue.Text = vo.attack.ToString();
        view.HarmReduceValue.Text = $"{vo.harmReduce.Plain()}%";
        view.ManualValue.Text = vo.manualUnlockNum.ToString();
        ShowInscription(vo);
        view.list.ShowList(vo.manualMaxNum);
    }

    void ShowInscription(OfficialVo vo)
    {
        view.exclusiveName.Text = $"<color={(vo.pExclusive ? "#D52FFF" : "#76C7FF")}>{briefcase.InscribedName}专属铭刻</color>";
        view.addHpValue.Text = vo.pExclusive ? $"(+{vo.addHp})" : "";
        view.addAttackValue.Text = vo.pExclusive ? $"(+{vo.addAttack})" : "";
        view.addHarmReduceValue.Text = vo.pExclusive ? $"(+{vo.addHarmReduce.Plain()}%)" : "";
        view.addManualValue.Text = vo.pExclusive ? "(+1)" : "";
    }
}

/// <summary>A position of a briefcase: its manual, an open place, or what opens it.</summary>
public class OfficialManualItem : UIViewBase
{
    public Node baseInfo, unLockLevelMaxManual, unLockPersonManual, redPoint;
    public ButtonScaler noManual, btnTrain, btnUnLoad;
    public Label unLockLevelText, unLockPersonText;

    public void SetData(OwnedBriefcase briefcase, int pos)
    {
        var vo = briefcase.Vo;
        var manual = vo.manualVoList[pos];
        bool isOpen = pos < vo.manualUnlockNum;
        // The inscribed hero has one position more, so everybody else needs the level that opens the next one. The last one is his alone.
        int neededLevel = OfficialConfig.Instance.GetOffNeedLvLock(vo.rank, vo.pExclusive ? pos : pos + 1);
        bool isOfInscribedHero = !isOpen && !vo.pExclusive && (pos == vo.manualUnlockNum || neededLevel == 0);
        baseInfo.Active = manual != null;
        noManual.Node.Active = manual == null && isOpen;
        unLockPersonManual.Active = manual == null && isOfInscribedHero;
        unLockLevelMaxManual.Active = manual == null && !isOpen && !isOfInscribedHero;
        unLockLevelText.Text = $"将公文包培养至 {neededLevel} 级时可解锁！";
        int levelForHim = OfficialConfig.Instance.GetOffNeedLvLock(vo.rank, pos);
        unLockPersonText.Text = (vo.level < levelForHim ? $"培养至 {levelForHim} 级，" : "") + "由铭刻的勇士携带时开启";
        redPoint.Active = BagConfig.Instance.GetManualItemListByDic().Count > 0;
        noManual.onClick = () => UIManager.Instance.OpenPage(nameof(OfficialManualChangeUI), briefcase.PanelType, vo, briefcase.Wearer, pos);
        if (manual == null) return;

        baseInfo.Find("Manual").View<ManualRow>().Show(manual, withDescriptions: true);
        // A request can name a placed manual only by its wearer and position.
        btnTrain.Node.Active = briefcase.Wearer != null;
        btnTrain.onClick = () => UIManager.Instance.OpenPage(nameof(OfficialManualUI), manual, E_EquipPanelType.Person, briefcase.Wearer, pos);
        btnUnLoad.onClick = () => OfficialSystem.Instance.SendOfficialEquipManua(vo.id, briefcase.HeroId, pos, 0);
    }
}

/// <summary>A manual in a row of a list: its icon, name, values and skills.</summary>
public class ManualRow : UIViewBase
{
    public PropItem btnItem;
    public Label itemName, hp, attack, skillDesc;
    public Node hpItem, attackItem;

    public void Show(ManualVo manual, bool withDescriptions)
    {
        var row = manual.Config.tableData;
        btnItem.SetData(manual.Config, 1, true);
        itemName.Text = manual.Config.name;
        hpItem.Active = row.hp > 0;
        attackItem.Active = row.attack > 0;
        (hp.Text, attack.Text) = (row.hp.ToString(), row.attack.ToString());
        skillDesc.Text = withDescriptions
            ? ManualSkillVo.Describe(manual.curSkills)
            : string.Concat(manual.curSkills.Select(static skill => skill.Title));
    }
}
