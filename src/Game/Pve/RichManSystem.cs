namespace Yunfan.Game;

public class RichManSystem : Proxy<RichManSystem>;
