using System.Numerics;
using static Yunfan.Game.AnimationDelegate;

namespace Yunfan.Game;

/// <summary>One panel of the result page. It waits for its turn, plays its entrance, and then starts the next panel.</summary>
public class MTRetUIBasicCtrl : Component
{
    public E_MTRetPanelType _panelType = E_MTRetPanelType.COUNT;
    /// <summary>Without an entrance that reports its end it hands on at once. Off for panels that decide themselves when they are done.</summary>
    public bool _autoEnd = true;

    MTRetUIBasicCtrl _nextCtrl;
    Tween _maxTimeTimer;

    public bool pEnable { get; private set; }
    public bool pPlaying { get; private set; }
    /// <summary>Its turn has not come yet.</summary>
    public bool pVirgin { get; private set; } = true;

    protected MatchThreeResultUIParam pResult { get; private set; }
    /// <summary>They end with the page.</summary>
    protected EventListeners pListeners { get; } = new();

    /// <summary>Its child "Content" is hidden until its turn and plays the entrance that its <see cref="AnimDescCtrl"/> describes.</summary>
    Node Content => Node.Find("Content");
    AnimDescCtrl Entrance => Get<AnimDescCtrl>();

    protected AnimationDelegate AnimationEvents => Content.Get<AnimationDelegate>();
    protected TableMTFightType FightType => MTFightTypeConfig.Of(pResult.pFightType);

    // ---- What a kind of panel adds; called only for a panel that takes part ----

    protected virtual bool HasContent => true;
    protected virtual void OnPrepare() { }
    protected virtual void OnBegin() { }

    // ---- The chain ----

    public void InitData(MatchThreeResultUIParam result, bool enable, MTRetUIBasicCtrl next)
    {
        DeInit();
        (pResult, _nextCtrl, pPlaying, pVirgin) = (result, next, false, true);
        Content.Active = false;
        Node.Active = pEnable = enable && HasContent;
        AnimationEvents.animationDelegateEnum = OnAnimationEnd;
        if (pEnable) OnPrepare();
    }

    public virtual void DeInit()
    {
        pListeners.Clear();
        Node.KillTweens();
    }

    /// <summary>A panel plays once: the buttons may have come before their turn.</summary>
    public void PlayBegin()
    {
        if (!pEnable || !pVirgin) return;
        Trace("playBegin");
        (Content.Active, pPlaying, pVirgin) = (true, true, false);
        if (Entrance.pControlBeginAnchoredPos) Box.AnchoredPosition = Entrance.pBeginAnchoredPos;
        bool animates = Entrance.pBeginAnimName != "";
        if (animates) Content.Get<Animator>().Play(Entrance.pBeginAnimName);
        OnBegin();
        bool reportsEnd = animates && Entrance.pBeginAnimEndEventName != "";
        if (_autoEnd && !reportsEnd) OnAnimEnd();
        else if (Entrance.pBeginAnimMaxTime > 0)
            _maxTimeTimer = Tween.Call(Entrance.pBeginAnimMaxTime, () => { if (pPlaying) OnAnimEnd(); }, unscaled: true).SetOwner(Node);
    }

    void OnAnimationEnd(AnimationType type)
    {
        if (Enum.TryParse(Entrance.pBeginAnimEndEventName, true, out AnimationType end) && type == end) OnAnimEnd();
    }

    protected void OnAnimEnd()
    {
        Trace("OnAnimEnd");
        _maxTimeTimer?.Kill();
        bool moves = Entrance.pControlDstAnchoredPos;
        if (moves && Entrance.pEndToDstTime > 0)
        {
            Box.SlideTo(Entrance.pDstAnchoredPos, Entrance.pEndToDstTime).OnComplete(OnPanelCtrlEnd);
            return;
        }
        if (moves) Box.AnchoredPosition = Entrance.pDstAnchoredPos;
        OnPanelCtrlEnd();
    }

    protected void OnPanelCtrlEnd()
    {
        pPlaying = false;
        Trace("OnPanelCtrlEnd");
        if (_nextCtrl) _nextCtrl.PlayBegin();
    }

    void Trace(string step)
    {
        if (BattleLog.IsOn(E_SystemID.MatchThree)) BattleLog.Info($"verbose. mtRetUI {step}. {_panelType}");
    }

    // ---- Its room on the paper ----

    public bool IsControlSize() => Entrance.pControlSize;
    public Vector2 GetMinSize() => IsControlSize() ? Entrance.pMinSize : Box.Size;
    public Vector2 GetMaxSize() => IsControlSize() ? Entrance.pMaxSize : Box.Size;
}
