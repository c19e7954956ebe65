namespace Yunfan.Game;

public class CampSupportItemUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_Close, btnRequest;
    public ExpandTipsCircularScrollView ScrollList;
}

/// <summary>The player picks the item that he asks his alliance for.</summary>
public class CampSupportItemUI : UIPageRelateView<CampSupportItemUIView>
{
    const int PickOneWord = 30800037;

    TableCampSupport _curSelected = Wishes.FirstOrDefault();

    static List<TableCampSupport> Wishes => TableDataManager.GetAll<TableCampSupport>();

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_Close);
        view.btnRequest.onClick = Ask;
        view.ScrollList.Init(Fill);
        view.ScrollList.ShowList(Wishes.Count);
        Listen(EventName.EVENT_CAMP_OFFCIAL_UPDATE, view.ScrollList.UpdateList);      // a higher office brings more
        AddScrollRectPreventSlippery(view.ScrollList.ScrollRectView);
    }

    void Fill(Node cell, int index)
    {
        var wish = Wishes[index - 1];
        cell.View<CampSupportItemUI_Item>().SetData(wish, wish == _curSelected, OnSelected);
    }

    void OnSelected(TableCampSupport wish)
    {
        _curSelected = wish;
        view.ScrollList.UpdateList();
    }

    void Ask()
    {
        if (_curSelected == null)
        {
            TipsUIManager.Instance.ShowWordsById(PickOneWord);
            return;
        }
        CampSystem.Instance.SendCampRequestHelp(_curSelected.itemsId);
        UIManager.Instance.ClosePage(ID);
    }
}

public class CampSupportItemUI_Item : UIViewBase
{
    public ButtonScaler bg;
    public Image frame, Icon;
    public Label num, name;
    public Node selected;

    public void SetData(TableCampSupport wish, bool isSelected, Action<TableCampSupport> select)
    {
        var item = TableDataManager.GetById<TableItems>(wish.itemsId);
        frame.Sprite = SpriteManager.GetItemRank(item.rank);
        Icon.Sprite = SpriteManager.GetItem(wish.itemsId);
        name.Text = item.itemName;
        num.Text = $"{AllianceRules.HelpAmount(wish, CampModel.Instance.CampUserInfo.offcial_id)}";
        selected.Active = isSelected;
        bg.onClick = () => select(wish);
        bg.onLongPress = () => ItemTipsUIManager.Instance.Show(wish.itemsId);
    }
}
