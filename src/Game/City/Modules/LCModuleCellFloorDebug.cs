using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

public class LCModuleCellFloorDebug() : LCModule<LCModuleCellFloorDebug>(E_ModuleType.cellFloorDebug);
