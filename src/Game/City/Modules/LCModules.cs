using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>Which module serves which type. Types that only mark changes have none.</summary>
public static class LCModules
{
    static readonly Dictionary<E_ModuleType, Func<LCModuleBasic>> makers = new()
    {
        [E_ModuleType.seaNPCIsland] = LCModuleSeaNPCIsland.Get,
        [E_ModuleType.cellFloor] = LCModuleCellFloor.Get,
        [E_ModuleType.cellFloorDebug] = LCModuleCellFloorDebug.Get,
        [E_ModuleType.cellBorder] = LCModuleCellBorder.Get,
        [E_ModuleType.borderEffect] = LCModuleBorderEffect.Get,
        [E_ModuleType.borderTail] = LCModuleBorderTail.Get,
        [E_ModuleType.cellFloorCollider] = LCModuleCellFloorCollider.Get,
        [E_ModuleType.cellGrid] = LCModuleCellGrid.Get,
        [E_ModuleType.roadBasic] = LCModuleRoadBasic.Get,
        [E_ModuleType.roadEdit] = LCModuleRoadEdit.Get,
        [E_ModuleType.buildingBasic] = LCModuleBuildingBasic.Get,
        [E_ModuleType.buildingCarnivalNpc] = LCModuleCarnivalNPC.Get,
        [E_ModuleType.buildingUI] = LCModuleBuildingUI.Get,
        [E_ModuleType.buildingOtherCitySimpleUI] = LCModuleBuildingOtherCitySimpleUI.Get,
        [E_ModuleType.buildingEffect] = LCModuleBuildingEffect.Get,
        [E_ModuleType.buildingAnimator] = LCModuleBuildingAnimator.Get,
        [E_ModuleType.buildingTouchCtrl] = LCModuleBuildingTouchCtrl.Get,
        [E_ModuleType.beautyStone] = LCModuleBeautyStoneBasic.Get,
        [E_ModuleType.cellBounce] = LCModuleCellBounce.Get,
        [E_ModuleType.buildingCreate] = LCModuleBuildingCreate.Get,
        [E_ModuleType.moveEngine] = LCModuleMoveEngine.Get,
        [E_ModuleType.cellBomb] = LCModuleCellBomb.Get,
    };

    public static LCModuleBasic GetModuleByType(E_ModuleType type) => makers.GetValueOrDefault(type)?.Invoke();
}
