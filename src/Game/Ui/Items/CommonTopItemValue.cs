namespace Yunfan.Game;

/// <summary>How many of an item the player has, at the top of a page, with a way to more of them.</summary>
public sealed class CommonTopItemValue : Component
{
    const float RollTime = .1f;

    public TextDance num;
    public Image icon;
    public ButtonScaler btn;
    public int itemId = 108;

    protected override void OnActivated()
    {
        EventManager.AddEventListener(EventName.EVENT_CHARACTER_BAG, Refresh);
        if (btn) btn.onClick = ShowWays;
        Refresh(true);
    }

    protected override void OnDeactivated() => EventManager.RemoveEventListener(EventName.EVENT_CHARACTER_BAG, Refresh);

    void Refresh(bool changed)
    {
        if (icon) icon.Sprite = SpriteManager.GetItem(itemId);
        if (num) num.SetNum(BagConfig.Instance.GetItemNum(itemId), RollTime);
    }

    void ShowWays()
    {
        var config = BagConfig.Instance.GetConfig(itemId);
        if (MarketProxy.Instance.SellsInBulk(itemId)) MarketProxy.Instance.OpenItemBuyData(itemId, false);
        else if (config?.tableData?.goToAccess is { Length: > 0 }) UIManager.Instance.OpenPage(nameof(AccessUI), config);
        else TipsUIManager.Instance.Show("暂无获得途径");
    }
}
