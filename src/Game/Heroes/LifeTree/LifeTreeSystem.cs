namespace Yunfan.Game;

/// <summary>Asks for changes of the life tree. The changes themselves come as pushes, before the answers.</summary>
public class LifeTreeSystem : Proxy<LifeTreeSystem>
{
    public override void OnInit()
    {
        Handle<SMHofInfo>(GAME.G_SMHofInfo, OnTree, "向客户端发送名人堂信息");
        Handle<SMHofUpLevel>(GAME.G_SMHofUpLevel, static _ => { }, "名人堂升级返回");
        Handle<SMHofBindWaiter>(GAME.G_SMHofBindWaiter, OnSlotChanged, "名人堂槽位绑定勇士返回");
        Handle<SMHofSlotUnLock>(GAME.G_SMHofSlotUnLock, static _ => { }, "名人堂槽位解锁");
        Handle<SMRingInfo>(GAME.G_SMRingInfo, OnHalo, "向客户端发送名人光环信息");
        Handle<SMRingUpLevel>(GAME.G_SMRingUpLevel, static _ => { }, "名人光环升级返回");
        Handle<SMRingProp>(GAME.G_SMRingProp, static _ => { }, "食用生命果实返回");
        Handle<SMWaiterStarAtlas>(GAME.G_SMWaiterStarAtlas, OnAtlasReward, "领取图鉴奖励");
    }

    // ---- Requests. Their tags are named in LifeTreeRules. ----

    public void SendLifeTreeUpLevel(int tag) =>
        Send(GAME.G_CMHofUpLevel, new CMHofUpLevel { Item = tag, AddLevel = tag == LifeTreeRules.BuyLevel ? 1 : 0 });

    public void SendPosLing(int tag, int index, int personObjId)
    {
        PersonModel.Instance.RefreshLastPower();      // what the tree itself has brought is not this deed's gain
        Send(GAME.G_CMHofBindWaiter, new CMHofBindWaiter { Item = tag, Index = index, ObjId = personObjId });
    }

    public void SetUnLockPos(int tag) => Send(GAME.G_CMHofSlotUnLock, new CMHofSlotUnLock { Item = tag });

    public void SendGuangHuanUpLevel() => Send(GAME.G_CMRingUpLevel, new CMRingUpLevel());

    public void SendLifeFruitUpLevel() => Send(GAME.G_CMRingProp, new CMRingProp());

    /// <summary>Hero 0 claims the rewards of all.</summary>
    public void SendGetAtlasReward(int personModelid) => Send(GAME.G_CMWaiterStarAtlas, new CMWaiterStarAtlas { WaiterId = personModelid });

    // ---- Pushes and answers ----

    static void OnTree(SMHofInfo data)
    {
        LifeTreeModel.Instance.FullData(data);
        EventManager.TriggerEvent(EventName.EVENT_LIFETREE_UPDATE_DATA);
    }

    static void OnHalo(SMRingInfo data)
    {
        LifeTreeModel.Instance.FullGuangHuanData(data);
        EventManager.TriggerEvent(EventName.EVENT_MINGRENGUANGHUAN_UPDATE_DATA);
    }

    static void OnSlotChanged(SMHofBindWaiter data)
    {
        if (data.Item == LifeTreeRules.EndCooldown || PersonModel.Instance.GetPerson(data.ObjId) is not { } hero) return;
        if (data.Item == LifeTreeRules.Bind) OnBound(hero);
        else if (data.Item == LifeTreeRules.Unbind) OnUnbound(hero);
    }

    static void OnBound(PersonVo hero) => UIManager.Instance.OpenPage(nameof(LifeTreeAddPerson), hero);

    /// <summary>Back at his own level, the hero gives up what the tree's level let him wear.</summary>
    static void OnUnbound(PersonVo hero)
    {
        hero.Undress();
        PersonModel.Instance.ShowPowerChangeTips();
    }

    static void OnAtlasReward(SMWaiterStarAtlas data)
    {
        var rewards = data.PropList.ToItemInfos();
        TaskModel.Instance.OpenRewardWidowHavePersonByItemLis(rewards);
        EventManager.TriggerEvent(EventName.EVENT_GETCHAOGANJIEJING);
    }
}
