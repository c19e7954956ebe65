using System.Collections;

namespace Yunfan.Game;

/// <summary>
/// What tours can do at sea:
/// <code>
/// sail                           steers with the pointer to the nearest island, or into the portal, until it is reached
/// sea3d                          enters the prototype of a sea in perspective
/// </code>
/// </summary>
public static class SeaTourCommands
{
    const float Patience = 40;

    public static void Add()
    {
        Tour.Commands["sail"] = _ => Sail();
        Tour.Commands["sea3d"] = _ => Tour.Once(Sea3DMgr.EntrySea3DTest);
    }

    static IEnumerator Sail()
    {
        var (sea, middle, end) = (LCMgr.Instance, Screen.Size / 2, Clock.RealNow + Patience);
        bool isPressed = false, hasArrived = false;
        var listeners = new EventListeners().On(EventName.EVENT_SEA_REQUEST_ISLAND_EVENT, () => hasArrived = true);
        while (!hasArrived && sea.pLCStage != LCMgr.E_LCStage.seaEntryChapterPortal)
        {
            if (Clock.RealNow > end) throw new InvalidOperationException($"it never arrives; the stage is {sea.pLCStage}");
            if (isPressed && sea.pSeaGoal) Pointer.Move(middle + (sea.pSeaGoal.ToWorld(default) - sea.GetMainCityPos()).Unit() * Screen.Width / 5);
            else if (!isPressed && (isPressed = Pointer.Picture.At(middle).FirstOrDefault()?.Get<UIJoy>())) Pointer.Press(middle);
            yield return null;
        }
        listeners.Clear();
        if (isPressed) Pointer.Release(middle);
        yield return null;
    }
}
