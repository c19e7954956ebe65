namespace Yunfan.Game;

public class RichManFragmentUIView : UIViewBase
{
    public ButtonScaler bg_return;
    public RichManBoxUI_Card card1, card2;
    public Node bag, bg_return_text;
}

/// <summary>Two chips of the jigsaw: their cards turn over, and then fly into the bag.</summary>
public class RichManFragmentUI : DiceEventPage<RichManFragmentUIView>
{
    const float TurnTime = 1, LookTime = 2, AutoClose = 5, FlightTime = .5f, SecondLater = .05f;

    bool m_isClosing;

    RichManBoxUI_Card[] Cards => [view.card1, view.card2];

    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        var items = dataVo.Items;
        if (items.Count < 2) ZOLogger.LogError(E_ZOLogType.RichMan, "数据异常，没有足购的数据【{0}】", items.Count);
        var show = Play();
        foreach (var (index, (card, item)) in Cards.Zip(items).Index())
        {
            card.SetData(item, isFaceUp: false);
            if (TableDataManager.GetAll<TableCollectFragement>().FindLast(chip => chip.ItemID == item.id) is { } chip)
                card.item.imgIcon.Sprite = SpriteManager.GetCollectFragementIcon(chip.id);
            show.Insert(index * SecondLater, card.TurnUp(TurnTime));
        }
        Play().Wait(LookTime).Then(() => (view.bg_return_text.Active, view.bg_return.onClick) = (true, PlayClose))
            .Wait(AutoClose - LookTime).Then(PlayClose);
    }

    void PlayClose()
    {
        if (m_isClosing) return;
        m_isClosing = view.bag.Active = true;
        var flight = Play();
        foreach (var (index, card) in Cards.Index())
            flight.Insert(0, card.Node.MoveToWorld(view.bag.Middle, FlightTime + index * SecondLater))
                .Join(card.Node.ScaleTo(0, FlightTime, Ease.InQuad));
        flight.Append(view.bag.ScaleTo(1.1f, .1f)).Append(view.bag.ScaleTo(1, .1f)).Wait(.25f).Then(Leave);
    }
}
