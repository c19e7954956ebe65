namespace Yunfan.Game;

public class ReportSystem : Proxy<ReportSystem>;
