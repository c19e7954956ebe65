using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

public class LCModuleRoadEdit() : LCModule<LCModuleRoadEdit>(E_ModuleType.roadEdit);
