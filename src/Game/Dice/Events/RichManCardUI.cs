using System.Numerics;

namespace Yunfan.Game;

public class RichManCardUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public AnimationDelegate animationDelegate;
    public RichManCardUI_Card card1, card2;
    public Image result;
    public Node chooseText, bg_return_text;
}

/// <summary>Two cards face down. Whichever the player turns, the server has decided already whether it brings luck or a mishap.</summary>
public class RichManCardUI : DiceEventPage<RichManCardUIView>
{
    const float Beat = .5f;
    const int MishapSound = 6001;

    /// <summary>The card makes room for its story.</summary>
    static readonly Vector3 aside = new(-180, 0, 0);

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        Listen(EventName.EVENT_RICHMAN_CARD_SHOWRESULT, () => Answer());
        view.animationDelegate.animationDelegate = _ =>
        {
            view.card1.Get<ButtonScaler>().onClick = () => Reveal(view.card1, view.card2);
            view.card2.Get<ButtonScaler>().onClick = () => Reveal(view.card2, view.card1);
            view.animationDelegate.Get<Animator>().Enabled = false;
        };
    }

    void Reveal(RichManCardUI_Card chosen, RichManCardUI_Card other)
    {
        // In a slow window both cards can be tapped before the first one turns.
        if (!view.chooseText.Active) return;
        // From now on a tap on a card is one on the ground.
        chosen.Get<Image>().RaycastTarget = other.Get<Image>().RaycastTarget = view.chooseText.Active = false;
        chosen.Get<ButtonScaler>().onClick = other.Get<ButtonScaler>().onClick = null;
        Play().Append(other.img.FadeTo(0, Beat))
            .Append(chosen.Node.MoveTo(default, Beat))
            .Append(chosen.Node.TurnOver(Beat, () => ShowOutcome(chosen)))
            .Wait(Beat)
            .Append(chosen.Node.MoveTo(aside, Beat)).Join(chosen.Unfold(Beat))
            .Then(() => Settle(chosen))
            .Wait(Beat)
            .Then(() => (view.bg_return_text.Active, view.bg_return.onClick) = (true, Leave));
    }

    void ShowOutcome(RichManCardUI_Card card)
    {
        card.SetData(dataVo.datas);
        view.result.Sprite = RichManCardUI_Card.Picture(card.IsLucky ? "card_eff_luck" : "card_eff_bad");
        view.result.Node.Active = true;
        AudioManager.Instance.PlaySound(card.IsLucky ? SoundIds.Fanfare : MishapSound);
    }

    /// <summary>The closed road is not answered here: an answer would pay for opening it.</summary>
    void Settle(RichManCardUI_Card card)
    {
        card.desc.Node.Active = true;
        if (!dataVo.IsLock) EventManager.TriggerEvent(EventName.EVENT_RICHMAN_CARD_SHOWRESULT);
        if (card.IsLucky && MoneyItems.KindOf(dataVo.datas[2]) is { } money)
            UIItemFlyManager.FlyMoney(money, 1, dataVo.datas[3], card.resultImg.Node.Middle);
    }

    public override void OnClose()
    {
        base.OnClose();
        EventManager.TriggerEvent(EventName.EVENT_RICHMAN_NOMOVE, dataVo);
    }
}

public sealed class RichManCardUI_Card : Component
{
    const int GoodType = 1;
    const float Tilt = 7.6f, StoryWidth = 415;

    /// <summary>Items that have a picture of their own on a card.</summary>
    static readonly Dictionary<int, string> pictures = new() { [110] = "img_1_6", [101041] = "img_1_5", [101022] = "img_1_0" };

    public Image img, bg, result, topLeft, topLeftIcon, resultImg, floor;
    public Label resultText, desc;

    public bool IsLucky { get; private set; }

    public static Sprite Picture(string name) => Sprite.Find("RichMan_Card/" + name);

    /// <param name="values">Nothing; the card; its item or its amount; the item's count.</param>
    public void SetData(List<int> values)
    {
        var row = TableDataManager.GetById<TableRichManCard>(values[1]);
        IsLucky = row.type == GoodType;
        if (IsLucky) ShowGift(TableDataManager.GetById<TableItems>(values[2]), values[3]);
        else ShowMishap(row, SharedRandom.Range(0, row.name.Length), values[2]);

        string kind = IsLucky ? "luck" : "bad";
        (bg.Sprite, result.Sprite, floor.Sprite) = (Picture($"card_descBg_{kind}"), Picture($"card_bg_{kind}"), Picture($"card_flag_{kind}"));
        (topLeft.Sprite, topLeftIcon.Sprite) = (Picture($"card_iconBg_{kind}"), Picture($"card_icon_{kind}"));
        (img.Enabled, result.Node.Active, bg.Node.Active) = (false, true, true);
    }

    void ShowGift(TableItems item, int count)
    {
        (resultText.Text, desc.Text) = ($"{item.itemName}×{count}", item.desc);
        resultImg.Sprite = pictures.TryGetValue(item.id, out string own) ? Picture(own) : SpriteManager.GetItem(item.id);
    }

    void ShowMishap(TableRichManCard row, int variant, int amount)
    {
        (resultText.Text, desc.Text) = (row.name[variant], string.Format(row.desc[variant], amount));
        resultImg.Sprite = Picture(row.img[variant]);
    }

    /// <summary>The face tilts, and the sheet with its story comes out from behind it.</summary>
    public Tween Unfold(float seconds) =>
        Tween.Sequence().Append(result.Node.TurnTo(Tilt, seconds)).Join(bg.Box.SizeTo(bg.Box.SizeDelta with { X = StoryWidth }, seconds));
}
