using System.Numerics;

namespace Yunfan.Game;

/// <summary>A lesson's text in the middle of the battle, and the hand that points at what it means.</summary>
public sealed class MTGuideUICtrl : Component
{
    const float ReadTime = 2;

    public Node _rectTransfPop;
    public GuideHandJob _handJob;
    public Label _textMiddleGuide;
    /// <summary>Covers the battle while the text shows.</summary>
    public ButtonScaler _btnMiddleBgReturn;

    float shownFor;

    protected override void OnCreated() => _btnMiddleBgReturn.onClick = OnMiddleGuideReturnClick;
    protected override void OnDeactivated() => _rectTransfPop.Active = _btnMiddleBgReturn.Node.Active = _handJob.Node.Active = false;

    /// <summary>Nobody taps a buff's warning away while the battle plays itself: it would lie over the heroes to the end.</summary>
    protected override void OnFrame()
    {
        var battle = MTMgr.Instance;
        bool playsItself = battle.pIsAuto || battle.pServerAutoMove || battle.pReplayMode;
        if (_rectTransfPop.Active && playsItself && (shownFor += Clock.RealDelta) > ReadTime) OnMiddleGuideReturnClick();
    }

    /// <summary>Speech bubbles make way for the text and come back after it.</summary>
    public void SetHintText(bool show, Vector4 rect, string text)
    {
        _rectTransfPop.Active = _btnMiddleBgReturn.Node.Active = show;
        shownFor = 0;
        if (!show)
        {
            MTMgr.Instance.pUIMiscCtrl.ShowAllPopMsg();
            return;
        }
        (_rectTransfPop.LocalPosition, _rectTransfPop.Box.Size) = (new(rect.X, rect.Y, 0), new(rect.Z, rect.W));
        _textMiddleGuide.Text = StrParser.Unescape(text);
        MTMgr.Instance.pUIMiscCtrl.HideAllPopMsg();
    }

    public void SetHintArrow(bool show, GuideHandJob.E_HandMode mode, Vector3 worldPos)
    {
        (_handJob.Node.Active, _handJob.Node.Position) = (show, worldPos);
        _handJob.SetTarget(mode, bLockEffect: false);
    }

    void OnMiddleGuideReturnClick()
    {
        if (_rectTransfPop.Active) EventManager.TriggerEvent(EventName.EVENT_MT_GUIDE_MIDDLE_TEXT_CLICK_CLOSE, false);
    }
}

/// <summary>The hand on the board that shows a possible move.</summary>
public sealed class MTGuideDragHint : Component
{
    public Animator _animator;

    CellPos _hintPos;
    E_DragDirection _hintDir = E_DragDirection.None;

    protected override void OnDeactivated() => SetData(default, E_DragDirection.None);

    /// <summary>The hand waits while a story is told, and while a lesson points elsewhere.</summary>
    protected override void OnFrame()
    {
        Get<CanvasGroup>().Alpha = GuideManager.Instance.IsPanelStroyShow() || MTGuideMgr.Instance.IsGuideTargetButNotElement() ? 0 : 1;
        StayOnGem();
    }

    /// <summary>The board moves when the window gets another shape.</summary>
    void StayOnGem()
    {
        if (_hintDir != E_DragDirection.None && MTMgr.Instance.GetGrid(_hintPos) is { } grid) Node.Position = grid.Node.Position;
    }

    public void SetData(CellPos cell, E_DragDirection direction)
    {
        string clip = direction switch
        {
            E_DragDirection.Up => "mtHintHandUp",
            E_DragDirection.Down => "mtHintHandDown",
            E_DragDirection.Left => "mtHintHandLeft",
            E_DragDirection.Right => "mtHintHandRight",
            E_DragDirection.SpecClick => "mtHintHandClick",
            _ => null,
        };
        (_hintPos, _hintDir) = (cell, clip == null ? E_DragDirection.None : direction);
        _animator.Node.Active = clip != null;
        if (clip != null) _animator.Play(clip);
        StayOnGem();
    }

    public bool GetHintDrag(out CellPos cell, out E_DragDirection direction)
    {
        (cell, direction) = (_hintPos, _hintDir);
        return direction != E_DragDirection.None;
    }
}
