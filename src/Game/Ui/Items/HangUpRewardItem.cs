namespace Yunfan.Game;

/// <summary>The item cell of reward lists, at the size that the list wants.</summary>
public class HangUpRewardItem : PropItem
{
    /// <summary>Sparks around an item that has just appeared.</summary>
    public Node eff;
    public Label _itemName;

    public ItemInfo Item { get; private set; }

    public void SetData(ItemInfo data, float size = 1)
    {
        Item = data;
        Node.LocalScale = new(size);
        SetData(data.id, data.num);
        if (_itemName) _itemName.Text = config?.name ?? "";
        Node.LocalPosition = Node.LocalPosition with { Z = 0 };
    }

    public void SetScroll(ScrollRect scrollRect) => Node.GetOrAdd<ButtonScaler>().baseScrollRect = scrollRect;
    public void SelfSetNum() => SetNum(Item?.num ?? 0);
    public Label GetTextNum() => textNum;
}
