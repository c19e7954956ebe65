namespace Yunfan.Game;

public class CityClimbTowerBattleUIView : PreparationView
{
    public Label monsterDesc;
    public ItemCellRow RewardList;
    public Image bgBoss;
    public Node monsterParent;
}

/// <summary>A monster beside the boss.</summary>
public class TowerFoeView : UIViewBase
{
    public FigureStand figure;
    public Image element;
}

/// <summary>Before the fight for a floor of the tower, which is its argument.</summary>
public class CityClimbTowerBattleUI : PreparationPage<CityClimbTowerBattleUIView>
{
    public override bool IsCanOpen(object[] args) => args is [CityClimbTowerVo, ..];

    public override void OnShow(object[] args)
    {
        var floor = args.Arg<CityClimbTowerVo>(0);
        Prepare($"第{floor.Id}层", floor.table.fightId, new(CityClimbTowerModel.Instance.fightList, floor.table.fightNum, TemplateOf));
        view.monsterDesc.Text = floor.table.MonsterDesc;
        view.RewardList.Show(floor.itemList);
        ShowFoes(floor.table.fightId);
        Listen(EventName.EVENT_CLIMBTOWER_SWEEP_CALLBACK, view.picker.Refresh);
    }

    void ShowFoes(int battleId)
    {
        if (Foes.Monster(battleId) is { } boss) view.bgBoss.Sprite = SpriteManager.GetPersonType(boss.elementTypeID);
        foreach (var (index, place) in view.monsterParent.Children.Index())
        {
            var monster = Foes.Monster(battleId, fromLast: index + 1);
            place.Active = monster != null;
            if (monster == null) continue;
            place.View<TowerFoeView>().figure.Show(monster.roleResID);
            place.View<TowerFoeView>().element.Sprite = SpriteManager.GetPersonType(monster.elementTypeID);
        }
    }

    protected override List<PersonVo> HeroesOfTab(int tab) =>
        HeroPicker.InOrder(PersonModel.Instance.GetTabPersonByRank(tab), lineup, starsFirst: true);

    protected override void OnBtnFightClick()
    {
        if (lineup.Chosen.Count == 0) TipsUIManager.Instance.Show("请上阵勇士");
        else if (lineup.IsFull) CityClimbTowerSystem.Instance.SendFightCtrl();
        else UIManager.Instance.OpenPage(nameof(CityClimbTowerTipsUI), lineup.Limit);
    }

    protected override Func<bool>[] GuideQuestions =>
        [() => lineup.IsFull || lineup.Chosen.Count >= PersonModel.Instance.GetAllPersonCount()];

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.CityClimbTowerBattleUI_PersonFightTeamReady => new(view.picker.view.PersonList.Node),
        E_GuideEnum.CityClimbTowerBattleUI_Fight => new(view.btnFight.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}

public class CityClimbTowerTipsUIView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return, btnOk, btnCancel;
    public Label Desc;
}

/// <summary>Asks whether to fight with fewer heroes than the floor allows; that number is its argument.</summary>
public class CityClimbTowerTipsUI : UIPageRelateView<CityClimbTowerTipsUIView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose, view.bg_return, view.btnCancel);
        view.btnOk.onClick = CityClimbTowerSystem.Instance.SendFightCtrl;
        view.Desc.Text = $"上阵人数不足<color=#FF210B>{args.Arg(0, HeroRules.TeamSize)}</color>位，是否出战?";
    }
}
