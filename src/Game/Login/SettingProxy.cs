namespace Yunfan.Game;

public class SettingProxy : Proxy<SettingProxy>;
