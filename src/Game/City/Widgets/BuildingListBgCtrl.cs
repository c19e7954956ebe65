using System.Numerics;

namespace Yunfan.Game;

/// <summary>The ground of a list: it fades in while its heroes slide down, and they slide back when it hides.</summary>
public class BuildingListBgCtrl : Component
{
    const float SlideTime = .25f;
    static readonly Vector2 Up = new(0, 40), Down = new(0, -40);

    public Color _Color1 = Color.Clear, _Color2 = Color.White;
    /// <summary>Seconds of the fade.</summary>
    public float timer = 1;
    public Box _PersonAreaRect;

    Tween _tw, slide;

    protected override void OnActivated()
    {
        Paint(_Color1);
        _tw = Get<Image>().FadeTo(1, timer);
        Slide(Up, Down);
    }

    protected override void OnDeactivated()
    {
        Paint(_Color2);
        Slide(Down, Up);
    }

    protected override void OnDisposed() => _tw?.Kill();

    void Paint(Color color)
    {
        _tw?.Kill();
        Get<Image>().Color = color;
    }

    void Slide(Vector2 from, Vector2 to)
    {
        slide?.Kill();
        _PersonAreaRect.AnchoredPosition = from;
        slide = _PersonAreaRect.SlideTo(to, SlideTime);
    }
}
