namespace Yunfan.Game;

public class TaskSystem : Proxy<TaskSystem>;
