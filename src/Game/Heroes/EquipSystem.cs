namespace Yunfan.Game;

public class EquipSystem : Proxy<EquipSystem>;
