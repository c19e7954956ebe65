using System.Numerics;

namespace Yunfan.Game;

/// <summary>Stars that come down onto their places one after another.</summary>
public sealed class StarAnimCtrl : Component
{
    public List<Node> _Stars = [];
    public float _SingStarAnimTime = .1f, _SingStarDurTime;
    public Vector3 _InitScale = new(3, 3, 1), _OverScale = Vector3.One;

    Tween _seqShow;

    public void PlayStarAnim(Action callback = null)
    {
        _seqShow?.Kill();
        if (_Stars.Count == 0) return;
        var seq = Tween.Sequence();
        foreach (var star in _Stars)
        {
            star.Active = false;
            // Its size changes only now: the page may have shown all stars again meanwhile.
            seq.Then(() => (star.Active, star.LocalScale) = (true, _InitScale))
                .Append(star.ScaleTo(_OverScale, _SingStarAnimTime, Ease.InCubic)).Wait(_SingStarDurTime);
        }
        _seqShow = seq.OnComplete(callback);
    }

    protected override void OnDisposed() => _seqShow?.Kill();
}
