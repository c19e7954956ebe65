namespace Yunfan.Game;

public class OfficialSystem : Proxy<OfficialSystem>;
