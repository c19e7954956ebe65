namespace Yunfan.Game;

/// <summary>Chains the panels that a result has, starts the first, and shares the sheet of paper out among those that stand on it.</summary>
public sealed class MTRetUIMainCtrl : Component
{
    /// <summary>All panels in the order of playing; those that close the page; those on the paper from top to bottom.</summary>
    public MTRetUIBasicCtrl[] _allCtrlList = [], _endCtrlList = [], _listCtrllist = [];
    /// <summary>After so many seconds the buttons come, whatever holds the chain up.</summary>
    public float _maxTime = 10;
    /// <summary>The room that the panels may take, and the paper below them, which is as high as they turn out.</summary>
    public Node _tsfListParent, _tsfPaper;
    public float _paperMargin;

    Tween _completeCheckTimer;

    /// <summary>False when the result has nothing to show.</summary>
    public bool Init(MatchThreeResultUIParam result)
    {
        if (result == null || result.pRetType == E_MTResultType.none) return false;
        MTRetUIBasicCtrl first = null;
        for (int i = _allCtrlList.Length - 1; i >= 0; i--)
        {
            var panel = _allCtrlList[i];
            panel.InitData(result, MTFightTypeConfig.Instance.IsPanelEnable(result, panel._panelType), first);
            if (panel.pEnable) first = panel;
        }
        if (!first) return false;
        AdjustSize();
        first.PlayBegin();
        _completeCheckTimer?.Kill();
        _completeCheckTimer = Tween.Call(_maxTime, StartClosingPanels, unscaled: true).SetOwner(this);
        return true;
    }

    public void DeInit()
    {
        _completeCheckTimer?.Kill();
        foreach (var panel in _allCtrlList) panel.DeInit();
    }

    void StartClosingPanels()
    {
        foreach (var panel in _endCtrlList) panel.PlayBegin();
    }

    /// <summary>Panels that can grow get the room that is left, in proportion to how much they can grow.</summary>
    void AdjustSize()
    {
        var panels = Array.FindAll(_listCtrllist, static panel => panel.pEnable);
        float left = _tsfListParent.Box.Height - panels.Sum(static panel => panel.GetMinSize().Y);
        float spare = panels.Sum(static panel => panel.GetMaxSize().Y - panel.GetMinSize().Y);
        float growth = spare > 0 ? Math.Clamp(left / spare, 0, 1) : 0;
        float top = 0;
        foreach (var panel in panels)
        {
            var least = panel.GetMinSize();
            panel.Box.Size = least with { Y = float.Lerp(least.Y, panel.GetMaxSize().Y, growth) };
            panel.Box.AnchoredPosition = new(0, -top);
            top += panel.Box.Height;
        }
        _tsfPaper.Box.Height = top + 2 * _paperMargin;
        _tsfPaper.Get<Image>().Enabled = panels.Length > 0;
    }
}
