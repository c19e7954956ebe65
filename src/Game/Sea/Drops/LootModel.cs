using System.Numerics;
using static Yunfan.Game.LootItemVo;

namespace Yunfan.Game;

/// <summary>
/// The drops of beaten islands. The server hands them over as soon as they are asked for; their flight home and the reward page after it
/// only show what the player has already. Either may come first, the arrival or the server's confirmation.
/// </summary>
public class LootModel : Proxy<LootModel>
{
    /// <summary>All drops since the login, those that have arrived too: a second confirmation must not count again.</summary>
    readonly OrderedDictionary<(int Chapter, int ID), LootItemVo> _lootDic = [];
    readonly List<ItemInfo> _lootButNotShowItemList = [];
    int _lastExpectGridID;
    Tween _allDone;

    /// <summary>Grids of the player's island as the server counts them, those of the map included. Fewer are shown while floor flies in.</summary>
    public int pRealPlayerGridNum;

    /// <summary>The drops that are not home yet, as a list that may be walked while they end.</summary>
    public List<LootItemVo> GetOpenLoot() => [.. _lootDic.Values.Where(static loot => loot.pLootState != E_LootState.lootDone)];
    public IEnumerable<LootItemVo> GetUnconfirmedLoot() => _lootDic.Values.Where(static loot => !loot.pAlreadyGetted);

    public override void OnReset()
    {
        _allDone?.Kill();
        _lootDic.Clear();
        _lootButNotShowItemList.Clear();
        _lastExpectGridID = pRealPlayerGridNum = 0;
    }

    public void UpdateLootData(chapter_all_drop_item drops)
    {
        foreach (var drop in drops?.DropItems ?? []) _lootDic.TryAdd((drops.ChapterId, drop.Index), new(drops.ChapterId, drop));
    }

    /// <summary>The server has handed these over.</summary>
    public void UpdateLootDataGetted(int chapter, IEnumerable<chapter_drop_item> drops)
    {
        foreach (var drop in drops)
        {
            if (!_lootDic.TryGetValue((chapter, drop.Index), out var loot))
                ZOLogger.LogError(E_ZOLogType.SeaIsland, "奇怪！拾取后，客户端没找到第【{0}】章的掉落物【{1}】", chapter, drop.Index);
            else if (!loot.pAlreadyGetted) Confirm(loot);
        }
    }

    void Confirm(LootItemVo loot)
    {
        loot.pAlreadyGetted = true;
        _lootButNotShowItemList.Add(new(loot.pItemID, loot.pItemNum));
        if (!LootMgr.IsNeedAbsorb() || loot.pLootState == E_LootState.lootDone) Finish(loot);
        else if (LCMgr.Instance.pLCStage == LCMgr.E_LCStage.absorb) LootMgr.Instance.LootItem(loot);
    }

    /// <summary>A drop is home. A moment after the last one, the event says that all are.</summary>
    public void Finish(LootItemVo loot)
    {
        loot.pLootState = E_LootState.lootDone;
        PrefsManager.Instance.DeleteKey(PrefsType.SeaIslandLootPos, PlaceKey(loot), bindUID_: true);
        if (GetOpenLoot().Count == 0) AnnounceAllDone();
    }

    /// <summary>Nobody is left to watch them fly: all drops are home at once, and what was not shown yet is shown.</summary>
    public void FinishAll()
    {
        GetOpenLoot().ForEach(Finish);
        if (_lootButNotShowItemList.Count > 0) AnnounceAllDone();
    }

    void AnnounceAllDone()
    {
        _allDone?.Kill();
        float pause = LootConfig.Instance.pBasicConfig.pFlyData.pLootAllDoneSuffixTime;
        _allDone = Tween.Call(pause, static () => EventManager.TriggerEvent(EventName.EVENT_LOOT_ALL_DONE), unscaled: true);
    }

    /// <summary>What the player has got since this was last asked.</summary>
    public List<ItemInfo> TakeLootNotShown()
    {
        var items = SeaModel.Merge(_lootButNotShowItemList);
        _lootButNotShowItemList.Clear();
        return items;
    }

    /// <summary>The grid at which the next piece of floor aims: each one takes the next new cell.</summary>
    public int GetExpectGridID(int oldGridNum)
    {
        if (oldGridNum < pRealPlayerGridNum)
            _lastExpectGridID = _lastExpectGridID < oldGridNum ? oldGridNum : _lastExpectGridID + CityPlan.GridsOfACell;
        return Math.Min(Math.Max(oldGridNum, _lastExpectGridID), pRealPlayerGridNum - 1);
    }

    // ---- Where drops lie, stored as x, height, y ----

    static string PlaceKey(LootItemVo loot) => $"{loot.pChapter}_{loot.pID}";

    public static bool TryGetLootPosFromSaveData(LootItemVo loot, out Vector2 pos)
    {
        pos = default;
        return PrefsManager.Instance.GetString(PrefsType.SeaIslandLootPos, PlaceKey(loot), bindUID_: true)?.Split(',') is [var x, _, var y]
            && SeaModel.TryParse(x, out pos.X) && SeaModel.TryParse(y, out pos.Y);
    }

    public static void SaveGetLootPosToSaveData(LootItemVo loot, Vector2 pos) =>
        PrefsManager.Instance.SaveString(PrefsType.SeaIslandLootPos, FormattableString.Invariant($"{pos.X},0,{pos.Y}"), PlaceKey(loot), true);

    /// <summary>For testers: a drop that the server knows nothing of.</summary>
    public void TestAddLootData(ItemInfo item)
    {
        var drop = new chapter_drop_item { Index = -_lootDic.Count - 1, ItemId = item.id, Num = (int)item.num };
        int chapter = LCMgr.Instance.pCurNPCIslandChapter;
        _lootDic.Add((chapter, drop.Index), new(chapter, drop) { pAlreadyGetted = true });
    }
}
