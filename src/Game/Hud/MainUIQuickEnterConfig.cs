namespace Yunfan.Game;

public class MainUIQuickEnterConfig : Proxy<MainUIQuickEnterConfig>;
