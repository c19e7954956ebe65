namespace Yunfan.Game;

public class PersonEquipUpLevel2022View : UIViewBase
{
    public ButtonScaler btn_Close, bg_return;
    public TabSelection TabSelection;
    public Node LevelTipArea, StarTipArea, Slots, Top, Bottom;
}

/// <summary>What a hero's six pieces give together: by their levels (the master) and by their stars (resonance). Opened with the hero.</summary>
public class PersonEquipUpLevel2022 : UIPageRelateView<PersonEquipUpLevel2022View>
{
    const int MasterTab = 0;

    PersonVo _personVo;

    public override bool IsCanOpen(object[] args) => args is [PersonVo, ..];

    public override void OnShow(object[] args)
    {
        _personVo = args.Arg<PersonVo>(0);
        CloseBy(view.btn_Close, view.bg_return);
        view.TabSelection.clickDelegate = OnTabSelection;
        view.TabSelection.SetTabIndex(MasterTab);
        OnTabSelection(MasterTab);
    }

    void OnTabSelection(int tab)
    {
        bool isMaster = tab == MasterTab;
        view.LevelTipArea.Active = isMaster;
        view.StarTipArea.Active = !isMaster;
        foreach (var slot in view.Slots.Children) slot.View<PersonEquipUpLevelItem>().SetData(_personVo, isMaster);

        var steps = isMaster ? _personVo.MasterSteps : _personVo.ResonanceSteps;
        string title = isMaster ? "全身强化+" : "装备共鸣+";
        view.Top.View<SetStepCard>().Show(steps.Reached, title, isMaster ? "强化大师未激活" : "装备共鸣未激活");
        view.Bottom.View<SetStepCard>().Show(steps.Next, title, isMaster ? "强化大师已满级" : "装备共鸣已满级");
    }
}

/// <summary>The step that a set has reached, or the next one.</summary>
public class SetStepCard : UIViewBase
{
    public Node Empty, NotEmpty, AttributeArea;
    public Label EmptyTip, NotEmptyTip;

    public void Show(SetStep step, string title, string withoutStep)
    {
        Empty.Active = step == null;
        NotEmpty.Active = step != null;
        EmptyTip.Text = withoutStep;
        if (step == null) return;
        NotEmptyTip.Text = title + step.Needs;
        AttributeArea.ShowCopies<EquipAttributeItem>(step.Bonuses.Count, (line, i) => line.SetData(step.Bonuses[i].Row, step.Bonuses[i].Value));
        AttributeArea.Stripe();
    }
}

/// <summary>A slot with a bar for the level or the stars of its piece.</summary>
public class PersonEquipUpLevelItem : UIViewBase
{
    const float StarsOfFullBar = 5;

    public PersonEquipItem _EquipItem;
    public ProgressBar _ExpProgress, _StarProgress;
    public Label _ExpTip, _StarTip;

    public void SetData(PersonVo hero, bool showsLevel)
    {
        var piece = hero.GetEquip2022ByEquipItemType(_EquipItem._curType);
        _EquipItem.Show(hero);
        _ExpProgress.Node.Active = piece != null && showsLevel;
        _StarProgress.Node.Active = piece != null && !showsLevel;
        if (piece == null) return;
        int level = piece.personEquipVo2022.level, maxLevel = GearRules.MaxLevel((int)piece.Config.id);
        _ExpProgress.SetPercentage((float)level / maxLevel);
        _ExpTip.Text = $"{level}/{maxLevel}";
        _StarProgress.SetPercentage(piece.Config.pConfigStarNum / StarsOfFullBar);
        _StarTip.Text = $"{piece.Config.pConfigStarNum}/12星";
    }
}
