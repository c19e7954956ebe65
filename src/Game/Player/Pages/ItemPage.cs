namespace Yunfan.Game;

/// <summary>The widgets of every sheet that presents one item.</summary>
public class ItemPageView : UIViewBase
{
    public ButtonScaler bg_return, btn_close;
    [Optional] public ButtonScaler btnAccess;
    public BasePropItem ItemBinder;
    public Label ItemName, ItemDes;
    [Optional] public Label ItemNum, itemType;
}

/// <summary>A sheet about one item. Its first argument is a stack, a record of the catalogue or a template's id.</summary>
public abstract class ItemPage<T> : UIPageRelateView<T> where T : ItemPageView, new()
{
    /// <summary>The colours of the ranks as they can be read on paper.</summary>
    static readonly string[] rankInk = ["#4A3B52", "#2E7F38", "#2C77C8", "#8A4FDE", "#BF600B", "#D6453C", "#D9468F"];

    protected ShownItem item;

    /// <summary>Where among the arguments the item stands.</summary>
    protected virtual int ItemArgument => 0;

    public override bool IsCanOpen(object[] args) => ShownItem.Of(args.Arg<object>(ItemArgument)).Config != null;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_close);
        if (ShownItem.Of(args.Arg<object>(ItemArgument)) is not { Config: not null } given) return;
        item = given;
        if (view.btnAccess) view.btnAccess.onClick = () => item.ShowSources();
        view.ItemBinder.SetData((BasicVo)item.Stack ?? item.Config);
        view.ItemBinder.SetNum(0);
        view.ItemName.Text = item.Config.name;
        view.ItemName.Color = Color.Parse(rankInk[Math.Clamp(item.Config.initRank, 0, rankInk.Length - 1)]);
        view.ItemDes.Text = item.Config.des;
        if (view.itemType) view.itemType.Text = item.Row.itemTypeText;
        if (view.ItemNum) ShowCount();
    }

    /// <summary>How much of it the player has, unless that means nothing for this item.</summary>
    protected virtual void ShowCount()
    {
        view.ItemNum.Node.Active = !item.Row.hideHaveNum && item.Config.id != EXP_ITEM_ID;
        view.ItemNum.Text = $"拥有：{NumberUtil.NumberToString(item.Have, -1, "f2")}";
    }
}
