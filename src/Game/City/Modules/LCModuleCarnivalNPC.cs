using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>Hands out walkers for the streets. They come back by themselves.</summary>
public class LCModuleCarnivalNPC() : LCModule<LCModuleCarnivalNPC>(E_ModuleType.buildingCarnivalNpc)
{
    public LCCarnivalNPCItem GetCornivalNPCItem(int resID) => Pool.GetCarnivalNPCItemFromPool(resID);
}
