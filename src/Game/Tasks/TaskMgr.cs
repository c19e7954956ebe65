namespace Yunfan.Game;

/// <summary>The tasks' place among the proxies for what is neither their state nor a request. There is nothing of that kind.</summary>
public class TaskMgr : Proxy<TaskMgr>;
