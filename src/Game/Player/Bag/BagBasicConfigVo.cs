using System.Xml.Linq;

namespace Yunfan.Game;

/// <summary>The bag's settings.</summary>
public sealed class BagBasicConfigVo : XmlBasicConfigVo
{
    public ClientMoneyTypeListVo pClientMoneyTypeListVo { get; } = new();

    /// <summary>Items that are celebrated on a page of their own when they come.</summary>
    public Dictionary<int, UniqueGetPopVo> pUniqueGetPopVoDic { get; } = [];

    public override void FromXml(XElement node_)
    {
        pClientMoneyTypeListVo.FromXml(node_.Element("ClientMoneyTypeList"));
        foreach (var item in node_.Element("UniqueGetPop")?.Elements("item") ?? [])
            pUniqueGetPopVoDic[item.Read("itemId", 0)] = new(item.Read("itemName", ""), item.Read("title", ""), item.Read("desc", ""),
                item.Read("descParamArr", "").Split(','), item.Read("descParamColor", "").Split(','));
    }
}

/// <summary>What is said about a rare item; the parameters fill the description's places, each in its colour.</summary>
public record UniqueGetPopVo(string itemName, string title, string desc, string[] descParamArr, string[] descParamColor)
{
    public string Text => Utils.FormatString(desc, [.. descParamArr.Select((value, i) => Paint(value, descParamColor.ElementAtOrDefault(i)))]);

    static string Paint(string value, string color) => string.IsNullOrEmpty(color) ? value : $"<color={color}>{value}</color>";
}

/// <summary>A currency that exists only as items of the bag.</summary>
public record ClientFakeMoneyVo(MONEY_TYPE pMoneyType, int pItemID);

public sealed class ClientMoneyTypeListVo
{
    readonly Dictionary<MONEY_TYPE, ClientFakeMoneyVo> _moneyTypeKeyDic = [];
    readonly Dictionary<int, ClientFakeMoneyVo> _itemIDKeyDic = [];

    public void FromXml(XElement node)
    {
        _moneyTypeKeyDic.Clear();
        _itemIDKeyDic.Clear();
        foreach (var entry in node?.Elements("ClientFakeMoney") ?? [])
        {
            var money = new ClientFakeMoneyVo((MONEY_TYPE)entry.Read("moneyType", 0), entry.Read("itemID", 0));
            if (!_moneyTypeKeyDic.TryAdd(money.pMoneyType, money))
                ZOLogger.LogError(E_ZOLogType.Bag, "Bag.xml, ClientFakeMoney 货币类型【{0}】配置重复", money.pMoneyType);
            if (!_itemIDKeyDic.TryAdd(money.pItemID, money))
                ZOLogger.LogError(E_ZOLogType.Bag, "Bag.xml, ClientFakeMoney 道具ID【{0}】配置重复", money.pItemID);
        }
    }

    public ClientFakeMoneyVo GetFakeMoneyVo(MONEY_TYPE moneyType) => _moneyTypeKeyDic.GetValueOrDefault(moneyType);
    public ClientFakeMoneyVo GetFakeMoneyVo(int itemID) => _itemIDKeyDic.GetValueOrDefault(itemID);
}
