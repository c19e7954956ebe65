namespace Yunfan.Game;

public class ChatModel : Proxy<ChatModel>;
