using System.Numerics;

namespace Yunfan.Game;

public class ToastTipUIView : UIViewBase
{
    public Node window;
}

/// <summary>Shows the notices, the newest at the foot and the older ones above it.</summary>
public class ToastTipUI : UIPageRelateView<ToastTipUIView>
{
    public enum E_Style { defaultStyle = 0, mtStyle = 1 }

    const float BEGIN_TIME = .3f;

    /// <summary>The widget of each style and the distance of its notices.</summary>
    static readonly Dictionary<E_Style, (int pResID, float pOffsetSpace)> _styleDic = new()
    {
        [E_Style.defaultStyle] = (400028, 50),
        [E_Style.mtStyle] = (400029, 70),
    };

    readonly Queue<ToastTipUICtrl> _showingTips = new();
    readonly AssetPoolHelper _assetPoolHelper = new();
    Tween _seqOffset;

    public override void OnShow(object[] args)
    {
        if (args.Arg(0, "") is { Length: > 0 } text) Add(text, args.Arg<E_Style>(1));
        Listen(EventName.EVENT_CHANGE_STAGED, (_, _) => UIManager.Instance.ClosePage(ID));
    }

    void Add(string text, E_Style style)
    {
        var (widget, space) = _styleDic.GetValueOrDefault(style, _styleDic[E_Style.defaultStyle]);
        Shift(space);
        _assetPoolHelper.GetObjFromPool<ToastTipUICtrl>(widget, view.window, view.window, out var toast);
        if (!toast) return;
        toast.Node.SetLast();
        _showingTips.Enqueue(toast);
        toast.SetData(text, this);
        AudioManager.Instance.PlayEvent(SoundIds.Notice);
    }

    /// <summary>Makes room for a new one: every older one moves to its place above it.</summary>
    void Shift(float space)
    {
        _seqOffset?.Kill();
        var seq = Tween.Sequence();
        _seqOffset = seq.SetUnscaled();
        int above = _showingTips.Count;
        foreach (var toast in _showingTips)
            if (toast) seq.Join(toast.offset.Box.SlideTo(new Vector2(0, space * above--), BEGIN_TIME));
    }

    /// <summary>All notices live equally long, so the one that ends is the oldest.</summary>
    public void SaveObj(ToastTipUICtrl tipCtrl)
    {
        if (!tipCtrl) return;
        _showingTips.TryDequeue(out _);
        _assetPoolHelper.SaveObjToPool(tipCtrl.Node);
    }

    public override void OnDisposed() => _seqOffset?.Kill();
}
