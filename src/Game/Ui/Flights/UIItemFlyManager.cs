using System.Numerics;

namespace Yunfan.Game;

/// <summary>Shows gains: small icons fly from the place where it happened to where the player keeps such things.</summary>
public static class UIItemFlyManager
{
    /// <summary>Moneys or things are on their way to the player's purse or bag.</summary>
    public static bool IsRewardFlying =>
        UIManager.Instance.isOpenPage(nameof(CoinFlyUI)) || UIManager.Instance.GetUIPage<FlyItemUI>() is { IsGliding: true };

    static void Open(string page, params object[] args) => UIManager.Instance.OpenPage(page, args);

    /// <summary>So many icons of an item are blown about and drawn to its display. The callbacks hear of the first and the last arrival.</summary>
    public static void FlyWind(int itemID, int itemNum, Vector3 beginPos, Action beginHitted = null, Action endHitted = null) =>
        Open(nameof(FlyItemUI), new ItemFlyItemMgr.FlyDesc(itemID, itemNum, beginPos)
        {
            pBeginHittedCallback = beginHitted, pEndHittedCallback = endHitted,
        });

    /// <summary>The same, blown into a direction between two angles.</summary>
    public static void FlyWindSpecificWindDegree(int itemID, int itemNum, Vector3 beginPos, float beginWindDegree, float endWindDegree) =>
        Open(nameof(FlyItemUI), new ItemFlyItemMgr.FlyDesc(itemID, itemNum, beginPos)
        {
            flyType = ItemFlyItemMgr.E_FlyType.SpecificWindDegree, beginWindDegree = beginWindDegree, endWindDegree = endWindDegree,
        });

    /// <summary>A few icons hop out of the middle of the screen and fly to the money's display.</summary>
    public static void Fly(int itemID, int count, float time) => Open(nameof(FlyItemUI), itemID, count, time);

    /// <summary>One icon with its amount for each item; they glide to the bag.</summary>
    public static void FlyBezier(Dictionary<int, long> items, Vector3 startPos) => Open(nameof(FlyItemUI), items, startPos);

    public static void FlyMoney(MONEY_TYPE type, float flyTime, long num, Vector3 startPos) =>
        Send(nameof(CoinFlyUI), EventName.EVENT_MONEYFLY, new() { FlyMoneyType = type, _FlyTime = flyTime, Num = num, _OriPos = startPos });

    public static void AddMoney(MONEY_TYPE type, float flyTime, long num, Vector3 startPos) =>
        Send(nameof(CoinAddUI), EventName.EVENT_MONEYADD, new() { FlyMoneyType = type, _FlyTime = flyTime, Num = num, _OriPos = startPos });

    static void Send(string page, EventId<FlyMoneyInfo> openPageHears, FlyMoneyInfo info)
    {
        if (UIManager.Instance.isOpenPage(page)) EventManager.TriggerEvent(openPageHears, info);
        else Open(page, info);
    }
}
