using System.Numerics;
using E_ExpandType = Yunfan.Game.CircleItemAnimHelper.E_ExpandType;

namespace Yunfan.Game;

/// <summary>Cards in a hand: a fan on an arc, out of which one can be taken.</summary>
public sealed class CircleList : Component
{
    /// <summary>Marks the fan: its width, its turn and the place of its middle.</summary>
    public Box _tsfBasicPos;
    public Vector2 _cellSize, _normalDegreeRange, _smallDegreeRange, _smallScale = Vector2.One;
    public E_ExpandType _normalExpandType = E_ExpandType.Center, _smallExpandType = E_ExpandType.Top;

    readonly AssetPoolHelper _assetPoolHelper = new();
    readonly CircleItemAnimHelper _circleItemAnim = new();
    Node _tsfHoldingItem;
    int heldAt;

    public List<Node> pObjList { get; } = [];

    public void Init()
    {
        var mark = _tsfBasicPos.Node;
        _circleItemAnim.SetNormalAnimInfo(
            _tsfBasicPos.SizeDelta.X, _cellSize, mark.LocalRotation, new(mark.Position.X, mark.Position.Y), _normalDegreeRange, _normalExpandType);
        _circleItemAnim.SetSmallAnimInfo(_smallDegreeRange, _smallExpandType, _smallScale);
    }

    protected override void OnFrame() => _circleItemAnim.Tick(Clock.Delta);

    public Node CreateItem(int resID)
    {
        _assetPoolHelper.GetObjFromPool(resID, Node, Node, out var item);
        return item;
    }

    public void SaveItem(Node item) => _assetPoolHelper.SaveObjToPool(item);

    public void AddItem(Node item)
    {
        if (!item) return;
        _circleItemAnim.AddItem(item, -1, true);
        pObjList.Add(item);
        DropHeld();
    }

    void DropHeld()
    {
        if (_tsfHoldingItem) SaveItem(_tsfHoldingItem);
        _tsfHoldingItem = null;
    }

    public Node GetHoldingItem() => _tsfHoldingItem;

    public void HoldingItem(int index)
    {
        if (_circleItemAnim.HoldingItem(index) is not { } item) return;
        (_tsfHoldingItem, heldAt) = (item, index);
        pObjList.Remove(item);
    }

    public Node CancelHolding()
    {
        if (_circleItemAnim.CancelHolding() is not { } item) return null;
        pObjList.Insert(Math.Min(heldAt, pObjList.Count), item);
        _tsfHoldingItem = null;
        return item;
    }

    public void RemoveHoldingItem()
    {
        _circleItemAnim.RemoveHoldingItem();
        DropHeld();
    }

    public void Clear()
    {
        DropHeld();
        pObjList.ForEach(SaveItem);
        pObjList.Clear();
        _circleItemAnim.Clear();
    }
}
