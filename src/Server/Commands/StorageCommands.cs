namespace Yunfan.Server;

/// <summary>The bag.</summary>
static class StorageCommands
{
    const int Bag = 0;

    [Command(GAME.G_CMStorageGetItemList)]
    static sm_storage_get_items List(Player player, cm_storage_get_items request) =>
        request.Type == Bag ? new() { Type = Bag, Items = { player.State.Items.Select(i => i.ToMessage()) } } : null;
}
