namespace Yunfan.Game;

public class MapLoadingUI : UIPageRelateView<UIViewBase>
{
    public void SetProgress(float progress, float totalTime) { }
}
