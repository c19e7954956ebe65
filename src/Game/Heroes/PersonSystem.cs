using static Yunfan.Game.EventName;
using static Yunfan.Game.GuideDefines.E_EventTriggerGuideId;

namespace Yunfan.Game;

/// <summary>
/// Sends the requests about heroes and takes the answers into the model. It checks nothing: the pages do that as a courtesy, and the
/// server in earnest.
/// </summary>
public partial class PersonSystem : Proxy<PersonSystem>
{
    /// <summary>The guides that what happens to heroes can begin or end.</summary>
    public const int GuideFirstUR = (int)Person_FirstUR, GuideRebirth = (int)Person_FirstRebirth, GuideGear = (int)Person_Equip,
        GuideRide = (int)Person_EquipCar, GuideRecycling = (int)Person_Resolve;

    const int Lock = 1, Unlock = 2;

    static PersonModel Model => PersonModel.Instance;

    public override void OnInit()
    {
        Handle<sm_waiter_list>(GAME.G_SMWaiterListInfo, TakeList, "上线推送勇士列表");
        Handle<sm_waiter_update>(GAME.G_SMWaiterUpdate, TakeHero, "更新勇士");
        Handle<sm_waiter_up_level>(GAME.G_SMWaiterUpLevel, TakeLevel, "勇士升级返回");
        Handle<sm_waiter_up_level_broken>(GAME.G_SMWaiterUpLevelBroken, TakeBreak, "请求勇士突破");
        Handle<sm_waiter_up_star>(GAME.G_SMWaiterUpStar, TakeStar, "勇士升星返回");
        Handle<sm_waiter_up_book_level>(GAME.G_SMWaiterUpBookLevel, TakeReading, "勇士研读返回");
        Handle<sm_waiter_reset>(GAME.G_SMWaiterReset, TakeRebirth, "重置勇士返回");
        Handle<sm_waiter_free>(GAME.G_SMWaiterFree, TakeDismissal, "勇士解雇");
        Handle<SMWaiterLock>(GAME.G_SMWaiterLock, TakeLock, "勇士锁定,解锁");
        Handle<sm_waiter_one_attri>(GAME.G_SMWaiterOneAttri, TakeAttributes, "查看勇士单个详细属性");
        Handle<sm_waiter_seacher_power>(GAME.G_SMWaiterSeacherPower, TakePowers, "查询战力");
        Handle<sm_waiter_team_power>(GAME.G_SMWaiterTeamPower, TakeTeamPowers, "更新勇士队伍战力");
        Handle<sm_waiter_one_fight>(GAME.G_SMWaiterSetOneFight, TakePlace, "设置勇士出战列表返回");
        Handle<sm_waiter_open_fight_pos>(GAME.G_SMWaiterOpenPos, TakeTeams, "开启勇士出战位返回");
        Handle<sm_waiter_equip_ride>(GAME.G_SMWaiterEquipRide, TakeMounting, "勇士装备座驾返回");
        Handle<sm_waiter_unEquip_ride>(GAME.G_SMWaiterUnEquipRide, TakeDismounting, "卸载座驾返回");
        Handle<sm_waiter_enter_build>(GAME.G_SMWaiterEnterBuild, TakeStation, "入驻建筑返回");
        Handle<sm_waiter_exit_build>(GAME.G_SMWaiterExitBuild, TakeRecall, "退出建筑返回");
        Handle<sm_waiter_map_Active>(GAME.G_SMWaiterMapActive, TakeActivation, "图鉴激活返回");
        Handle<sm_waiter_map_Update>(GAME.G_SMWaiterMapUpdate, static msg => TakeEntries(msg.WaiterAtlas is { } entry ? [entry] : []), "图鉴更新");
        Handle<sm_waiter_map_list_Update>(GAME.G_SMWaiterMapListUpdate, static msg => TakeEntries(msg.WaiterAtlas), "图鉴批量更新");
        HandleGear();
        listeners.On(EVENT_PLAYER_ONLINE_FINISH, AskAllPowers);
    }

    // Line-ups are sorted and filled by power as soon as they open.
    void AskAllPowers() => SendSeacherPower(Model.personInfoDic.Values);

    static void UpdateRedPoints() => EventManager.TriggerEvent(EVENT_RED_POINT_UPDATE, E_SystemID.PersonUI);

    // ---- Heroes come ----

    static void TakeList(sm_waiter_list list)
    {
        foreach (var record in list.WaitList) Model.Take(record);
        foreach (var entry in list.WaiterAtlas) Model.SetPersonMapData(entry);
        Model.ParseFightList(list.FightList);
        Model.RefreshLastPower();
    }

    /// <summary>A new hero; of a known one only the cap is taken.</summary>
    static void TakeHero(sm_waiter_update update)
    {
        if (update.Waiterinfo is not { } record || Model.Take(record) is not { } hero) return;
        hero.surmountLevel = record.BrokenLevel;
        EventManager.TriggerEvent(EVENT_PERSON_STARUP_UPDATE, hero.star < record.Star, []);
        UpdateRedPoints();
    }

    // ---- They grow ----

    public void SendPersonLevelUp(int objId, int addLevel) =>
        Send(GAME.G_CMWaiterUpLevel, new cm_waiter_up_level { ObjId = objId, AddLevel = addLevel });

    static void TakeLevel(sm_waiter_up_level answer)
    {
        if (Model.GetPerson(answer.ObjId) is not { } hero) return;
        hero.level = answer.Level;
        Model.ShowPowerChangeTips();
        EventManager.TriggerEvent(EVENT_PERSON_LVUP_UPDATE, hero.id);
        UpdateRedPoints();
        GuideManager.Instance.TriggerEventTriggerGuide(GuideGear);
        GuideManager.Instance.TriggerEventTriggerGuide(GuideRide);
    }

    public void SendSurmount(int objId) => Send(GAME.G_CMWaiterUpLevelBroken, new cm_waiter_up_level_broken { WaiterObjId = objId });

    static void TakeBreak(sm_waiter_up_level_broken answer)
    {
        if (Model.GetPerson(answer.WaiterObjId) is not { } hero) return;
        (hero.surmountLevel, hero.level) = (hero.level, answer.Level);
        // The page of the result shows this gain; the next sign must not count it again.
        Model.RefreshLastPower();
        EventManager.TriggerEvent(EVENT_PERSONSUMOUNT_UPDATE);
        UpdateRedPoints();
    }

    public void SendPersonStarUpNew(int objId, IEnumerable<int> copies, IEnumerable<int> others, IEnumerable<KeyValuePair<int, int>> itemCounts) =>
        Send(GAME.G_CMWaiterUpStar, new cm_waiter_up_star
        {
            ObjId = objId, SelfIds = { copies }, WaiterIds = { others },
            ObjectIds = { itemCounts.Select(static item => new use_item { ItemId = item.Key, Num = item.Value }) },
        });

    static void TakeStar(sm_waiter_up_star answer)
    {
        if (Model.GetPerson(answer.ObjId) is not { } hero) return;
        bool rose = hero.star < answer.Star;
        (hero.star, hero.upStarExp) = (answer.Star, answer.Exp);
        Model.SetRemovePerson(answer.DelList);
        Model.ShowPowerChangeTips();
        TaskModel.Instance.OpenRewardWidowHavePersonByItemLis(answer.PropList.ToItemInfos());
        EventManager.TriggerEvent(EVENT_PERSON_STARUP_UPDATE, rose, [.. answer.DelList]);
        UpdateRedPoints();
    }

    public void SendRead(int objId) => Send(GAME.G_CMWaiterUpBookLevel, new cm_waiter_up_book_level { WaiterObjId = objId });

    static void TakeReading(sm_waiter_up_book_level answer)
    {
        if (Model.GetPerson(answer.WaiterObjId) is not { } hero) return;
        bool finished = hero.bookLevel < answer.BookLevel;
        (hero.bookLevel, hero.bookExp, hero.bookFailNum) = (answer.BookLevel, answer.BookExp, answer.BookFailNum);
        Model.ShowPowerChangeTips();
        if (answer.BookFailNum > 0) TipsUIManager.Instance.Show("研读失败");
        EventManager.TriggerEvent(EVENT_PERSON_BOOKREAD_UPDATE, hero.id);
        EventManager.TriggerEvent(EVENT_PERSON_BOOKREADNEXT_UPDATE, finished);
    }

    // ---- They are kept, begin anew or go ----

    public void SendLockPerson(int objId, bool locked) => Send(GAME.G_CMWaiterLock, new CMWaiterLock { Id = objId, Item = locked ? Lock : Unlock });

    static void TakeLock(SMWaiterLock answer)
    {
        if (Model.GetPerson(answer.ObjId) is not { } hero) return;
        hero.isLock = answer.LockStatus;
        EventManager.TriggerEvent(EVENT_PERSON_SET_LOCKSTATE, hero.id, hero.isLock);
    }

    public void SendRebirth(int objId)
    {
        Send(GAME.G_CMWaiterReset, new cm_waiter_reset { WaiterObjId = objId });
        GuideManager.Instance.SaveEventTriggerGuide(GuideRebirth);
    }

    static void TakeRebirth(sm_waiter_reset answer)
    {
        if (answer.WaiterData is not { } record || Model.GetPerson(record.ObjId) is not { } hero) return;
        hero.SetGrowth(record);
        hero.Undress();
        Model.ShowPowerChangeTips();
        answer.Items.ToItemInfos().ShowAsAward();
        GuideManager.Instance.SaveEventTriggerGuide(GuideRebirth);
        EventManager.TriggerEvent(EVENT_PERSON_REBIRTH_UPDATE, hero.id);
    }

    public void SendResolve(IEnumerable<int> objIds)
    {
        Send(GAME.G_CMWaiterFree, new cm_waiter_free { WaiterObjId = { objIds } });
        GuideManager.Instance.SaveEventTriggerGuide(GuideRecycling);
    }

    static void TakeDismissal(sm_waiter_free answer)
    {
        Model.SetRemovePerson(answer.WaiterObjId);
        answer.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EVENT_PERSON_RESOLVE_CALLBACK);
    }

    // ---- Attributes and power ----

    public void SendRequestPersonAttribute(int objId) => Send(GAME.G_CMWaiterOneAttri, new cm_waiter_one_attri { WaiterObjId = objId });

    static void TakeAttributes(sm_waiter_one_attri answer)
    {
        if (Model.GetPerson(answer.WaiterObjId) is not { } hero) return;
        hero.SetPersonAttributeDetail(answer);
        EventManager.TriggerEvent(EVENT_PERSON_DETAIL_ATTRIBUTE_UPDATE, hero.id);
    }

    /// <summary>Empty places are left out.</summary>
    public void SendSeacherPower(IEnumerable<PersonVo> heroes) => Send(GAME.G_CMWaiterSeacherPower,
        new cm_waiter_seacher_power { WaiterIds = { heroes.Where(static hero => hero != null).Select(static hero => hero.id) } });

    static void TakePowers(sm_waiter_seacher_power answer)
    {
        foreach (var told in answer.Powers) Model.GetPerson(told.WaiterId)?.personPower = int.CreateSaturating(told.Power);
        EventManager.TriggerEvent(EVENT_SEACHER_POWER);
    }

    static void TakeTeamPowers(sm_waiter_team_power push)
    {
        foreach (var team in push.TeamPower) Model.teamPowerDic[team.Pos] = team.TeamPower;
        EventManager.TriggerEvent(EVENT_TEAMPOWER_CALLBACK);
    }

    // ---- The handbook ----

    public void SendMapActive(int templateId) => Send(GAME.G_CMWaiterMapActive, new cm_waiter_map_Active { PersonId = templateId });

    static void TakeActivation(sm_waiter_map_Active answer)
    {
        if (answer.WaiterAtlas is not { } entry) return;
        Model.SetPersonMapData(entry);
        Model.ShowPowerChangeTips();
        EventManager.TriggerEvent(EVENT_PERSONMAP_ACTIVE_UPDATE, entry.PersonId);
    }

    static void TakeEntries(IEnumerable<Waiter_map_list> entries)
    {
        foreach (var entry in entries) Model.SetPersonMapData(entry);
        EventManager.TriggerEvent(EVENT_PERSONMAP_UPDATE);
        EventManager.TriggerEvent(EVENT_GETCHAOGANJIEJING);
    }
}
