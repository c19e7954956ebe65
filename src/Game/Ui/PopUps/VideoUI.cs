namespace Yunfan.Game;

public class VideoUIView : UIViewBase
{
    public ButtonScaler btnSkip;
    public VideoPlayer videoPlayer;
}

/// <summary>The story's film. It leaves by itself; after a moment it can be skipped.</summary>
public class VideoUI : UIPageRelateView<VideoUIView>
{
    TimerManager.Timer _canSkipTimer, _videoEndTimer;

    public override void OnShow(object[] args)
    {
        Stop();
        view.btnSkip.Node.Active = false;
        view.btnSkip.onClick = Leave;
        if (StoryVideoData.FromXml(XmlConfigHelper.LoadRoot(RES_ID_GUIDE_BASIC_CONFIG)) is not { } film)
        {
            // The page cannot close while it opens.
            UIManager.Instance.ClosePage(ID, 0f);
            return;
        }
        view.videoPlayer.Play(film.pVideoName);
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.PlayAnimation);
        _canSkipTimer = TimerManager.Instance.After(film.pCanSkipTime, () => view.btnSkip.Node.Active = true);
        _videoEndTimer = TimerManager.Instance.After(film.pVideoTime, Leave);
        if (film.pBGSound <= 0) return;
        AudioManager.Instance.PlaySound(film.pBGSound);
        AudioManager.Instance.PlayBGMusic();
    }

    void Leave() => UIManager.Instance.ClosePage(ID);

    void Stop()
    {
        _canSkipTimer?.Stop();
        _videoEndTimer?.Stop();
    }

    public override void OnClose() => Stop();

    public override void OnDisposed() => Stop();
}
