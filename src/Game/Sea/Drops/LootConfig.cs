using System.Numerics;
using System.Xml.Linq;

namespace Yunfan.Game;

public class LootConfig : Proxy<LootConfig>
{
    public LootBasicConfigVo pBasicConfig { get; } = new();

    public override void OnInit() => XmlConfigHelper.LoadXml(RES_ID_LOOT_BASIC_CONFIG, pBasicConfig);
    public override void OnReloadConfig() => OnInit();
}

/// <summary>How drops lie on the water and fly home. Times in seconds.</summary>
public class LootBasicConfigVo : XmlBasicConfigVo
{
    [XmlValue("Fly")] public FlyData pFlyData = new();
    [XmlValue("Resources")] public ResourcesData pRes = new();
    [XmlValue("BornOffset")] public BornOffsetData pBornOffsetData = new();
    [XmlValue("SortingOrder")] public SortingOrderData pSortingOrderData = new();

    public override void FromXml(XElement node_)
    {
        base.FromXml(node_);
        pRes.pRankEffectDic.Clear();
        foreach (var effect in node_.Element("Resources")?.Elements("RankEffect") ?? [])
            pRes.pRankEffectDic[effect.Read("rank", 0)] = effect.Read("res", 0);
    }

    public class FlyData
    {
        [XmlValue("randomDealyTime")] public float pRandomDelayTime;
        [XmlValue("totalTime")] public float pTotalTime;
        /// <summary>The pause between the last arrival and the reward page.</summary>
        [XmlValue("lootAllDoneSuffixTime")] public float pLootAllDoneSuffixTime;
        /// <summary>The floating text of an item that has arrived.</summary>
        [XmlValue("hpChange")] public int pHPChangeID;
    }

    public class ResourcesData
    {
        [XmlValue("item")] public int pItem;
        internal readonly Dictionary<int, int> pRankEffectDic = [];

        /// <summary>0 when drops of this rank do not shine.</summary>
        public int GetEffectResByRank(int rank) => pRankEffectDic.GetValueOrDefault(rank);
    }

    /// <summary>How far from its cell a drop may come to lie, sideways and upwards.</summary>
    public class BornOffsetData
    {
        [XmlValue("xRange")] public Vector2 pXRange;
        [XmlValue("zRange")] public Vector2 pZRange;
    }

    public class SortingOrderData
    {
        [XmlValue("effect")] public int pEffect;
    }
}
