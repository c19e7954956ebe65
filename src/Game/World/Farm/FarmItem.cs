using System.Numerics;

namespace Yunfan.Game;

/// <summary>A seed in the farm page's bag. Dragged over the farm, it is sown on the empty plots that it has passed; held, it shows its tip.</summary>
public sealed class FarmItem : Component
{
    const float TipPressTime = .1f, HeldScale = 1.2f, SwipeSlope = 2;

    public Image _Bg, _Icon;
    public Label _Num;
    public Node _Light;
    public ButtonScaler _btnWatch;

    /// <summary>The plots that the drag has passed, the latest last.</summary>
    readonly List<NWIslandCellVo> _cellItemLis = [];
    TableNWCrops tab;
    ItemTip _itemtip;
    Vector3 _OriPos;
    bool isDragged, isDropped, isOverBag;

    long itemNum => BagConfig.Instance.GetItemNum(tab.id);

    public void SetData(TableNWCrops row, ItemTip tip)
    {
        (tab, _itemtip) = (row, tip);
        _Icon.Sprite = SpriteManager.GetItem(row.id);
        _Num.Text = itemNum > 0 ? $"x{itemNum}" : "";
        UIGray.SetGray(_Bg.Node, itemNum < 1);
        UIGray.SetGray(_Icon.Node, itemNum < 1);

        _btnWatch.longPressTime = TipPressTime;
        _btnWatch.onLongPress = itemNum > 0 ? () => ShowTip(true) : null;
        _btnWatch.onClick = itemNum > 0 ? null : static () => TipsUIManager.Instance.Show("种子不足，请前往农场商店购买");
        _btnWatch.onUp = () => ShowTip(false);
        _btnWatch.onPointerBeginDragEvent = BeginDrag;
        _btnWatch.onPointerDragEvent = Drag;
        _btnWatch.onPointerEndDragEvent = e =>
        {
            Drag(e);
            isDropped = isDragged;
        };
    }

    void ShowTip(bool show)
    {
        if (!this) return;
        _Light.Active = _itemtip.Node.Active = show;
        _Bg.Node.LocalScale = new(show ? HeldScale : 1);
        if (show) _itemtip.ShowOver(Node, tab);
    }

    /// <summary>
    /// The list's mask would cut the seed off at the bag's edge, so it travels on the bag itself. The list goes along with a swipe, but stays
    /// where it is while a seed is taken to a plot. Without seeds every drag is a swipe.
    /// </summary>
    void BeginDrag(PointerEvent e)
    {
        var way = Vector2.Abs(e.Position - e.PressPosition);
        _btnWatch.baseScrollRect = itemNum < 1 || way.X > SwipeSlope * way.Y ? Node.GetInParents<ScrollRect>() : null;
        PutBack();      // another finger may hold it already
        _cellItemLis.Clear();
        isDragged = isOverBag = itemNum > 0;
        if (!isDragged) return;
        _OriPos = _Icon.Node.LocalPosition;
        _Icon.Node.SetParent(_itemtip.Node.Parent, keepWorld: true);
    }

    void Drag(PointerEvent e)
    {
        if (isDragged) _Icon.Node.Position = new(e.In(Node), 0);
    }

    /// <summary>
    /// The map knows only now which plot the finger has reached, perhaps in the moment in which it let go. It also names those that lie
    /// hidden behind the bag.
    /// </summary>
    protected override void OnLateFrame()
    {
        if (!isDragged) return;
        var hand = NWMgr.Instance.pIslandMgr;
        bool wasOverBag = isOverBag;
        isOverBag = _Icon.Node.Parent.Box.Contains(_Icon.Node.LocalPosition.AsVector2());
        foreach (var item in hand.pPassed)
        {
            // Whoever comes out of the bag has passed what lies behind it.
            if (isOverBag || wasOverBag && item != hand.pHandIslandCell) continue;
            var plot = item.GetData();
            _cellItemLis.Remove(plot);
            _cellItemLis.Add(plot);
        }
        if (isDropped) Sow();
    }

    /// <summary>With too few seeds, the plots that were passed last get them.</summary>
    void Sow()
    {
        PutBack();
        var empty = _cellItemLis.FindAll(static cell => cell.pFarmPlotVo.pState == PlotState.PlotNone);
        if (empty.Count == 0 && _cellItemLis.Exists(static cell => cell.pFarmPlotVo.pState == PlotState.PlotDiscard))
            TipsUIManager.Instance.Show("请先铲除枯萎的作物");
        foreach (var cell in empty.TakeLast(int.CreateSaturating(itemNum)))
            NWorldSystem.Instance.SendOprFinca(cell.pCellIndex, PlotOpr.PlotPlant, tab.id);
    }

    /// <summary>Another finger has closed the bag: the seed never hears of its release.</summary>
    protected override void OnDeactivated() => PutBack();

    void PutBack()
    {
        if (_Light.Active) ShowTip(false);
        if (!isDragged) return;
        isDragged = isDropped = false;
        _Icon.Node.SetParent(_Bg.Node);
        _Icon.Node.SetFirst();
        _Icon.Node.LocalPosition = _OriPos;
    }
}

/// <summary>What a seed will bring.</summary>
public sealed class ItemTip : Component
{
    const float Width = 328, Height = 180, LockedHeight = 250, Reach = 180;

    public Label _Name, _GrowthTime, _MatureTime, _ProudceTime, _UnLockTip;
    public Node _LockArea;

    public void SetData(TableNWCrops row)
    {
        _Name.Text = row.name;
        _GrowthTime.Text = $"{row.GrowthTime}分钟";
        _MatureTime.Text = $"{row.MatureTime}分钟";
        _ProudceTime.Text = $"{row.ProudceTime}/分钟";
        _UnLockTip.Text = row.canBuyDesc;
        _LockArea.Active = UserDataModel.Instance.Level < row.canBuy;
        Box.SizeDelta = new(Width, _LockArea.Active ? LockedHeight : Height);
    }

    /// <summary>Over a cell, as far as it stays on the screen.</summary>
    public void ShowOver(Node cell, TableNWCrops row)
    {
        SetData(row);
        float x = Node.Parent.ToLocal(cell.ToWorld(cell.Box.Center)).X;
        Node.LocalPosition = Node.LocalPosition with { X = Math.Clamp(x, -Reach, Reach) };
    }
}
