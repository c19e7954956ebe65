using System.Numerics;

namespace Yunfan.Game;

// What a city is asked for at sea. A city without the module in question does nothing.
public partial class LCCityCtrl
{
    public LCModuleMoveEngine pMoveEngine => GetModule<LCModuleMoveEngine>();

    /// <summary>Null for the city of a player.</summary>
    public SeaIslandVo pSeaIslandVo => _data?.pSeaIslandVo;

    public void SetMoveEngineEnableSetting(E_SystemID systemID, bool bEnable) => pMoveEngine?.SetMoveEnableSetting(systemID, bEnable);
    public void RemoveMoveEngineEnableSetting(E_SystemID systemID) => pMoveEngine?.RemoveMoveEnableSetting(systemID);
    public void MoveEngineUIJoyForceEnd() => pMoveEngine?.UIJoyForceEnd();
    public void BindUIJoy(UIJoy uiJoy) => pMoveEngine?.BindUIJoy(uiJoy);

    public void PlayBounce(Vector2 direction) => GetModule<LCModuleCellBounce>()?.PlayBounce(direction);
    public bool IsBombPlayed() => GetModule<LCModuleCellBomb>()?.pIsBombPlayed == true;

    public void PlayBomb(Node struck)
    {
        GetModule<LCModuleCellBounce>()?.ResetAllToNormal();
        GetModule<LCModuleCellBomb>()?.PlayBomb(struck);
        pMoveEngine?.ResetEngine();
    }
}
