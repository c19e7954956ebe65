namespace Yunfan.Game;

public class MapLoadingUI : UIPage
{
    public void SetProgress(float progress, float totalTime) { }
}
