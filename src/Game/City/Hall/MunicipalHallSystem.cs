namespace Yunfan.Game;

/// <summary>Asks the server to appoint heroes and to raise functions, and takes its answers.</summary>
public class MunicipalHallSystem : Proxy<MunicipalHallSystem>
{
    static MunicipalHallModel Model => MunicipalHallModel.Instance;

    public override void OnInit()
    {
        Handle<sm_gov_data>(GAME.G_SMGovData, Model.SetMunicipalHallData, "市政厅部门数据");
        Handle<sm_gov_depeartment_attr>(GAME.G_SMGovDepeartmentAttr, TakeRate, "推送市政厅部门属性");
        Handle<sm_gov_depeartment_set_waiter>(GAME.G_SMGovDepeartmentSetWaiter, TakeMembers, "市政厅部门入驻");
        Handle<sm_gov_depeartment_func_upgrade>(GAME.G_SMGovDepeartmentUpgrade, TakeLevel, "市政厅部门功能升级");
    }

    // ---- Requests ----

    /// <summary>One hero for each seat, 0 for an empty one.</summary>
    public void SendMunicipaHallPersonStayIn(int depeartmentId, IEnumerable<int> personIdList) =>
        Send(GAME.G_CMGovDepeartmentSetWaiter,
            new cm_gov_depeartment_set_waiter { DepeartmentId = (uint)depeartmentId, WaiterId = { personIdList } });

    public void SendSystemLevelUp(int systemId) => Send(GAME.G_CMGovDepeartmentUpgrade,
        new cm_gov_depeartment_func_upgrade { Type = (sm_gov_data.Types.Func.Types.Type)systemId });

    // ---- Answers ----

    static void TakeRate(sm_gov_depeartment_attr data)
    {
        Model.UpDataMunicipalHallData(data);
        SetBuildData();
        EventManager.TriggerEvent(EventName.EVENT_NUNICIPALHALL_PERCENT_CALLBACK);
    }

    static void TakeMembers(sm_gov_depeartment_set_waiter data)
    {
        Model.UpDataStayIn(data);
        Model.UpdatMunicipalHallPercent();
        SetBuildData();
        EventManager.TriggerEvent(EventName.EVENT_NUNICIPALHALL_STAYIN_CALLBACK);
    }

    static void TakeLevel(sm_gov_depeartment_func_upgrade data)
    {
        if (!Model.SystemLevelUp(data)) return;
        SetBuildData();
        EventManager.TriggerEvent(EventName.EVENT_NUNICIPALHALL_SYSTEMITEM_LEVEL_CALLBACK, (int)data.Type, (int)data.Lv);
    }

    /// <summary>The hall's label on the map may have got or lost its red dot.</summary>
    static void SetBuildData() => LCMgr.Instance.GetMainModule<LCModuleBuildingUI>()?.GetGov()?.UpdateData();
}
