using System.Collections;
using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// What tours can do with lessons.
/// <code>
/// untaught                       all lessons count as done
/// obey                           does one thing as a beginner would: reads on, taps where the hand points, fights or sails by the
///                                hints, taps a page away, or presses the task banner
/// obey 1015                      goes on so until this main task has come
/// </code>
/// </summary>
public static class TutorialTourCommands
{
    const float Thinking = .7f, Patience = 4;
    const int MostDeedsForATask = 150;

    static GuideManager Guides => GuideManager.Instance;
    static int MainTask => TaskModel.Instance.CurrentMainTask?.taskId ?? 0;

    public static void Add()
    {
        Tour.Commands["untaught"] = _ => Tour.Once(Guides.SkipAll);
        Tour.Commands["obey"] = task => task == "" ? Obey() : ObeyUntil(int.Parse(task));
    }

    static IEnumerator ObeyUntil(int task)
    {
        for (var (current, deeds) = (0, 0); MainTask < task; (current, deeds) = (MainTask, MainTask == current ? deeds + 1 : 0))
        {
            if (deeds > MostDeedsForATask)
                throw new InvalidOperationException($"task {current} never ends; the page is {UIManager.Instance.GetCurrentFocusPageName()}");
            for (var deed = Obey(); deed.MoveNext();) yield return deed.Current;
        }
    }

    static IEnumerator Obey()
    {
        var page = UIManager.Instance.GetCurrentFocusPage();
        var banner = page?.sceneNode.GetInChildren<MainUITaskWidgetCtrl>();
        var deed = Guides.storyCtrl.Node.Active ? Tap(Screen.Size / 2)
            : Guides.storyCtrl.pWillShow || Guides.Overlay.IsResting ? Wait()
            : Guides.Overlay.Pointed is { } target ? Follow(target)
            : page is MatchThreeUI ? Fight()
            : page is SeaMainUI && IsVoyage(banner?._currentShowTask) ? Sail(page)
            : page is MainUI && Guides.IsHeadPopShow() ? Wait()
            : page is SeaBattleUI or SeaBossUI && page.FirstShown("btnFight") is { } fight ? Tap(fight)
            : page is MarketOneDrawTwoVersionUI ? TearPack()
            : page is RichManCardUI && page.FirstShown("chooseText") ? Tap(page.FirstShown("card1"))
            : banner ? Tap(banner.Node)
            : IsLessonUnderWay ? Wait()
            : TapAway(page);
        while (deed.MoveNext()) yield return deed.Current;
        for (double end = Clock.RealNow + Thinking; Clock.RealNow < end;) yield return null;
    }

    /// <summary>The hand may come back: dice roll, a camera flies, a map is built.</summary>
    static bool IsLessonUnderWay => Guides.GetDoingGuideTaskVo() is not { isFinish: true } && Guides.IsMissing && Guides.GetMissingTime() < Patience;

    static bool IsVoyage(TaskVo task) => task is null or { isFinish: false, config.pJumpType: (int)JumpManager.E_JumpType.SeaUI };

    static IEnumerator Follow(Node target) =>
        BattleTourCommands.Swipe(Camera.PixelOf(target), Guides.Overlay.Drag * Screen.Width / GlobalManager.DesignWidth,
            frames: Guides.Overlay.Drag == default ? 0 : 24);

    static IEnumerator Wait()
    {
        yield return null;
    }

    /// <summary>Until an island is reached or another page comes up.</summary>
    static IEnumerator Sail(UIPage page)
    {
        for (var voyage = Tour.Commands["sail"](""); UIManager.Instance.GetCurrentFocusPage() == page && voyage.MoveNext();) yield return null;
        Pointer.Release(Screen.Size / 2);
    }

    static IEnumerator Fight()
    {
        if (MTGuideMgr.Instance.pActiveGuide is not { } lesson) return Tour.Commands["play"]("");
        if (lesson.GetElementTarget(out var cell, out var direction)) return Tour.Commands["swap"]($"{cell.x},{cell.y} {direction}");
        if (lesson.GetHeroTarget() is { } hero) return Tap(hero);
        // A lesson that has only told a story is over with the next move.
        return lesson.pConfig.pHandleTextInfo.pEnable ? Tap(Screen.Size / 2) : Tour.Commands["move"]("");
    }

    /// <summary>The main button of a page that nothing points at, or else the way out of it.</summary>
    static IEnumerator TapAway(UIPage page)
    {
        string[] ways = ["btnYes", "btnOk", "btnOK", "btn_sure", "btnConfirm", "btnGiveUp", "btn_Close", "btn_close", "BtnClose",
            "btnClose", "btnReturn", "BtnReturn", "btn_return", "btn_Return", "btnBack", "tabCity"];
        var buttons = page?.sceneNode.Branch(inactive: false).Where(node => ways.Contains(node.Name) && CanBeTouched(node)) ?? [];
        var button = buttons.Where(node => node.Get<ButtonScaler>() is not { Available: false }).MinBy(node => Array.IndexOf(ways, node.Name));
        if (!button && page?.FirstShown("bg_return") is { Box.Width: < GlobalManager.DesignWidth / 2 } knob) button = knob;
        return button ? Tap(button) : Tap(Screen.Size * new Vector2(.5f, .06f));
    }

    static bool CanBeTouched(Node node)
    {
        var middle = Camera.PixelOf(node);
        bool isOnScreen = middle == Vector2.Clamp(middle, default, Screen.Size);
        return isOnScreen && Pointer.Picture.At(middle).FirstOrDefault() is { } top && node.Branch().Contains(top.Node);
    }

    static IEnumerator TearPack() => BattleTourCommands.Swipe(Screen.Size * new Vector2(.15f, .53f), Screen.Size * new Vector2(.72f, 0), 24);

    static IEnumerator Tap(Node node) => Tap(Camera.PixelOf(node));

    static IEnumerator Tap(Vector2 place) => BattleTourCommands.Swipe(place, default, frames: 0);
}
