namespace Yunfan.Game;

public class ItemUseSelectPersonView : ItemPageView
{
    public ExpandTipsCircularScrollView scrollItemList;
}

public class ItemUseSelectPersonItem : UIViewBase
{
    public BasePersonItem card;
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
            var card = BagConfig.Instance.GetConfig(cards[index - 1]);
            cell.View<ItemUseSelectPersonItem>().card.SetData(HeroOf(card));
        }, (_, index) =>
        {
            UIManager.Instance.OpenPage(nameof(ItemUseSelectSure), use.id, item.ObjectId, index - 1, cards[index - 1]);
            UIManager.Instance.ClosePage(ID);
        });
        view.scrollItemList.ShowList(cards.Length);
    }

    /// <summary>The hero who comes with an item; null for things.</summary>
    internal static TablePerson HeroOf(ItemConfigVo card) =>
        card.type == TableItemTypeEnum.CharacterCharActivation ? TableDataManager.GetById<TablePerson>(card.subType) : null;
}

public class ItemUseSelectSureView : ItemPageView
{
    public ButtonScaler btn_Cancel, btn_Sure;
    public BasePersonItem Person;
}

/// <summary>Asks once more before a choice counts: use row, stack, place of the choice, the chosen item, and how many of it.</summary>
public class ItemUseSelectSure : ItemPage<ItemUseSelectSureView>
{
    protected override int ItemArgument => 3;

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        var hero = ItemUseSelectPerson.HeroOf(item.Config);
        (view.Person.Node.Active, view.ItemBinder.Node.Active) = (hero != null, hero == null);
        if (hero != null) view.Person.SetData(hero);
        view.ItemBinder.SetNum(args.Arg(4, 1));
        CloseBy(view.btn_Cancel);
        view.btn_Sure.onClick = () =>
        {
            BagSystem.Instance.SendMerge(args.Arg<int>(0), args.Arg<long>(1), 1, args.Arg<int>(2));
            UIManager.Instance.ClosePage(ID);
        };
    }
}
