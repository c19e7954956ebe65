using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

public class LCModuleBuildingAnimator() : LCModule<LCModuleBuildingAnimator>(E_ModuleType.buildingAnimator);
