namespace Yunfan.Game;

public class TipsUIManager : Proxy<TipsUIManager>;
