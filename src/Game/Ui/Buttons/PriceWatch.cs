namespace Yunfan.Game;

/// <summary>Keeps a button's look true to purse and bag: see <see cref="ButtonScaler.AvailableAtPrice"/>.</summary>
public sealed class PriceWatch : Component
{
    readonly EventListeners listeners = new();
    (int Item, long Count)[] price = [];
    bool isAllowed;

    public void Watch(bool allowed, IEnumerable<(int Item, long Count)> parts)
    {
        (isAllowed, price) = (allowed, [.. parts]);
        Show();
    }

    protected override void OnActivated()
    {
        listeners.On(EventName.EVENT_MONEY_UPDATE, _ => Show()).On(EventName.EVENT_BAG_ITEM_UPDATE, _ => Show());
        Show();
    }

    protected override void OnDeactivated() => listeners.Clear();

    void Show() => Get<ButtonScaler>().Available = isAllowed && OwnedPrice.CanPay(price);
}
