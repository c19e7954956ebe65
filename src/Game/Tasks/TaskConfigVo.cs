namespace Yunfan.Game;

/// <summary>What a task asks for, and where it leads.</summary>
public class TaskConfigVo
{
    public enum E_AutoFinish { none = 0, onMainUI = 2 }

    public TaskDefines.E_TaskType pTaskType;
    public string pDes = "", pClickOpenUI = "", pTaskClickTipsText = "";
    public int pMaxVal, pJumpType, pGuideID;
    public E_AutoFinish pAutoFinish;
}
