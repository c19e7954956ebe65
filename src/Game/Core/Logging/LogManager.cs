namespace Yunfan.Game;

public class LogManagerView : UIViewBase
{
    public ButtonScaler btnReturn, btnFilter, btnClear, btnMenu, btnRefresh, btnLogTypeNormal, btnLogTypeWarning, btnLogTypeError;
    public ButtonScaler btnGM, btnArgDebug, btnGuideSwitch, btnVerboseSettingSwitch, btnProtocolRecorderEntry;
    public ButtonScaler btnLogPanelSwitch, btnProtocolRecorderReturnLog, btnClearAndCloseVerboseAllData, btnDetailJump;
    public Node objLogTypeCheckNormal, objLogTypeCheckWarning, objLogTypeCheckError, objPanelMenu, objDetail;
    public Node objLogPanel, objVerboseLogPanel, objProtocolRecorder;
    public Label textNormalLogCount, textWarningLogCount, textErrorLogCount, textGuideSwitch;
    public TextInput inputFilter;
    public ExpandTipsCircularScrollView list, detailList;
}

public class LogPanelListItem : UIViewBase
{
    public Label text;
    public Node objSelect;
}

/// <summary>The log panel. Builds for testers open it with the back-quote key or three fingers.</summary>
public class LogManager : UIPageRelateView<LogManagerView>
{
    const string ErrorColor = "FF0000", WarningColor = "FFFB00";
    static string PageId => nameof(LogManager);

    readonly List<LogDataVo> _showDataList = [];
    readonly HashSet<LogLevel> hidden = [];
    LogDataVo selected;

    /// <summary>Once a frame.</summary>
    public static void ReceiveInput()
    {
        if (!GMTools.IsOn) return;
        bool open = UIManager.Instance.isOpenPage(PageId);
        if (Keys.Down(Key.BackQuote) && open) UIManager.Instance.ClosePage(PageId);
        else if (!open && (Keys.Down(Key.BackQuote) || HasThreeFingers())) ShowPanel();
    }

    /// <summary>Both buttons of the mouse count as three, too, but they move the map while a tool is held.</summary>
    static bool HasThreeFingers() =>
        Pointer.TouchCount >= 3 && Enumerable.Range(0, 3).All(static i => Pointer.TouchAt(i).Finger != Pointer.SecondButton);

    public static void ShowPanel() => UIManager.Instance.OpenPage(PageId);

    public override void OnShow(object[] args)
    {
        CloseBy(view.btnReturn);
        view.btnFilter.onClick = RefreshList;
        view.btnRefresh.onClick = RefreshList;
        view.btnClear.onClick = () =>
        {
            if (view.inputFilter.Text == "") return;
            view.inputFilter.Text = "";
            RefreshList();
        };
        view.btnLogTypeNormal.onClick = () => Toggle(LogLevel.Log);
        view.btnLogTypeWarning.onClick = () => Toggle(LogLevel.Warning);
        view.btnLogTypeError.onClick = () => Toggle(LogLevel.Error);
        view.btnMenu.onClick = () => view.objPanelMenu.Active = !view.objPanelMenu.Active;
        view.list.Init(FillRecord, (_, number) => Select(_showDataList[number - 1]));
        view.detailList.Init(FillDetail);
        view.btnDetailJump.onClick = () => view.list.JumpToIndex(_showDataList.IndexOf(selected));
        BindMenu();
        ChangePage(view.objLogPanel);
        selected = null;
        RefreshList();
        GMTools.Instance.Overlay?.floatPanel.ShowGMFloatPanel();
    }

    void BindMenu()
    {
        // The panel also tells why a start has failed, so it reads no settings itself.
        bool hasTools = GMTools.Instance.Overlay != null;
        view.btnGM.Node.Active = view.btnArgDebug.Node.Active = view.btnGuideSwitch.Node.Active = hasTools;
        view.btnGM.onClick = () => OpenTool(GMTools.Instance.ToggleGMPanel);
        view.btnArgDebug.onClick = () => OpenTool(GMTools.Instance.ShowArgDebugPanel);
        if (hasTools) view.textGuideSwitch.Text = GMToolTaskJumpGuide.GuideSwitchText;
        view.btnGuideSwitch.onClick = () =>
        {
            GMToolTaskJumpGuide.BanRunningGuide();
            view.textGuideSwitch.Text = GMToolTaskJumpGuide.GuideSwitchText;
        };
        view.btnVerboseSettingSwitch.onClick = () => ChangePage(view.objVerboseLogPanel);
        view.btnProtocolRecorderEntry.onClick = () => ChangePage(view.objProtocolRecorder);
        view.btnLogPanelSwitch.onClick = view.btnProtocolRecorderReturnLog.onClick = () => ChangePage(view.objLogPanel);
        view.btnClearAndCloseVerboseAllData.onClick = GMVerboseLog.ClearAndCloseAllVerboseSaveData;
    }

    void ChangePage(Node page)
    {
        view.objPanelMenu.Active = false;
        foreach (var other in (Node[])[view.objLogPanel, view.objVerboseLogPanel, view.objProtocolRecorder]) other.Active = other == page;
    }

    void OpenTool(Action open)
    {
        UIManager.Instance.ClosePage(ID);
        open();
    }

    void Toggle(LogLevel kind)
    {
        if (!hidden.Remove(kind)) hidden.Add(kind);
        RefreshList();
    }

    // The panel knows three kinds: exceptions and failed checks are errors, too.
    static LogLevel KindOf(LogDataVo record) => record.pType is LogLevel.Log or LogLevel.Warning ? record.pType : LogLevel.Error;

    void RefreshList()
    {
        var filter = view.inputFilter.Text;
        _showDataList.Clear();
        foreach (var record in LogModel.Instance.GetAllLogList())
            if (!hidden.Contains(KindOf(record)) && record.pMessage.Contains(filter, StringComparison.OrdinalIgnoreCase)) _showDataList.Add(record);

        view.objPanelMenu.Active = false;
        view.objLogTypeCheckNormal.Active = !hidden.Contains(LogLevel.Log);
        view.objLogTypeCheckWarning.Active = !hidden.Contains(LogLevel.Warning);
        view.objLogTypeCheckError.Active = !hidden.Contains(LogLevel.Error);
        view.textNormalLogCount.Text = Count(LogLevel.Log);
        view.textWarningLogCount.Text = Count(LogLevel.Warning);
        view.textErrorLogCount.Text = Count(LogLevel.Error, LogLevel.Assert, LogLevel.Exception);

        view.list.ShowList(_showDataList.Count);
        int index = _showDataList.IndexOf(selected);
        if (index >= 0) view.list.JumpToIndex(index);
        else view.list.JumpToBottom();
        ShowDetail(index >= 0 ? selected : null);
    }

    static string Count(params LogLevel[] levels) => levels.Sum(LogModel.Instance.GetLogCountByLogType).ToString();

    void FillRecord(Node cell, int number)
    {
        var record = _showDataList[number - 1];
        var cellView = cell.View<LogPanelListItem>();
        var summary = KindOf(record) switch
        {
            LogLevel.Error => $"<color=#{ErrorColor}>{record.GetMessageSummary()}</color>",
            LogLevel.Warning => $"<color=#{WarningColor}>{record.GetMessageSummary()}</color>",
            _ => record.GetMessageSummary(),
        };
        cellView.text.Text = record.pCount > 1 ? $"({record.pCount}) {summary}" : summary;
        cellView.objSelect.Active = record == selected;
    }

    /// <summary>Opens the record's details; a second click closes them.</summary>
    void Select(LogDataVo record) => ShowDetail(record == selected ? null : record);

    void ShowDetail(LogDataVo record)
    {
        selected = record;
        view.list.UpdateList();
        view.objDetail.Active = record != null;
        view.detailList.ShowList(record?.GetSliceMessageList().Count ?? 0);
        view.detailList.OnCellSizeUpdate();
        view.detailList.JumpToTop();
    }

    void FillDetail(Node cell, int number)
    {
        var text = cell.View<LogPanelListItem>().text;
        text.Text = selected.GetSliceMessageList()[number - 1];
        cell.Box.Height = text.PreferredHeight;
    }
}
