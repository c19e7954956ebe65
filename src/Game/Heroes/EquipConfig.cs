namespace Yunfan.Game;

public class EquipConfig : Proxy<EquipConfig>;
