namespace Yunfan.Game;

public class TaskMgr : Proxy<TaskMgr>;
