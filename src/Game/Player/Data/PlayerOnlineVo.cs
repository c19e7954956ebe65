namespace Yunfan.Game;

/// <summary>What the server tells of the player when the game opens, kept right by its later messages.</summary>
public class PlayerOnlineVo
{
    public int level, exp;
    public readonly Dictionary<MONEY_TYPE, MoneyInfoVo> moneys = [];
    public Dictionary<FIGHT, long> fights = [];
    public bool is_week_vip, is_month_vip, is_power_vip;
    public int sex;
    /// <summary>Today's reward of the level is taken.</summary>
    public bool is_GetReward;
    public int city_scale, createRoleDayNum, open_start_day, serverId;
    public long createTime, startServerTime;
    public int loginDays;

    public void FillData(sm_player_online_syn_data data)
    {
        (level, exp) = (data.Level, data.Exp);
        moneys.Clear();
        foreach (var info in data.Moneys)
        {
            var money = new MoneyInfoVo();
            money.FillData(info);
            UpdateMoney(money);
        }
        (is_week_vip, is_month_vip, is_power_vip) = (data.IsWeekVip, data.IsMonthVip, data.IsPowerVip);
        (sex, is_GetReward, city_scale) = (data.Sex, data.LevelReward, data.CityScale);
        (createRoleDayNum, open_start_day, loginDays) = (data.CreateRoleDays, data.OpenStartDay, data.LoginDays);
        (serverId, createTime, startServerTime) = (data.ServerId, data.CreateTime, data.ServerOpenTime);
    }

    public long GetMoneyCountByType(MONEY_TYPE type) => moneys.GetValueOrDefault(type)?.Count ?? 0;

    public void UpdateMoney(MoneyInfoVo money)
    {
        moneys[money.moneyType] = money;
        // The dice wait for these coins.
        if (money.moneyType == MONEY_TYPE.RichCoin) EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.FuBen);
    }

    public void UpdateFight(sm_player_fight_power data)
    {
        fights = [];
        for (int i = 0; i < data.FightPowers.Count; i++) fights[(FIGHT)i] = data.FightPowers[i];
    }
}
