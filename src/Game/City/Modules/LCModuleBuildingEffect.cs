using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

public class LCModuleBuildingEffect() : LCModule<LCModuleBuildingEffect>(E_ModuleType.buildingEffect);
