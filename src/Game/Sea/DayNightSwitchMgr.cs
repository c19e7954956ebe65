namespace Yunfan.Game;

public class DayNightSwitchMgr : Manager<DayNightSwitchMgr>;
