namespace Yunfan.Game;

public class TalentChoiceView : UIViewBase
{
    public Node choice, cards, btnBag;
    public ButtonScaler btnChose;
    public TalentCard flyEffTalentItem;
}

/// <summary>A few talents of which the player takes one (layout kind TalentChoice). It closes when the chosen card has flown into the bag.</summary>
public abstract class TalentChoicePage<TView> : UIPageRelateView<TView> where TView : TalentChoiceView, new()
{
    const int ChooseOneWord = 31300002;
    const float SelectedScale = 1.12f;

    List<Talent> offered = [];
    Tween flight;

    /// <summary>Counts from 0; -1 while nothing is selected.</summary>
    protected int curSelectedIndex { get; private set; } = -1;

    /// <summary>The server has taken a choice.</summary>
    protected bool IsChosen => !view.choice.Active;

    /// <summary>Tells the server of the choice, which counts from 0.</summary>
    protected abstract void SendChoice(int index);

    protected void Offer(IEnumerable<Talent> talents)
    {
        offered = [.. talents];
        curSelectedIndex = -1;
        flight?.Kill();
        (view.choice.Active, view.flyEffTalentItem.Node.Active) = (true, false);
        view.cards.ShowCopies<TalentCard>(offered.Count, (card, index) =>
        {
            card.SetData(offered[index]);
            card.Get<ButtonScaler>().onClick = () => Select(index);
        });
        ShowSelection();
        view.btnChose.onClick = () =>
        {
            if (curSelectedIndex < 0) TipsUIManager.Instance.ShowWordsById(ChooseOneWord);
            else SendChoice(curSelectedIndex);
        };
    }

    protected void Select(int index)
    {
        if (index == curSelectedIndex) return;
        curSelectedIndex = index;
        ShowSelection();
    }

    void ShowSelection()
    {
        view.btnChose.Available = curSelectedIndex >= 0;
        foreach (var (index, place) in view.cards.Children.Index())
        {
            var card = place.Get<TalentCard>();
            card.SetSelect(index == curSelectedIndex);
            card.qualityBg.Node.ScaleTo(index == curSelectedIndex ? SelectedScale : 1, .1f);
        }
    }

    /// <summary>Shows the choice that the server has taken. <paramref name="landed"/> runs when the card is in the bag.</summary>
    protected void FlyToBag(int index, Action landed = null)
    {
        if (IsChosen || (uint)index >= offered.Count) return;
        var card = view.flyEffTalentItem.Node;
        view.flyEffTalentItem.SetData(offered[index]);
        (card.Position, card.LocalScale) = (view.cards.Children[index].Position, System.Numerics.Vector3.One);
        (view.choice.Active, card.Active) = (false, true);
        flight = Tween.Sequence()
            .Append(card.MoveToWorld(view.btnBag.Middle, 1)).Join(Tween.To(() => 0f, Whirl, 1, 1, Ease.Linear))
            .Append(Tween.Call(0, () => landed?.Invoke()))
            .Append(view.btnBag.ScaleTo(1.2f, .2f)).Append(view.btnBag.ScaleTo(1, .5f))
            .OnComplete(() => UIManager.Instance.ClosePage(ID)).SetOwner(sceneNode);

        // The card shrinks while it turns onto its back and onto its face again.
        void Whirl(float progress)
        {
            float size = 1 - progress * progress;
            card.LocalScale = new(size * MathF.Cos(progress * MathF.Tau), size, 1);
        }
    }
}
