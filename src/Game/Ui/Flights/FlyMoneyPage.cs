namespace Yunfan.Game;

/// <summary>
/// What the two pages of flying money share: requests that come while one is open, icons that leave one after another, and the end
/// when none is left.
/// </summary>
public abstract class FlyMoneyPage<T> : UIPageRelateView<T> where T : UIViewBase, new()
{
    protected const float DefaultFlyTime = .4f;
    const float Interval = .1f;

    float wait;
    Tween closing;

    /// <summary>The event that brings further requests.</summary>
    protected abstract EventId<FlyMoneyInfo> More { get; }
    protected abstract bool HasWaiting { get; }
    protected abstract float FlyTime { get; }
    protected abstract void Take(FlyMoneyInfo info, Sprite icon);
    protected abstract void Launch();

    public override void OnShow(object[] args)
    {
        Listen(More, OnRequest);
        OnRequest(args.Arg<FlyMoneyInfo>(0));
    }

    void OnRequest(FlyMoneyInfo info)
    {
        if (info == null || GlobalConst.MoneyTypeToItemId(info.FlyMoneyType) is not (> 0 and var item)) return;
        closing?.Kill();
        closing = null;
        Take(info, SpriteManager.GetItem(item));
        AudioManager.Instance.PlayEvent(SoundIds.Coin);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if ((wait -= Clock.Delta) > 0) return;
        if (HasWaiting)
        {
            wait = Interval;
            Launch();
        }
        // One close, when the last icon has arrived; a new request calls it off.
        else closing ??= Tween.Call(FlyTime, () => UIManager.Instance.ClosePage(ID)).SetOwner(sceneNode);
    }

    public override void OnClose()
    {
        closing?.Kill();
        closing = null;
    }
}
