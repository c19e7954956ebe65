namespace Yunfan.Game;

// The income that waits to be fetched.
public partial class SeaSystem
{
    TimerManager.Timer taxTimer;

    void HandleTax()
    {
        Handle<sm_tower_info>(GAME.G_SMTowerInfo, TakeTax, "上线推送税收信息");
        Handle<sm_tower_seek_box_reward>(GAME.G_SMTowerSeekBoxReward, TakeBox, "查看税收返回");
        Handle<sm_tower_box_reward>(GAME.G_SMTowerBoxReward, TakePayment, "领取税收返回");
        Handle<sm_tower_quick_revenue>(GAME.G_SMTowerQuickRevenue, TakeQuickPayment, "岛屿快速税收返回");
    }

    public void cm_tower_seek_box_reward() => Send(GAME.G_CMTowerSeekBoxReward, new cm_tower_seek_box_reward());
    public void cm_tower_box_reward() => Send(GAME.G_CMTowerBoxReward, new cm_tower_box_reward());
    public void SendTowerQuickFight() => Send(GAME.G_CMTowerQuickRevenue, new cm_tower_quick_revenue());

    void TaxChanged()
    {
        EventManager.TriggerEvent(EventName.EVENT_SEA_CHAPTER_REVENUE_AWARD_UPDATE);
        UpdateTaxPoint();
    }

    /// <summary>Has the red points looked at, now and when enough has come in to change them.</summary>
    void UpdateTaxPoint()
    {
        taxTimer?.Stop();
        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.SeaIsland);
        if (Model.SecondsUntilTaxCalls is > 0 and var seconds)
            taxTimer = TimerManager.Instance.At(Clock.WallClock().AddSeconds(seconds), UpdateTaxPoint);
    }

    void TakeTax(sm_tower_info data)
    {
        Model.SetTax(data);
        TaxChanged();
    }

    void TakeBox(sm_tower_seek_box_reward data)
    {
        Model.SetRevenueItems(data.Items);
        Model.SetIdleTime(data.GetRewardOverTime);
        TaxChanged();
    }

    void TakePayment(sm_tower_box_reward data)
    {
        Model.SetRevenueItems([]);
        Model.SetIdleTime(0);
        TaxChanged();
        ShowAward(SeaModel.Merge(data.Items.ToItemInfos()), showExp: true);
        GuideManager.Instance.SaveEventTriggerGuide((int)GuideDefines.E_EventTriggerGuideId.CityHall_Revenue);
    }

    void TakeQuickPayment(sm_tower_quick_revenue data)
    {
        Model.SetTowerAlreadyUseQuickFightCount(data.GoldQuickCount);
        TaxChanged();
        ShowAward(SeaModel.Merge(data.Data.ToItemInfos()), showExp: true);
    }
}
