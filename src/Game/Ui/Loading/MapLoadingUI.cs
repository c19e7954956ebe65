using System.Globalization;

namespace Yunfan.Game;

public class MapLoadingUIView : UIViewBase
{
    public Label textProgress;
    public ProgressBar progressBar;
    public Node objCommonBg;
}

/// <summary>Covers the screen while a game stage loads, with a bar that says how far it is.</summary>
public class MapLoadingUI : UIPageRelateView<MapLoadingUIView>
{
    public override void OnShow(object[] args)
    {
        SetInfo();
        Listen(EventName.EVENT_MAP_LOADING_PROGRESS_UPDATE, OnProgress);
    }

    void OnProgress(float part) => SetProgress(part, 0);

    public void SetInfo() => SetProgress(0, 0);

    public void SetProgress(float fProgress, float totalTime = 0)
    {
        fProgress = Math.Clamp(fProgress, 0, 1);
        if (view.progressBar) view.progressBar.SetPercentage(fProgress, totalTime);
        if (view.textProgress) view.textProgress.Text = string.Create(CultureInfo.InvariantCulture, $"{fProgress * 100:f0}%");
    }
}
