using System.Collections;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The button. It gives way under the finger, clicks two frames after the release, and passes drags on to the list or map that it
/// lies on. Pages set <see cref="onClick"/>; the lists of listeners are for those who watch.
/// </summary>
public class ButtonScaler : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>Frames from the release to the click.</summary>
    public const int ClickDelay = 2;
    /// <summary>Seconds in which a second tap is half of a double tap.</summary>
    public const float DoubleTapTime = .5f;

    // ---- Settings ----

    /// <summary>The scale at rest; zero takes the node's own.</summary>
    public Vector3 initScale;
    /// <summary>How much of it is left under the finger.</summary>
    public Vector3 pressedScale = new(.85f, .85f, 1);
    /// <summary>Seconds after a click in which the next one is ignored, if no other press came between. <see cref="FastTaps"/> lifts it.</summary>
    public float _clickCD = DoubleTapTime;
    public float transDuration = .1f, rebackDuration = .1f;
    public Ease rebackEase;
    public float longPressTime = 1;
    /// <summary>Comes back as soon as the long press counts, not at the release.</summary>
    public bool _longPressAutoUp = true;
    /// <summary>The list that moves when a drag begins on the button; without one it is the list that the button lies on.</summary>
    public ScrollRect baseScrollRect;
    /// <summary>Drags end here: nobody hears of them.</summary>
    public bool bBlockScroll;

    // ---- What pages set ----

    public Action onClick;
    public Action<ButtonScaler> onClick2;
    public Action onLongPress;
    /// <summary>After every release, as late as a click.</summary>
    public Action onUp;
    /// <summary>Asked at every release for <see cref="_clickCD"/>; 0 lets every tap count. <see cref="FastTaps"/> then has no say.</summary>
    public Func<float> onCheckCDCallback;

    public bool HasClick => (onClick ?? onClickEvent ?? onLongPress) != null;

    /// <summary>False shows the button in slate. It can still be clicked, so that <see cref="onClick"/> can say why it is not available.</summary>
    public bool Available
    {
        get => Get<UnavailableLook>() is not { Shown: true };
        set
        {
            if (value != Available) Node.GetOrAdd<UnavailableLook>().Show(!value);
        }
    }

    /// <summary>Sets <see cref="Available"/> now and after every change of purse or bag: true while the player can pay.</summary>
    public void AvailableAtPrice(params IEnumerable<(int Item, long Count)> price) => AvailableAtPrice(true, price);

    /// <summary>The same for a button that has further conditions.</summary>
    public void AvailableAtPrice(bool isAllowed, params IEnumerable<(int Item, long Count)> price) =>
        Node.GetOrAdd<PriceWatch>().Watch(isAllowed, price);

    // ---- Who watches, at once ----

    public Action onClickEvent, onDown;
    public Action<PointerEvent> onPointerClickEvent, onPointerDownEvent, onPointerUpEvent, onPointerEnterEvent, onPointerExitEvent;
    public Action<PointerEvent> onPointerBeginDragEvent, onPointerDragEvent, onPointerEndDragEvent, onDragEvent;

    /// <summary>Lists inside lists that move too.</summary>
    public readonly HashSet<UICircularScrollView> scrollRectList = [];

    Vector3 _initScale, _targetScale;
    float _localStayTime;
    int pressFrame;

    /// <summary>When the last click is carried out. In a slow window the second half of a double tap comes before: they are one click.</summary>
    int clickFrame;

    /// <summary>What <see cref="onClick"/> was at the press: until the release, a list may have given the button another row.</summary>
    Action pressed;

    /// <summary>Moments and no counters, so that the wait also passes while the button is hidden.</summary>
    double nextClickAt;

    /// <summary>The last click, while another tap may still be the second half of a double tap.</summary>
    double? clickedAt;

    /// <summary>What the last click has asked of the server; 0 for nothing.</summary>
    long request;

    bool _bCanScale = true;
    Tween _seqClick;
    IMapDrag _bindMapDragCtrl;

    public bool bDown { get; private set; }
    public bool bEnter { get; private set; }
    public bool bDrag { get; private set; }

    // ---- Set-up ----

    protected override void OnCreated()
    {
        HaveTargetScale();
        // Without any picture there is nothing that a finger could hit.
        if (Node.GetInChildren<Graphic>(inactive: true) is null) Node.Add<Image>();
        OnSetup();
    }

    protected virtual void OnSetup() { }

    /// <summary>Takes the scales anew after their settings have changed.</summary>
    public void HaveTargetScale()
    {
        _initScale = initScale == Vector3.Zero ? Node.LocalScale : initScale;
        _targetScale = _initScale * pressedScale;
    }

    public void SetTargetScale(Vector3 scale) => _targetScale = scale;

    public void SetCanScale(bool can)
    {
        _seqClick?.Kill();
        _bCanScale = can;
    }

    public void SetBindMapDragCtrl(IMapDrag map) => _bindMapDragCtrl = map;

    /// <summary>
    /// Takes no clicks for a moment. For a button that comes to lie under a finger in haste, where a tap would cost something unseen.
    /// </summary>
    public void Rest(float seconds) => nextClickAt = Math.Max(nextClickAt, Clock.RealNow + seconds);

    public bool IsResting => Clock.RealNow < nextClickAt || Clock.RealNow < clickedAt + _clickCD;

    /// <summary>A slow server has yet to answer the last click: the same tap again would pay twice.</summary>
    bool IsAwaited => ProtocolHandler.GetInstance().IsAwaiting(request);

    /// <summary>Calls a press off: its release clicks nothing.</summary>
    public void Clear()
    {
        bDown = bEnter = bDrag = false;
        (_localStayTime, nextClickAt, clickedAt, request) = (0, 0, null, 0);
    }

    // ---- Scale ----

    protected virtual void OnButtonDoScaleDown() => Scale(_targetScale, transDuration, Ease.Default);
    protected virtual void OnButtonDoScaleUp() => Scale(_initScale, rebackDuration, rebackEase);

    void Scale(Vector3 to, float seconds, Ease ease)
    {
        if (!_bCanScale) return;
        _seqClick?.Kill();
        _seqClick = Node.ScaleTo(to, seconds, ease).SetUnscaled();
    }

    void Note(string what)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.ButtonScaler)) ZOLogger.Log(E_ZOLogType.others, "{0}: button " + what, Node.Name);
    }

    // ---- Press and release ----

    /// <summary>The mouse's second button neither clicks nor holds a button down.</summary>
    static bool OnlyMovesMap(PointerEvent e) => e.Finger == Pointer.SecondButton;

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (OnlyMovesMap(e))
        {
            _bindMapDragCtrl?.HandlerPointDown(e);
            return;
        }
        Note("down");
        onPointerDownEvent?.Invoke(e);
        (_localStayTime, pressFrame, pressed) = (0, Clock.Frame, onClick);
        bDown = true;
        OnButtonDoScaleDown();
        onDown?.Invoke();
        _bindMapDragCtrl?.HandlerPointDown(e);
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (OnlyMovesMap(e))
        {
            bDrag = false;
            _bindMapDragCtrl?.HandlerPointUp(e);
            return;
        }
        Note("up");
        onPointerUpEvent?.Invoke(e);
        _localStayTime = 0;
        if (bDown)
        {
            OnButtonDoScaleUp();
            if (e is { Dragging: false }) Click(e);
        }
        bDown = bDrag = false;
        CallLater(onUp);
        if (!_longPressAutoUp) OnButtonDoScaleUp();
        _bindMapDragCtrl?.HandlerPointUp(e);
    }

    void Click(PointerEvent e)
    {
        if (onCheckCDCallback != null) _clickCD = onCheckCDCallback();
        // Whoever has pressed something else since means this tap.
        if (!e.IsAgain) (clickedAt, request) = (null, 0);
        if (!IsResting && !IsAwaited && !e.IsStray && Clock.Frame > clickFrame && !GuideManager.Instance.PutAwayTappedWords(this))
        {
            clickFrame = Clock.Frame + ClickDelay;
            if (onCheckCDCallback != null ? _clickCD > 0 : !Get<FastTaps>()) clickedAt = Clock.RealNow;
            onClickEvent?.Invoke();
            onPointerClickEvent?.Invoke(e);
            if (onClick != null) ClickLater(pressed ?? onClick);
            else if (onClick2 is { } call) ClickLater(() => call(this));
        }
        EventManager.TriggerEvent(EventName.EVNET_BUTTON_CLICK);
    }

    /// <summary>Only in the stage of the tap: its page would open over a battle that has begun meanwhile, or lead away from it.</summary>
    void ClickLater(Action call)
    {
        var (stage, noted) = (GameStageManager.GameState, Noted(call));
        CallLater(() => { if (GameStageManager.CheckStage(stage)) noted(); });
    }

    /// <summary>The same call, after which the button knows what it has asked of the server.</summary>
    Action Noted(Action call) => Get<FastTaps>() ? call : () =>
    {
        long before = ProtocolHandler.GetInstance().LastRequest;
        call();
        long last = ProtocolHandler.GetInstance().LastRequest;
        request = last > before ? last : 0;
    };

    /// <summary>Calls a little later, whatever has become of the button by then.</summary>
    static void CallLater(Action call)
    {
        if (call != null) Routines.Start(null, Wait(call, Clock.Frame + ClickDelay));

        static IEnumerator Wait(Action call, int frame)
        {
            while (Clock.Frame < frame) yield return null;
            call();
        }
    }

    public virtual void OnPointerEnter(PointerEvent e)
    {
        Note("enter");
        bEnter = true;
        onPointerEnterEvent?.Invoke(e);
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
        Note("exit");
        bEnter = false;
        onPointerExitEvent?.Invoke(e);
    }

    protected override void OnFrame()
    {
        // The seconds of the press's own frame have passed before it: after a hitch they would make a tap a long press.
        if (!bDown || bDrag || Clock.Frame == pressFrame) _localStayTime = 0;
        else if ((_localStayTime += Clock.RealDelta) > longPressTime && onLongPress is { } call)
        {
            bDown = false;
            call();
            if (_longPressAutoUp) OnButtonDoScaleUp();
        }
    }

    // A button that disappears under the finger never hears of the release.
    protected override void OnDeactivated()
    {
        bDown = bDrag = false;
        if (!_bCanScale || _seqClick is null) return;
        _seqClick.Kill();
        Node.LocalScale = _initScale;
    }

    // ---- Drags ----

    ScrollRect moved;

    /// <summary>Somebody makes something of the drags: the list below the button stays where it is.</summary>
    protected virtual bool DragsSomething =>
        scrollRectList.Count > 0 || onDragEvent != null || onPointerDragEvent != null || _bindMapDragCtrl != null;

    protected virtual void OnBeginDragImpl(PointerEvent e) { }
    protected virtual void OnDragImpl(PointerEvent e) { }
    protected virtual void OnEndDragImpl(PointerEvent e) { }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        OnBeginDragImpl(e);
        if (bBlockScroll) return;
        onPointerBeginDragEvent?.Invoke(e);
        moved = baseScrollRect ? baseScrollRect : DragsSomething ? null : Node.GetInParents<ScrollRect>();
        if (moved) moved.OnBeginDrag(e);
        if (moved) moved.Get<ReBuildScrollRect>()?.OnBeginDrag(e);
        foreach (var view in scrollRectList)
        {
            view.OnBeginDrag(e);
            view.ScrollRectView?.OnBeginDrag(e);
        }
    }

    public virtual void OnDrag(PointerEvent e)
    {
        onDragEvent?.Invoke(e);
        OnDragImpl(e);
        if (!bDrag) OnButtonDoScaleUp();
        bDrag = true;
        if (bBlockScroll) return;
        onPointerDragEvent?.Invoke(e);
        if (moved) moved.OnDrag(e);
        foreach (var view in scrollRectList)
        {
            view.OnDrag(e);
            view.ScrollRectView?.OnDrag(e);
        }
        _bindMapDragCtrl?.HandlerDrag(e);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        OnEndDragImpl(e);
        if (bBlockScroll) return;
        onPointerEndDragEvent?.Invoke(e);
        if (moved) moved.OnEndDrag(e);
        if (moved) moved.Get<ReBuildScrollRect>()?.OnEndDrag(e);
        foreach (var view in scrollRectList)
        {
            view.OnEndDrag(e);
            view.ScrollRectView?.OnEndDrag(e);
        }
    }
}
