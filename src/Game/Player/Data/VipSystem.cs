namespace Yunfan.Game;

/// <summary>The player's rank among those who support the game, and the rewards taken for it.</summary>
public class VipSystem : Proxy<VipSystem>
{
    public int vipLevel { get; private set; }
    /// <summary>All that was charged; it decides the level.</summary>
    public int vipExp { get; private set; }
    public int noGmRecharge { get; private set; }
    /// <summary>Bit L-1 says that the reward of level L is taken.</summary>
    public int RewardFlag { get; private set; }

    public override void OnInit()
    {
        Handle<sm_vip_info>(GAME.G_SMVipOnlineInfo, OnInfo, "vip上线更新");
        Handle<sm_vip_get_level_reward>(GAME.G_SMVipGetLevelReward, OnReward, "vip请求领取等级奖励");
    }

    public override void OnReset() => (vipLevel, vipExp, RewardFlag, noGmRecharge) = (0, 0, 0, 0);

    void OnInfo(sm_vip_info msg)
    {
        (vipLevel, vipExp, RewardFlag, noGmRecharge) = (msg.Level, msg.TotalRecharge, msg.LevelFlag, msg.NoGmRecharge);
        EventManager.TriggerEvent(EventName.EVENT_NEW_UPDATE_VIPINFO);
    }

    void OnReward(sm_vip_get_level_reward msg)
    {
        (vipLevel, RewardFlag) = (msg.Level, msg.LevelFlag);
        TipsUIManager.Instance.ShowAwardPageUI(msg.Items.ToItemInfos());
        EventManager.TriggerEvent(EventName.EVENT_NEW_UPDATE_VIPINFO);
    }

    public void SendGetVipLevelReward(int level) => Send(GAME.G_CMVipGetLevelReward, new cm_vip_get_level_reward { Level = level });

    public bool IsGetVipLevelReward(int level) => (RewardFlag >> (level - 1) & 1) != 0;

    public bool HasGiftWaiting => !Enumerable.Range(1, vipLevel).All(IsGetVipLevelReward);

    /// <summary>The level that the VIP page shows first: the lowest with a reward left.</summary>
    public int GetWatchLevel()
    {
        for (int level = 1; level < vipLevel; level++)
            if (!IsGetVipLevelReward(level)) return level;
        return Math.Max(1, vipLevel);
    }
}
