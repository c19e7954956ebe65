using System.Numerics;

namespace Yunfan.Game;

/// <summary>A button that can call for attention with a beating point.</summary>
public sealed class MainBtn : Component
{
    const float IconScale = .8f;

    public ButtonScaler btn;
    /// <summary>The icon while the point beats, and the one at rest.</summary>
    public Node objIcon, objIconStable;
    public Node objPoint;
    public Vector3 dstScale = new(1.2f, 1.2f, 1);
    public float scaleInTime = .2f, scaleBackTime = .2f, idleTime = .7f;

    Tween _seq;

    public void PlayPoint(bool enable)
    {
        if (objIconStable)
        {
            objIconStable.Active = !enable;
            if (objIcon) objIcon.Active = enable;
        }
        if (!objPoint) return;
        objPoint.Active = enable;
        if (_seq != null) _seq.Paused = !enable;
        else if (enable)
            _seq = Tween.Sequence().Append(objPoint.ScaleTo(dstScale, scaleInTime)).Append(objPoint.ScaleTo(1, scaleBackTime)).Wait(idleTime)
                .SetLoops(-1).SetUnscaled();
        if (!objIcon) return;
        objIcon.KillTweens();
        if (enable) objIcon.LocalScale = new(IconScale);
    }

    protected override void OnDeactivated()
    {
        if (_seq != null) _seq.Paused = true;
    }

    protected override void OnDisposed() => _seq?.Kill();
}
