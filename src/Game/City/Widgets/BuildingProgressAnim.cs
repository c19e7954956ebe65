namespace Yunfan.Game;

/// <summary>Fills an image again and again for as long as it shows. Hidden, it waits where it is.</summary>
public class BuildingProgressAnim : Component
{
    public Image _ProgressImg;
    /// <summary>Seconds for one round.</summary>
    public float _timer = 15;

    Tween _seq;

    protected override void OnActivated()
    {
        if (_seq == null)
        {
            _ProgressImg.FillAmount = 0;
            _seq = Tween.To(() => _ProgressImg.FillAmount, v => _ProgressImg.FillAmount = v, 1, _timer, Ease.Linear)
                .SetLoops(-1).SetOwner(this);
        }
        _seq.Paused = false;
    }

    protected override void OnDeactivated() => _seq.Paused = true;
    protected override void OnDisposed() => _seq?.Kill();
}
