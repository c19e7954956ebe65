namespace Yunfan.Game;

/// <summary>Runs the guides. The city asks here what the current step forbids, and tells what may begin or end one.</summary>
public class GuideManager : Singleton_Object<GuideManager>
{
    /// <summary>The events that a finished building raises, by its id.</summary>
    public static readonly Dictionary<int, int> BuildTriggers = new() { [BuildingID_206] = 4006, [BuildingID_204] = 4003 };

    /// <summary>The city hall is about to reach its third level.</summary>
    public const int SecondHallLevel = 4019;

    /// <summary>Starts the guide that belongs to an event, if it may start now.</summary>
    public bool TriggerEventTriggerGuide(int trigger) => false;
    public void SaveEventTriggerGuide(int trigger) { }

    public void ReTryStep() { }
    public void TryNextGuide() { }
    public void NextGuide() { }

    /// <summary>The building that the current step points at.</summary>
    public void SetCurGuideBuilding(LCBuildingBasicItem building) { }

    // ---- What runs ----

    public bool IsGuiding() => false;
    /// <summary>The guide that runs has lost what it points at.</summary>
    public bool IsMissing => false;
    /// <summary>The id of the guide that runs; 0 without one.</summary>
    public int GuideId => 0;
    public bool IsMainTaskGuide() => false;
    /// <summary>What the current step points at.</summary>
    public GuideConfig.E_GuideEnum GetGuideTarget() => GuideConfig.E_GuideEnum.none;
    /// <summary>The build menu's tab that the current step wants, counted from 1; 0 when it wants none.</summary>
    public int GetSpecifcBuildingTabOnMainUI() => 0;
    /// <summary>The current step cuts off whatever else wants to be shown.</summary>
    public bool IsCutOff => false;
    /// <summary>The current step wants the chapter's reward to be taken.</summary>
    public bool IsShowGetChapterReward() => false;

    /// <summary>Starts a guide; one that runs gives way only when forced.</summary>
    public bool PlayGuide(int id, bool force = false, TaskVo task = null) => false;
    public void PlayGudideCheckChapterCondition(int id, bool force, TaskVo task) { }
    public Node ui_nothing => null;
    public void StopGuide() { }

    public bool IsPanelStroyShow() => false;
    /// <summary>Closes the story that shows; those that wait stay queued.</summary>
    public void StopStory() { }
    public bool IsHideMainUIWhenBuilding() => false;
    public bool IsLimitBuilingClick(LCCityBuildingVo building) => false;
    public bool IsDisableMainCityBuildingLongPressMove() => false;
}
