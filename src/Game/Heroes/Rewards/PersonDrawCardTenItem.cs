using static Yunfan.Game.AnimationDelegate;

namespace Yunfan.Game;

/// <summary>One of the cards of a tenfold draw. It lies in its wrapping until it is touched, turns, and then shines by its rarity.</summary>
public class PersonDrawCardTenItem : PersonDrawCardBasicItem
{
    enum Stage { Packed, Flipping, Done }

    public Animator _animatorCtrl;
    public AnimationDelegate _animationDelegate;
    public ButtonScaler _btnCard;
    public Image _imgClickCard;
    public Node face, wrapping;
    /// <summary>What goes on shining, and what bursts once. Both are white and get the card's colour.</summary>
    public UIEffectCtrl standing, burst;

    Stage _animStage;
    Action onFlipBegin, onFlipDone;
    Tween delay;

    public bool IsInPackage() => _animStage == Stage.Packed;
    public bool IsDone() => _animStage == Stage.Done;

    public void SetFlipBeginCallback(Action callback) => onFlipBegin = callback;

    public void SetData(ItemInfo drawn, int standingOrder, int burstOrder, Action flipDone)
    {
        delay?.Kill();
        (_animStage, onFlipDone, _imgClickCard.RaycastTarget) = (Stage.Packed, flipDone, true);
        standing.SetSortingOrder(standingOrder);
        burst.SetSortingOrder(burstOrder);
        standing.Node.Active = burst.Node.Active = false;
        ShowFace(false);
        _btnCard.onClick = () => FlipCard(0);
        _animationDelegate.animationDelegateEnum = OnAnimation;
        SetDataImpl(drawn);
    }

    public void FlipCard(float delaySeconds)
    {
        if (!IsInPackage()) return;
        (_animStage, _imgClickCard.RaycastTarget) = (Stage.Flipping, false);
        onFlipBegin?.Invoke();
        if (delaySeconds > 0) delay = Tween.Call(delaySeconds, Flip, unscaled: true).SetOwner(this);
        else Flip();
    }

    void Flip() => _animatorCtrl.Play("TenDrawOneFlip");

    void ShowFace(bool on) => (face.Active, wrapping.Active) = (on, !on);

    void OnAnimation(AnimationType step)
    {
        if (_animStage != Stage.Flipping) return;
        if (step == AnimationType.MarketFlip) ShowFace(true);
        if (step != AnimationType.marketCardFlipDone) return;
        _animStage = Stage.Done;
        onFlipDone?.Invoke();
        Shine(standing.Node);
        Shine(burst.Node);
        if (GetTablePerson() is { } great) PersonNewPersonUI.Present(great);
    }

    void Shine(Node effect)
    {
        foreach (var light in effect.GetAllInChildren<Graphic>(inactive: true)) light.Color = ColourOf(GetEffectType());
        effect.Active = GetEffectType() != NoColour;
    }
}
