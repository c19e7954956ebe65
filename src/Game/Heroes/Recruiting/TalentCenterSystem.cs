using static Yunfan.Game.EventName;

namespace Yunfan.Game;

/// <summary>The places of the recruiting centre as the server has told them, and the requests that invite, hurry and fetch a hero.</summary>
public class TalentCenterSystem : Proxy<TalentCenterSystem>
{
    public readonly List<TalentCenterVo> cenTerlist = [];

    public override void OnInit()
    {
        Handle<sm_waiter_center_list_data>(GAME.G_SMWaiterCenterList, TakePlaces, "推送勇士中心列表");
        Handle<sm_waiter_center_hire_start>(GAME.G_SMWaiterCenterHireStart, TakeInvitation, "招聘勇士中心");
        Handle<sm_waiter_center_get_reward>(GAME.G_SMWaiterCenterGetReward, TakeHero, "请求领取招聘的勇士");
        Handle<sm_waiter_center_quick_time>(GAME.G_SMWaiterCenterQuickTime, TakeArrival, "请求领取招聘的勇士");
        OnReset();
    }

    public override void OnReset()
    {
        foreach (var place in cenTerlist) place.ClearTime();
        cenTerlist.Clear();
        cenTerlist.AddRange(TableDataManager.GetAll<TableTalentCenter>().Select(static row => new TalentCenterVo { table = row }));
    }

    // ---- Questions ----

    public int SetCostNum(long time) => RecruitRules.SkipPrice(time);

    /// <summary>A hero waits to be fetched.</summary>
    public bool RedPoint() => cenTerlist.Exists(static place => place.isReward);

    public bool IsShowBuildingIcon() => GetRemainMinTimeVo() != null;

    /// <summary>The place where a hero waits, or else will come next; null when nobody is invited.</summary>
    public TalentCenterVo GetRemainMinTimeVo() => cenTerlist.Find(static place => place.isReward)
        ?? cenTerlist.Where(static place => place.itemType == TalentCebterType.SkipType).MinBy(static place => place.time);

    /// <summary>The state of the first place in a word.</summary>
    public string GetTalentType() => cenTerlist.FirstOrDefault()?.itemType switch
    {
        null => "",
        TalentCebterType.RewardType => "可领取",
        TalentCebterType.InviteType => "可招募",
        TalentCebterType.SkipType => "招募中",
        _ => "请建建筑",
    };

    // ---- Requests ----

    public void SendOpenInvite(int id) => Send(GAME.G_CMWaiterCenterHireStart, new cm_waiter_center_hire_start { HireId = id });
    public void SendGetReward(int id) => Send(GAME.G_CMWaiterCenterGetReward, new cm_waiter_center_get_reward { HireId = id });
    public void SendQuickTime(int id) => Send(GAME.G_CMWaiterCenterQuickTime, new cm_waiter_center_quick_time { HireId = id });

    // ---- Answers ----

    void SetOpenData(int id, long milliseconds, bool heroWaits) => cenTerlist.Find(place => place.Id == id)?.SetState(milliseconds / 1000, heroWaits);

    void TakePlaces(sm_waiter_center_list_data push)
    {
        foreach (var place in push.CenterList) SetOpenData(place.HireId, place.OverTime, place.IsGet);
    }

    void TakeInvitation(sm_waiter_center_hire_start answer)
    {
        SetOpenData(answer.HireId, answer.OverTime, heroWaits: false);
        EventManager.TriggerEvent(EVENT_TALENTCENTER_INVITE_CALLBACK);
    }

    void TakeArrival(sm_waiter_center_quick_time answer)
    {
        SetOpenData(answer.HireId, 0, heroWaits: true);
        EventManager.TriggerEvent(EVENT_TALENTCENTER_QUICKTIME_CALLBACK);
    }

    void TakeHero(sm_waiter_center_get_reward answer)
    {
        SetOpenData(answer.HireId, 0, heroWaits: false);
        if (PersonModel.Instance.GetPerson(answer.WaiterObjId) is { } hero) MarketProxy.OpenOneDrawUI(hero);
        EventManager.TriggerEvent(EVENT_TALENTCENTER_GETREWARD_CALLBACK);
    }
}
