using System.Numerics;

namespace Yunfan.Game;

/// <summary>A thing that follows the finger and goes home when it is let go.</summary>
public sealed class UIItemDragCtrl : Component, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>Can be taken up again on its way home.</summary>
    public bool _canDragWhenGoHome;
    public bool _goHomeOnEndDrag = true;
    public float _goHomeTime = .2f;

    public Action onDrag, onBeginDrag, onEndDrag, onGoHome;

    Func<Node, bool> _canGoHome;
    Vector3 _beginDragPos;
    /// <summary>On its parent, which moves when the window gets another shape.</summary>
    Vector2 _homePos;
    Vector2 _beginDragInputPos;
    Camera camera;
    bool _dragging;
    Tween _seqGoHome;

    public bool IsDragging() => _dragging;
    public bool IsGoHoming() => _seqGoHome is { Running: true };

    public void SetGoHomeOnEndDrag(bool on) => _goHomeOnEndDrag = on;
    public void SetGoHomeTime(float seconds) => _goHomeTime = seconds;
    /// <summary>Decides at the end of a drag whether the thing goes home.</summary>
    public void SetCanGoHomeCb(Func<Node, bool> callback) => _canGoHome = callback;
    public void SetHomePos(Vector3 home) => _homePos = Node.Parent.ToLocal(home.AsVector2());

    public void OnBeginDrag(PointerEvent e) => ControlBegin(Camera.Of(Node), e.Position);
    public void OnDrag(PointerEvent e) => ControlDrag(e.Position);
    public void OnEndDrag(PointerEvent e)
    {
        ControlDrag(e.Position);
        ForceEndDrag();
    }

    // The same for events that others pass on.
    public void HandlerBeginDrag(PointerEvent e) => OnBeginDrag(e);
    public void HandlerDrag(PointerEvent e) => OnDrag(e);
    public void HandlerEndDrag(PointerEvent e) => OnEndDrag(e);

    // ---- Led by code ----

    public void ControlBegin(Camera by, Vector2 pixel)
    {
        if (_canDragWhenGoHome) ClearSeqGoHome();
        if (IsGoHoming()) return;
        ResetBeginDragRatio(by, pixel);
        if (!_dragging) SetHomePos(_beginDragPos);      // a second finger takes it from the first one's hand, not from its home
        _dragging = true;
        onBeginDrag?.Invoke();
    }

    /// <summary>Begins anew from where the finger is now.</summary>
    public void ResetBeginDragRatio(Camera by, Vector2 pixel)
    {
        if (IsGoHoming()) return;
        (camera, _beginDragPos) = (by, Node.Position);
        _beginDragInputPos = World(pixel);
    }

    Vector2 World(Vector2 pixel) => camera ? camera.ScreenToWorld(pixel) : pixel;

    public void ControlDrag(Vector2 pixel)
    {
        if (!_dragging) return;
        Node.Position = _beginDragPos + new Vector3(World(pixel) - _beginDragInputPos, 0);
        onDrag?.Invoke();
    }

    public void ForceEndDrag()
    {
        if (!_dragging) return;
        _dragging = false;
        if (_canGoHome?.Invoke(Node) ?? _goHomeOnEndDrag) GoHome();
        onEndDrag?.Invoke();
    }

    // ---- Home ----

    public void GoHome() => Return(MoveHome());

    Tween MoveHome() => Node.MoveTo(new(_homePos, Node.LocalPosition.Z), _goHomeTime);

    public void ForceGoHome(Vector3 home)
    {
        _dragging = false;
        SetHomePos(home);
        GoHome();
    }

    public void ForceGoHomeAndSizeChange(Vector3 home, Vector2 size)
    {
        _dragging = false;
        SetHomePos(home);
        Return(MoveHome(), Box.SizeTo(size, _goHomeTime));
    }

    void Return(Tween move, Tween grow = null)
    {
        ClearSeqGoHome();
        var seq = Tween.Sequence().Append(move);
        if (grow != null) seq.Join(grow);
        _seqGoHome = seq.SetUnscaled().OnComplete(() =>
        {
            _seqGoHome = null;
            onGoHome?.Invoke();
        });
    }

    public void Reset()
    {
        _dragging = false;
        ClearSeqGoHome();
    }

    public void ClearSeqGoHome()
    {
        _seqGoHome?.Kill();
        _seqGoHome = null;
    }

    protected override void OnDisposed() => ClearSeqGoHome();
}
