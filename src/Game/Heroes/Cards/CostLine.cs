namespace Yunfan.Game;

/// <summary>One price: the item's icon, and what the player has against what it takes. A touch explains the item.</summary>
public sealed class CostLine : Component
{
    public Image icon;
    public Label amount;

    /// <summary>Hidden for no item.</summary>
    public void SetData(int itemId, long needed)
    {
        Node.Active = itemId > 0;
        if (itemId <= 0) return;
        long owned = BagConfig.Instance.GetItemNum(itemId);
        icon.Sprite = SpriteManager.GetItem(itemId);
        amount.Text = $"<color={(owned < needed ? "loss" : "text")}>{NumberUtil.Short(owned)}</color>/{NumberUtil.Short(needed)}";
        Get<ButtonScaler>().onClick = () => ItemTipsUIManager.Instance.Show(itemId);
    }

    /// <summary>Whether the player has so many; when he has not, he is shown where to get them.</summary>
    public static bool Affords(int itemId, long needed)
    {
        if (itemId <= 0 || BagConfig.Instance.GetItemNum(itemId) >= needed) return true;
        UIManager.Instance.OpenPage(nameof(AccessUI), BagConfig.Instance.GetConfig(itemId));
        return false;
    }
}
