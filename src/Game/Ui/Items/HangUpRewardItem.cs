namespace Yunfan.Game;

/// <summary>The item cell of reward lists, at the size that the list wants.</summary>
public class HangUpRewardItem : PropItem
{
    /// <summary>Sparks around an item that has just appeared.</summary>
    public Node eff;
    public Label _itemName;
    /// <summary>A frame that the page chooses; the cell leaves it alone.</summary>
    public Image selfBg;

    public ItemInfo Item { get; private set; }

    public void SetData(ItemInfo data, float size = 1)
    {
        Item = data;
        Node.LocalScale = new(size);
        SetData(data.id, data.num);
        if (_itemName) _itemName.Text = config?.name ?? "";
        Node.LocalPosition = Node.LocalPosition with { Z = 0 };
    }

    /// <summary>Shows the first of these items in a fixed row of cells, and hides the cells that are left.</summary>
    public static void ShowAll(HangUpRewardItem[] cells, List<ItemInfo> items, float size = 1)
    {
        foreach (var (index, cell) in cells.Index())
        {
            cell.Node.Active = index < items.Count;
            if (index < items.Count) cell.SetData(items[index], size);
        }
    }

    public void SetScroll(ScrollRect scrollRect) => Node.GetOrAdd<ButtonScaler>().baseScrollRect = scrollRect;
    public void SelfSetNum() => SetNum(Item?.num ?? 0);
    public Label GetTextNum() => textNum;
}
