namespace Yunfan.Game;

public enum E_GMPanelType { hide = -1, sendMsg, argDebug, taskJumpGuide, COUNT }

/// <summary>One of the panels between which the overlay's row of buttons switches. Its node needs a <see cref="UIBinder"/>.</summary>
public abstract class GMToolPanelBase : PageWidget
{
    public bool IsPanelShow => Node.Active;

    /// <summary>False when it is so already.</summary>
    public virtual bool SetPanelShow(bool bShow)
    {
        if (bShow == IsPanelShow) return false;
        Node.Active = bShow;
        return true;
    }
}

/// <summary>All that testers see over the game. It lies above pages and guides, and below the passing signs, which tell of refusals.</summary>
public sealed class GMOverlay : Component
{
    public const int SortingOrder = 3280;

    /// <summary>In the order of <see cref="E_GMPanelType"/>.</summary>
    public GMToolPanelBase[] _gmPanelList = [];
    public Node _objGMSwitchButtonList;
    public ButtonScaler btnPrev, btnNext, btnClose, btnLog;
    public GMGeneralPanel floatPanel;

    /// <summary>Where floating numbers begin in their test.</summary>
    public Node tsfMiscMark;

    public E_GMPanelType _curGMPanel { get; private set; } = E_GMPanelType.hide;

    public static GMOverlay Create()
    {
        var root = AssetSystem.Layouts.Build(nameof(GMOverlay));
        foreach (var canvas in root.GetAllInChildren<Canvas>(inactive: true)) canvas.SortingOrder += SortingOrder;
        root.SortAt(SortingOrder);
        root.SetParent(UIManager.Instance.mUIRoot);
        return root.Get<GMOverlay>();
    }

    protected override void OnCreated()
    {
        btnPrev.onClick = () => ChangeGMPanel(_curGMPanel - 1);
        btnNext.onClick = () => ChangeGMPanel(_curGMPanel + 1);
        btnClose.onClick = () => ChangeGMPanel(E_GMPanelType.hide);
        btnLog.onClick = () =>
        {
            ChangeGMPanel(E_GMPanelType.hide);
            LogManager.ShowPanel();
        };
    }

    /// <summary>Anything beyond the first or the last panel hides all.</summary>
    public void ChangeGMPanel(E_GMPanelType panelType)
    {
        if (panelType == _curGMPanel) return;
        _gmPanelList.ElementAtOrDefault((int)_curGMPanel)?.SetPanelShow(false);
        var panel = _gmPanelList.ElementAtOrDefault((int)panelType);
        (_curGMPanel, _objGMSwitchButtonList.Active) = panel ? (panelType, true) : (E_GMPanelType.hide, false);
        panel?.SetPanelShow(true);
    }
}
