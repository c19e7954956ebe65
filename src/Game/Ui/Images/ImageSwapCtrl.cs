namespace Yunfan.Game;

/// <summary>Fades from one picture to the next.</summary>
public sealed class ImageSwapCtrl : Component
{
    public Image imgA, imgB;

    bool _nowIsA = true;
    Tween _seq;

    public void Init()
    {
        (imgA.Node.Active, imgB.Node.Active, _nowIsA) = (true, false, true);
    }

    public void DoSprite(Sprite sprite, float time)
    {
        if ((_nowIsA ? imgA : imgB).Sprite == sprite) return;
        (_nowIsA ? imgB : imgA).Sprite = sprite;
        DoSwap(time);
    }

    public void DoSwap(float time) => Show(!_nowIsA, time);
    public void DoA(float time) => Show(true, time);
    public void DoB(float time) => Show(false, time);

    void Show(bool isA, float time)
    {
        _nowIsA = isA;
        var (to, from) = _nowIsA ? (imgA, imgB) : (imgB, imgA);
        _seq?.Kill();
        to.Node.Active = true;
        if (time <= 0)
        {
            from.Node.Active = false;
            return;
        }
        (to.Color, from.Color) = (Color.White.Alpha(0), Color.White);
        _seq = Tween.Sequence().Append(from.FadeTo(0, time)).Join(to.FadeTo(1, time)).OnComplete(() => from.Node.Active = false);
    }
}
