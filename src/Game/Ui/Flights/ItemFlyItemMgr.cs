using System.Numerics;

namespace Yunfan.Game;

/// <summary>Makes the icons of wind flights, sends them off one after another and tells of the first and the last arrival.</summary>
public sealed class ItemFlyItemMgr
{
    public enum E_FlyType { Default = 0, SpecificWindDegree = 1 }

    public sealed class FlyDesc(int itemID, int itemNum, Vector3 beginPos)
    {
        public readonly int itemID = itemID, itemNum = itemNum;
        public readonly Vector3 beginPos = beginPos;
        public float blindDegree, maxOpenDegree = 180, totalSendTime = .5f;
        public E_FlyType flyType;
        public float beginWindDegree, endWindDegree;
        public Action pBeginHittedCallback, pEndHittedCallback;
    }

    /// <summary>The template of one flying icon.</summary>
    internal const int IconResID = 400014;
    /// <summary>Time in which the trail of an icon that has arrived fades.</summary>
    const float DestroyDelay = .5f;

    /// <summary>Where the main screen shows experience and city fame.</summary>
    static readonly Dictionary<int, Vector3> fixedTargets = new() { [EXP_ITEM_ID] = new(-216, 553, 0), [101030] = new(-276, 447, 0) };

    /// <summary>The display of each currency and the colour of its trail.</summary>
    static readonly Dictionary<int, (string Tag, string Color)> displays = new()
    {
        [7000] = ("Diamond", "#D677FF"), [7001] = ("MeiYuan", "#66FF28"), [7007] = ("AuctionCoin", "#4B9DFA"), [7008] = ("Gold", "#FF9428"),
        [7015] = ("PvpCoin", "#D7DADE"),
    };

    readonly ItemFlyCalculateMgr _calculateMgr = new();
    readonly AssetPoolHelper _itemPool = new();
    readonly Dictionary<FlyItem, Action> arrivals = [];
    Node _parent;

    public void Init(Node parent) => _parent = parent;
    public void OnUpdate(float dt) => _calculateMgr.OnUpdate(dt);

    /// <summary>The node that shows this currency on the screen: the last one that carries its tag.</summary>
    public static Node DisplayOf(int subType) => displays.TryGetValue(subType, out var d) ? Scene.FindByTag(d.Tag).LastOrDefault() : null;

    public void Play(FlyDesc desc)
    {
        var config = BagConfig.Instance.GetConfig(desc.itemID);
        Func<Vector3> target = () => fixedTargets[desc.itemID];
        if (!fixedTargets.ContainsKey(desc.itemID))
        {
            if (DisplayOf(config.subType) is not { } display) return;
            var goal = new FlightGoal(display);
            target = () => goal.Place;
        }
        var color = Color.Parse(displays.TryGetValue(config.subType, out var d) ? d.Color : "#66FF28");
        for (int i = 0; i < desc.itemNum; i++)
        {
            _itemPool.GetObjFromPool<FlyItem>(IconResID, _parent, _parent, out var icon);
            if (!icon) return;
            icon.SetData(config.GetSprite(), color);
            float delay = i * desc.totalSendTime / desc.itemNum;
            if (desc.flyType == E_FlyType.Default)
                _calculateMgr.AddItem(icon.Node, desc.blindDegree, desc.maxOpenDegree, desc.beginPos, target, delay, DestroyDelay, OnFlyStateUpdate);
            else _calculateMgr.AddItemSpecificWindDegree(
                icon.Node, desc.beginWindDegree, desc.endWindDegree, desc.beginPos, target, delay, DestroyDelay, OnFlyStateUpdate);
            var first = i == 0 ? desc.pBeginHittedCallback : null;
            var last = i == desc.itemNum - 1 ? desc.pEndHittedCallback : null;
            if (first != null || last != null) arrivals[icon] = first + last;
        }
    }

    void OnFlyStateUpdate(Node node, ItemFlyCalculateMgr.E_FlyState state)
    {
        var icon = node.Get<FlyItem>();
        switch (state)
        {
            case ItemFlyCalculateMgr.E_FlyState.playBegin: icon.EffectBegin(); break;
            case ItemFlyCalculateMgr.E_FlyState.playEnd:
                icon.EffectEnd();
                if (arrivals.Remove(icon, out var call)) call();
                break;
            case ItemFlyCalculateMgr.E_FlyState.destory: _itemPool.SaveObjToPool(node); break;
        }
    }
}
