namespace Yunfan.Game;

// The ways to the city's other screens: the main screen slides out first, and the next one opens when it is gone.
public partial class MainUI
{
    enum E_WillEntryType { none, buildingBag, sea, RoadEditor }

    const string OutClip = "MainUISea";
    /// <summary>Leaves the choice of the build menu's tab to the menu.</summary>
    public const int AnyTab = (int)BuildType.BuildMax;

    E_WillEntryType _willEntryType;
    int _willEntryBuildingTabID, soughtBuilding;

    /// <summary>A building's full page hid the screen before it could slide out.</summary>
    bool isBehindBuilding;

    /// <summary>On the way to another screen: a tapped building must not open its page beside it.</summary>
    public bool IsLeaving => _willEntryType != E_WillEntryType.none;

    /// <summary>
    /// No page lies over the city, and the player is not on his way to another screen. What comes up by itself waits for this: opened on the way
    /// out, it would lie over the sea.
    /// </summary>
    public static bool IsInFront => UIManager.Instance.GetCurrentFocusPage() is MainUI { IsLeaving: false };

    void Play(string clip, bool forwards)
    {
        view.MainUIAnimator.Speed = forwards ? 1 : -1;
        view.MainUIAnimator.Play(clip, forwards ? 0 : 1);
    }

    /// <summary>To the build menu, and there to a building. The tutorial may want another tab than whoever asks.</summary>
    public void EntryBuildingUI(int tab = AnyTab, int building = 0)
    {
        int guided = GuideManager.Instance.GetSpecifcBuildingTabOnMainUI();
        (_willEntryBuildingTabID, soughtBuilding) = (guided > 0 ? guided - 1 : tab, building);
        Leave(E_WillEntryType.buildingBag);
    }

    void Leave(E_WillEntryType to)
    {
        if (_willEntryType != E_WillEntryType.none) return;
        _willEntryType = to;
        TakeTouches(false);
        Play(OutClip, true);
        if (to == E_WillEntryType.buildingBag) Camera.CameraScale(Zooms.pCityMaxZoom, Zooms.pSeaMainUIEntryTime);
        else if (to == E_WillEntryType.sea) JumpManager.SailOut();
    }

    /// <summary>Another page has opened by itself on the way out, and is closed again.</summary>
    void ComeBack()
    {
        _willEntryType = E_WillEntryType.none;
        Play(OutClip, false);
        JumpManager.GoHome();
    }

    /// <summary>A page that is opened on the way out would lie over the next screen.</summary>
    void TakeTouches(bool takes) => view.MainUIAnimator.Node.GetOrAdd<CanvasGroup>().Interactable = takes;

    static string PageOf(E_WillEntryType to) => to switch
    {
        E_WillEntryType.buildingBag => nameof(MainUIBuildingUI),
        E_WillEntryType.sea => MainCityStage.SeaPage,
        _ => nameof(LCRoadEditUI),
    };

    /// <summary>A building's page has opened over the city.</summary>
    void OnBuildingPage()
    {
        if (UIManager.Instance.GetCurrentFocusPage() == this) return;
        if (activeInHierarchy) Play(OutClip, true);
        else isBehindBuilding = true;
    }

    /// <summary>Its page is closed again. The view may already be on its way to the next building.</summary>
    void ComeBackFromBuilding()
    {
        isBehindBuilding = false;
        if (!Camera.IsZooming()) JumpManager.GoHome();
    }

    void OnAnimationEnd(AnimationDelegate.AnimationType type)
    {
        if (type != AnimationDelegate.AnimationType.MainUISeaReady) return;
        var to = _willEntryType;
        _willEntryType = E_WillEntryType.none;
        UIManager.Instance.ClosePage(ID);
        if (to == E_WillEntryType.none) return;
        UIManager.Instance.OpenPage(PageOf(to), to == E_WillEntryType.buildingBag ? [_willEntryBuildingTabID, soughtBuilding] : []);
    }

    /// <summary>While something is built, only the bar that confirms or cancels it stays.</summary>
    void ShowBuildEditor(bool edits)
    {
        Play("MainUISelectBuildingToBuildingEditor", edits);
        view.BottomArea.Node.Active = edits;
    }

    /// <summary>The whole city is in sight while it celebrates.</summary>
    void ShowCarnival(bool begins)
    {
        const float Higher = 7;
        Camera.SetZoomExceptLimit(begins ? Higher : 0);
        Camera.JumpToPos(LCMgr.Instance.GetMainCityPos(), Zooms.pSeaMainUIEntryTime);
        Play(begins ? "MainUICarnival_in" : "MainUICarnival_out", true);
    }
}
