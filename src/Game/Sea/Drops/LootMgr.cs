using System.Numerics;
using static Yunfan.Game.LCMgr;
using static Yunfan.Game.LootItemVo;

namespace Yunfan.Game;

/// <summary>Lays drops on the water and lets them fly to the player's island.</summary>
public class LootMgr : Manager<LootMgr>, IUpdate
{
    readonly List<LootItemCtrl> _runningLootItemList = [];

    /// <summary>Whether drops and floor that come now have to fly first: in a battle begun at sea, and until its island's drops are home.</summary>
    public static bool IsNeedAbsorb()
    {
        var stage = LCMgr.Instance.pLCStage;
        bool sailsFreely = stage == E_LCStage.sea && GameStageManager.CheckStage(EGameState.MainCity);
        return IsSeaStage(stage) && !sailsFreely;
    }

    // The objects go with their scene.
    public override void OnReset() => _runningLootItemList.Clear();

    /// <summary>Lays the next drop, or all that are left, on the water around a place.</summary>
    public void TryCreateLootItem(Vector2 expectPos, bool justOne)
    {
        if (!LCMainCtrl.Instance) return;
        foreach (var loot in LootModel.Instance.GetOpenLoot())
        {
            if (loot.pLootState != E_LootState.notCreate) continue;
            var item = LCMainCtrl.Instance.GetLootItemFromPool();
            item.SetData(loot, expectPos);
            _runningLootItemList.Add(item);
            if (justOne) return;
        }
    }

    public bool IsHasNormalLootItem() => _runningLootItemList.Exists(static item => item.pData.pLootState == E_LootState.normal);

    public void LootAllItem() => LootModel.Instance.GetOpenLoot().ForEach(LootItem);

    /// <summary>Starts a drop's flight. One that never lay on the water is home at once.</summary>
    public void LootItem(LootItemVo loot)
    {
        var item = _runningLootItemList.Find(running => running.pData == loot);
        if (item) item.DoLoot();
        else LootModel.Instance.Finish(loot);
    }

    public void OnUpdate(float deltaTime)
    {
        for (int i = _runningLootItemList.Count - 1; i >= 0; i--)
        {
            var item = _runningLootItemList[i];
            if (item && item.pData.pLootState != E_LootState.lootDone)
            {
                item.OnTick(deltaTime);
                continue;
            }
            _runningLootItemList.RemoveAt(i);
            if (item) LCMainCtrl.Instance.SaveLootItemToPool(item);
        }
    }
}
