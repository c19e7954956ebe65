namespace Yunfan.Game;

public class TaskConfig : Proxy<TaskConfig>;
