namespace Yunfan.Game;

public class SendMsgView : UIViewBase
{
    public Node imgBg, objExpand, objItemPanel;
    public CanvasGroup successCanvasGroup;
    public TextInput inputCode, inputItemSearch;
    public Label textSuccess, textBack;
    public ExpandTipsCircularScrollView listGMTips;
    public ListDropDownHelper dropDownMainType, dropDownSubType;
    public ButtonScaler btnSend, btnSendTenTimes, btnClear, btnBack, btnGetAll, btnSearchClear, btnFishLucky, btnBigFishLucky, btnFishPoint;
    public Toggle toggleDebug;
}

/// <summary>The testers' command line, over a list that shows the catalogue, the items or the history.</summary>
public sealed partial class SendMsg : GMToolPanelBase
{
    public enum PageState { Normal, Item, History, Close }

    const float ListHeight = 750, ItemListHeight = 680;

    /// <summary>A line of the list, whatever it shows.</summary>
    sealed record Row(string Key, string Value, Action Click);

    readonly Stack<GMTipVo> gmCurSelectPathList = [];
    GMTipVo gmTree;
    List<Row> rows = [];
    PageState pageState;
    Tween seq;

    SendMsgView view => field ??= Node.View<SendMsgView>();
    static GMTools Tools => GMTools.Instance;

    protected override void OnCreated()
    {
        gmTree = GMCatalogue.Build();
        view.inputCode.Text = GMHistory.Last;
        view.inputCode.EndEdit = _ =>
        {
            if (Keys.Down(Key.Enter)) OnSendClick();
        };
        view.btnSend.onClick = OnSendClick;
        view.btnSendTenTimes.onClick = GMTools.InGameOnly(OnSendTenTimesClick);
        view.btnClear.onClick = () => view.inputCode.Text = "";
        view.btnBack.onClick = OnBackClick;
        view.toggleDebug.Show(Tools.pGMDebug);
        view.toggleDebug.ValueChanged = static on => Tools.pGMDebug = on;
        listeners.On(EventName.EVENT_GM_DEBUG_UPDATE, () => view.toggleDebug.Show(Tools.pGMDebug));
        view.listGMTips.Init((cell, n) => cell.Get<TipKeyValueHelper>().SetData(rows[n - 1].Key, rows[n - 1].Value), (_, n) => rows[n - 1].Click());
        InitItemData();
        InitLuckyButtons();
    }

    protected override void OnFirstFrame() => ChangeState(PageState.Normal);

    public override bool SetPanelShow(bool bShow)
    {
        if (!base.SetPanelShow(bShow)) return false;
        if (bShow) RevealBigLuck(false);
        else Tools.Commands.StopAccountSearch();
        return true;
    }

    // ---- Sending ----

    void OnSendClick()
    {
        var command = view.inputCode.Text;
        GMHistory.Add(command);
        if (pageState == PageState.History) ChangeState(pageState);
        if (Tools.FullCmd(command, bSilence: false) is not { IsDone: true, Text: var printed }) return;
        PlaySuccessEffect(printed == "" ? "执行成功" : printed.Contains('\n') ? "已输出到日志" : printed);
    }

    /// <summary>Always to the server, and past the history.</summary>
    void OnSendTenTimesClick()
    {
        for (int i = 0; i < 10; i++) GMTools.SendGMString(view.inputCode.Text);
    }

    public void PlaySuccessEffect(string text)
    {
        var banner = view.successCanvasGroup;
        seq?.Kill();
        (view.textSuccess.Text, banner.Alpha, banner.Node.Active) = (text, 0, true);
        seq = Tween.Sequence().Append(banner.FadeTo(1, .5f)).Wait(1).Append(banner.FadeTo(0, .2f))
            .Then(() => banner.Node.Active = false).SetUnscaled();
    }

    // ---- The list ----

    public void ChangeState(PageState state)
    {
        pageState = state;
        view.imgBg.Active = view.objExpand.Active = state != PageState.Close;
        view.textBack.Text = state == PageState.Close ? "显 示" : state == PageState.Normal && gmCurSelectPathList.Count == 0 ? "隐 藏" : "返 回";
        if (state == PageState.Close) return;
        view.objItemPanel.Active = state == PageState.Item;
        rows = [.. state switch { PageState.Item => ItemRows(), PageState.History => HistoryRows(), _ => TreeRows() }];
        view.listGMTips.Box.Height = state == PageState.Item ? ItemListHeight : ListHeight;
        view.listGMTips.UpdateSize();
        view.listGMTips.ShowList(rows.Count);
        view.listGMTips.JumpToTop();
    }

    void OnBackClick()
    {
        bool hides = pageState == PageState.Normal && !gmCurSelectPathList.TryPop(out _);
        ChangeState(hides ? PageState.Close : PageState.Normal);
    }

    IEnumerable<Row> HistoryRows() => GMHistory.Lines().Select((line, i) => new Row($"{i + 1}", line, () => view.inputCode.Text = line));

    /// <summary>The root's first command stands above the folders, and leads to the items.</summary>
    IEnumerable<Row> TreeRows()
    {
        if (gmCurSelectPathList.TryPeek(out var folder)) return [new("<-", folder.desc, OnBackClick), .. folder.pChildren.Select(RowOf)];
        var addItem = gmTree.pChildren.Find(static entry => entry.pChildren == null);
        var items = RowOf(addItem) with { Click = () => ChangeState(PageState.Item) };
        return [items, .. gmTree.pChildren.Except([addItem]).Select(RowOf), new("历史记录", "", () => ChangeState(PageState.History))];
    }

    Row RowOf(GMTipVo entry) => new(entry.title, entry.desc, () =>
    {
        if (entry.pChildren == null) Choose(entry);
        else
        {
            gmCurSelectPathList.Push(entry);
            ChangeState(PageState.Normal);
        }
    });

    void Choose(GMTipVo command)
    {
        view.inputCode.Text = command.code;
        if (command.pGmTips != "") ZOLogger.Log(E_ZOLogType.gm, command.pGmTips);
        if (command.pClickTrigger) OnSendClick();
    }
}
