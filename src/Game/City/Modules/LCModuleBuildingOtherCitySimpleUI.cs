using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

public class LCModuleBuildingOtherCitySimpleUI() : LCModule<LCModuleBuildingOtherCitySimpleUI>(E_ModuleType.buildingOtherCitySimpleUI);
