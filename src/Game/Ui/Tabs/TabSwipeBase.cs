using System.Numerics;

namespace Yunfan.Game;

/// <summary>A panel that slides in from one side while another leaves on the other. Sections of pages derive from it.</summary>
public class TabSwipeBase : Component
{
    public float ti_offset_width = 720;
    public float ti_time = .33f;
    /// <summary>Fades as it slides.</summary>
    public bool ti_bAlpha;
    /// <summary>What slides; the node itself when not set.</summary>
    public Node _tsfPage;

    Node _pageAnimTsf;
    CanvasGroup _pageAnimCanvasGroup;
    float _defaultPosY;
    Tween _seq;

    /// <summary>The panel has slid in.</summary>
    public Action onSwipeEnd;

    public virtual void OnInit(int initIndex, object[] args)
    {
        _pageAnimTsf = _tsfPage ? _tsfPage : Node;
        _defaultPosY = _pageAnimTsf.Box.AnchoredPosition.Y;
        _pageAnimCanvasGroup = _pageAnimTsf.Get<CanvasGroup>();
    }

    public virtual void OnUninit() => _seq?.Kill();
    public virtual void OnShow(int index, object[] args) { }
    public virtual void OnHide() { }

    public virtual void PlaySwipeInRL() => Slide(ti_offset_width, 0);
    public virtual void PlaySwipeOutRL() => Slide(0, -ti_offset_width);
    public virtual void PlaySwipeInLR() => Slide(-ti_offset_width, 0);
    public virtual void PlaySwipeOutLR() => Slide(0, ti_offset_width);

    /// <summary>Takes the place of another tab's page: from the right when going forward, at once when there was none.</summary>
    public void SwipeIn(TabSwipeBase former, bool isForward)
    {
        if (!former) Node.Active = true;
        else if (isForward)
        {
            former.PlaySwipeOutRL();
            PlaySwipeInRL();
        }
        else
        {
            former.PlaySwipeOutLR();
            PlaySwipeInLR();
        }
    }

    void Slide(float from, float to)
    {
        bool comes = to == 0;
        Node.Active = true;
        _seq?.Kill();
        var box = _pageAnimTsf.Box;
        box.AnchoredPosition = new(from, _defaultPosY);
        var seq = Tween.Sequence();
        _seq = seq.Append(box.SlideTo(new Vector2(to, _defaultPosY), ti_time));
        if (ti_bAlpha && _pageAnimCanvasGroup)
        {
            _pageAnimCanvasGroup.Alpha = comes ? 0 : 1;
            seq.Join(_pageAnimCanvasGroup.FadeTo(comes ? 1 : 0, ti_time));
        }
        seq.OnComplete(() =>
        {
            if (comes) onSwipeEnd?.Invoke();
            else Node.Active = false;
        });
    }
}
