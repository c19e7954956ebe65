namespace Yunfan.Game;

/// <summary>The item catalogue.</summary>
public class BagConfig : Proxy<BagConfig>
{
    Dictionary<long, ItemConfigVo> catalogue;

    /// <summary>The shared record of a template, with a count of 1. An unknown template gives that of item 1.</summary>
    public ItemConfigVo GetConfig(long templateId)
    {
        catalogue ??= Read();
        if (!catalogue.TryGetValue(templateId, out var config))
        {
            ZOLogger.LogError(E_ZOLogType.basicConfig, "未找到道具配置，模板ID {0}", templateId);
            if (!catalogue.TryGetValue(1, out config)) return null;
        }
        config.num = 1;
        return config;
    }

    /// <summary>How many of a template the player has; for the item of a currency, how much of it.</summary>
    public long GetItemNum(long templateId) => GlobalConst.IsMoney((int)templateId, out var money) ? UserDataModel.Instance.GetMoneyCountByType(money) : 0;

    static Dictionary<long, ItemConfigVo> Read()
    {
        var items = new Dictionary<long, ItemConfigVo>();
        foreach (var row in TableDataManager.GetAll<TableItems>() ?? [])
        {
            var config = new ItemConfigVo();
            config.FullData(row);
            items[config.id] = config;
        }
        foreach (var row in TableDataManager.GetAll<TableItemUse>() ?? [])
            if (items.TryGetValue(row.itemId, out var item))
            {
                var use = new ItemUseVo();
                use.FullData(row);
                item.SetItemUseVo(use);
            }
        return items;
    }
}
