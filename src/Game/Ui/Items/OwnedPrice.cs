namespace Yunfan.Game;

/// <summary>A price as an icon and "owned/needed". It follows purse and bag by itself, and a tap explains the item.</summary>
public sealed class OwnedPrice : Component
{
    public Image icon;
    public Label amount;

    /// <summary>The colours of the owned count; without one it keeps the label's own.</summary>
    public string lacking = "", enough = "";
    public string format = "f2";

    readonly EventListeners listeners = new();
    int item;
    long need;

    public static bool CanPay(params IEnumerable<(int Item, long Count)> price)
    {
        foreach (var (item, count) in price)
            if (item != 0 && BagConfig.Instance.GetItemNum(item) < count) return false;
        return true;
    }

    /// <summary>Whether the player can pay all of it. If not, shows where to get the first item that he lacks.</summary>
    public static bool CanPayOrShowSource(params IEnumerable<(int Item, long Count)> price)
    {
        foreach (var (item, count) in price)
        {
            if (BagConfig.Instance.GetItemNum(item) >= count) continue;
            AccessUI.Open(item);
            return false;
        }
        return true;
    }

    /// <summary>Hidden for a price without an item.</summary>
    public void Show((int Item, long Count) price)
    {
        (item, need) = price;
        Node.Active = item != 0;
        if (item == 0) return;
        icon.Sprite = SpriteManager.GetItem(item);
        Get<ButtonScaler>().onClick = () => ItemTipsUIManager.Instance.Show(item);
        Write();
    }

    /// <summary>Shows a price of several items, and hides the tags that it doesn't need.</summary>
    public static void ShowAll(IReadOnlyList<(int Item, long Count)> price, params OwnedPrice[] tags)
    {
        for (int i = 0; i < tags.Length; i++) tags[i].Show(price.ElementAtOrDefault(i));
    }

    protected override void OnActivated()
    {
        listeners.On(EventName.EVENT_MONEY_UPDATE, _ => Write()).On(EventName.EVENT_BAG_ITEM_UPDATE, _ => Write());
        Write();
    }

    protected override void OnDeactivated() => listeners.Clear();

    void Write()
    {
        if (item == 0) return;
        long owned = BagConfig.Instance.GetItemNum(item);
        string color = owned < need ? lacking : enough;
        string have = NumberUtil.NumberToString(owned, -1, format);
        amount.Text = (color == "" ? have : $"<color={color}>{have}</color>") + "/" + NumberUtil.NumberToString(need, -1, format);
    }
}
