namespace Yunfan.Tests;

/// <summary>Does what the game shows him, and remembers the steps that he has seen.</summary>
sealed class Pupil(GameRun game)
{
    /// <summary>Longer than the game's: he watches no animation.</summary>
    public const float Frame = .05f;

    const int MostDeeds = 200;

    public HashSet<(int Guide, int Step)> Seen { get; } = [];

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
            if (Guides.GetNowGuideTipVo() != null && Seen.Add(step))
            {
                game.Shoot($"lesson-{step.Guide}-{step.Index}");
                Mishap?.Invoke();
            }
            else if (ownDeed?.Invoke() != true) game.Do("obey", Frame);
        }
    }
}
