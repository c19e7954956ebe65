using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

public class LCModuleBuildingUI() : LCModule<LCModuleBuildingUI>(E_ModuleType.buildingUI);
