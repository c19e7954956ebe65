using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

public class LCModuleCellFloorCollider() : LCModule<LCModuleCellFloorCollider>(E_ModuleType.cellFloorCollider);
