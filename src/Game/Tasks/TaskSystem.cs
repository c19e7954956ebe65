namespace Yunfan.Game;

public class TaskSystem : Proxy<TaskSystem>
{
    /// <summary>Where the next reward flies from.</summary>
    public System.Numerics.Vector3 awardBeginPos;

    public void SendTaskGetReward(params int[] taskIds) =>
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMTaskGetReward, new cm_task_get_reward { TaskId = { taskIds } });

    /// <summary>Tells the server which game the player goes to.</summary>
    public void cm_enter_func_scene(cm_enter_func_scene.Types.FuncType type) =>
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMTaskEnterFuncScene, new cm_enter_func_scene { FuncType = type });
}
