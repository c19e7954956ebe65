namespace Yunfan.Game;

public class JumpManager : Proxy<JumpManager>;
