namespace Yunfan.Game;

public class TradePortUINewView : UIViewBase
{
    public ButtonScaler btn_Close, btnRefresh, btnAkeyGetReward, addItemBtn, addRefreshBtn, RefreshIconBtn;
    public ExpandTipsCircularScrollView list;
    public Label ItemValue, RefreshValue, refreshCost;
    public Image ItemIcon, RefreshIcon;
}

/// <summary>The trade port: the voyages that are back, those that wait for a crew, and those at sea.</summary>
public class TradePortUINew : UIPageRelateView<TradePortUINewView>
{
    const float SlideTime = .3f, SlideStagger = .05f, FadeTime = .5f, FadeStagger = .1f;

    /// <summary>The cells that were filled since the list was last shown.</summary>
    readonly List<Node> _itemList = [];
    Sequence _seqListAnim;

    static TradePortModel Model => TradePortModel.Instance;
    static List<TradePortVo> Tasks => Model.GetListVo();

    /// <summary>Costs and limit are the same in all rows. Null without a voyage.</summary>
    static TableTradePortRank Prices => Tasks.FirstOrDefault()?.table;

    protected override void BindView()
    {
        base.BindView();
        CloseBy(view.btn_Close);
        view.btnRefresh.onClick = OnBtnRefreshClick;
        view.btnAkeyGetReward.onClick = OnBtnAkeyGetReward;
        view.addItemBtn.onClick = static () => AccessUI.Open(TradeRules.TradeCoin);
        view.list.Init(Fill);
        // A departure has the same event as a refresh.
        Listen(EventName.EVENT_TRADEPORT_REFRESH, TradePortRefresh);
        Listen(EventName.EVENT_TRADEPORT_UPDATA, ShowTasks);
        Listen(EventName.EVENT_TRADEPORT_QUICKUPDATA, ShowTasks);
        Listen(EventName.EVENT_TRADEPORT_GETREWARDUPDATA, ShowTasks);
        Listen(EventName.EVENT_MONEY_UPDATE, _ => ShowHeader());
        Listen(EventName.EVENT_BAG_ITEM_UPDATE, _ => ShowHeader());
    }

    public override void OnShow(object[] args)
    {
        ShowTasks();
        AddScrollRectPreventSlippery(view.list.ScrollRectView);
        ScrollAddAnimation(_itemList, SlideTime, SlideStagger);
    }

    public override void OnClose()
    {
        _seqListAnim?.Kill();
        Model.DropSelections();
    }

    void ShowTasks()
    {
        Tasks.Sort(SortList);
        _itemList.Clear();
        view.list.ShowList(Tasks.Count);
        view.btnAkeyGetReward.Available = Tasks.Exists(static task => task.IsBack());
        view.btnRefresh.Available = Tasks.Exists(static task => !task.HasSailed);
        ShowHeader();
    }

    static int SortList(TradePortVo one, TradePortVo two) => SortKey(one).CompareTo(SortKey(two));
    static (bool, bool, int, int) SortKey(TradePortVo task) => (!task.IsBack(), task.HasSailed, -task.taskRank, task.taskId);

    void Fill(Node cell, int index)
    {
        cell.Get<TradePortItemNew>().SetData(Tasks[index - 1]);
        _itemList.Add(cell);
    }

    void TradePortRefresh()
    {
        ShowTasks();
        DoAnim();
    }

    void DoAnim()
    {
        _seqListAnim?.Kill();
        _seqListAnim = Tween.Sequence();
        foreach (var (index, cell) in _itemList.Index())
        {
            var group = cell.Get<CanvasGroup>();
            group.Alpha = 0;
            _seqListAnim.Insert(index * FadeStagger, group.FadeTo(1, FadeTime));
        }
    }

    void ShowHeader()
    {
        if (Prices is not { } prices) return;
        view.ItemIcon.Sprite = SpriteManager.GetItem(prices.consumeIcon);
        view.ItemValue.Text = $"{UserDataModel.Instance.TradePortMonry}/{Model.TRADEITEMNUM}";
        view.RefreshIcon.Sprite = SpriteManager.GetItem(prices.taskRefreshId);
        view.RefreshValue.Text = $"{BagConfig.Instance.GetItemNum(prices.taskRefreshId)}";
        view.refreshCost.Text = $"{prices.taskRefreshNum}";
        view.RefreshIconBtn.onClick = () => ItemTipsUIManager.Instance.Show(prices.taskRefreshId);
        view.addRefreshBtn.onClick = () => MarketProxy.Instance.OpenItemBuyData(prices.taskRefreshId, false);
    }

    static void OnBtnRefreshClick()
    {
        if (Prices is not { } prices) return;
        if (BagConfig.Instance.GetItemNum(prices.taskRefreshId) < prices.taskRefreshNum)
        {
            TipsUIManager.Instance.Show($"{BagConfig.Instance.GetConfig(prices.taskRefreshId).name}不足");
            MarketProxy.Instance.OpenItemBuyData(prices.taskRefreshId, false);
        }
        else if (Model.IsHaveHightRankTask()) UIManager.Instance.OpenPage(nameof(TradePortRefeshUI), Tasks[0]);
        else TradePortSystem.Instance.SendRefresh();
    }

    static void OnBtnAkeyGetReward()
    {
        var back = Tasks.FindAll(static task => task.IsBack());
        if (back.Count == 0) TipsUIManager.Instance.Show("没有可领取的任务");
        else TradePortSystem.Instance.SendTradeReward(back.Select(static task => task.taskId));
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.TradePortUINew_return => new(view.btn_Close.Node),
        E_GuideEnum.TradePortUINew_acceptFirstItem when view.list.GetCell(0) is var cell && cell =>
            new(cell.Get<TradePortItemNew>().view.btnInterCept.Node),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}

public class TradePortItemNewView : UIViewBase
{
    public Label itemName, needNum, duration;
    public Image itemBg, needIcon;
    public Node needInfo, isCanRewardObj, isGoingObj;
    public ItemCellRow rewardList;
    public VoyageBar barTaskTime;
    public ButtonScaler btnInterCept, btnGetReward;
}

/// <summary>A voyage in the port's list.</summary>
public sealed class TradePortItemNew : PageWidget<TradePortItemNewView>
{
    TradePortVo _tradePortVo;

    public void SetData(TradePortVo task)
    {
        _tradePortVo = task;
        var row = task.table;
        view.itemName.Text = row.taskName1;
        view.itemBg.Sprite = SpriteManager.GetTradePortBg(row.Id);
        view.needIcon.Sprite = SpriteManager.GetItem(row.consumeIcon);
        view.needNum.Text = $"{row.consumeNum}";
        view.duration.Text = Utils.GetSecondText(row.taskTime * 60, false);
        TradePortRewardItem.ShowAll(view.rewardList, task);
        view.btnInterCept.onClick = () => UIManager.Instance.OpenPage(nameof(TradePortSelectUI), task.taskId);
        view.btnGetReward.onClick = () => TradePortSystem.Instance.SendTradeReward([task.taskId]);
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (_tradePortVo is not { } task) return;
        bool isBack = task.IsBack();
        view.needInfo.Active = view.btnInterCept.Node.Active = !task.HasSailed;
        view.isGoingObj.Active = task.HasSailed && !isBack;
        view.isCanRewardObj.Active = view.btnGetReward.Node.Active = isBack;
        view.barTaskTime.Show(task);
    }
}
