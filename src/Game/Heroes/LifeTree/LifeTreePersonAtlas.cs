namespace Yunfan.Game;

public class LifeTreePersonAtlasView : UIViewBase
{
    public ButtonScaler BtnClose, bg_return;
    public ExpandTipsCircularScrollView PersonList;
    public TabSelection TabSelection;
}

/// <summary>Every hero with the best star that the player has had of him, and the reward of the next. Opening it claims what is due.</summary>
public class LifeTreePersonAtlas : UIPageRelateView<LifeTreePersonAtlasView>
{
    const int AllTypes = 0, AllHeroes = 0;

    List<PersonMapVo> _CurTabLis = [];

    static PersonModel Heroes => PersonModel.Instance;

    public override void OnShow(object[] args)
    {
        if (Heroes.isHaveCanGetAtlasItem) LifeTreeSystem.Instance.SendGetAtlasReward(AllHeroes);
        CloseBy(view.BtnClose, view.bg_return);
        view.PersonList.Init(Fill);
        view.TabSelection.clickDelegate = SelectTab;
        view.TabSelection.SetTabIndex(AllTypes);
        SelectTab(AllTypes);
        AddScrollRectPreventSlippery(view.PersonList.ScrollRectView);
    }

    void SelectTab(int tab)
    {
        _CurTabLis =
        [
            .. from entry in Heroes.GetLifeTreeStarAtlas()
               where tab == AllTypes || entry.tabPerson.personType == tab
               orderby entry.personMaxStar > 0 descending, entry.showStar descending, entry.tabPerson.personRank
               select entry,
        ];
        view.PersonList.ShowTab(_CurTabLis.Count);
    }

    void Fill(Node cell, int index)
    {
        var entry = _CurTabLis[index - 1];
        var card = cell.GetInChildren<PersonStarUpItemNew>();
        card.SetData(entry.tabPerson, entry.showStar, level: 0);
        card.SetLifeTreeData(entry.personMaxStar > 0, Heroes.GetPersonStarAtlasItemNum(entry.personId, entry.personMaxStar));
    }
}
