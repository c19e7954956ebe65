using System.Numerics;

namespace Yunfan.Game;

// How pages come and go: the row's showStyle picks one of these.
public partial class UIManager
{
    const int None = 0, CenterScale = 1, Top = 2, Bottom = 3, Left = 4, Right = 5;

    readonly List<UIPage> closing = [];

    /// <summary>Takes the pages that are still fading off the screen, before what they show is forgotten.</summary>
    public void FinishClosing()
    {
        foreach (var page in closing.ToArray())
        {
            page.animSeq?.Complete();
            page.SetActive(false);
        }
        closing.Clear();
    }

    /// <summary>A page that is off for a moment on the way keeps the clips with which it began.</summary>
    void StartShowPanel(UIPage page, bool isOpen)
    {
        if (!page.Inited) return;
        int style = page.table.showStyle;
        if (page.uiBinder.uianim_canvasGroupMain) page.uiBinder.uianim_canvasGroupMain.BlocksRaycasts = isOpen;
        switch (style)
        {
            case None when isOpen:
                ShowDone(page);
                page.SetActive(true);
                break;
            case None: page.Close(); break;
            case CenterScale:
                Animator.Hold(() => page.SetActive(false));
                Play(page, isOpen, Scale(page, isOpen));
                break;
            case Top or Bottom or Left or Right:
                Vector3 home = new(0, 0, page.table.PosZ), away = home + Side(style);
                if (isOpen) page.sceneNode.LocalPosition = away;
                // A button that is held down now must not click when it is let go.
                else Animator.Hold(() => page.SetActive(false));
                Play(page, isOpen, page.sceneNode.MoveTo(isOpen ? home : away, page.openDuration, Ease.OutQuint));
                break;
        }
    }

    static Tween Scale(UIPage page, bool isOpen)
    {
        var window = page.uiBinder.uianim_tsfWindow;
        // A page without a window holds its dimming too, which must not shrink: such a page only fades.
        float closed = window == page.sceneNode && page.uiBinder.uianim_bgMask ? 1 : 0;
        if (isOpen) window.LocalScale = new(closed);
        return window.ScaleTo(isOpen ? 1 : closed, isOpen ? page.openDuration : page.closeDuration, Ease.OutQuint);
    }

    /// <summary>Of all pop-ups that dim what lies below them, only the topmost shows. The others come back when it closes.</summary>
    void RecedeCoveredPopUps()
    {
        var popUps = _pagesDic.Values.Where(static page => page.IsDimmingPopUp).ToList();
        var top = popUps.MaxBy(static page => page.depth);
        foreach (var page in _pagesDic.Values) page.Recede(page != top && popUps.Contains(page));
    }

    // One screen away, in the interface's own units.
    Vector3 Side(int style)
    {
        var (width, height) = GetUISize();
        return style switch
        {
            Top => new(0, height, 0),
            Bottom => new(0, -height, 0),
            Left => new(-width, 0, 0),
            _ => new(width, 0, 0),
        };
    }

    void Play(UIPage page, bool isOpen, Tween main)
    {
        page.animSeq?.Kill();
        AudioManager.Instance.PlayEvent(isOpen ? SoundIds.PageOpen : SoundIds.PageClose);
        if (!isOpen) closing.Add(page);
        var seq = Tween.Sequence();
        page.animSeq = seq.SetUnscaled();
        seq.Append(main);
        TweenJoinBgFade(seq, page, isOpen);
        seq.OnComplete(() =>
        {
            page.animSeq = null;
            closing.Remove(page);
            if (isOpen) ShowDone(page);
            else page.Close();
        });
        Animator.Hold(() => page.SetActive(true));
    }

    static void ShowDone(UIPage page)
    {
        page.OnShowed(page.mArgs);
        page.ScrollRectPreventSlipperyDone();
    }

    static void TweenJoinBgFade(Sequence seq, UIPage page, bool isOpen)
    {
        if (page.uiBinder.uianim_bgMask is { Alive: true } mask)
        {
            if (isOpen) mask.Color = mask.Color.Alpha(0);
            mask.RaycastTarget = isOpen && page.uiBinder.uianim_bgMaskDefaultRaycastTarget;
            seq.Join(mask.FadeTo(isOpen ? page.uiBinder.uianim_bgMaskDefaultAlpha : 0, isOpen ? page.openDuration : page.closeDuration));
        }
        if (page.uiBinder.uianim_canvasGroupMain is { Alive: true } group)
        {
            if (isOpen) group.Alpha = 0;
            seq.Join(group.FadeTo(isOpen ? 1 : 0, isOpen ? page.openDuration : page.closeFastDuration, Ease.OutQuint));
        }
    }
}
