using System.Numerics;

namespace Yunfan.Game;

public class BoxChangePanelView : UIViewBase
{
    public ButtonScaler bg_return;
    public Node Items, TempPerson, Desc, effictOpen;
    public Image box;
}

/// <summary>A card that comes out of a choice box.</summary>
public class BoxChangeItem : PersonDrawCardBasicItem
{
    public Animator _animatorCtrl;
    public ButtonScaler btn;
    public Node effice;
}

/// <summary>Opens a choice box: it drops, bursts, and lays out its cards, of which a touch takes one. Leaving keeps the box.</summary>
public class BoxChangePanel : UIPageRelateView<BoxChangePanelView>
{
    const int boxItemId = ItemIds.ChoiceBox;
    const float Quick = .15f, SquashTime = .5f, SpringTime = .2f, SettleTime = .6f, BoxY = -220;

    /// <summary>Where the cards come to lie, in the order of the choices.</summary>
    static readonly Vector2[] places = [new(-240, 90), new(0, 240), new(240, 90), new(-240, -215), new(240, -215)];

    readonly List<BoxChangeItem> cards = [];
    Tween _boxAnim;
    bool isOpen, hasChosen;

    static ItemVo Box => BagConfig.Instance.GetItemList(boxItemId).FirstOrDefault();

    public override bool IsCanOpen(object[] args) => Box != null;

    public override void OnShow(object[] args)
    {
        view.bg_return.Node.Active = false;
        view.bg_return.onClick = static () => UIManager.Instance.OpenPage(nameof(BoxAbandonUI));
        Listen(EventName.EVENT_ITEM_USE, _ => UIManager.Instance.ClosePage(ID));
        Listen(EventName.EVENT_ITEM_BOXPREVIEW, LayOut);
        Unfold();
    }

    /// <summary>Asks what the box holds; anew after a broken connection, which may have swallowed that question or the choice.</summary>
    public override void OnFocus()
    {
        base.OnFocus();
        hasChosen = false;
        if (cards.Count == 0 && Box is { } box) BagSystem.Instance.SendBoxChange(box.id);
    }

    public override void OnClose() => _boxAnim?.Kill();

    void Unfold()
    {
        var box = view.box.Box;
        var size = box.Size;
        box.Node.LocalScale = default;
        _boxAnim?.Kill();
        _boxAnim = Tween.Sequence()
            .Append(box.Node.ScaleTo(1, Quick)).Append(box.SlideTo(new(0, BoxY), Quick))
            .Append(box.SizeTo(size with { Y = size.Y * .65f }, SquashTime))
            .Then(Burst).Append(box.SizeTo(size, SpringTime, Ease.OutBack)).Wait(SettleTime - SpringTime).Then(Settle);
    }

    void Burst()
    {
        isOpen = view.Desc.Active = view.effictOpen.Active = true;
        view.box.Sprite = SpriteManager.GetCommonSprite("box_2");
        foreach (var (card, place) in cards.Zip(places))
        {
            card.Node.Active = true;
            card.Box.SlideTo(place, Quick);
            card._animatorCtrl.Play("BoxItemAnim");
        }
    }

    void Settle()
    {
        (view.bg_return.Node.Active, view.effictOpen.Active) = (true, false);
        foreach (var card in cards) card.effice.Active = false;
    }

    /// <summary>Choices that come after the box has burst go straight to their places.</summary>
    void LayOut(List<ItemInfo> choices)
    {
        view.Items.DestroyChildren();
        cards.Clear();
        foreach (var (index, (choice, place)) in choices.Zip(places).Index())
        {
            var card = view.TempPerson.Copy(view.Items).Get<BoxChangeItem>();
            card.SetDataImpl(choice);
            card.btn.onClick = () => Choose(index);
            (card.Node.Active, card.effice.Active, card.Box.AnchoredPosition) = (isOpen, !isOpen, isOpen ? place : new(0, BoxY));
            cards.Add(card);
        }
    }

    void Choose(int index)
    {
        if (hasChosen || Box is not { } box) return;
        hasChosen = true;
        BagSystem.Instance.SendMerge(box.Config.itemUseVo.tableData.id, box.id, 1, index);
    }
}

/// <summary>Asks whether the player leaves a choice box without choosing.</summary>
public class BoxAbandonUI : UIPageRelateView<HeroQuestionView>
{
    public override void OnShow(object[] args)
    {
        CloseBy(view.BtnClose, view.bg_return, view.btnCancel);
        // A slow server may have opened the box by the choice before.
        Listen(EventName.EVENT_ITEM_USE, _ => UIManager.Instance.ClosePage(ID));
        view.btnOk.onClick = () =>
        {
            foreach (string page in new[] { nameof(CityLevelUI), nameof(BoxChangePanel), ID }) UIManager.Instance.ClosePage(page);
        };
    }
}
