namespace Yunfan.Game;

public class ItemTipsUIManager : Proxy<ItemTipsUIManager>;
