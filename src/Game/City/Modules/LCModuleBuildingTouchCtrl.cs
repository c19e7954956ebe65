using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

public class LCModuleBuildingTouchCtrl() : LCModule<LCModuleBuildingTouchCtrl>(E_ModuleType.buildingTouchCtrl);
