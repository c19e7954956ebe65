namespace Yunfan.Game;

public class ItemUseSelectItemView : ItemPageView
{
    public ExpandTipsCircularScrollView scrollItemList;
    public ButtonScaler btnUse;
    public Label usesLeft;
}

public class ItemUseSelectItemCell : UIViewBase
{
    public PropItem item;
    public Label itemName;
    public Node select;
}

/// <summary>Lets the player choose one of the things that a box offers; how many boxes he opens for it he says on the next page.</summary>
public class ItemUseSelectItem : ItemPage<ItemUseSelectItemView>
{
    const int None = -1;

    TableItemUse use;
    int selectIndex;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        Listen(EventName.EVENT_ITEM_USE, OnUsed);
        (use, selectIndex) = (item.Config.itemUseVo?.tableData, None);
        view.btnUse.onClick = Use;
        view.btnUse.Available = false;
        view.usesLeft.Text = $"剩余使用个数:{BagConfig.Instance.GetItemNum(item.Row.id)}";
        view.scrollItemList.Init(Fill, Choose);
        view.scrollItemList.ShowList(use?.SelectSecIDs?.Length ?? 0);
        AddScrollRectPreventSlippery(view.scrollItemList.ScrollRectView);
    }

    void OnUsed(bool done) => UIManager.Instance.ClosePage(ID);

    void Fill(Node cell, int index)
    {
        var choice = cell.View<ItemUseSelectItemCell>();
        choice.item.SetData(use.SelectSecIDs[index - 1], use.ItemNumLis[index - 1], false);
        choice.item.SetEquipInfoByItemId(use.SelectSecIDs[index - 1]);
        choice.itemName.Text = choice.item.config.name;
        choice.select.Active = index - 1 == selectIndex;
    }

    void Choose(Node cell, int index)
    {
        selectIndex = index - 1;
        view.btnUse.Available = true;
        view.scrollItemList.UpdateList();
    }

    void Use()
    {
        if (selectIndex == None) TipsUIManager.Instance.Show("请选择要选的道具");
        else UIManager.Instance.OpenPage(nameof(ItemUsePanel), item.Config, selectIndex);
    }
}
