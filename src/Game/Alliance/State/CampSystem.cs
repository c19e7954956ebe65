namespace Yunfan.Game;

/// <summary>Sends the alliance's requests, takes their answers, and opens its pages when an event asks for them.</summary>
public partial class CampSystem : Proxy<CampSystem>
{
    static CampModel Model => CampModel.Instance;
    static CampUserInfoVo Own => Model.CampUserInfo;

    public override void OnInit()
    {
        HandleAnswers();
        listeners.On(EventName.EVENT_CAMP_OPENUI, OpenUI);
        listeners.On(EventName.EVENT_CAMPDONATE_OPENUI, OpenDonateUI);
        listeners.On(EventName.EVENT_CAMPSUPPORT_OPENUI, OpenSupportUI);
        listeners.On(EventName.EVENT_CAMPSHOPUI_OPENUI, OpenShopUI);
        listeners.On(EventName.EVENT_CAMPTEAMBOSS_OPENUI, OpenTeamBossUI);
        listeners.On(EventName.EVENT_CAMPWORLDBOSS_OPENUI, OpenWorldBossUI);
    }

    // ---- Pages: who has no alliance gets the page of choosing in place of any of them ----

    public void OpenUI() => UIManager.Instance.OpenPage(Model.HasCamp ? nameof(CampUI) : nameof(CampJoinUI));
    public void OpenDonateUI() => OpenOverMainPage(nameof(CampDonateUI));
    public void OpenSupportUI() => OpenOverMainPage(nameof(CampSupportUI));
    public void OpenShopUI() => OpenOverMainPage(nameof(CampShopUI));
    public void OpenTeamBossUI() => OpenOverMainPage(nameof(NWorldSearchUI), NWorldSearchUI.BossTab, 1);
    public void OpenWorldBossUI() => OpenOverMainPage(nameof(WorldBossUI));

    void OpenOverMainPage(string page, params object[] args)
    {
        OpenUI();
        if (Model.HasCamp) UIManager.Instance.OpenPage(page, args);
    }

    // ---- Alliance and members ----

    public void SendCampSimpleList() => Send(GAME.G_CMCampSimpleList, new cm_camp_simple_list());
    public void SendCampJoin(int campId) => Send(GAME.G_CMCampChoose, new cm_camp_choose { CampId = campId });
    public void SendCampInfo(int campId) => Send(GAME.G_CMCampInfo, new cm_camp_info { CampId = campId });
    public void SendCampChangeNote(string note) => Send(GAME.G_CMCampSetNote, new cm_camp_set_note { Note = note });
    public void SendCampLogList() => Send(GAME.G_CMCampLogList, new cm_camp_log_list());
    public void SendCampContriList() => Send(GAME.G_CMCampContriList, new cm_camp_contri_member_list());
    public void SendCampHistoryContriList() => Send(GAME.G_CMCampHistoryRankList, new cm_camp_history_contri_list());

    public void SendCampMemberList(int campId, IEnumerable<int> ranks) =>
        Send(GAME.G_CMCampMemberList, new cm_camp_member_list { CampId = campId, CampPos = { ranks } });

    public void SendCampChangeOfficer(long charId, int offerId) =>
        Send(GAME.G_CMCampChangeOffcial, new cm_camp_change_offcial { CharId = charId, OffcialId = offerId });

    // ---- Donations and skills ----

    public void SendCampDoate(int donateId)
    {
        ZOLogger.Log(E_ZOLogType.Camp, "请求捐献ID【{0}】", donateId);
        Send(GAME.G_CMCampDonate, new cm_camp_donate { DonateId = donateId });
    }

    public void SendCampGetDonateReward(int index) => Send(GAME.G_CMCampGetDonateReward, new cm_camp_donate_reward { RewardIndex = index });
    public void SendCampScienceLevelUp(int skillId) => Send(GAME.G_CMCampSkillUpgrade, new cm_camp_skill_upgrade { SkillId = skillId });

    // ---- Help ----

    public void SendCampRequestHelpList() => Send(GAME.G_CMCampHelpList, new cm_camp_help_list());
    public void SendCampRequestHelp(int itemId) => Send(GAME.G_CMCampRequestHelp, new cm_camp_request_help { RequestItem = itemId });
    public void SendCampCancelHelp() => Send(GAME.G_CMCampCancleHelp, new cm_camp_cancle_help());

    public void SendCampSupport(int helpId)
    {
        Send(GAME.G_CMCampHelpUser, new cm_camp_help_user { HelpId = helpId });
        // At once: the next help may be asked for before the answer, and no longer be free.
        Model.CampUserInfo.day_help_count++;
    }

    public void SendCampGetSupport(int helpId) => Send(GAME.G_CMCampGetHelpReward, new cm_camp_help_get_reward { HelpId = helpId });
    public void SendCampGetHelpTaskReward() => Send(GAME.G_CMCampGetHelpTaskReward, new cm_camp_get_help_task_reward());

    // ---- Gifts ----

    public void SendGiftList(IReadOnlyList<Camp_Gift_Type> types)
    {
        ZOLogger.Log(E_ZOLogType.Camp, "请求联盟礼物：【{0}】", Listed(types));
        Send(GAME.G_CMCampGiftList, new cm_camp_gift_list { GiftType = { types } });
    }

    public void SendGetGiftReward(long giftId, Camp_Gift_Type type) => SendGetGiftReward([new() { GiftType = type, GiftIds = { giftId } }]);

    public void SendGetGiftReward(IEnumerable<get_gift_data> gifts) =>
        Send(GAME.G_CMCampGetGiftReward, new cm_camp_get_gift_reward { GetRewardData = { gifts } });

    static string Listed<T>(IEnumerable<T> values) => string.Concat(values.Select(static value => $"{value}, "));
}
