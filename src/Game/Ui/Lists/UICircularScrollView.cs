using System.Globalization;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// A list or grid of equal cells. Only the entries in sight own a node; nodes that leave the view are handed to entries that come
/// into it. Pages call <see cref="Init"/> once and <see cref="ShowList(int, bool)"/> whenever their data changes. The fill and click
/// callbacks count entries from 1, everything else counts from 0.
/// </summary>
public class UICircularScrollView : Component, IBeginDrag, IDrag, IEndDrag, IPointerClick
{
    public enum e_Direction { Horizontal = 0, Vertical = 1 }

    /// <summary>Where an entry stands in the content, and the node that shows it, if any.</summary>
    protected struct CellInfo
    {
        public Vector2 pos;
        public Node obj;
    }

    const float ArrowOverflow = 10;

    // ---- Settings ----

    /// <summary>Shown while there is more before or after what is in sight.</summary>
    public Node m_PointingFirstArrow, m_PointingEndArrow;
    public e_Direction m_Direction;
    /// <summary>The content grows from the lower right corner, as in a chat.</summary>
    public bool m_IsDownToSlide;
    public bool m_IsDownToSlideJumpToIndexReverse;
    /// <summary>Cells side by side across the direction of scrolling.</summary>
    public int m_Row = 1;
    public float m_X_Spacing, m_Y_Spacing;
    /// <summary>The cell that all others are copies of; the content's first child when not set.</summary>
    public Node m_CellSceneNode;
    /// <summary>Uses all children of the content as cells, not only the first.</summary>
    public bool deepInit;
    /// <summary>The content is at least this much longer than the view, so that even a short list gives way.</summary>
    public float minmumExpandDistance;
    /// <summary>Keeps cells alive this far before and after the view.</summary>
    public float extraUpLength, extraDownLength;
    public bool openSilder = true;

    protected Action<Node, int> m_FuncCallBackFunc, m_FuncOnClickCallBack;
    protected Action m_ScrollViewClickCall;
    protected CellInfo[] m_CellInfos = [];
    protected int m_MaxCount = -1;
    protected bool m_IsClearList;
    protected Box content;

    IReadOnlyList<long> ids = [];

    readonly Stack<Node> poolsObj = new();
    ScrollRect scrollRect;
    bool _bInited;
    float viewLength, laidOutLength, entriesLength;
    Vector2 lastScrollPos, cellSize;

    /// <summary>The scroll rectangle on the same node.</summary>
    public ScrollRect ScrollRectView => scrollRect ? scrollRect : scrollRect = Get<ScrollRect>();
    public bool Inited => _bInited;

    protected int Axis => m_Direction == e_Direction.Horizontal ? 0 : 1;
    protected Vector2 Step => cellSize + new Vector2(m_X_Spacing, m_Y_Spacing);
    protected float StepLength => Step.Along(Axis);
    protected float ViewLength => viewLength;
    protected float ContentLength => content.Size.Along(Axis);

    // ---- Set-up ----

    /// <summary>Sets what fills a cell, what happens on a click on one, and on a click on the list itself.</summary>
    public virtual void Init(Action<Node, int> callBack, Action<Node, int> onClickCallBack = null, Action onClickScrollView = null)
    {
        (m_FuncCallBackFunc, m_FuncOnClickCallBack, m_ScrollViewClickCall) = (callBack, onClickCallBack, onClickScrollView);
        if (_bInited) return;
        if (!ScrollRectView) { Missing("ScrollRect"); return; }
        if (scrollRect.Content is not { } found) { Missing("Content"); return; }
        content = found;
        var root = content.Node;
        if (!m_CellSceneNode && root.ChildCount > 0) m_CellSceneNode = root.Children[0];
        if (!m_CellSceneNode) { Missing("Cell "); return; }
        if (m_CellSceneNode.Box is not { } cell) { Missing($"Cell【{m_CellSceneNode}】"); return; }

        cellSize = cell.Size;
        var corner = m_IsDownToSlide ? new Vector2(1, 0) : new Vector2(0, 1);
        (cell.AnchorMin, cell.AnchorMax, cell.AnchoredPosition, cell.Size) = (corner, corner, default, cellSize);
        var size = content.Size;
        content.AnchorMin = corner;
        content.AnchorMax = corner;
        content.Pivot = corner;
        content.Size = size;
        content.AnchoredPosition = default;

        // The cell itself stays as it was made, for all copies to come.
        m_CellSceneNode.Active = false;
        if (deepInit)
            foreach (var child in root.Children.Reverse())
                if (child != m_CellSceneNode) PutBack(child);
        UpdateSize();
        if (openSilder) scrollRect.ValueChanged = _ => ScrollRectListener();
        scrollRect.Enabled = openSilder;
        _bInited = true;
        ShowArrows();
    }

    static void Missing(string what) => ZOLogger.LogError(E_ZOLogType.freeScrollView, "动态列表初始化失败，未找到 " + what);

    /// <summary>Reads the size of the view anew.</summary>
    public void UpdateSize() => viewLength = Box.Size.Along(Axis);

    /// <summary>Drops the callbacks: nothing is filled or clicked any more.</summary>
    public void DisposeAll() => (m_FuncCallBackFunc, m_FuncOnClickCallBack, m_ScrollViewClickCall) = (null, null, null);

    protected override void OnDisposed() => DisposeAll();

    public void SetMinmumExpandDistance(float value) => minmumExpandDistance = value;
    public void SetExtraUpLength(float value) => extraUpLength = value;
    public void SetExtraDownLength(float value) => extraDownLength = value;

    // ---- Showing ----

    /// <summary>
    /// Lays out this many entries. Another number than before scrolls back to the start, unless <paramref name="scrollRectUpdate"/> is
    /// false: then the list stays where the player left it.
    /// </summary>
    public virtual void ShowList(int num, bool scrollRectUpdate = true)
    {
        if (!_bInited) return;
        num = Math.Max(num, 0);
        int rows = (num + m_Row - 1) / m_Row;
        bool resized = FitRows(rows);
        UpdateSize();
        laidOutLength = viewLength;
        SetContentLength(rows * StepLength);
        if (!scrollRectUpdate) content.AnchoredPosition = lastScrollPos;
        else if (num != m_MaxCount) GoToStart();

        int kept = m_IsClearList || resized ? 0 : Math.Min(num, m_CellInfos.Length);
        // From the end on: each entry gets the node back that it had, which may lie under a finger.
        for (int i = m_CellInfos.Length - 1; i >= kept; i--) TakeNode(i);
        Array.Resize(ref m_CellInfos, num);
        for (int i = kept; i < num; i++) m_CellInfos[i].pos = SlotOf(i);
        for (int i = 0; i < num; i++)
        {
            if (IsOutRange(m_CellInfos[i].pos.Along(Axis))) TakeNode(i);
            else Fill(GiveNode(i), i);
        }
        m_MaxCount = num;
        ShowEmptyPlaces(rows);
        ShowArrows();
        EventManager.TriggerEvent(EventName.EVENT_SHOW_LIST);
    }

    /// <summary>
    /// Lays out the entries with these ids, which others may add, take away or sort anew while the player looks at them: the list stays where
    /// he left it, and a tap that is already on its way does not hit another entry than it was meant for.
    /// </summary>
    public void ShowList(IReadOnlyList<long> entries)
    {
        if (!_bInited) return;
        var before = ids.Zip(m_CellInfos).Where(static entry => entry.Second.obj)
            .ToDictionary(static entry => entry.First, entry => InView(entry.Second));
        ids = entries;
        ShowList(ids.Count, scrollRectUpdate: false);
        StayWithinEnds();
        if (before.Count == 0) return;
        foreach (var (id, cell) in ids.Zip(m_CellInfos))
        {
            bool hasStayed = before.TryGetValue(id, out var place) && Vector2.Distance(place, InView(cell)) < StepLength / 2;
            if (cell.obj && !hasStayed) cell.obj.GetOrAdd<Settling>().Begin();
        }
    }

    Vector2 InView(CellInfo cell) => content.AnchoredPosition + cell.pos;

    /// <summary>At once: a list that has become shorter would spring back, and carry its entries on under the finger.</summary>
    void StayWithinEnds()
    {
        float scrolled = Math.Clamp(content.AnchoredPosition.Along(Axis) * -Forward, 0, MathF.Max(ContentLength - ViewLength, 0));
        content.AnchoredPosition = content.AnchoredPosition.With(Axis, scrolled * -Forward);
        UpdateCheck();
    }

    /// <summary>And stays there: what was swiped on may have been another tab's list.</summary>
    void GoToStart() => (content.AnchoredPosition, scrollRect.Velocity) = (content.AnchoredPosition.With(Axis, 0), default);

    /// <summary>Follows a resized window: a longer view shows more cells, and what depends on the spare room is laid out again.</summary>
    protected override void OnLateFrame()
    {
        if (m_MaxCount < 0 || Box.Size.Along(Axis) == laidOutLength) return;
        laidOutLength = Box.Size.Along(Axis);
        if (Get<ListFit>() || Get<EmptyPlaces>())
        {
            ShowList(m_MaxCount);
            return;
        }
        UpdateSize();
        SetContentLength(entriesLength);
        UpdateCheck();
    }

    /// <summary>Lets a <see cref="ListFit"/> use the room that these rows leave. Returns whether the cells' height has changed.</summary>
    bool FitRows(int rows)
    {
        if (Get<ListFit>() is not { } fit) return false;
        float plain = m_CellSceneNode.Box.Height, before = cellSize.Y;
        cellSize.Y = plain + fit.Fit(rows, plain + m_Y_Spacing);
        return cellSize.Y != before;
    }

    /// <summary>They complete the last row, and most go on for as long as a third of a row is in sight.</summary>
    void ShowEmptyPlaces(int rows)
    {
        if (Get<EmptyPlaces>() is not { } places) return;
        int inSight = places.LastRow ? rows : (int)(ViewLength / StepLength + 2 / 3f);
        int end = rows > 0 || places.Always ? Math.Max(rows, inSight) * m_Row : 0;
        places.Show(content.Node, [.. Enumerable.Range(m_MaxCount, end - m_MaxCount).Select(SlotOf)], cellSize);
    }

    void SetContentLength(float length)
    {
        entriesLength = length;
        content.Size = content.Size.With(Axis, MathF.Max(length, ViewLength + minmumExpandDistance));
    }

    /// <summary>Fills the cells in sight anew.</summary>
    public virtual void UpdateList()
    {
        for (int i = 0; i < m_CellInfos.Length; i++)
            if (m_CellInfos[i].obj && !IsOutRange(m_CellInfos[i].pos.Along(Axis))) Fill(m_CellInfos[i].obj, i);
    }

    /// <summary>Fills one entry anew; it counts from 1, like the callbacks.</summary>
    public void UpdateCell(int index)
    {
        if (index >= 1 && index <= m_CellInfos.Length && m_CellInfos[index - 1].obj is { Alive: true } node) Fill(node, index - 1);
    }

    /// <summary>The node of an entry; null while it is out of sight. Beyond the end it is the first entry's.</summary>
    public Node GetCell(int index) => m_CellInfos.Length == 0 ? null : m_CellInfos[(uint)index < m_CellInfos.Length ? index : 0].obj;

    public int GetCount() => Math.Max(m_MaxCount, 0);

    void Fill(Node node, int index)
    {
        if (m_FuncCallBackFunc is { } fill) fill(node, index + 1);
    }

    /// <summary>The entry that a node shows.</summary>
    protected static int IndexOf(Node node) => int.TryParse(node.Name, NumberStyles.None, CultureInfo.InvariantCulture, out int i) ? i : -1;

    // ---- Places ----

    /// <summary>The sign of the direction in which entries follow each other: rightwards and upwards count as positive.</summary>
    protected int Forward => m_Direction == e_Direction.Horizontal != m_IsDownToSlide ? 1 : -1;

    /// <summary>The upper left corner of an entry's place, or its lower right one when the list grows upwards.</summary>
    Vector2 SlotOf(int i)
    {
        var (along, across) = Math.DivRem(i, m_Row);
        var slot = m_Direction == e_Direction.Vertical ? new Vector2(across, -along) * Step : new Vector2(along, -across) * Step;
        return m_IsDownToSlide ? -slot : slot;
    }

    Vector2 FromSlot(Box cell) => cell.Size * (cell.Pivot - (m_IsDownToSlide ? Vector2.UnitX : Vector2.UnitY));

    /// <summary>Whether all of an entry is in sight.</summary>
    public bool IsInSight(int index) => index < m_CellInfos.Length
        && BeginOf(m_CellInfos[index].pos.Along(Axis)) is >= 0 and var begin && begin + cellSize.Along(Axis) <= ViewLength;

    /// <summary>How far after the view's start an entry at this place along the content begins.</summary>
    float BeginOf(float slot) => (content.AnchoredPosition.Along(Axis) + slot) * Forward;

    /// <summary>Whether an entry at this place along the content is too far from the view to own a node.</summary>
    protected virtual bool IsOutRange(float slot)
    {
        if (!_bInited) return false;
        float begin = BeginOf(slot);
        var (before, after) = m_IsDownToSlide ? (extraDownLength, extraUpLength) : (extraUpLength, extraDownLength);
        return begin < -cellSize.Along(Axis) - before || begin > ViewLength + after;
    }

    Node GiveNode(int i)
    {
        ref var cell = ref m_CellInfos[i];
        if (!cell.obj)
        {
            cell.obj = GetPoolsObj();
            // Later entries lie above earlier ones.
            cell.obj.SetFirst();
            if (i > 0 && m_CellInfos[i - 1].obj is { Alive: true } before) cell.obj.SiblingIndex = before.SiblingIndex;
        }
        var node = cell.obj;
        node.Name = i.ToString(CultureInfo.InvariantCulture);
        if (Get<ListFit>()) node.Box.Height = cellSize.Y;
        node.Box.AnchoredPosition = cell.pos + FromSlot(node.Box);
        node.Active = true;
        return node;
    }

    void TakeNode(int i)
    {
        if (m_CellInfos[i].obj is not { Alive: true } node) return;
        m_CellInfos[i].obj = null;
        PutBack(node);
    }

    protected virtual Node GetPoolsObj()
    {
        Node node = null;
        while (!node && poolsObj.TryPop(out node)) { }
        if (!node) node = m_CellSceneNode.Copy(content.Node);
        // It may still slide to the place of the entry that it showed before.
        node.KillTweens();
        node.LocalScale = Vector3.One;
        return node;
    }

    void PutBack(Node node)
    {
        node.Active = false;
        poolsObj.Push(node);
    }

    /// <summary>Lays the entries out anew by the sizes that their nodes have now. All entries must own a node.</summary>
    public void OnCellSizeUpdate()
    {
        if (!_bInited) return;
        float length = 0;
        for (int i = 0; i < m_CellInfos.Length; i++)
        {
            ref var cell = ref m_CellInfos[i];
            if (!cell.obj) continue;
            var box = cell.obj.Box;
            cell.pos = cell.pos.With(Axis, length * Forward);
            box.AnchoredPosition = cell.pos + FromSlot(box);
            length += box.Size.Along(Axis) + (Axis == 0 ? m_X_Spacing : m_Y_Spacing);
        }
        SetContentLength(length);
    }

    // ---- Scrolling ----

    protected virtual void ScrollRectListener()
    {
        lastScrollPos = content.AnchoredPosition;
        UpdateCheck();
        ShowArrows();
    }

    /// <summary>Brings the nodes to the entries that are in sight now.</summary>
    public void UpdateCheck()
    {
        if (!_bInited) return;
        UpdateSize();
        // First all that leave, so that those that come find their nodes.
        for (int i = 0; i < m_CellInfos.Length; i++)
            if (m_CellInfos[i].obj is not null && IsOutRange(m_CellInfos[i].pos.Along(Axis))) TakeNode(i);
        for (int i = 0; i < m_CellInfos.Length; i++)
            if (!m_CellInfos[i].obj && !IsOutRange(m_CellInfos[i].pos.Along(Axis))) Fill(GiveNode(i), i);
    }

    void ShowArrows()
    {
        if (!_bInited || (!m_PointingFirstArrow && !m_PointingEndArrow)) return;
        // 1 at the start, 0 at the end, whichever way the list runs.
        float place = Axis == 1 ? scrollRect.VerticalNormalizedPosition : 1 - scrollRect.HorizontalNormalizedPosition;
        bool more = ContentLength - ViewLength >= ArrowOverflow;
        if (m_PointingFirstArrow) m_PointingFirstArrow.Active = more && place < .9f;
        if (m_PointingEndArrow) m_PointingEndArrow.Active = more && place > .1f;
    }

    // ---- Hooks ----

    public virtual void OnPointerClick(PointerEvent e) => m_ScrollViewClickCall?.Invoke();
    public virtual void OnBeginDrag(PointerEvent e) { }
    public virtual void OnDrag(PointerEvent e) { }
    public virtual void OnEndDrag(PointerEvent e) { }
}
