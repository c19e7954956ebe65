namespace Yunfan.Game;

/// <summary>
/// A part of the main screen that keeps itself right: it listens from its creation until it is gone, whatever page it stands on.
/// </summary>
public abstract class HudWidget : PageWidget
{
    protected static OpenFuncSystem Functions => OpenFuncSystem.Instance;
    protected static bool IsOpen(TableOpenFuncEnum function) => Functions.GetFuncOpen(function);
}

/// <summary>A part with widgets of its own, which stand below it in the layout.</summary>
public abstract class HudWidget<T> : HudWidget where T : UIViewBase, new()
{
    protected T view => field ??= Node.View<T>();
}
