namespace Yunfan.Game;

public class TaskModel : Proxy<TaskModel>;
