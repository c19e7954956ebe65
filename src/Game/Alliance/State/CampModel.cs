using static Yunfan.Game.CampDefines;

namespace Yunfan.Game;

/// <summary>What the server has told of the player's alliance. <see cref="CampSystem"/> writes it and raises the events.</summary>
public class CampModel : Proxy<CampModel>
{
    readonly Dictionary<(Camp_Gift_Type Type, long Id), CampGiftInfoVo> _campGiftInfoDic = [];
    int _supportBoxStage;

    public CampUserInfoVo CampUserInfo { get; } = new();
    public CampInfoVo CampInfo { get; } = new();
    public List<CampSimpleInfoVo> CampSimpleInfoList { get; } = [];
    public List<CampLogInfoVo> CampLogInfoList { get; } = [];
    public List<CampHelpInfoVo> CampOtherHelpInfoList { get; } = [];
    public List<CampSkillInfoVo> CampSkillInfoList { get; } = [];

    /// <summary>Null until it has been asked for.</summary>
    public CampContriRankInfoVo CampContriRankInfoVo { get; set; }
    public CampHistoryRankInfoVo CampHistoryRankInfoVo { get; set; }

    /// <summary>By alliance, and by rank of power in it.</summary>
    public readonly Dictionary<int, Dictionary<int, CampMemberInfoVo>> CampMemberDic = [];

    /// <summary>The player's alliance; 0 for none.</summary>
    public int pSelfCampID => CampUserInfo.camp_id;
    public int pSelfPowerRank => CampUserInfo.pPowerRank;
    public bool HasCamp => pSelfCampID > 0;

    public override void OnReset()
    {
        CampUserInfo.FullData(new());
        CampUserInfo.Clear();
        CampUserInfo.helpInfoList.Clear();
        CampInfo.FullData(new());
        CampSimpleInfoList.Clear();
        CampLogInfoList.Clear();
        CampOtherHelpInfoList.Clear();
        CampSkillInfoList.Clear();
        CampMemberDic.Clear();
        _campGiftInfoDic.Clear();
        CampContriRankInfoVo = CampHistoryRankInfoVo = null;
    }

    // ---- Members ----

    public void UpdateCampMemberInfoVo(camp_member_info data)
    {
        CampMemberDic.TryAdd(data.CampId, []);
        var members = CampMemberDic[data.CampId];
        members.TryAdd(data.PowerRank, new());
        members[data.PowerRank].FullData(data);
    }

    public void SetOffice(long charId, int office)
    {
        if (charId != UserDataModel.Instance.UID)
            foreach (var member in CampMemberDic.Values.SelectMany(static members => members.Values).Where(member => member.char_id == charId))
                member.offcial_id = office;
        else if (HasCamp) CampUserInfo.offcial_id = office;
    }

    // ---- Help ----

    public CampHelpInfoVo GetCampRequestHelpInfoById(int id) => CampOtherHelpInfoList.Find(request => request.request_id == id);
    public CampHelpInfoVo GetCampRequestHelpInfoByItemId(int itemId) => CampOtherHelpInfoList.Find(request => request.item_id == itemId);
    public void RemoveCampRequestHelpInfoById(int id) => CampOtherHelpInfoList.Remove(GetCampRequestHelpInfoById(id));

    /// <summary>A bit for each box of helping. No message sets them yet.</summary>
    public void SetCampSupportBoxStage(int stage) => _supportBoxStage = stage;
    public bool GetCampSupportBoxStage(int index) => (_supportBoxStage & 1 << index) != 0;

    // ---- Gifts ----

    public void UpdateCampGiftInfo(camp_gift_info data) => _campGiftInfoDic[(data.GiftType, data.GiftId)] = new(data);
    public void RemoveCampGiftInfo(long giftId_, Camp_Gift_Type giftType_) => _campGiftInfoDic.Remove((giftType_, giftId_));

    public void ClearCampGiftInfo(Camp_Gift_Type type)
    {
        foreach (var key in _campGiftInfoDic.Keys.Where(key => key.Type == type)) _campGiftInfoDic.Remove(key);
    }

    public int GetGiftDailyGetCount() => CampUserInfo.day_gift_num;
    public int NormalGiftsLeftToday => CampConfig.Instance.pBasicConfigVo.pGiftInfo.pDailyGetMaxCount - GetGiftDailyGetCount();

    public static Camp_Gift_Type[] GetGiftTypeListByUIType(E_GiftUIType tab) => tab switch
    {
        E_GiftUIType.Normal => AllianceRules.NormalGifts,
        E_GiftUIType.Rare => AllianceRules.RareGifts,
        _ => [],
    };

    /// <summary>What expires first stands first.</summary>
    public List<CampGiftInfoVo> GetCampGiftListByUIType(E_GiftUIType tab) =>
        [.. GiftsOf(tab).OrderBy(static gift => gift.pEndTime).ThenBy(static gift => gift.pGiftID)];

    public bool HasGifts(E_GiftUIType tab) => GiftsOf(tab).Any();

    IEnumerable<CampGiftInfoVo> GiftsOf(E_GiftUIType tab) =>
        _campGiftInfoDic.Values.Where(gift => GetGiftTypeListByUIType(tab).Contains(gift.pGiftType));

    // ---- Skills ----

    /// <summary>Null for a skill that the player has never raised.</summary>
    public CampSkillInfoVo GetCampSkillInfoById(int id) => CampSkillInfoList.Find(skill => skill.skillId == id);

    public void UpdateCampSKillInfo(int skillId, CampSkillInfoVo skill)
    {
        int place = CampSkillInfoList.FindIndex(known => known.skillId == skillId);
        if (place < 0) CampSkillInfoList.Add(skill);
        else CampSkillInfoList[place] = skill;
    }

    public static TableCampScienceSkillLevel GetCampSciencesSkillLevelCfg(int skillId, int level)
    {
        if (level >= 0) return AllianceRules.SkillLevel(skillId, level);
        TipsUIManager.Instance.Show($"天赋等级异常： {level}");
        return null;
    }

    // ---- Red points ----

    public bool IsSuggestAnything() => HasCamp && (IsSuggestGift() || IsSuggestDonate());
    public bool IsSuggestGift() => HasGifts(E_GiftUIType.Normal) && NormalGiftsLeftToday > 0 || HasGifts(E_GiftUIType.Rare);
    public bool IsSuggestDonate() => HasCamp && Enumerable.Range(0, AllianceRules.Boxes.Count).Any(IsBoxWaiting);
    public bool IsSuggestScience() => false;
    public bool IsSuggestHelp() => HasCamp && CampUserInfo.helpInfoList.Exists(static request => request.can_get_num > 0);

    public bool IsBoxWaiting(int box) => !CampUserInfo.GetBoxStage(box) && CampInfo.pDayGuildExp >= AllianceRules.Boxes[box].needDonateValue;
}
