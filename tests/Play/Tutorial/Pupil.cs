using System.Numerics;

namespace Yunfan.Tests;

/// <summary>Does what the game shows him. He remembers the steps that he has seen, and what he could not see at them.</summary>
sealed class Pupil(GameRun game)
{
    /// <summary>Longer than the game's: he watches no animation.</summary>
    public const float Frame = .05f;

    const int MostDeeds = 200;

    public HashSet<(int Guide, int Step)> Seen { get; } = [];
    /// <summary>The hand or the words were there, and no story any more.</summary>
    public HashSet<(int Guide, int Step)> LookedAt { get; } = [];
    public List<string> Complaints { get; } = [];

    /// <summary>What befalls him when he sees a step for the first time.</summary>
    public Action Mishap { get; init; }

    static GuideManager Guides => GuideManager.Instance;
    public static UIPage Page => UIManager.Instance.GetCurrentFocusPage();

    /// <summary>The steps of these guides that he has not seen, as "guide.step".</summary>
    public IEnumerable<string> Unseen(IEnumerable<GuideHelpVo> guides, Func<GuideTipVo, bool> counts) =>
        from guide in guides
        from step in guide.stepList.Index()
        where counts(step.Item) && !Seen.Contains((guide.id, step.Index))
        select $"{guide.id}.{step.Index}";

    /// <param name="ownDeed">Does something in place of obeying, and says whether it did.</param>
    public void ObeyUntil(Func<bool> isDone, string what, Func<bool> ownDeed = null)
    {
        for (int deeds = 0; !isDone(); deeds++)
        {
            var step = (Guide: Guides.GetDoingGuideID(), Index: Guides.GetDoingGuideStepIndex());
            if (deeds == MostDeeds) game.Shoot("lesson-stuck");
            Assert.True(deeds < MostDeeds, $"{what} never ends: the page is {Page?.ID}, the step {step}");
            if (Guides.GetNowGuideTipVo() != null && Seen.Add(step)) Mishap?.Invoke();
            else if ((Guides.IsPointing || Guides.IsHeadPopShow()) && LookedAt.Add(step)) Look(step);
            else if (ownDeed?.Invoke() != true) game.Do("obey", Frame);
        }
    }

    // ---- What he sees ----

    void Look((int Guide, int Step) step)
    {
        const float UntilAllRests = .7f;
        game.Pass(UntilAllRests, Frame);
        if (step != (Guides.GetDoingGuideID(), Guides.GetDoingGuideStepIndex()) || Guides.GetNowGuideTipVo() is not { } shown) return;
        Pointer.Picture.Take();
        game.Shoot($"lesson-{step.Guide}-{step.Step}");
        Complaints.AddRange(WhatIsWrong(shown.tableData).Select(wrong => $"{step.Guide}.{step.Step}: {wrong}"));
    }

    static List<ToastTipUICtrl> Notices => UIManager.Instance.GetUIPage<ToastTipUI>()?.sceneNode.GetAllInChildren<ToastTipUICtrl>() ?? [];

    static IEnumerable<string> WhatIsWrong(TableGuideHelp row)
    {
        if (Guides.Overlay.Pointed is { } target)
        {
            bool isOnMap = target.Name == "StandIn";
            if (!isOnMap && !IsOnTop(target)) yield return $"{target.Name} is covered";
            if (target.Get<ButtonScaler>() is { } button && ButtonUnder(Guides.Overlay.rectTransformHint) is { } touched
                && touched.onClick != button.onClick) yield return $"the finger points at {touched.Node.Name} instead of {target.Name}";
            var parts = target.Branch(inactive: false).Where(part => part != target && part.Get<Graphic>()).ToList();
            if (parts.Count > 0 && !parts.Exists(IsBesideFinger)) yield return $"the finger points at an empty corner of {target.Name}";
            var subject = Page switch
            {
                LCBuildingMoveUI => Tour.Find("LCBuildingMoveUI/Building"),
                MainUIBuildingUI when target.Name == "btnBuild" => target.Parent,
                _ => target,
            };
            var words = Guides.Overlay.pops.Node;
            if (words.Active && Overlap(words, subject)) yield return $"the words lie on {subject.Name}";
            // A price may stand above its button.
            var needed = target.GetAllInChildren<Label>().Where(label => label.Text != "").Select(label => label.Node)
                .Concat(Page.sceneNode.GetAllInChildren<MainUITaskWidgetCtrl>().Select(banner => banner.Node));
            if (words.Active && needed.FirstOrDefault(node => Overlap(words, node)) is { } hidden) yield return $"the words lie on {hidden.Name}";
            if (Notices.Exists(notice => Overlap(notice.content, subject))) yield return $"a notice lies on {subject.Name}";
        }
        string text = row.hintMessage + row.headPopText;
        if (Page is SeaMainUI sea && text.Contains("箭头") && !sea.pIsIndicatorShow) yield return "there is no arrow";
        if (text.Contains("赶工") && !LCModel.Instance.IsAnythingCreating()) yield return "nobody builds";
        bool isAllList = Page is PersonUI or LifeTreeMainUI;
        if (Guides.IsHeadPopShow() && !isAllList
            && Page.sceneNode.GetAllInChildren<ScrollRect>().Exists(list => Overlap(Guides.headPop._tsfCtrl, list.Node)))
            yield return "the talk lies on the list";
        if (Page is LCBuildingMoveUI && UIManager.Instance._pagesStack.Count > 1) yield return "a page lies below the placing";
    }

    /// <summary>A tap on its middle meets it, a part of it, or the button that it is a part of.</summary>
    static bool IsOnTop(Node target) => Pointer.Picture.At(Camera.PixelOf(target)).FirstOrDefault()?.Node is { } top
        && (target.Branch().Contains(top) || top.Branch().Contains(target));

    static ButtonScaler ButtonUnder(Node finger) => Pointer.Picture.At(Camera.PixelOf(finger)).FirstOrDefault()?.Node.GetInParents<ButtonScaler>();

    static bool IsBesideFinger(Node part)
    {
        const float Ring = 55;
        var finger = part.ToLocal(Guides.Overlay.rectTransformHint.Position.AsVector2());
        return Vector2.Distance(finger, Vector2.Clamp(finger, part.Box.Min, part.Box.Max)) < Ring;
    }

    static bool Overlap(Node one, Node other)
    {
        const float Touch = 4;
        var (a, b) = (one.ToWorld(one.Box.Min), one.ToWorld(one.Box.Max));
        var (c, d) = (other.ToWorld(other.Box.Min), other.ToWorld(other.Box.Max));
        return a.X + Touch < d.X && c.X + Touch < b.X && a.Y + Touch < d.Y && c.Y + Touch < b.Y;
    }
}
