using static Yunfan.Game.PersonMapVo;

namespace Yunfan.Game;

public class PersonMapUIView : UIViewBase
{
    public ButtonScaler btn_Close, btnBonus;
    public SimpleDropDownHelper Dropdown;
    public ExpandTipsCircularScrollView PersonList;
    public Label activeNum;
}

/// <summary>The handbook: every hero of the game, those first whose entry can be activated or raised.</summary>
public class PersonMapUI : UIPageRelateView<PersonMapUIView>
{
    List<PersonMapVo> personMapList = [];
    int rank;

    static PersonModel Model => PersonModel.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_Close);
        view.btnBonus.onClick = static () => UIManager.Instance.OpenPage(nameof(PersonBounsUI));
        Listen(EventName.EVENT_PERSONMAP_ACTIVE_UPDATE, _ => Refresh());
        Listen(EventName.EVENT_PERSONMAP_UPDATE, Refresh);
        view.Dropdown.SetTipList(["全部", .. Person_Rank_Text.Skip(1)]);
        view.Dropdown.Init();
        view.Dropdown.onIndexChange = Filter;
        view.PersonList.Init((cell, index) => cell.View<PersonMapItem>().SetData(personMapList[index - 1]), OnClick);
        Filter(0);
    }

    void Filter(int colour)
    {
        rank = colour;
        Refresh();
    }

    void Refresh()
    {
        personMapList = [.. Model.GetPersonMapByRank(rank).OrderByDescending(static e => (e.canActive, e.canNextActive, e.showStar, e.isActive))];
        view.PersonList.ShowList(personMapList.Count);
        view.activeNum.Text = $"已激活 {Model.GetIsActiveNum()}/{Model.GetPersonMapByRank(0).Count}";
    }

    void OnClick(Node cell, int index)
    {
        var entry = personMapList[index - 1];
        ItemTipsUIManager.Instance.ShowPersonTips(entry.personId, entry.pActiveStage == E_ActiveStage.NoActive);
    }
}

/// <summary>An entry of the handbook: the card, dark until it is activated, and the button of its next step.</summary>
public class PersonMapItem : UIViewBase
{
    public BasePersonItem card;
    public ButtonScaler btnBouns, btnMax;
    public Label btnText;
    public Node redPoint;

    public void SetData(PersonMapVo entry)
    {
        card.SetDataMap(entry, entry.showStar, isBlackMask: !entry.isActive);
        btnBouns.onClick = btnMax.onClick = () => UIManager.Instance.OpenPage(nameof(PersonMapActiveUI), entry);
        btnMax.Node.Active = entry.pActiveStage == E_ActiveStage.Max;
        btnBouns.Node.Active = !btnMax.Node.Active;
        btnBouns.Available = redPoint.Active = entry.canActive;
        btnText.Text = PersonMapActiveUI.StepName(entry);
    }
}
