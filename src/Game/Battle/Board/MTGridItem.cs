namespace Yunfan.Game;

/// <summary>One tile of a board, and the gem that lies on it or is on its way there.</summary>
public sealed class MTGridItem : Component
{
    CellPos _pos;
    MTCellItem _hasCellItem;

    public CellPos GetPos() => _pos;
    public int GetRow() => _pos.x;
    public int GetColumn() => _pos.y;

    public void SetPos(CellPos pos)
    {
        (_pos, _hasCellItem) = (pos, null);
        Get<Image>().Sprite = SpriteManager.GetMatchThreeIcon($"bg_frame_{(pos.x + pos.y) % 2}");
    }

    internal void SetHasCellItem(MTCellItem gem) => _hasCellItem = gem;

    /// <summary>Null once the gem has gone elsewhere.</summary>
    public MTCellItem GetHasCellItem() => _hasCellItem && ReferenceEquals(_hasCellItem.GetDstGrid(), this) ? _hasCellItem : null;

    public MTCellInfo GetData() => GetHasCellItem()?.GetData() ?? default;
    public int GetElementID() => GetHasCellItem()?.GetElementID() ?? -1;
    public E_Stone_Effect GetSpecialType() => GetData().pSpecialType;
    public bool IsSame(MTGridItem other) => GetElementID() >= 1 && GetElementID() == other.GetElementID();
}
