namespace Yunfan.Game;

/// <summary>
/// Stands on what has just come to lie under the finger by itself: a list's cell that shows another entry, or a page that took another's
/// place. A tap that is already on its way there means the former one: it does nothing.
/// </summary>
public sealed class Settling : Component, IPressWatch
{
    /// <summary>As long as a finger needs to stop. Any longer, and whoever takes one entry after the other in haste would lose taps.</summary>
    const float SettlingTime = .3f;

    double settledAt;

    public void Begin() => settledAt = Clock.RealNow + SettlingTime;

    public void OnPressBelow(PointerEvent e) => e.IsStray |= Clock.RealNow < settledAt && !e.Pressed?.Get<FastTaps>();
}
