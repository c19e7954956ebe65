namespace Yunfan.Game;

/// <summary>
/// A page that <see cref="UIManager"/> opens on a layer. Pages derive from <see cref="UIPageRelateView{T}"/> and override its slots:
/// <see cref="OnShow"/> on every opening, <see cref="OnShowed"/> when it stands still, <see cref="OnClose"/> at the end.
/// </summary>
public class UIPage : UIItem
{
    /// <summary>The sorting orders that one page owns.</summary>
    public const int Depth_THICKNESS = 30;

    readonly HashSet<ScrollRect> _scrollRectPreventSlipperySet = [], _scrollRectPreventSlipperyCancelSet = [];
    int mStartDepth;

    public UILayer uiLayer;
    public TablePage table;
    public Tween animSeq;
    public object[] mArgs = [];
    public Canvas mCanvas;

    internal bool _bPromptCheckMutexed;
    internal Action<UIPage> OnComplete;

    public string ID => table?.id ?? "";
    public int depth => mCanvas ? mCanvas.SortingOrder : 0;
    public int stackIndex { get; private set; }
    public int maxDepth { get; private set; }
    public virtual float openDuration => .3f;
    public virtual float closeDuration => .3f;
    public virtual float closeFastDuration => .05f;

    /// <summary>The first sorting order of the page.</summary>
    public int startDepth
    {
        get => mStartDepth;
        set
        {
            mStartDepth = value;
            UpdateDepth();
        }
    }

    // ---- Slots ----

    public virtual bool IsCanOpen(object[] args) => true;
    /// <summary>On every opening, also when the page is open already. A new page is not in the list of open pages yet.</summary>
    public virtual void OnShow(object[] args) { }
    /// <summary>The page has finished moving in. It gets what the page was first opened with.</summary>
    public virtual void OnShowed(object[] args) { }
    public virtual void OnClose() { }
    public virtual void PlayPageOutAnimation(object[] args) { }

    // What the tutorial asks the page in focus.
    public virtual int GetInsideLogicalPosition() => 0;
    public virtual int GetInsideLogicalPosition2() => 0;

    /// <summary>
    /// The yes-or-no questions that a guide's step may ask this page. The step's state has two bits for each: whether it is asked, and the
    /// answer that is wanted.
    /// </summary>
    protected virtual Func<bool>[] GuideQuestions => [];

    /// <summary>True when the page answers every question of the state as wanted.</summary>
    public virtual bool GetInsideLogicalState(int state_)
    {
        foreach (var (i, question) in GuideQuestions.Index())
        {
            bool isAsked = (state_ >> 2 * i & 1) != 0, wanted = (state_ >> 2 * i + 1 & 1) != 0;
            if (isAsked && question() != wanted) return false;
        }
        return true;
    }

    /// <summary>The widget that a guide target means; pages answer their own and ask the base for the rest.</summary>
    public virtual GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.MainUINothing ? new(GuideManager.Instance.ui_nothing) : default;

    /// <summary>
    /// For guides that point into a list: the first node at this place that can be seen, if there is one a button that would not refuse; null
    /// for none.
    /// </summary>
    public Node FirstShown(string place) =>
        Engine.Places.FindAll([sceneNode], place).MinBy(static node => node.Get<ButtonScaler>() is { Available: false });

    // ---- Opening ----

    internal void Open(TablePage mTable, UILayer tmpLayer, Action<UIPage> OnComplete, bool bPromptCheckMutexed, object[] args)
    {
        table = mTable;
        uiLayer = tmpLayer;
        this.OnComplete = OnComplete;
        _bPromptCheckMutexed = bPromptCheckMutexed;
        mArgs = args;
        ResourceID = table.ResourceID;
        if (Inited) ShowWith(args);
        else if (IsCanOpen(args)) Show();
    }

    public void Show() => LoadAsset(uiLayer.uiStackTransform, _ => OnComplete(this));

    public override void OnInitAsset(Node node, Node parent)
    {
        node.GetOrAdd<UIBinder>().uiType = UIBinder.UIType.PAGE;
        base.OnInitAsset(node, parent);
    }

    public override void OnInit()
    {
        InitCanvas();
        BindView();
        Inited = true;
        ShowWith(mArgs);
    }

    /// <summary>Another showing ends what the last one began to listen to; it may go by what was shown then.</summary>
    internal void ShowWith(object[] args)
    {
        sinceShown.Clear();
        whyGone = null;
        isShowing = true;
        try { OnShow(args); }
        finally { isShowing = false; }
    }

    protected virtual void BindView() { }

    /// <summary>Lays the page over its whole layer and takes its place in the stack.</summary>
    public virtual void InitCanvas()
    {
        var root = sceneNode;
        root.Box.Stretch();
        root.LocalScale = System.Numerics.Vector3.One;
        root.LocalPosition = new(0, 0, table.PosZ);
        mCanvas = root.Get<Canvas>();
        uiLayer.PushUIPage(this, _bPromptCheckMutexed);
    }

    // ---- Closing ----

    /// <summary>Lets these buttons close the page.</summary>
    protected void CloseBy(params ButtonScaler[] buttons)
    {
        foreach (var button in buttons) button.onClick = () => UIManager.Instance.ClosePage(ID);
    }

    /// <summary>Why what the page asks about is no longer as it says; null while it is. Not set by a page that needs no such watch.</summary>
    Func<string> whyGone;

    /// <summary>
    /// For the yes of a page that asks about something which may change while it is open: somebody's room, a price, the page below. Once
    /// <paramref name="whyGone"/> answers with a reason in place of null, the page closes and shows it, and its yes does nothing.
    /// </summary>
    protected Action Unless(Func<string> whyGone, Action yes)
    {
        this.whyGone = whyGone;
        return () =>
        {
            if (!CloseIfGone()) yes?.Invoke();
        };
    }

    /// <summary>Asked in every frame, and again before the yes: a click is carried out late.</summary>
    internal bool CloseIfGone()
    {
        if (whyGone?.Invoke() is not { } reason) return false;
        if (UIManager.Instance.GetUIPage(ID) == this)
        {
            UIManager.Instance.ClosePage(ID);
            TipsUIManager.Instance.Show(reason);
        }
        return true;
    }

    readonly EventListeners whileOpen = new(), sinceShown = new();
    bool isShowing;
    EventListeners listeners => isShowing ? sinceShown : whileOpen;

    /// <summary>
    /// Hears of an event for as long as the page is open; no longer while it fades out. A page that its row keeps for the next opening
    /// listens in <see cref="OnShow"/>: <see cref="BindView"/> does not run again.
    /// </summary>
    protected void Listen(EventId eventType, Action listener) => listeners.On(eventType, listener);
    protected void Listen<A>(EventId<A> eventType, Action<A> listener) => listeners.On(eventType, listener);
    protected void Listen<A, B>(EventId<A, B> eventType, Action<A, B> listener) => listeners.On(eventType, listener);
    protected void Listen<A, B, C>(EventId<A, B, C> eventType, Action<A, B, C> listener) => listeners.On(eventType, listener);
    protected void Listen<A, B, C, D>(EventId<A, B, C, D> eventType, Action<A, B, C, D> listener) => listeners.On(eventType, listener);

    internal void StopListening()
    {
        whileOpen.Clear();
        sinceShown.Clear();
    }

    /// <summary>The end of the page. A page that is still open leaves the manager's books first.</summary>
    public virtual void Close()
    {
        UIManager.Instance.Forget(this);
        animSeq?.Kill();
        animSeq = null;
        StopListening();
        if (UIManager.Instance.TrySaveUIPageToCache(this)) return;
        OnClose();
        Discard();
    }

    /// <summary>Also the end of a page that failed while it opened, and may have begun to listen.</summary>
    internal void Discard()
    {
        StopListening();
        // It stays until the end of the frame. If what covered it has gone just now, it would begin its first one.
        SetActive(false);
        sceneNode?.Destroy();
    }

    // ---- Below another page ----

    /// <summary>Hides the page while another one covers it, and shows it again as it was left: its clips go on where they were.</summary>
    internal void SetCovered(bool covered) => Animator.Hold(() => SetActive(!covered));

    const float RecedeTime = .15f;

    CanvasGroup recess;
    Tween recessFade;

    /// <summary>A guide dims the screen too, but to point at the pop-up below it: its layer does not count.</summary>
    internal bool IsDimmingPopUp => table.pileType != 1 && uiLayer.index > 0 && uiBinder.uianim_bgMask is { Running: true };

    public bool Receded { get; private set; }

    internal void Recede(bool receded)
    {
        if (receded == Receded) return;
        Receded = receded;
        if (!recess) recess = sceneNode.Add<CanvasGroup>();
        recessFade?.Kill();
        recessFade = recess.FadeTo(receded ? 0 : 1, RecedeTime).SetUnscaled();
    }

    // ---- Depth ----

    public void SetStackIndex(int index)
    {
        stackIndex = index;
        mStartDepth = uiLayer.StartPanelDepth + index * Depth_THICKNESS;
        UpdateDepth();
        OnDepthChange();
    }

    /// <summary>Packs the orders of all parts from the page's first one on. What was equal stays equal.</summary>
    public override void UpdateDepth()
    {
        if (!uiBinder) return;
        foreach (var parent in uiBinder.pZOEffectParentCtrlList) parent.SetBasicDepth(mStartDepth);
        if (uiBinder.orderList is not { } orders) return;
        int rank = -1, previous = 0;
        foreach (var order in orders)
        {
            if (!order) continue;
            int own = order.sortingOrder;
            if (rank < 0 || own != previous) rank++;
            previous = own;
            order.sortingOrder = mStartDepth + rank;
        }
        maxDepth = mStartDepth + orders.Count;
    }

    // ---- Lists while the page moves in ----

    /// <summary>Puts a list back to its start and holds it there until the page stands still.</summary>
    public void AddScrollRectPreventSlippery(ScrollRect scroll)
    {
        if (!scroll || scroll.Content is null) return;
        _scrollRectPreventSlipperySet.Add(scroll);
        var place = scroll.Content.AnchoredPosition;
        scroll.Content.AnchoredPosition = new(scroll.Horizontal ? 0 : place.X, scroll.Vertical ? 0 : place.Y);
        scroll.Enabled = false;
        scroll.Get<UICircularScrollView>()?.UpdateCheck();
    }

    public void AddScrollRectPreventSlippery(Node node) => AddScrollRectPreventSlippery(node?.Get<ScrollRect>());

    /// <summary>This list stays switched off.</summary>
    public void CancelScrollRectPreventSlipperyReback(ScrollRect scroll) => _scrollRectPreventSlipperyCancelSet.Add(scroll);

    public void ScrollRectPreventSlipperyDone()
    {
        foreach (var scroll in _scrollRectPreventSlipperySet)
            if (scroll && !_scrollRectPreventSlipperyCancelSet.Contains(scroll)) scroll.Enabled = true;
        _scrollRectPreventSlipperySet.Clear();
        _scrollRectPreventSlipperyCancelSet.Clear();
    }

    /// <summary>Slides in the cells that a list shows now.</summary>
    public void SlideIn(UICircularScrollView list) =>
        ScrollAddAnimation([.. Enumerable.Range(0, list.GetCount()).Select(list.GetCell).Where(static cell => cell)], .2f, .06f);

    /// <summary>Slides cells in from the left, one after another. A list that is swiped meanwhile may give a cell another row.</summary>
    public void ScrollAddAnimation(IReadOnlyList<Node> Cells, float Animtimer, float durtimer)
    {
        if (Cells is not { Count: > 0 }) return;
        foreach (var cell in Cells)
        {
            cell.KillTweens();
            cell.Box.AnchoredPosition -= new System.Numerics.Vector2(cell.Box.Width, 0);
        }
        for (int i = 0; i < Cells.Count; i++)
        {
            var box = Cells[i].Box;
            Tween.Sequence().Wait(i * durtimer).Append(box.SlideToX(box.AnchoredPosition.X + box.Width, Animtimer)).SetOwner(Cells[i]);
        }
    }
}
