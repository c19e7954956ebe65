namespace Yunfan.Game;

/// <summary>Runs the guides. The city asks here what the current step forbids, and tells what may begin or end one.</summary>
public class GuideManager : Singleton_Object<GuideManager>
{
    /// <summary>The events that a finished building raises, by its id.</summary>
    public static readonly Dictionary<int, int> BuildTriggers = new() { [BuildingID_206] = 4006, [BuildingID_204] = 4003 };

    /// <summary>The city hall is about to reach its third level.</summary>
    public const int SecondHallLevel = 4019;

    public void TriggerEventTriggerGuide(int trigger) { }
    public void SaveEventTriggerGuide(int trigger) { }

    public void ReTryStep() { }
    public void TryNextGuide() { }
    public void NextGuide() { }

    /// <summary>The building that the current step points at.</summary>
    public void SetCurGuideBuilding(LCBuildingBasicItem building) { }

    public bool IsPanelStroyShow() => false;
    public bool IsHideMainUIWhenBuilding() => false;
    public bool IsLimitBuilingClick(LCCityBuildingVo building) => false;
    public bool IsDisableMainCityBuildingLongPressMove() => false;
}
