namespace Yunfan.Game;

/// <summary>Lays a page's test panel over it while it is open and has the focus. The pages themselves know nothing of their panels.</summary>
public sealed class TestPanelHost : PageWidget
{
    static readonly Dictionary<string, string> templates = new()
    {
        [nameof(MainUI)] = nameof(MainUITestPanel),
        [nameof(SeaMainUI)] = nameof(SeaTestPanel),
        [nameof(MatchThreeUI)] = nameof(MTTestPanel),
        [nameof(PvpRankUI)] = nameof(PvpRankTestPanel),
        [nameof(NWorldMainUI)] = nameof(NWTestPanel),
        [nameof(SeaChapterMainUI)] = nameof(SCTestPanel),
    };

    readonly Dictionary<string, Node> panels = [];

    protected override void OnCreated() => listeners.On(EventName.EVENT_UIPAGE_FOCUS_CHANGE, Refresh).On(EventName.EVENT_UIPAGE_CLOSEUI_DONE, Remove);

    void Refresh()
    {
        var focus = UIManager.Instance.GetCurrentFocusPageName();
        if (templates.TryGetValue(focus, out var template) && !panels.ContainsKey(focus))
            (panels[focus] = AssetSystem.Layouts.Build(template)).SetParent(Node);
        foreach (var (page, panel) in panels) panel.Active = page == focus;
    }

    void Remove(string page)
    {
        if (panels.Remove(page, out var panel)) panel.Destroy();
    }
}

public class TestPanelView : UIViewBase
{
    public Toggle toggleTestPanel;
    public Node objPanel;
}

/// <summary>A switch that shows in debug mode, and the body that it opens.</summary>
public abstract class GMBasicTestPanel<TView> : PageWidget<TView> where TView : TestPanelView, new()
{
    public bool IsOn => view.toggleTestPanel.IsOn;

    protected abstract void OnSetupImpl();
    protected virtual void OnToggleTestPanelImpl(bool bEnable) { }

    protected override void OnFirstFrame()
    {
        OnSetupImpl();
        view.toggleTestPanel.ValueChanged = SetToggle;
        listeners.On(EventName.EVENT_GM_DEBUG_UPDATE, OnGMDebugUpdate);
        OnGMDebugUpdate();
    }

    public void SetToggle(bool on)
    {
        view.toggleTestPanel.Show(on);
        view.objPanel.Active = on;
        OnToggleTestPanelImpl(on);
    }

    void OnGMDebugUpdate()
    {
        view.toggleTestPanel.Node.Active = GMTools.Instance.pGMDebug;
        SetToggle(IsOn && GMTools.Instance.pGMDebug);
    }
}
