namespace Yunfan.Game;

// Which page the player is busy with. Passing signs, such as toasts, take the focus from nobody.
public partial class UIManager
{
    public readonly List<UIPage> _pagesStack = [];
    public UIPage _currentFocusPage { get; private set; }

    public UIPage GetCurrentFocusPage() => _currentFocusPage;
    public string GetCurrentFocusPageName() => _currentFocusPage?.ID ?? "";

    void PushStackPanel(UIPage page)
    {
        if (!page.table.isTemporaryPage)
        {
            var before = _pagesStack.LastOrDefault();
            _pagesStack.Remove(page);
            _pagesStack.Add(page);
            _currentFocusPage = page;
            EventManager.TriggerEvent(EventName.EVENT_UIPAGE_FOCUS_CHANGE);
            before?.OnLoseFocus();
        }
        page.OnFocus();
    }

    void PopStackPanel(UIPage page)
    {
        _pagesStack.Remove(page);
        if (page != _currentFocusPage) return;
        _currentFocusPage = _pagesStack.LastOrDefault();
        if (_currentFocusPage != null) EventManager.TriggerEvent(EventName.EVENT_UIPAGE_FOCUS_CHANGE);
        page.OnLoseFocus();
        _currentFocusPage?.OnFocus();
    }
}
