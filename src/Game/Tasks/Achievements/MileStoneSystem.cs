namespace Yunfan.Game;

/// <summary>Takes the server's news of achievements and asks for their rewards.</summary>
public class MileStoneSystem : Proxy<MileStoneSystem>
{
    static MileStoneModel Model => MileStoneModel.Instance;

    public override void OnInit()
    {
        Handle<sm_milestone_list>(GAME.G_SMMileStoneList, OnList, "成就列表");
        Handle<sm_milestone_update>(GAME.G_SMMileStoneUpdate, OnUpdate, "更新成就");
        Handle<sm_milestone_get_reward>(GAME.G_SMMileStoneGetReward, OnReward, "领取奖励返回");
    }

    public void SendTaskAchGetReward(int id)
    {
        Send(GAME.G_CMMileStoneGetReward, new cm_milestone_get_reward { Id = id });
        GuideManager.Instance.SaveEventTriggerGuide((int)GuideDefines.E_EventTriggerGuideId.MileStone);
    }

    static void OnList(sm_milestone_list msg)
    {
        Model.Clear();
        foreach (var info in msg.InfoList) Model.AddTaskAch(info);
    }

    static void OnUpdate(sm_milestone_update msg)
    {
        if (msg.Info != null) Model.AddTaskAch(msg.Info);
        EventManager.TriggerEvent(EventName.EVENT_TASKACH_UPDATE);
    }

    static void OnReward(sm_milestone_get_reward msg)
    {
        if (msg.IsDestroy) Model.RemoveTaskAchById(msg.Id);
        msg.Objs.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EventName.EVENT_TASKACH_UPDATE);
    }
}
