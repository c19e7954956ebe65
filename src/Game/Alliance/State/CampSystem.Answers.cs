namespace Yunfan.Game;

public partial class CampSystem
{
    void HandleAnswers()
    {
        Handle<sm_camp_simple_user_info>(GAME.G_SMCampSimpleUserInfo, Own.FullData, "更新个人阵营简要数据");
        Handle<sm_camp_user_info>(GAME.G_SMCampUserInfo, TakeSnapshot, "上线推送玩家阵营数据");
        Handle<sm_camp_simple_list>(GAME.G_SMCampSimpleList, TakeAlliances, "请求阵营简要数据");
        Handle<sm_camp_choose>(GAME.G_SMCampChoose, TakeChoice, "请求选择阵营");
        Handle<sm_camp_info>(GAME.G_SMCampInfo, TakeAlliance, "请求阵营数据");
        Handle<sm_camp_set_note>(GAME.G_SMCampSetNote, TakeNote, "请求设置公告");
        Handle<sm_camp_log_list>(GAME.G_SMCampLogList, TakeLog, "请求查看阵营日志");

        Handle<sm_camp_member_list>(GAME.G_SMCampMemberList, TakeMembers, "请求阵营成员排名");
        Handle<sm_camp_contri_member_list>(GAME.G_SMCampContriList, TakeWeekRanking, "请求阵营贡献排名");
        Handle<sm_camp_history_contri_list>(GAME.G_SMCampHistoryRankList, TakeHistoryRanking, "请求查看历史排名");
        Handle<sm_camp_change_offcial>(GAME.G_SMCampChangeOffcial, TakeOffice, "请求设置阵营职位");

        Handle<sm_camp_donate>(GAME.G_SMCampDonate, TakeDonation, "请求阵营捐献");
        Handle<sm_camp_donate_reward>(GAME.G_SMCampGetDonateReward, TakeBox, "请求领取阵营捐献奖励");
        Handle<sm_camp_skill_upgrade>(GAME.G_SMCampSkillUpgrade, TakeSkill, "请求升级阵营技能");

        Handle<sm_camp_help_list>(GAME.G_SMCampHelpList, TakeRequests, "请求求助列表");
        Handle<sm_camp_request_help>(GAME.G_SMCampRequestHelp, TakeNewRequest, "请求他人援助");
        Handle<sm_camp_update_help_info>(GAME.G_SMCampUpdataHelpInfo, TakeChangedRequest, "更新自己的求援数据");
        Handle<sm_camp_cancle_help>(GAME.G_SMCampCancleHelp, TakeCancellation, "请求取消求援");
        Handle<sm_camp_help_user>(GAME.G_SMCampHelpUser, TakeHelpGiven, "请求援助他人");
        Handle<sm_camp_help_get_reward>(GAME.G_SMCampGetHelpReward, TakeHelpReceived, "请求领取援助奖励");
        Handle<sm_camp_get_help_task_reward>(GAME.G_SMCampGetHelpTaskReward, static _ => { }, "请求领取阵营援助任务奖励");

        Handle<sm_camp_gift_list>(GAME.G_SMCampGiftList, TakeGifts, "请求礼物列表");
        Handle<sm_camp_get_gift_reward>(GAME.G_SMCampGetGiftReward, TakeOpenedGifts, "请求领取阵营礼物");
    }

    public static void UpdateRedPoints() => EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.UnionUI);

    // ---- The alliance ----

    /// <summary>Comes at login, on joining and on each new day.</summary>
    void TakeSnapshot(sm_camp_user_info data)
    {
        if (data.BaseUserInfo != null) Own.FullData(data.BaseUserInfo);
        ZOLogger.Log(E_ZOLogType.NWorld, "玩家信息：所属联盟: {0}, 实力排名: {1}", Own.camp_id, Own.pPowerRank);
        Model.CampSkillInfoList.Refill(data.SkillInfo.Select(static skill => new CampSkillInfoVo(skill.SkillId, skill.Level)));
        foreach (var donation in data.MeDonateList) Own.UpdateCampDonateInfo(donation);
        Own.helpInfoList.Refill(data.MeHelpList.Select(static request => new CampHelpInfoVo(request)));
        NWorldSystem.Instance.TakeSnapshot(data);

        EventManager.TriggerEvent(EventName.EVENT_RED_POINT_UPDATE, E_SystemID.NWorld);
        EventManager.TriggerEvent(EventName.EVENT_CAMP_USERINFO_UPDATE);
        SendCampInfo(Own.camp_id);
        EventManager.TriggerEvent(EventName.EVENT_CAMP_GIFT_UPDATE);
    }

    static void TakeAlliances(sm_camp_simple_list data)
    {
        Model.CampSimpleInfoList.Refill(data.SimpData.Select(static camp => new CampSimpleInfoVo(camp.CampId, camp.Power)));
        EventManager.TriggerEvent(EventName.EVENT_CAMP_SIMPINFO_LIST_UPDATE);
    }

    void TakeChoice(sm_camp_choose data)
    {
        Own.Clear();
        Own.camp_id = data.CampId;
        SendCampInfo(data.CampId);
    }

    static void TakeAlliance(sm_camp_info data)
    {
        if (data.CampData != null) Model.CampInfo.FullData(data.CampData);
        EventManager.TriggerEvent(EventName.EVENT_CAMP_INFO_UPDATE);
        UpdateRedPoints();
        if (!UIManager.Instance.isOpenPage(nameof(CampJoinUI))) return;
        UIManager.Instance.ClosePage(nameof(CampJoinUI));
        UIManager.Instance.OpenPage(nameof(CampUI));
    }

    static void TakeNote(sm_camp_set_note data)
    {
        Model.CampInfo.note = data.Note;
        EventManager.TriggerEvent(EventName.EVENT_CAMP_CHANGE_NOTE);
    }

    static void TakeLog(sm_camp_log_list data)
    {
        Model.CampLogInfoList.Refill(data.Infos.Select(static line => new CampLogInfoVo(line.LogType, line.Info, line.CreateTime)));
        EventManager.TriggerEvent(EventName.EVENT_CAMP_LOG_UPDATE);
        UpdateRedPoints();
    }

    // ---- Members ----

    static void TakeMembers(sm_camp_member_list data)
    {
        Own.pPowerRank = data.MePowerRank;
        foreach (var member in data.MemberList) Model.UpdateCampMemberInfoVo(member);
        EventManager.TriggerEvent(EventName.EVENT_NWORLD_REFRESH_WORLD);
    }

    static void TakeWeekRanking(sm_camp_contri_member_list data)
    {
        Model.CampContriRankInfoVo = new(data.MeContriRank, data.MeContri, [.. data.MemberList.Select(static m => new CampMemberInfoVo(m))]);
        EventManager.TriggerEvent(EventName.EVENT_CAMP_CONTRILIST_UPDATE);
    }

    static void TakeHistoryRanking(sm_camp_history_contri_list data)
    {
        var members = data.MemberList.Select(static member => new CampHistoryRank_MemberInfoVo(member));
        Model.CampHistoryRankInfoVo = new(data.MeContriRank, data.MeContri, [.. members]);
        EventManager.TriggerEvent(EventName.EVENT_CAMP_HISTORY_CONTRILIST_UPDATE);
    }

    static void TakeOffice(sm_camp_change_offcial data)
    {
        Model.SetOffice(data.CharId, data.OffcialId);
        EventManager.TriggerEvent(EventName.EVENT_CAMP_OFFCIAL_UPDATE);
    }

    // ---- Donations and skills ----

    void TakeDonation(sm_camp_donate data)
    {
        Own.UpdateCampDonateInfo(data.DonateData);
        Own.day_add_money = data.DayAddMoney;
        ZOLogger.Log(E_ZOLogType.Camp, "收到捐献返回 ID【{0}】 捐献次数【{1}】", data.DonateData.DonateId, data.DonateData.DayCount);
        EventManager.TriggerEvent(EventName.EVENT_CAMP_DONATEINFO_UPDATE);
        SendCampLogList();
        UpdateRedPoints();
    }

    static void TakeBox(sm_camp_donate_reward data)
    {
        Own.day_get_flag = data.DayGetFlag;
        data.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EventName.EVENT_CAMP_DONATEINFO_UPDATE);
    }

    static void TakeSkill(sm_camp_skill_upgrade data)
    {
        var skill = new CampSkillInfoVo(data.SkillInfo.SkillId, data.SkillInfo.Level);
        Model.UpdateCampSKillInfo(skill.skillId, skill);
        EventManager.TriggerEvent(EventName.EVENT_CAMP_SKILL_UPDATE);
        if (CampModel.GetCampSciencesSkillLevelCfg(skill.skillId, skill.skillLevel) is { } level)
            TipsUIManager.Instance.Show($"升级成功，消耗{level.costDonate}贡献");
        UpdateRedPoints();
    }

    // ---- Help ----

    static void TakeRequests(sm_camp_help_list data)
    {
        Model.CampOtherHelpInfoList.Refill(data.HelpList.Select(static request => new CampHelpInfoVo(request)));
        EventManager.TriggerEvent(EventName.EVENT_CAMP_HELPINFO_ORH_UPDATE);
    }

    void TakeNewRequest(sm_camp_request_help data)
    {
        if (!Model.HasCamp) return;
        if (Own.MergeHelpInfo(data.HelpInfo)) TipsUIManager.Instance.Show("已成功发送求助信息！");
        SendCampRequestHelpList();
        Own.day_beHelp_count = data.DayBeHelpCount;
        EventManager.TriggerEvent(EventName.EVENT_CAMP_HELPINFO_MY_UPDATE);
    }

    void TakeChangedRequest(sm_camp_update_help_info data)
    {
        if (!Model.HasCamp) return;
        Own.MergeHelpInfo(data.ItemInfo);
        SendCampRequestHelpList();
        EventManager.TriggerEvent(EventName.EVENT_CAMP_HELPINFO_MY_UPDATE);
    }

    void TakeCancellation(sm_camp_cancle_help data)
    {
        Own.helpInfoList.Clear();
        Own.day_beHelp_count = data.DayBeHelpCount;
        SendCampRequestHelpList();
        EventManager.TriggerEvent(EventName.EVENT_CAMP_ON_CANCLEHELP);
    }

    void TakeHelpGiven(sm_camp_help_user data)
    {
        if (Model.GetCampRequestHelpInfoById(data.HelpId) is { } request && !FriendModel.Instance.IsHaveFriend(request.charId))
            UserSystem.Instance.SendPlayerCheckOtherUser(request.charId, 1, SuggestAsFriend);
        Own.day_help_count = data.DayHelpCount;
        SendCampRequestHelpList();
        TipsUIManager.Instance.Show($"获得个人贡献+{TableUnionConfig.DaySupportGet}");
        EventManager.TriggerEvent(EventName.EVENT_CAMP_HELPINFO_ORH_UPDATE);
        UpdateRedPoints();
    }

    static void SuggestAsFriend(PlayerCheckOtherUserVo member)
    {
        if (!FriendModel.Instance.FriendAddPopUINoPop) UIManager.Instance.OpenPage(nameof(FriendAddPopUI), member);
    }

    static void TakeHelpReceived(sm_camp_help_get_reward data)
    {
        data.Items.ToItemInfos().ShowAsAward();
        Own.helpInfoList.Clear();
        EventManager.TriggerEvent(EventName.EVENT_CAMP_HELPINFO_MY_UPDATE);
    }

    // ---- Gifts ----

    /// <summary>A list is all gifts of its first entry's type. An empty one therefore says nothing.</summary>
    static void TakeGifts(sm_camp_gift_list data)
    {
        var gifts = data.GiftList;
        if (gifts.Count > 0) Model.ClearCampGiftInfo(gifts[0].GiftType);
        foreach (var gift in gifts) Model.UpdateCampGiftInfo(gift);
        ZOLogger.Log(E_ZOLogType.Camp, "联盟礼物{0}", gifts.Count > 0 ? $"{gifts[0].GiftType} 【{Listed(gifts.Select(static g => g.GiftId))}】" : "");
        EventManager.TriggerEvent(EventName.EVENT_CAMP_GIFT_UPDATE);
        UpdateRedPoints();
    }

    static void TakeOpenedGifts(sm_camp_get_gift_reward data)
    {
        Own.day_gift_num = data.DayGiftNum;
        foreach (var gifts in data.GetRewardData)
            foreach (long id in gifts.GiftIds) Model.RemoveCampGiftInfo(id, gifts.GiftType);
        data.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EventName.EVENT_CAMP_GIFT_UPDATE);
    }
}
