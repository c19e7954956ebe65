namespace Yunfan.Game;

/// <summary>The shape of the screen, the game's pause, and the back key.</summary>
public class GlobalManager : Manager<GlobalManager>, IUpdate
{
    public const int DesignWidth = UICameraCtrl.DesignWidth, DesignHeight = UICameraCtrl.DesignHeight;
    const float BackKeyTime = 2;

    double touchtime = double.MinValue;

    /// <summary>The size of the interface in its own units.</summary>
    public static Vector2Int pWillScreenSize
    {
        get
        {
            var (width, height) = UICameraCtrl.GetWillScreenSize(DesignWidth, DesignHeight);
            return new(width, height);
        }
    }

    public static float ScreenRatio => (float)Screen.Height / Screen.Width;

    /// <summary>Pixels for one unit of the design.</summary>
    public static float OldWidthScale => (float)Screen.Width / DesignWidth;
    public static float HeightRatio => (float)Screen.Height / DesignHeight;
    public const float WidthScale = 1;

    /// <summary>Shrinks what was drawn for the design's height to a higher screen.</summary>
    public static float WidthScaleAll => HeightRatio > 1 ? 1 / HeightRatio : 1;

    /// <summary>How much of the design's width a screen of this shape shows.</summary>
    public static float WidthReal => Math.Min((float)Screen.Width / Screen.Height * DesignHeight, DesignWidth);

    public bool Paused { get; private set; }

    public override void OnInit()
    {
        var size = pWillScreenSize;
        ZOLogger.Log(E_ZOLogType.gameLoading, "原始分辨率：{0} x {1}, 期望分辨率：{2} x {3}", Screen.Width, Screen.Height, size.x, size.y);
    }

    /// <summary>Half the height of the interface, as its camera wants it.</summary>
    public static float GetOrthographicSize() => pWillScreenSize.y / 2;

    public static float GetTimeScale() => Clock.Scale;
    public static void SetTimeScale(float scale) => Clock.Scale = scale;

    /// <summary>Stops the time of the game and of all managers, or sets both back to their normal pace.</summary>
    public void SetPause(bool pause)
    {
        Paused = pause;
        Clock.Scale = TimerManager.Instance.TimeScale = pause ? 0 : 1;
    }

    /// <summary>The back key quits when it is pressed twice within two seconds. The press that leaves a text field does not count.</summary>
    public void OnUpdate(float deltaTime)
    {
        if (!Keys.Down(Key.Escape) || Focus.Current) return;
        if (Clock.RealNow - touchtime <= BackKeyTime)
        {
            App.Quit();
            return;
        }
        touchtime = Clock.RealNow;
        TipsUIManager.Instance.Show("再按一次退出游戏");
    }
}
