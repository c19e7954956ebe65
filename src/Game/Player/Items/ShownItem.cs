namespace Yunfan.Game;

/// <summary>The item that a page is about: a stack of the player's, or only the description of a kind.</summary>
public readonly record struct ShownItem(ItemVo Stack, ItemConfigVo Config)
{
    public static ShownItem Of(object item) => item switch
    {
        ItemVo stack => new(stack, stack.Config),
        ItemConfigVo config => new(null, config),
        int id => new(null, BagConfig.Instance.GetConfig(id)),
        long id => new(null, BagConfig.Instance.GetConfig(id)),
        _ => default,
    };

    public TableItems Row => Config.tableData;

    /// <summary>The items of mounts and heroes never lie in the bag: they bring whom they name at once.</summary>
    public long Have => Stack?.num ?? Config.type switch
    {
        TableItemTypeEnum.Car => RideConfig.Instance.GetRideNumByItemId(Config.id),
        TableItemTypeEnum.CharacterCharActivation => PersonModel.Instance.GetPersonNum(Config.subType),
        _ => BagConfig.Instance.GetItemNum(Config.id),
    };

    /// <summary>The stack that requests name; for a mere description the first one of its kind, 0 when the player has none.</summary>
    public long ObjectId => Stack?.id ?? BagConfig.Instance.GetItemList(Config.id).FirstOrDefault()?.id ?? 0;

    /// <summary>Shows where the item comes from.</summary>
    public void ShowSources()
    {
        if (Row.goToAccess is { Length: > 0 }) UIManager.Instance.OpenPage(nameof(AccessUI), (object)Stack ?? Config);
        else TipsUIManager.Instance.Show("暂无获得途径");
    }
}
