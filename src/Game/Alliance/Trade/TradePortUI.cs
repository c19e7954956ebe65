using System.Numerics;

namespace Yunfan.Game;

public class TradePortUIView : UIViewBase
{
    public ButtonScaler btn_Close, btnRefresh, consumeTypeBtn;
    public Label Lv, LvExp, tradeItemNum, consumeNum;
    public ProgressBar barLevel;
    public Node ScrollList;
    public TradePortSelectPanel selectPanel;
}

/// <summary>The older page of the trade port: each voyage unfolds in the list, and its crew is picked in a sheet. Only testers open it.</summary>
public class TradePortUI : UIPageRelateView<TradePortUIView>
{
    const int NothingToDo = 200, CrewMissing = 201, ReadyToSail = 202;
    const float SlideTime = .7f, ListMargin = 20;

    List<TradePortVo> tasks = [];
    TradePortVo unfolded;

    static TradePortModel Model => TradePortModel.Instance;
    TradePortItem FirstItem => tasks.Count > 0 ? view.ScrollList.Children[0].Get<TradePortItem>() : null;

    protected override void BindView()
    {
        base.BindView();
        CloseBy(view.btn_Close);
        view.btnRefresh.onClick = () => UIManager.Instance.OpenPage(nameof(TradePortRefeshUI), tasks.FirstOrDefault());
        view.consumeTypeBtn.onClick = static () => AccessUI.Open(TradeRules.TradeCoin);
        Listen(EventName.EVENT_TRADEPORT_REFRESH, () => Unfold(null));
        Listen(EventName.EVENT_TRADEPORT_UPDATA, ShowTasks);
        Listen(EventName.EVENT_TRADEPORT_QUICKUPDATA, ShowTasks);
        Listen(EventName.EVENT_TRADEPORT_GETREWARDUPDATA, ShowTasks);
        Listen(EventName.EVENT_SEACHER_POWER, ShowTasks);
    }

    public override void OnShow(object[] args) => ShowTasks();
    public override void OnClose() => Model.DropSelections();

    void ShowTasks()
    {
        tasks = [.. Model.GetListVo().OrderBy(static task => task.taskRank)];
        view.ScrollList.ShowCopies<TradePortItem>(tasks.Count, (cell, index) => cell.SetData(tasks[index], tasks[index] == unfolded, this));
        view.Lv.Text = $"Lv.{Model.level}";
        view.LvExp.Text = $"{Model.curLevelExp}/{Model.tableTradePortLevel.exp}";
        view.barLevel.SetPercentage((float)Model.curLevelExp / Model.tableTradePortLevel.exp);
        view.tradeItemNum.Text = $"{UserDataModel.Instance.TradePortMonry}/{Model.TRADEITEMNUM}";
        if (tasks is [var first, ..]) view.consumeNum.Text = $"x{first.table.taskRefreshNum}";
    }

    /// <summary>One voyage at most is unfolded; null folds all.</summary>
    public void Unfold(TradePortVo task)
    {
        Model.DropSelections();
        unfolded = task;
        view.selectPanel.Node.Active = false;
        ShowTasks();
        ScrollToUnfolded(ListMargin);
    }

    /// <param name="covered">How much of the panel's foot the list must keep clear of.</param>
    void ScrollToUnfolded(float covered)
    {
        var list = view.ScrollList.Parent.Get<ScrollRect>();
        list.Box.OffsetMin = list.Box.OffsetMin with { Y = covered };
        if (unfolded == null) return;
        float step = TradePortItem.FoldedHeight + view.ScrollList.Get<Flow>().Gap;
        float length = (tasks.Count - 1) * step + TradePortItem.UnfoldedHeight;
        float top = Math.Min(tasks.IndexOf(unfolded) * step, Math.Max(0, length - list.Box.Height));
        list.Lead(list.Content.AnchoredPosition with { Y = top }, TradePortItem.UnfoldTime);
    }

    public void PickCrew(TradePortVo task)
    {
        var sheet = view.selectPanel;
        if (sheet.Node.Active) return;
        sheet.Node.Active = true;
        sheet.Open(task);
        sheet.Box.AnchoredPosition = new(0, -sheet.Box.Height);
        sheet.Box.SlideTo(Vector2.Zero, SlideTime, Ease.OutBack);
        ScrollToUnfolded(sheet.Box.Height - ListMargin);
    }

    public override int GetInsideLogicalPosition() => tasks.FirstOrDefault()?.e_TaskStage switch
    {
        E_TaskStage.AKeyFight => CrewMissing,
        E_TaskStage.StarGotoSail => ReadyToSail,
        _ => NothingToDo,
    };

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum)
    {
        if (guideEnum == E_GuideEnum.NworldTrade_CloseBtn) return new(view.btn_Close.Node);
        if (guideEnum is < E_GuideEnum.NworldTrade_FirstItem or > E_GuideEnum.NworldTrade_StarFight) return base.GetGuideTargetByGuideName(guideEnum);
        if (FirstItem is { } first) return new(guideEnum == E_GuideEnum.NworldTrade_FirstItem ? first.Node : first.view.btnAction.Node);
        ZOLogger.LogError(E_ZOLogType.TradePort, "贸易港第一个任务找不到！！！");
        return default;
    }
}

public class TradePortItemView : UIViewBase
{
    public ButtonScaler btnFold, btnCrew, btnAction;
    public Label taskName, taskDesc, taskTime, price, action;
    public Image priceIcon;
    public VoyageBar barTaskTime;
    public VoyageCrew crew;
    public ItemCellRow rewardList;
}

/// <summary>A voyage of the older page, with one button that does whatever comes next.</summary>
public sealed class TradePortItem : PageWidget<TradePortItemView>
{
    public const float FoldedHeight = 200, UnfoldedHeight = 470, UnfoldTime = .3f;

    TradePortVo task;

    int QuickPrice => TradeRules.QuickPrice(task.SecondsLeft);

    public void SetData(TradePortVo voyage, bool isUnfolded, TradePortUI page)
    {
        task = voyage;
        (view.taskName.Text, view.taskDesc.Text) = (task.table.taskName, task.table.taskDesc);
        view.taskTime.Text = task.HasSailed ? "" : $"任务时长：{task.table.taskTime / 60}小时";
        TradePortRewardItem.ShowAll(view.rewardList, task);
        view.crew.Node.Active = isUnfolded;
        view.crew.Show(task);
        Box.SizeTo(new(Box.SizeDelta.X, isUnfolded ? UnfoldedHeight : FoldedHeight), UnfoldTime, Ease.OutBack);
        view.btnFold.onClick = () => page.Unfold(isUnfolded ? null : task);
        view.btnCrew.onClick = () => page.PickCrew(task);
        view.btnAction.onClick = () =>
        {
            if (!isUnfolded && !task.HasSailed) page.Unfold(task);
            Act();
        };
    }

    protected override void OnFrame()
    {
        if (task == null) return;
        view.barTaskTime.Show(task);
        var (item, price) = task.HasSailed ? (task.table.quickIcon, QuickPrice) : (task.table.consumeIcon, task.table.consumeNum);
        view.priceIcon.Node.Active = view.price.Node.Active = !task.IsBack();
        view.priceIcon.Sprite = SpriteManager.GetItem(item);
        view.price.Text = $"<color={(BagConfig.Instance.GetItemNum(item) >= price ? "gain" : "loss")}>{price}</color>";
        view.btnAction.Get<Image>().Sprite = SpriteManager.GetCommonSprite(task.HasSailed ? "btn_small_leaf" : "btn_small_sky");
        view.action.Text = task.e_TaskStage switch
        {
            E_TaskStage.StarGotoSail => "开始派遣",
            E_TaskStage.AKeyComplete => "立即完成",
            E_TaskStage.GetReward => "领取奖励",
            _ => "一键上阵",
        };
    }

    void Act()
    {
        if (task.IsBack()) TradePortSystem.Instance.SendTradeReward([task.taskId]);
        else if (task.e_TaskStage == E_TaskStage.StarGotoSail) task.IsCanGoToSail(showTips: true, bSendProtoc: true);
        else if (!task.HasSailed) task.SetAKeyFight();
        else if (OwnedPrice.CanPayOrShowSource((task.table.quickIcon, QuickPrice)))
            UIManager.Instance.OpenPage(nameof(TradePortQuickUI), task, QuickPrice);
    }
}
