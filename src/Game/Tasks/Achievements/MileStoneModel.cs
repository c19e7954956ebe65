namespace Yunfan.Game;

/// <summary>The player's achievements: of each chain of milestones the one that he is at.</summary>
public class MileStoneModel : Proxy<MileStoneModel>
{
    readonly List<TaskAchInfoVo> _taskAchInfo = [];
    Dictionary<int, TaskAchInfoConfigVo> _taskAchInfoConfigDic = [];

    public override void OnInit()
    {
        _taskAchInfoConfigDic = TableDataManager.GetAll<TableTaskActive>().ToDictionary(row => row.id, row => new TaskAchInfoConfigVo(row));
    }

    public override void OnReset() => Clear();

    public void Clear() => _taskAchInfo.Clear();

    public TaskAchInfoConfigVo GetConfigVoById(int id)
    {
        if (_taskAchInfoConfigDic.TryGetValue(id, out var config)) return config;
        ZOLogger.LogError(E_ZOLogType.others, "成就任务, 服务器返回的id:{0} 在C-成就表中找不到!!!", id);
        return null;
    }

    /// <summary>Adds a milestone or takes its new state. One that the table does not know is dropped.</summary>
    public void AddTaskAch(milestone_info info)
    {
        if (GetConfigVoById(info.Id) is not { } config) return;
        var milestone = GetTaskAchById(info.Id);
        if (milestone == null) _taskAchInfo.Add(milestone = new());
        milestone.FillData(info, config);
    }

    public TaskAchInfoVo GetTaskAchById(int taskId) => _taskAchInfo.Find(m => m.id == taskId);
    public void RemoveTaskAchById(int id) => _taskAchInfo.RemoveAll(m => m.id == id);

    /// <summary>Waiting rewards first, collected ones last, and among equals the further one first.</summary>
    public List<TaskAchInfoVo> GetAchieveList() =>
        [.. _taskAchInfo.OrderByDescending(m => m.IsRewardWaiting).ThenBy(m => m.reward).ThenByDescending(m => m.curValue)];

    public List<TaskAchInfoVo> GetTaskAchByType(int taskType) =>
        GetAchieveList().FindAll(m => TableDataManager.GetById<TableTaskAch>(m.id, false)?.achType == taskType);

    /// <summary>Above 0 while a reward waits.</summary>
    public int GetRedPointType() => _taskAchInfo.Exists(m => m.IsRewardWaiting) ? 1 : 0;
}
