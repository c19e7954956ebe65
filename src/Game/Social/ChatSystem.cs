namespace Yunfan.Game;

public class ChatSystem : Proxy<ChatSystem>;
