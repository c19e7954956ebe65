namespace Yunfan.Game;

public class PreparationView : UIViewBase
{
    public ButtonScaler BtnReturn, btnFight;
    public Label battleLayer, monsterPowerValue;
    public FigureStand bossImg;
    public HeroPicker picker;
}

/// <summary>The page before a fight: the foe above, the player's heroes below (layout kind Preparation).</summary>
public abstract class PreparationPage<TView> : UIPageRelateView<TView> where TView : PreparationView, new()
{
    protected Lineup<PersonVo> lineup;

    protected abstract void OnBtnFightClick();

    /// <summary>The cards of a tab, in order.</summary>
    protected virtual List<PersonVo> HeroesOfTab(int tab) => HeroPicker.InOrder(PersonModel.Instance.GetTabPersonByRank(tab), lineup);

    protected virtual void OnLineupChanged() => view.btnFight.Available = lineup.Chosen.Count > 0;

    protected static int TemplateOf(PersonVo hero) => hero.personId;

    protected void Prepare(string title, int battleId, Lineup<PersonVo> lineup)
    {
        this.lineup = lineup;
        CloseBy(view.BtnReturn);
        view.btnFight.onClick = OnBtnFightClick;
        view.battleLayer.Text = title;
        view.monsterPowerValue.Text = Foes.PowerText(battleId);
        view.bossImg.ShowBoss(battleId);
        view.picker.Changed = OnLineupChanged;
        view.picker.Open(lineup, HeroesOfTab);
    }

    protected List<int> OwnHeroIds => view.picker.OwnHeroes.ConvertAll(static hero => hero.id);

    protected override Func<bool>[] GuideQuestions => [() => lineup.IsOwnChoice];
}
