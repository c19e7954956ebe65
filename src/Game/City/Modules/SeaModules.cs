using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

// What a city does at sea.

public class LCModuleSeaNPCIsland() : LCModule<LCModuleSeaNPCIsland>(E_ModuleType.seaNPCIsland);
public class LCModuleBorderEffect() : LCModule<LCModuleBorderEffect>(E_ModuleType.borderEffect);
public class LCModuleBorderTail() : LCModule<LCModuleBorderTail>(E_ModuleType.borderTail, enabledByDefault: false);
public class LCModuleCellBounce() : LCModule<LCModuleCellBounce>(E_ModuleType.cellBounce);
public class LCModuleMoveEngine() : LCModule<LCModuleMoveEngine>(E_ModuleType.moveEngine);
public class LCModuleCollision() : LCModule<LCModuleCollision>(E_ModuleType.collision);
public class LCModuleCellBomb() : LCModule<LCModuleCellBomb>(E_ModuleType.cellBomb);
