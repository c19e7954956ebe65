namespace Yunfan.Game;

public class MainShortcutBarUIView : UIViewBase
{
    public MainUIBottomAreaCtrl CommonBtn;
}

/// <summary>
/// The navigation alone, for maps that have no main screen of their own. Only testers open it: the main screen holds the navigation.
/// </summary>
public class MainShortcutBarUI : UIPageRelateView<MainShortcutBarUIView>;
