namespace Yunfan.Game;

/// <summary>A part of a page that keeps itself right: what it listens to, it hears until it is destroyed.</summary>
public abstract class PageWidget : Component
{
    protected readonly EventListeners listeners = new();

    protected override void OnDisposed() => listeners.Clear();
}

/// <summary>The same with widgets of its own. Its node needs a <see cref="UIBinder"/>, which keeps their keys apart from the page's.</summary>
public abstract class PageWidget<T> : PageWidget where T : UIViewBase, new()
{
    public T view => field ??= Node.View<T>();
}
