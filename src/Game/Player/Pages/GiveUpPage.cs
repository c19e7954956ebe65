namespace Yunfan.Game;

public class GiveUpPageView : UIViewBase
{
    public ButtonScaler BtnClose, BgReturn, btnOneChange, btnOK;
    public Label OneChangeText, SelectNum;
    public ExpandTipsCircularScrollView ItemList, returnList;
    [Optional] public ButtonScaler btnSift;
    public Node noItem;
}

/// <summary>
/// The page on which stacks of a tab are chosen to be given up for something: sold, or taken apart. It shows what they bring, and stays
/// until the server has answered.
/// </summary>
public abstract class GiveUpPage<T> : UIPageRelateView<T> where T : GiveUpPageView, new()
{
    protected ItemChoice choice;
    protected int tab;
    readonly List<ItemVo> _itemList = [];
    List<ItemInfo> returns = [];
    bool isAll;

    /// <summary>Adds the stacks that may be given up, as the player has sifted them.</summary>
    protected abstract void Collect(List<ItemVo> stacks);
    protected abstract IEnumerable<ItemInfo> ReturnsOfOne(ItemVo stack);
    protected virtual IEnumerable<ItemInfo> ReturnsOfStack(ItemVo stack) => [];
    protected abstract void Send();
    protected abstract string NothingThere { get; }
    protected abstract string NothingChosen { get; }

    public override void OnShow(object[] args)
    {
        tab = args.Arg(0, tab);
        choice = new(ReturnsOfOne, ReturnsOfStack);
        view.BtnClose.onClick = view.BgReturn.onClick = Leave;
        view.btnOneChange.onClick = ChooseAllOrNone;
        view.btnOK.onClick = () =>
        {
            if (choice.Total == 0) TipsUIManager.Instance.Show(NothingChosen);
            else if (choice.HasPrecious) MsgBoxUI.Ask("选中的东西里有珍贵的，确定都不要了吗？", Send);
            else Send();
        };
        view.ItemList.Init(Fill);
        view.returnList.Init((cell, i) => cell.Get<PropItem>().SetData(returns[i - 1].id, returns[i - 1].num));
        Listen(EventName.EVENT_ITEM_SELLANDRESOLVE, Leave);
        Listen(EventName.EVENT_ITEM_ITEMRESOLVE, Leave);
        Listen(EventName.EVENT_ITEM_SIFT, Begin);
        Begin();
        AddScrollRectPreventSlippery(view.ItemList.ScrollRectView);
    }

    /// <summary>Whether by the player's wish or because it is done.</summary>
    protected virtual void Leave() => UIManager.Instance.ClosePage(ID);

    /// <summary>Shows the stacks anew, with nothing chosen.</summary>
    protected void Begin()
    {
        _itemList.Clear();
        Collect(_itemList);
        view.noItem.Active = _itemList.Count == 0;
        Choose(false);
        view.ItemList.ShowList(_itemList.Count);
    }

    void Fill(Node cell, int index) => cell.Get<ChoosableItem>().SetData(_itemList[index - 1], choice, view.ItemList.ScrollRectView, ShowReturns);

    void ChooseAllOrNone()
    {
        if (!isAll && _itemList.Count == 0) TipsUIManager.Instance.Show(NothingThere);
        else Choose(!isAll);
        view.ItemList.UpdateList();
    }

    void Choose(bool all)
    {
        isAll = all;
        choice.Clear();
        if (all) choice.ChooseAll(_itemList);
        view.OneChangeText.Text = all ? "一键取消" : "一键全选";
        ShowReturns();
    }

    void ShowReturns()
    {
        returns = choice.Returns();
        view.returnList.ShowList(returns.Count, false);
        view.btnOK.Available = choice.Total > 0;
        view.SelectNum.Text = $"已选中:{NumberUtil.NumberToString(choice.Total, 0, "f2")}";
    }
}
