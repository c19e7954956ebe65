using System.Numerics;

namespace Yunfan.Game;

/// <summary>A small motion that goes on for as long as its node shows: it holds while the node is hidden.</summary>
public abstract class LoopAnimation : Component
{
    Tween _seq;

    protected abstract Tween Build();

    /// <summary>It starts from its beginning whenever the node shows again.</summary>
    protected virtual bool BeginsAnew => false;

    protected override void OnActivated()
    {
        if (BeginsAnew) _seq?.Kill();
        if (BeginsAnew || _seq == null) _seq = Build();
        _seq.Paused = false;
    }

    protected override void OnDeactivated()
    {
        if (_seq != null) _seq.Paused = true;
    }

    protected override void OnDisposed() => _seq?.Kill();

    /// <summary>There, back, and a rest, without end and in real time.</summary>
    protected static Tween Round(Tween there, Tween back, float idle) =>
        Tween.Sequence().Append(there).Append(back).Wait(idle).SetUnscaled().SetLoops(-1);
}

/// <summary>Fades and comes back.</summary>
public sealed class SimpleFadeLoopAnimHelper : LoopAnimation
{
    public float lowFade = .3f, scaleInTime = 1, scaleBackTime = 1, idleTime = .5f;
    public Image _Img;

    protected override bool BeginsAnew => true;

    protected override Tween Build()
    {
        var image = _Img ? _Img : Get<Image>();
        image.Color = image.Color.Alpha(1);
        return Round(image.FadeTo(lowFade, scaleInTime), image.FadeTo(1, scaleBackTime), idleTime);
    }
}

/// <summary>Moves up to a height and back. Meanwhile its page may move it sideways.</summary>
public sealed class SimplePosLoopAnimHelper : LoopAnimation
{
    public float MoveY = 230, scaleInTime = 1, scaleOutTime = 1, idleTime;

    protected override Tween Build() =>
        Round(Box.SlideToY(MoveY, scaleInTime), Box.SlideToY(Box.AnchoredPosition.Y, scaleOutTime), idleTime);
}

/// <summary>Swells and shrinks back.</summary>
public sealed class SimpleScaleLoopAnimHelper : LoopAnimation
{
    public Vector3 dstScale = new(1.2f, 1.2f, 1);
    public float scaleInTime = .2f, scaleBackTime = .2f, idleTime = .7f;

    protected override Tween Build() => Round(Node.ScaleTo(dstScale, scaleInTime), Node.ScaleTo(1, scaleBackTime), idleTime);
}

/// <summary>Slides up and down, or on and on.</summary>
public sealed class SimpleSlideLoopAnimHelper : LoopAnimation
{
    public float MoveY = 20, scaleInTime = .5f;
    public LoopKind _loopType;

    protected override Tween Build() => Node.MoveToY(MoveY, scaleInTime).SetLoops(-1, _loopType);
}
