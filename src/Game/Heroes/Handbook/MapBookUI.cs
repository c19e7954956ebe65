namespace Yunfan.Game;

public class MapBookUIView : UIViewBase
{
    public ButtonScaler BtnClose;
    public ExpandTipsCircularScrollView PersonList;
    public TabSelection types;
    public SimpleDropDownHelper btnDropdown;
    public Label num, allCount;
}

public class MapBookRowView : UIViewBase
{
    public BasePersonItem card;
    public Label heroName, story, motto, attack, hp;
}

/// <summary>The roll of all heroes by type, with those in the dark whom the player has not met.</summary>
public class MapBookUI : UIPageRelateView<MapBookUIView>
{
    /// <summary>The types that have a tab; the drop-down has all of them.</summary>
    static readonly List<TablePersonTypeEnum> tabs =
        [TablePersonTypeEnum.none, TablePersonTypeEnum.complex, TablePersonTypeEnum.money, TablePersonTypeEnum.strategy];

    List<TablePerson> _data = [];

    static PersonModel Model => PersonModel.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose);
        (view.num.Text, view.allCount.Text) = ($"{Model.GetMetCount()}", $"/{Model.GetTabListPerson().Count}");
        view.PersonList.Init(Fill, (_, index) => ItemTipsUIManager.Instance.ShowPersonTips(_data[index - 1].id, !IsMet(index)));
        view.types.clickDelegate = tab => Filter(tabs[tab]);
        view.btnDropdown.SetTipList([.. PersonModel.personTypeTextDic.Values.Select(static word => WordConfig.GetText(word))]);
        view.btnDropdown.Init();
        view.btnDropdown.onIndexChange = type => Filter((TablePersonTypeEnum)type);
        Filter(TablePersonTypeEnum.none);
    }

    void Filter(TablePersonTypeEnum type)
    {
        view.types.SetTabIndexIgnoreEmptyCheck(tabs.IndexOf(type), bForce: true);
        view.btnDropdown.SetSelect((int)type);
        _data = Model.GetTabListPerson().FindAll(row => type == TablePersonTypeEnum.none || row.personType == (int)type);
        view.PersonList.ShowTab(_data.Count);
    }

    bool IsMet(int index) => Model.HasMet(_data[index - 1].id);

    void Fill(Node cell, int index)
    {
        var (row, hero) = (cell.View<MapBookRowView>(), _data[index - 1]);
        row.card.SetData(hero);
        row.card.SetBlackMask(!IsMet(index));
        (row.heroName.Text, row.story.Text, row.motto.Text) = (hero.personName, hero.desc, hero.newPersonDesc);
        (row.attack.Text, row.hp.Text) = ($"{hero.attack}", $"{hero.hp}");
    }
}
