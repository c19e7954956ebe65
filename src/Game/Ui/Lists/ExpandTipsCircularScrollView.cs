namespace Yunfan.Game;

/// <summary>The list that pages place: its cells can be clicked, it jumps to an entry, and it can come to rest on one after a drag.</summary>
public sealed class ExpandTipsCircularScrollView : UICircularScrollView
{
    const float AbsorbTime = .25f, MostGive = 24;

    // ---- Settings ----

    public bool m_bEnableClick = true;
    /// <summary>Off, every entry keeps a node of its own.</summary>
    public bool OutRangeCheck = true;
    /// <summary>Comes to rest on an entry after a drag.</summary>
    public bool bAbsorb;
    /// <summary>Speed of the release, in pixels a frame, from which the next entry is taken.</summary>
    public float inertiaThreshold = 5;
    /// <summary>Above 0, a drag this far takes the next entry too, though most of that may still be out of sight.</summary>
    public float scrollThreshold;

    readonly HashSet<Node> isAddedListener = [];
    int _lastNum = -1, _index, _beginDragIndex;
    float _beginDragPlace;
    bool _bDraging;

    /// <summary>Given to the last jump. It is called again whenever the list has come to rest on an entry.</summary>
    Action _onJumpBack;

    /// <summary>Hears which entry stands at the view's start.</summary>
    public Action<int> onIndexChange;

    /// <summary>Hears the same whenever the list scrolls without a jump: a page's arrows go on from where the player has dragged it.</summary>
    public Action<int> onScrolled;

    public bool pIsJumping => ScrollRectView.IsLed;
    public int getCurrentIndex => _index;

    public override void Init(Action<Node, int> callBack, Action<Node, int> onClickCallBack = null, Action onClickScrollView = null)
    {
        base.Init(callBack, onClickCallBack, onClickScrollView);
        _lastNum = -1;
    }

    public override void ShowList(int num, bool scrollRectUpdate = true)
    {
        base.ShowList(num, scrollRectUpdate);
        _lastNum = num;
    }

    /// <summary>Another tab's entries, from the first on. <see cref="ShowList"/> stays where it is when there are as many as before.</summary>
    public void ShowTab(int num)
    {
        JumpToTop();
        ShowList(num);
    }

    protected override bool IsOutRange(float slot) => OutRangeCheck && base.IsOutRange(slot);

    // ---- Clicks ----

    protected override Node GetPoolsObj()
    {
        var node = base.GetPoolsObj();
        if (!m_bEnableClick || !isAddedListener.Add(node)) return node;
        var button = node.Get<ButtonScaler>() ?? AddButton(node);
        // A list that comes to rest on entries must hear of the drag itself.
        if (bAbsorb) button.scrollRectList.Add(this);
        else button.baseScrollRect = ScrollRectView;
        // A click that the cell itself has goes first. A row that does nothing keeps still under a finger that scrolls.
        button.onClick2 = _ => OnClickCell(node);
        button.onPointerDownEvent = _ => button.SetCanScale(m_FuncOnClickCallBack != null || button.HasClick);
        return node;
    }

    /// <summary>A wide row gives way by as many pixels as a small one.</summary>
    static ButtonScaler AddButton(Node cell)
    {
        var button = cell.Add<ButtonScaler>();
        float scale = Math.Max(button.pressedScale.X, 1 - MostGive / cell.Box.Width);
        button.pressedScale = new(scale, scale, 1);
        button.HaveTargetScale();
        return button;
    }

    /// <summary>The button tells a click after the frame's end: the cell may have been taken away since.</summary>
    void OnClickCell(Node node)
    {
        int index = IndexOf(node);
        if (!node || index < 0 || index >= m_CellInfos.Length || m_CellInfos[index].obj != node) return;
        m_FuncOnClickCallBack?.Invoke(node, index + 1);
    }

    // ---- Filling the view ----

    /// <summary>
    /// Shows empty places after the data, so that the view is full and the last row is whole. The fill callback sees indexes beyond
    /// the data for them.
    /// </summary>
    public void ShowFullList(int num, float expectHeight = 0)
    {
        if (!Inited) return;
        UpdateSize();
        int rows = expectHeight > 0 ? (int)MathF.Ceiling(expectHeight / StepLength) : GetContentRow();
        int full = Math.Max(num + m_Row - num % m_Row, rows * m_Row);
        if (full == _lastNum) UpdateList();
        else ShowList(full);
    }

    public void SetRow(int row) => (m_Row, _lastNum, m_IsClearList) = (Math.Max(row, 1), -1, true);

    /// <summary>How many rows the view has room for, a part of one included.</summary>
    public int GetContentRow() => (int)MathF.Ceiling(ViewLength / StepLength);
    public int GetExtraRowCount() => (_lastNum - GetContentRow() * m_Row) / m_Row;

    // ---- Where the list stands ----

    /// <summary>The entry at the view's start.</summary>
    public int GetIndex()
    {
        if (m_CellInfos.Length == 0) return 0;
        float start = -content.AnchoredPosition.Along(Axis), half = StepLength / 2;
        for (int i = 0; i < m_CellInfos.Length; i += m_Row)
            if (MathF.Abs(m_CellInfos[i].pos.Along(Axis) - start) <= half) return i;
        return (m_CellInfos[^1].pos.Along(Axis) - start) * Forward < 0 ? m_CellInfos.Length - 1 : 0;
    }

    /// <summary>Brings an entry to the view's start. Answers its node, when it is in sight already.</summary>
    public Node JumpToIndex(int index, float fTime = 0, Action onJumpBack = null)
    {
        _onJumpBack = onJumpBack;
        if (!Inited || index < 0 || index >= m_CellInfos.Length) return null;
        if (m_IsDownToSlide && !m_IsDownToSlideJumpToIndexReverse) index = m_CellInfos.Length - 1 - index;
        float way = MathF.Min(MathF.Abs(m_CellInfos[index].pos.Along(Axis)), MathF.Max(ContentLength - ViewLength, 0));
        Glide(-Forward * way, fTime);
        UpdateCheck();
        return GetCell(index);
    }

    public void JumpToTop() => JumpTo(end: m_IsDownToSlide);
    public void JumpToBottom() => JumpTo(end: !m_IsDownToSlide);

    /// <summary>By the list's own lengths: a page that is just opening may still be folded to a point.</summary>
    void JumpTo(bool end)
    {
        if (Inited) Glide(end ? -Forward * MathF.Max(ContentLength - ViewLength, 0) : 0, 0);
    }

    void Glide(float to, float seconds, bool unscaled = false) =>
        ScrollRectView.Lead(content.AnchoredPosition.With(Axis, to), seconds, seconds > 0 ? _onJumpBack : null, unscaled);

    protected override void ScrollRectListener()
    {
        base.ScrollRectListener();
        if (!_bDraging) SetIndex(GetIndex());
        if (!pIsJumping) onScrolled?.Invoke(GetIndex());
    }

    void SetIndex(int index)
    {
        if (index == _index) return;
        _index = index;
        onIndexChange?.Invoke(index);
    }

    // ---- Drags ----

    public override void OnBeginDrag(PointerEvent e)
    {
        _bDraging = true;
        if (bAbsorb && Inited) (_beginDragIndex, _beginDragPlace) = (GetIndex(), content.AnchoredPosition.Along(Axis));
        m_ScrollViewClickCall?.Invoke();
    }

    public override void OnDrag(PointerEvent e)
    {
        if (bAbsorb) SetIndex(GetIndex());
    }

    public override void OnEndDrag(PointerEvent e)
    {
        _bDraging = false;
        if (!bAbsorb || m_CellInfos.Length == 0) return;
        int index = GetIndex();
        // A quick flick turns to the next entry even when the finger did not get that far. The list's own speed tells a flick:
        // the last movement alone is often none, as the finger lifts a frame after it.
        float step = ScrollRectView.Velocity.Along(Axis) / 60, way = content.AnchoredPosition.Along(Axis) - _beginDragPlace;
        bool isFlick = MathF.Abs(step) > inertiaThreshold, isFar = scrollThreshold > 0 && MathF.Abs(way) > scrollThreshold;
        if (index == _beginDragIndex && (isFlick || isFar)) index -= Math.Sign(isFlick ? step : way) * Forward * m_Row;
        index = Math.Clamp(index, 0, m_CellInfos.Length - 1);
        Glide(-m_CellInfos[index].pos.Along(Axis), AbsorbTime, unscaled: true);
    }
}
