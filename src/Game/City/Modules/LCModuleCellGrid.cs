using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

public class LCModuleCellGrid() : LCModule<LCModuleCellGrid>(E_ModuleType.cellGrid);
