namespace Yunfan.Game;

public class PersonSquadUIView : UIViewBase
{
    public ButtonScaler btn_Close, bg_return;
    public TabSelection TabSelection;
    public ExpandTipsCircularScrollView PersonList;
    public Label FeaturesDesc, IntroduceDesc;
}

public class PersonSquadItem : UIViewBase
{
    public PersonItemNew card;
    public Label basisRoleName;
}

/// <summary>Teams that work well together, with the heroes that the player still lacks in the dark.</summary>
public class PersonSquadUI : UIPageRelateView<PersonSquadUIView>
{
    TablePersonSquad squad;

    static List<TablePersonSquad> Squads => TableDataManager.GetAll<TablePersonSquad>();

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_Close, view.bg_return);
        view.PersonList.Init(Fill, (_, index) => ItemTipsUIManager.Instance.ShowPersonTips(HeroAt(index), !IsOwned(index)));
        MakeTabs();
        view.TabSelection.SetTabIndex(0);
        view.TabSelection.clickDelegate = Select;
        Select(0);
    }

    /// <summary>The layout has the first tab; the others are its copies.</summary>
    void MakeTabs()
    {
        var bar = view.TabSelection;
        foreach (var (index, row) in Squads.Index())
        {
            if (!bar.GetTabHelper(index)) bar.PushTab(bar.GetTabHelper(0).Node.Copy(bar.Node).Get<TabHelper>());
            bar.GetTabHelper(index).SetText(row.squadName);
            bar.GetTabHelper(index).icon.Sprite = SpriteManager.GetTabSprite(row.tabIcon);
        }
    }

    void Select(int tab)
    {
        squad = Squads[tab];
        view.FeaturesDesc.Text = squad.features;
        view.IntroduceDesc.Text = StrParser.Unescape(squad.introduce);
        view.PersonList.ShowList(squad.basisSquad.Length);
    }

    int HeroAt(int index) => squad.basisSquad[index - 1];
    bool IsOwned(int index) => PersonModel.Instance.GetPersonNum(HeroAt(index)) > 0;

    void Fill(Node cell, int index)
    {
        var item = cell.View<PersonSquadItem>();
        item.card.SetData(TableDataManager.GetById<TablePerson>(HeroAt(index)));
        item.card.SetBlackMask(!IsOwned(index));
        item.basisRoleName.Text = squad.basisRole[index - 1];
    }
}
