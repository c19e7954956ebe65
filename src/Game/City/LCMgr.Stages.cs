using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

// The stages of the home scene.
public partial class LCMgr
{
    public enum E_LCStage
    {
        none = 0,
        CITY_BEGIN = 100, mainCity, buildingBag, roadEdit, buildingMove, CITY_END = 199,
        SEA_BEGIN = 200, sea, seaShowTime, bomb, waitingAbsorb, absorb, seaBossIncoming, seaEntryChapterPortal, SEA_END = 299,
        OTHER_CITY_BEGIN = 300, otherCity, OTHER_CITY_END = 399,
    }

    public E_LCStage pLCStage { get; private set; }

    public static bool IsMainCityStage(E_LCStage stage) => stage is > E_LCStage.CITY_BEGIN and < E_LCStage.CITY_END;
    public static bool IsSeaStage(E_LCStage stage) => stage is > E_LCStage.SEA_BEGIN and < E_LCStage.SEA_END;
    public static bool IsOtherCityStage(E_LCStage stage) => stage is > E_LCStage.OTHER_CITY_BEGIN and < E_LCStage.OTHER_CITY_END;

    public void ChangeStage(E_LCStage stage, bool initialize = false)
    {
        if (stage == pLCStage && !initialize || pMainCityCtrl == null || !MainCityDragCtrl.Instance) return;
        if (!initialize) pLCStage = stage;
        if (IsMainCityStage(stage)) ResetMainCityCameraRange();
        EventManager.TriggerEvent(EventName.EVENT_LAKECITY_CHANGE_STAGE);
    }
}
