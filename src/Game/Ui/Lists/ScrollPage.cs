namespace Yunfan.Game;

/// <summary>Turns a sideways list page by page: a long enough swipe goes one on or back.</summary>
public sealed class ScrollPage : Component, IBeginDrag, IEndDrag
{
    const float Swipe = 180;

    /// <summary>The larger, the faster a page comes to rest.</summary>
    public float smooting = 4;

    int count, currentPageIndex = -1;
    bool isDrag;
    float preX;

    public void InitPage(int count, int curIndex)
    {
        this.count += count;
        GotoPage(curIndex);
    }

    public void GotoPage(int index)
    {
        if ((uint)index < count) currentPageIndex = index;
    }

    protected override void OnFrame()
    {
        if (isDrag || currentPageIndex < 0 || Get<ScrollRect>() is not { } rect) return;
        float target = count > 1 ? currentPageIndex / (count - 1f) : 0, now = rect.HorizontalNormalizedPosition;
        rect.HorizontalNormalizedPosition = now + (target - now) * MathF.Min(Clock.Delta * smooting, 1);
    }

    public void OnBeginDrag(PointerEvent e) => (isDrag, preX) = (true, e.In(Node).X);

    public void OnEndDrag(PointerEvent e)
    {
        isDrag = false;
        float way = e.In(Node).X - preX;
        if (MathF.Abs(way) >= Swipe) GotoPage(currentPageIndex - Math.Sign(way));
    }
}
