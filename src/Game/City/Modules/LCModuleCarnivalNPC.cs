using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

public class LCModuleCarnivalNPC() : LCModule<LCModuleCarnivalNPC>(E_ModuleType.buildingCarnivalNpc);
