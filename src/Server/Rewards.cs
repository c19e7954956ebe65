namespace Yunfan.Server;

static class Rewards
{
    /// <summary>Gives a reward as a table names it, and lists it in the form that the replies of many features share.</summary>
    public static List<boss_reward_item> GiveReward(this Player player, string reward)
    {
        var items = ItemList.Parse(reward);
        player.Give(items);
        return items.ConvertAll(static item => new boss_reward_item { ItemId = item.Item, Num = int.CreateSaturating(item.Count) });
    }
}
