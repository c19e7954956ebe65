using System.Globalization;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// A list of unlike entries: headings, rows of small cells, large pictures, gaps. The page appends them one by one and then shows the
/// list; only those in sight own a node. Entries can open out, and several layers can lie over each other.
/// </summary>
public class FreeAppendScrollView : Component
{
    const int Spacer = -1;

    /// <summary>One entry. The page may chain its settings on the answer of <see cref="Append"/>.</summary>
    public sealed class CellInfo
    {
        internal Node obj;
        internal Vector2 pos, normalSize, expandSize;
        /// <summary>How far along the content it begins.</summary>
        internal float start;
        internal Ease easeMode;
        internal float fExpandTime;
        internal bool bExclusiveExpand, pFocusWhenExpand, bEnableClick;

        public int index { get; internal set; }
        public int pResID { get; internal set; }
        public int rowTotal { get; internal set; }
        public float xSpacing { get; internal set; }
        public float ySpacing { get; internal set; }
        public Vector2 pPivot { get; internal set; }
        public Vector2 currentSize { get; internal set; }
        public bool bExpand { get; internal set; }

        /// <summary>The entry opens out to this size when its "btnExpand" is touched; alone, when that is wanted.</summary>
        public CellInfo SetExpandSize(float expandWidth, float expandHeight, float expandTime, bool defaultExpand = false,
            bool exclusiveExpand = true, Ease easeMode = Ease.Default)
        {
            expandSize = new(expandWidth, expandHeight);
            fExpandTime = expandTime;
            bExpand = defaultExpand;
            bExclusiveExpand = exclusiveExpand;
            this.easeMode = easeMode;
            return this;
        }

        /// <summary>The list scrolls to the entry while it opens.</summary>
        public CellInfo SetFocusWhenExpand(bool focusWhenExpand)
        {
            pFocusWhenExpand = focusWhenExpand;
            return this;
        }
    }

    /// <summary>Keeps entries alive this far before and after the view.</summary>
    public float extraUpLength, extraDownLength;

    readonly List<List<CellInfo>> m_CellLayer = [];
    readonly AssetPoolHelper _assetPool = new();
    readonly Dictionary<int, (Vector2 Size, Vector2 Pivot)> measured = [];
    Action<Node, int, int> m_FuncUpdate, m_FuncClick;
    Action<Node, int, int, bool> m_FuncExpandBegin, m_FuncExpandEnd;
    ScrollRect scrollRect;
    int _mainLayer = -1;
    bool _AsLastSibling, ready;
    Tween _seqExpand;

    /// <summary>The open entry that is led to the view's start. The content is kept long enough for it to get there.</summary>
    CellInfo _curExpandFocusCell;

    public ScrollRect ScrollRectView => scrollRect ? scrollRect : scrollRect = Get<ScrollRect>();
    public bool IsExpanding => _seqExpand is { Running: true };

    Box Content => ScrollRectView.Content;
    int Axis => ScrollRectView.Vertical ? 1 : 0;
    float ViewLength => Box.Size.Along(Axis);
    /// <summary>The direction in which entries follow each other; up and right count as positive.</summary>
    int Forward => Axis == 1 ? -1 : 1;

    // ---- Set-up and filling ----

    /// <summary>
    /// The callbacks get the node, its resource and the page's own index: to fill it, on a click on its child "btn", and when it begins
    /// and ends to open or close.
    /// </summary>
    public void Init(Action<Node, int, int> updateCallBack, Action<Node, int, int> clickCallBack = null,
        Action<Node, int, int, bool> expandBeginCallBack = null, Action<Node, int, int, bool> expandEndCallBack = null)
    {
        (m_FuncUpdate, m_FuncClick, m_FuncExpandBegin, m_FuncExpandEnd) = (updateCallBack, clickCallBack, expandBeginCallBack, expandEndCallBack);
        if (!ready)
        {
            ready = true;
            ScrollRectView.ValueChanged += _ => CheckList(false);
            var size = Content.Size;
            Content.Hang(new(0, 1), default, size);
        }
        _mainLayer = -1;
        for (int i = 0; i < m_CellLayer.Count; i++) Clear(i);
    }

    /// <summary>
    /// Adds an entry after the others of its layer. Entries with the same <paramref name="rowTotal"/> share a row until it is full.
    /// </summary>
    public CellInfo Append(int resID, int index, int rowTotal = 1, float xSpacing = 0, float ySpacing = 0, bool bEnableClick = true, int layer = 0)
    {
        while (m_CellLayer.Count <= layer) m_CellLayer.Add([]);
        var (size, pivot) = Measure(resID);
        var cell = new CellInfo
        {
            pResID = resID, index = index, rowTotal = rowTotal, xSpacing = xSpacing, ySpacing = ySpacing, bEnableClick = bEnableClick,
            normalSize = size, currentSize = size, pPivot = pivot,
        };
        m_CellLayer[layer].Add(cell);
        return cell;
    }

    /// <summary>A gap.</summary>
    public CellInfo AppendNothing(float width, float height, int layer = 0) => Append(Spacer, 0, 1, width, height, false, layer);

    (Vector2, Vector2) Measure(int resID)
    {
        if (resID < 1) return default;
        if (measured.TryGetValue(resID, out var known)) return known;
        if (Take(resID) is not { } node) return default;
        var found = (node.Box.SizeDelta, node.Box.Pivot);
        _assetPool.SaveObjToPool(node);
        return measured[resID] = found;
    }

    Node Take(int resID)
    {
        // A new one is hung on the corner from which places count.
        if (_assetPool.GetObjFromPool(resID, Content.Node, Content.Node, out var node)) node.Box.AnchorMin = node.Box.AnchorMax = new(0, 1);
        return node;
    }

    public void SetExtraUpLength(float value) => extraUpLength = value;
    public void SetExtraDownLength(float value) => extraDownLength = value;
    /// <summary>The layer that decides how long the content is; -1 the longest one.</summary>
    public void SetMainLayer(int layer) => _mainLayer = layer;
    /// <summary>Later entries lie below earlier ones.</summary>
    public void AsLastSibling(bool value) => _AsLastSibling = value;

    public Node GetCell(int layer, int position) => Cell(layer, position)?.obj;
    public int GetCount(int layer = 0) => (uint)layer < m_CellLayer.Count ? m_CellLayer[layer].Count : 0;
    CellInfo Cell(int layer, int position) => (uint)position < GetCount(layer) ? m_CellLayer[layer][position] : null;

    public void Clear(int layer = 0) => Empty(layer, _assetPool.SaveObjToPool);
    public void DestroyAllCell(int layer = 0) => Empty(layer, static node => node?.Destroy());

    void Empty(int layer, Action<Node> putAway)
    {
        KillSeqJumpToIndex();
        _seqExpand?.Kill();
        (_seqExpand, _curExpandFocusCell) = (null, null);
        if ((uint)layer >= m_CellLayer.Count) return;
        foreach (var cell in m_CellLayer[layer]) putAway(cell.obj);
        m_CellLayer[layer].Clear();
    }

    // ---- Laying out ----

    public void ShowList()
    {
        foreach (var layer in m_CellLayer)
            foreach (var cell in layer)
                if (cell.bExpand && cell.expandSize != default) cell.currentSize = cell.expandSize;
        LayOut();
        CheckList(true);
        EventManager.TriggerEvent(EventName.EVENT_SHOW_LIST);
    }

    public void UpdateList() => CheckList(true);

    void LayOut()
    {
        float length = 0;
        for (int i = 0; i < m_CellLayer.Count; i++)
        {
            float own = LayOut(m_CellLayer[i]);
            if (_mainLayer < 0 ? own > length : i == _mainLayer) length = own;
        }
        if (_curExpandFocusCell is { bExpand: true } focus) length = MathF.Max(length, MathF.Abs(focus.pos.Along(Axis)) + ViewLength);
        Content.Size = Content.Size.With(Axis, length);
    }

    /// <summary>Places a layer's entries from the upper left corner on; answers how long it is.</summary>
    float LayOut(List<CellInfo> cells)
    {
        int along = Axis, across = 1 - Axis, inRow = 0;
        float start = 0, row = 0, offset = 0;
        for (int i = 0; i < cells.Count; i++)
        {
            var cell = cells[i];
            var step = cell.currentSize + new Vector2(cell.xSpacing, cell.ySpacing);
            var corner = default(Vector2).With(along, start * Forward).With(across, offset * -Forward);
            cell.start = start;
            cell.pos = corner + cell.normalSize * (cell.pPivot - Vector2.UnitY);
            row = MathF.Max(row, step.Along(along));
            offset += step.Along(across);
            bool full = ++inRow >= cell.rowTotal || (i + 1 < cells.Count && cells[i + 1].rowTotal != cell.rowTotal);
            if (!full) continue;
            start += row;
            (inRow, row, offset) = (0, 0, 0);
        }
        return start + row;
    }

    /// <summary>Whether all of an entry is in sight.</summary>
    public bool IsInSight(int layer, int position) =>
        Cell(layer, position) is { } cell && BeginOf(cell) >= 0 && BeginOf(cell) + cell.currentSize.Along(Axis) <= ViewLength;

    /// <summary>How far after the view's start an entry begins.</summary>
    float BeginOf(CellInfo cell) => cell.start + Content.AnchoredPosition.Along(Axis) * Forward;

    bool IsOut(CellInfo cell)
    {
        if (cell.pResID <= 0) return true;
        float begin = BeginOf(cell);
        return begin + cell.currentSize.Along(Axis) < -extraUpLength || begin > ViewLength + extraDownLength;
    }

    void CheckList(bool refill)
    {
        for (int l = 0; l < m_CellLayer.Count; l++)
            for (int i = 0; i < m_CellLayer[l].Count; i++)
            {
                var cell = m_CellLayer[l][i];
                if (IsOut(cell))
                {
                    _assetPool.SaveObjToPool(cell.obj);
                    cell.obj = null;
                    continue;
                }
                bool comes = !cell.obj;
                if (comes)
                {
                    cell.obj = Take(cell.pResID);
                    if (!cell.obj) continue;
                    cell.obj.Name = string.Create(CultureInfo.InvariantCulture, $"{l}-{i}");
                    Bind(cell);
                }
                if (comes || refill) m_FuncUpdate?.Invoke(cell.obj, cell.pResID, cell.index);
                cell.obj.LocalPosition = new(cell.pos, 0);
                cell.obj.Box.SizeDelta = cell.currentSize;
                // A pooled node comes back at its old place among its siblings.
                if (_AsLastSibling) cell.obj.SetFirst();
                else cell.obj.SetLast();
            }
    }

    void Bind(CellInfo cell)
    {
        if (cell.bEnableClick && m_FuncClick != null) Listen("btn", () => m_FuncClick(cell.obj, cell.pResID, cell.index));
        if (cell.expandSize != default) Listen("btnExpand", () => Toggle(cell));

        void Listen(string child, Action onClick)
        {
            if (cell.obj.FindDeep(child)?.Get<ButtonScaler>() is not { } button) return;
            (button.baseScrollRect, button.onClick) = (ScrollRectView, onClick);
        }
    }

    // ---- Opening out ----

    void Toggle(CellInfo cell)
    {
        _seqExpand?.Kill();
        KillSeqJumpToIndex();
        cell.bExpand = !cell.bExpand;
        var seq = Tween.Sequence().Append(Grow(cell, cell.bExpand));
        if (cell.bExpand && cell.bExclusiveExpand) CloseOthers(seq, cell);
        _curExpandFocusCell = cell.bExpand && cell.pFocusWhenExpand ? cell : null;
        if (_curExpandFocusCell != null) ScrollRectView.Lead(() => TargetOf(cell, Axis == 1 ? 1 : 0), cell.fExpandTime, Ease.OutSine);
        _seqExpand = seq.OnComplete(() =>
        {
            _seqExpand = null;
            LayOut();
            CheckList(true);
            m_FuncExpandEnd?.Invoke(cell.obj, cell.pResID, cell.index, cell.bExpand);
        });
    }

    /// <summary>Closes all that are open.</summary>
    public void CloseExpand()
    {
        _seqExpand?.Kill();
        var seq = Tween.Sequence();
        CloseOthers(seq, null);
        _seqExpand = seq.OnComplete(() =>
        {
            _seqExpand = null;
            LayOut();
            CheckList(true);
        });
    }

    void CloseOthers(Sequence seq, CellInfo but)
    {
        foreach (var other in m_CellLayer.SelectMany(l => l))
        {
            if (other == but || other.currentSize == other.normalSize) continue;
            other.bExpand = false;
            seq.Join(Grow(other, false));
        }
    }

    Tween Grow(CellInfo cell, bool open)
    {
        m_FuncExpandBegin?.Invoke(cell.obj, cell.pResID, cell.index, open);
        return Tween.To(() => cell.currentSize, v => cell.currentSize = v, open ? cell.expandSize : cell.normalSize, cell.fExpandTime,
            open ? cell.easeMode : Ease.Default, static (a, b, t) => a + (b - a) * t).SetOwner(this);
    }

    protected override void OnFrame()
    {
        if (!IsExpanding) return;
        LayOut();
        CheckList(true);
    }

    // ---- Jumps ----

    /// <summary>Where the content has to stand for an entry to rest at a part of the view, counted from its foot or its left.</summary>
    Vector2 TargetOf(CellInfo cell, float posRatio)
    {
        float most = MathF.Max(Content.Size.Along(Axis) - ViewLength, 0);
        float way = MathF.Abs(cell.pos.Along(Axis)) - (Axis == 1 ? 1 - posRatio : posRatio) * ViewLength;
        return Content.AnchoredPosition.With(Axis, Math.Clamp(way, 0, most) * -Forward);
    }

    /// <summary>Scrolls to an entry. Ways up to <paramref name="minDis"/> take at most <paramref name="minTime"/>.</summary>
    public Node JumpToIndex(int layer, int position, float fTime = 0, float posRatio = 1, Action cb = null, float minTime = 999, float minDis = 0)
    {
        if (GetCount(layer) == 0) return null;
        var cell = m_CellLayer[layer][Math.Clamp(position, 0, GetCount(layer) - 1)];
        var target = TargetOf(cell, posRatio);
        if (Vector2.Distance(target, Content.AnchoredPosition) <= minDis) fTime = MathF.Min(fTime, minTime);
        JumpToPos(target, fTime, cb);
        CheckList(false);
        return cell.obj;
    }

    public void JumpToPos(Vector2 expectPos, float time, Action cb = null)
    {
        ZOLogger.Log(E_ZOLogType.freeScrollView, "jump to pos: time: {0}, expectPos: {1}", time, expectPos);
        ScrollRectView.Lead(expectPos, time, cb);
    }

    public void KillSeqJumpToIndex() => ScrollRectView.StopLeading();
    public void JumpToTop() => SetNormalized(1);
    public void JumpToBottom() => SetNormalized(0);

    /// <summary>1 is the start, 0 the end, whichever way the list runs.</summary>
    void SetNormalized(float place)
    {
        if (Axis == 1) ScrollRectView.VerticalNormalizedPosition = place;
        else ScrollRectView.HorizontalNormalizedPosition = 1 - place;
    }
}

/// <summary>Layouts may call it by this name too.</summary>
public sealed class ExpandPagesScrollView : FreeAppendScrollView;
