namespace Yunfan.Game;

public class RLM_System : Proxy<RLM_System>;
