namespace Yunfan.Game;

public class HeroPickerView : UIViewBase
{
    public TabSelection TabSelection;
    public ExpandTipsCircularScrollView PersonList;
    public Label myPowerValue, curNum;
    public Node Nobody;
}

/// <summary>A card of the <see cref="HeroPicker"/>, with the marks that the city's defence puts on it.</summary>
public class KillsCityPersonItem : UIViewBase
{
    public PersonStarUpItemNew card;
    public CanvasGroup look;
    public Node ostensible, recommend, support;
}

/// <summary>The player's heroes by colour, of whom he ticks those who fight, and the power of the ticked ones.</summary>
public sealed class HeroPicker : PageWidget<HeroPickerView>
{
    /// <summary>The object id of a card that stands for a hero whom the player does not have.</summary>
    public const int Placeholder = -1;

    Lineup<PersonVo> lineup;
    Func<int, List<PersonVo>> heroesOfTab;

    /// <summary>The template whose cards are marked as recommended.</summary>
    public int RecommendedId { get; set; }
    public Action Changed { get; set; }

    /// <summary>The heroes of the selected tab, as they are listed.</summary>
    public List<PersonVo> Listed { get; private set; } = [];

    /// <summary>The ticked heroes who are the player's own.</summary>
    public List<PersonVo> OwnHeroes => lineup.Chosen.FindAll(PersonModel.Instance.Has);

    /// <summary>The ticked heroes first, then the strongest; or those with the most stars, and the strongest among them.</summary>
    public static List<PersonVo> InOrder(IEnumerable<PersonVo> heroes, Lineup<PersonVo> lineup, bool starsFirst = false) =>
    [
        .. heroes.OrderByDescending(lineup.Has).ThenByDescending(hero => starsFirst ? hero.star : 0)
            .ThenByDescending(static hero => hero.GetPower()).ThenByDescending(static hero => hero.id),
    ];

    protected override void OnCreated() => listeners.On(EventName.EVENT_SEACHER_POWER, ShowPower);

    /// <param name="heroesOfTab">The cards of a tab, in order: tab 0 is for all, the others are for one colour each.</param>
    public void Open(Lineup<PersonVo> lineup, Func<int, List<PersonVo>> heroesOfTab)
    {
        (this.lineup, this.heroesOfTab) = (lineup, heroesOfTab);
        view.PersonList.Init(Fill, (_, index) => Toggle(Listed[index - 1]));
        view.TabSelection.clickDelegate = tab =>
        {
            view.PersonList.JumpToTop();
            OnTabSelection(tab);
        };
        view.TabSelection.SetTabIndex(0);
        Refresh();
    }

    /// <summary>The page has changed the line-up itself.</summary>
    public void Refresh()
    {
        OnTabSelection(view.TabSelection.GetTabIndex());
        OnLineupChanged();
    }

    void OnTabSelection(int tab)
    {
        Listed = heroesOfTab(tab);
        view.PersonList.ShowList(Listed.Count);
        view.Nobody.Active = Listed.Count == 0;
    }

    void Fill(Node cell, int index)
    {
        var (item, hero) = (cell.View<KillsCityPersonItem>(), Listed[index - 1]);
        item.card.SetData(hero);
        item.card.SetSelect(lineup.Has(hero));
        item.ostensible.Active = hero.id == Placeholder;
        item.look.Alpha = hero.id == Placeholder ? .5f : 1;
        item.recommend.Active = hero.personId == RecommendedId;
        item.support.Active = hero.SupportFriendId > 0;
    }

    void Toggle(PersonVo hero)
    {
        if (hero.id == Placeholder) TipsUIManager.Instance.Show("暂未获得勇士");
        else if (lineup.Toggle(hero)) OnLineupChanged();
    }

    void OnLineupChanged()
    {
        view.PersonList.UpdateList();
        view.curNum.Text = $"上阵 {lineup.Chosen.Count}/{lineup.Limit}";
        ShowPower();
        Changed?.Invoke();
    }

    void ShowPower() => view.myPowerValue.Text = NumberUtil.Short(PersonModel.Instance.GetPersonPower(lineup?.Chosen ?? []));
}
