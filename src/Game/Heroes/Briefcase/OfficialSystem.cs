namespace Yunfan.Game;

/// <summary>
/// Requests and answers about briefcases ("skill folders" on the wire) and their manuals. What a hero wears is named by his id and object
/// id 0; what lies in the bag by its object id and hero 0, and the bag's push has refilled it before the answer comes.
/// </summary>
public class OfficialSystem : Proxy<OfficialSystem>
{
    /// <summary>The last answer to "this material still holds manuals: use it anyway?"</summary>
    public bool OfficialLevelUpChange;

    public override void OnReset() => OfficialLevelUpChange = false;

    public override void OnInit()
    {
        Handle<sm_skill_folder_up_level>(GAME.G_SMSkillFolderUpLevel, OnLevelUp, "公文包升级");
        Handle<sm_skill_folder_reset_waiter>(GAME.G_SMSkillFolderResetWaiter, OnInscribed, "更换公文包的专属铭刻");
        Handle<sm_skill_folder_reset_skill>(GAME.G_SMSkillFolderResetSkill, OnManualRecast, "重置职业手册");
        Handle<sm_skill_folder_affirm>(GAME.G_SMSkillFolderAffirm, OnRecastSettled, "确认重置职业手册结果");
        Handle<sm_skill_folder_equip_skill>(GAME.G_SMSkillFolderEquipSkill, OnManualPlaced, "请求公文包装备职业手册");
        Handle<sm_skill_folder_waiter_equip_folder>(GAME.G_SMSkillFolderWaiterEquipFolder, OnWearerChanged, "请求勇士装备公文包");
        Handle<sm_skill_folder_combin_skill>(GAME.G_SMSkillFolderCombinSkill, OnMerged, "合成新的职业手册");
    }

    // ---- Requests ----

    public void SendOfficialLevelUp(long itemObjId, int personObjId, IEnumerable<long> itemList) => Send(GAME.G_CMSkillFolderUpLevel,
        new cm_skill_folder_up_level { ObjId = itemObjId, WaiterObjId = personObjId, CostObjectIds = { itemList } });

    public void SendResetOfficialPerson(long itemObjId, int personObjId, int opr, int personId) => Send(GAME.G_CMSkillFolderResetWaiter,
        new cm_skill_folder_reset_waiter { ObjId = itemObjId, WaiterObjId = personObjId, Opr = opr, WaiterId = personId });

    public void SendRefreshManual(long itemObjId, int personObjId, int pos) =>
        Send(GAME.G_CMSkillFolderResetSkill, new cm_skill_folder_reset_skill { ObjId = itemObjId, WaiterObjId = personObjId, Pos = pos });

    public void SendRefresghManualOK(long itemObjId, int personObjId, int pos, bool isAffirm) => Send(GAME.G_CMSkillFolderAffirm,
        new cm_skill_folder_affirm { ObjId = itemObjId, WaiterObjId = personObjId, Pos = pos, IsAffirm = isAffirm });

    /// <summary>Manual 0 empties the position.</summary>
    public void SendOfficialEquipManua(long itemObjId, int personObjId, int pos, long manualObjId) => Send(GAME.G_CMSkillFolderEquipSkill,
        new cm_skill_folder_equip_skill { ObjId = itemObjId, WaiterObjId = personObjId, Pos = pos, EquipObjId = manualObjId });

    /// <summary>Briefcase 0 takes the hero's briefcase off.</summary>
    public void SendEquipOfficial(long itemObjId, int personObjId) =>
        Send(GAME.G_CMSkillFolderWaiterEquipFolder, new cm_skill_folder_waiter_equip_folder { FromObjId = itemObjId, ToWaiterId = personObjId });

    /// <summary>The manual that is raised comes first, then its materials.</summary>
    public void SendManualMeger(IEnumerable<long> itemIds) =>
        Send(GAME.G_CMSkillFolderCombinSkill, new cm_skill_folder_combin_skill { ObjectIds = { itemIds } });

    // ---- Answers ----

    static PersonVo Wearer(int heroObjId) => heroObjId > 0 ? PersonModel.Instance.GetPerson(heroObjId) : null;

    static void Wear(int heroObjId, storage_simple_item briefcase)
    {
        if (Wearer(heroObjId) is not { } hero) return;
        hero.SetOfficial(briefcase);
        PersonModel.Instance.ShowPowerChangeTips();
    }

    static void OnLevelUp(sm_skill_folder_up_level data)
    {
        Wear(data.WaiterObjId, data.ItemInfo);
        EventManager.TriggerEvent(EventName.EVENT_OFFICIAL_LEVELUP_CALLBACK);
    }

    static void OnInscribed(sm_skill_folder_reset_waiter data)
    {
        Wearer(data.WaiterObjId)?.SetOfficial(data.ItemInfo);
        EventManager.TriggerEvent(EventName.EVENT_OFFICIAL_RESETPERSON_CALLBACK);
    }

    static void OnManualRecast(sm_skill_folder_reset_skill data)
    {
        Wearer(data.WaiterObjId)?.SetOfficialManual(data.ItemInfo, data.Pos);
        EventManager.TriggerEvent(EventName.EVENT_MANUAL_RESET_CALLBACK);
    }

    /// <summary>The position may hold another manual now, so the briefcase's values and its wearer's are worked out again.</summary>
    static void OnRecastSettled(sm_skill_folder_affirm data)
    {
        Wearer(data.WaiterObjId)?.SetOfficialManual(data.ItemInfo, data.Pos);
        TipsUIManager.Instance.Show(data.IsAffirm ? "重铸成功" : "取消重铸");
        EventManager.TriggerEvent(EventName.EVENT_MANUAL_RESETOK_CALLBACK);
    }

    static void OnManualPlaced(sm_skill_folder_equip_skill data)
    {
        if (Wearer(data.WaiterObjId) is { } hero)
        {
            hero.SetOfficialManual(data.ItemInfo, data.Pos);
            PersonModel.Instance.ShowPowerChangeTips();
        }
        EventManager.TriggerEvent(EventName.EVENT_OFFICIAL_EQUIPMANUAL_CALLBACK);
    }

    static void OnWearerChanged(sm_skill_folder_waiter_equip_folder data)
    {
        foreach (var entry in data.FolderInfos) Wear(entry.WaiterObjId, entry.ItemInfo);
        EventManager.TriggerEvent(EventName.EVENT_PERSON_EQUIPOFFICIAL_CALLBACK);
    }

    /// <summary>The new manual is shown from here, as the player may have left the page before the answer.</summary>
    static void OnMerged(sm_skill_folder_combin_skill data)
    {
        EventManager.TriggerEvent(EventName.EVENT_MANUAL_MEGER_CALLBACK, data.ObjId);
        UIManager.Instance.OpenPage(nameof(OfficialManualSuccessUI), data.ObjId);
    }
}
