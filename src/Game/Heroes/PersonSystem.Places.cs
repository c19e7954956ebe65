using static Yunfan.Game.EventName;

namespace Yunfan.Game;

// Where heroes stand and sit: in teams, on mounts, in buildings.
public partial class PersonSystem
{
    // ---- Teams ----

    /// <summary>Hero 0 empties the place.</summary>
    public void SendPersonFight(int teamId, int objId, int pos) =>
        Send(GAME.G_CMWaiterSetOneFight, new cm_waiter_one_fight { TeamId = teamId, ObjId = objId, WaiterPos = pos });

    static void TakePlace(sm_waiter_one_fight answer)
    {
        bool putIn = answer.ObjId != 0;
        int moved = putIn ? answer.ObjId : Model.GetFightData(answer.TeamId).ElementAtOrDefault(answer.WaiterPos)?.id ?? 0;
        Model.UpdateFightData(answer.TeamId, answer.ObjId, answer.WaiterPos);
        if (UIManager.Instance.isOpenPage(nameof(PersonUI))) Model.ShowPowerChangeTips();
        EventManager.TriggerEvent(EVENT_PERSON_FIGHT_CALLBACK);
        EventManager.TriggerEvent(EVENT_PERSONUI_FIGHT_UPDATE, answer.TeamId, moved, answer.WaiterPos, putIn);
        EventManager.TriggerEvent(EVENT_PERSON_FIGHT_CALLBACK_TYPE, putIn ? 1 : 0);
        UpdateRedPoints();
    }

    public void SendBuyPos(int pos) => Send(GAME.G_CMWaiterOpenPos, new cm_waiter_open_fight_pos { Pos = pos });

    static void TakeTeams(sm_waiter_open_fight_pos answer)
    {
        Model.ParseFightList(answer.FightList);
        EventManager.TriggerEvent(EVENT_PERSON_OPENPOS_CALLBACK);
    }

    // ---- Mounts ----

    public void SendWaiterEquipRide(long heroId, long rideId)
    {
        Send(GAME.G_CMWaiterEquipRide, new cm_waiter_equip_ride { ObjId = (int)heroId, RideId = (int)rideId });
        GuideManager.Instance.SaveEventTriggerGuide(GuideRide);
    }

    public void SendWaiterUnEquipRide(long heroId) => Send(GAME.G_CMWaiterUnEquipRide, new cm_waiter_unEquip_ride { ObjId = (int)heroId });

    static void TakeMounting(sm_waiter_equip_ride answer)
    {
        if (Model.GetPerson((int)RideConfig.Instance.GetRidePeopleIdByRideId(answer.RideId)) is { } earlier) SetRide(earlier, 0);
        if (Model.GetPerson(answer.ObjId) is { } hero)
        {
            SetRide(hero, answer.RideId);
            EventManager.TriggerEvent(EVENT_WAITER_EQUIP_RIDE);
        }
        RidersChanged();
    }

    static void TakeDismounting(sm_waiter_unEquip_ride answer)
    {
        if (Model.GetPerson(answer.ObjId) is { } hero)
        {
            SetRide(hero, 0);
            EventManager.TriggerEvent(EVENT_WAITER_UNEQUIP_RIDE);
            RidersChanged();
        }
        EventManager.TriggerEvent(EVENT_PERSON_UNEQUIPRIDE_UPDATE);
    }

    static void SetRide(PersonVo hero, int rideId)
    {
        hero.rideId = rideId;
        RideConfig.Instance.ClearRidePeopleCache();
    }

    static void RidersChanged()
    {
        EventManager.TriggerEvent(EVENT_PERSON_PROPS_UPDATE);
        EventManager.TriggerEvent(EVENT_RED_POINT_UPDATE, E_SystemID.RideUI);
        UpdateRedPoints();
        Model.ShowPowerChangeTips();
    }

    // ---- Buildings ----

    public void SendWaiterStayInBuild(int buildObjId, int heroObjId) =>
        Send(GAME.G_CMWaiterEnterBuild, new cm_waiter_enter_build { BuildObjId = buildObjId, WaiterObjId = heroObjId });

    public void SendWaiterExitBuild(int buildObjId) => Send(GAME.G_CMWaiterExitBuild, new cm_waiter_exit_build { BuildObjId = buildObjId });

    static void TakeStation(sm_waiter_enter_build answer)
    {
        Vacate(answer.BuildObjId);
        Model.GetPerson(answer.WaiterObjId)?.buildingObjId = answer.BuildObjId;
        EventManager.TriggerEvent(EVENT_BUILDSTAYIN_CALLBACK, LCModel.Instance.GetPlayerBuildingVoByObjID(answer.BuildObjId));
    }

    static void TakeRecall(sm_waiter_exit_build answer)
    {
        Vacate(answer.BuildObjId);
        EventManager.TriggerEvent(EVENT_BUILDEXIT_CALLBACK, LCModel.Instance.GetPlayerBuildingVoByObjID(answer.BuildObjId));
    }

    static void Vacate(int building)
    {
        foreach (var hero in Model.personInfoDic.Values.Where(hero => hero.buildingObjId == building)) hero.buildingObjId = 0;
    }
}
