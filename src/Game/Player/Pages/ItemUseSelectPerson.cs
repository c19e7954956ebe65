namespace Yunfan.Game;

public class ItemUseSelectPersonView : ItemPageView
{
    public ExpandTipsCircularScrollView scrollItemList;
}

/// <summary>Lets the player choose one of the heroes that a letter invites.</summary>
public class ItemUseSelectPerson : ItemPage<ItemUseSelectPersonView>
{
    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        var use = item.Config.itemUseVo?.tableData;
        var cards = use?.SelectSecIDs ?? [];
        view.scrollItemList.Init((cell, index) =>
        {
            var choice = cell.View<ItemUseSelectItemCell>();
            choice.item.SetData(cards[index - 1], 1, false);
            choice.itemName.Text = choice.item.config.name;
            choice.select.Active = false;
        }, (_, index) =>
        {
            UIManager.Instance.OpenPage(nameof(ItemUseSelectSure), use.id, item.ObjectId, index - 1, cards[index - 1]);
            UIManager.Instance.ClosePage(ID);
        });
        view.scrollItemList.ShowList(cards.Length);
    }
}

public class ItemUseSelectSureView : ItemPageView
{
    public ButtonScaler btn_Cancel, btn_Sure;
}

/// <summary>Asks once more before a choice counts: use row, stack, place of the choice, the chosen item, and how many of it.</summary>
public class ItemUseSelectSure : ItemPage<ItemUseSelectSureView>
{
    protected override int ItemArgument => 3;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.ItemBinder.SetNum(args.Arg(4, 1));
        CloseBy(view.btn_Cancel);
        view.btn_Sure.onClick = () =>
        {
            BagSystem.Instance.SendMerge(args.Arg<int>(0), args.Arg<long>(1), 1, args.Arg<int>(2));
            UIManager.Instance.ClosePage(ID);
        };
    }
}
