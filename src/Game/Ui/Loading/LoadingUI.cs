namespace Yunfan.Game;

public class LoadingUIView : UIViewBase;

/// <summary>Takes every touch while an answer of the server is awaited. Its mark appears only when that takes long.</summary>
public class LoadingUI : UIPageRelateView<LoadingUIView>
{
    public static void __Show() => UIManager.Instance.OpenPage(nameof(LoadingUI));
    public static void __Close() => UIManager.Instance.ClosePage(nameof(LoadingUI));
}
