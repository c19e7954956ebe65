using static Yunfan.Game.GuideConfig;

namespace Yunfan.Game;

/// <summary>A guide: its steps, and which of them fits the page that has the focus. It only ever moves forwards.</summary>
public class GuideHelpVo(int guideId, List<GuideTipVo> steps)
{
    public readonly int id = guideId;
    public readonly List<GuideTipVo> stepList = steps;
    public GuideStateEnum guideStateEnum;

    /// <summary>It has met a step that names nothing.</summary>
    public bool pSpecialGuide { get; private set; }
    /// <summary>The current step cannot be shown now.</summary>
    public bool bMissing { get; private set; }
    /// <summary>-1 while it does not play.</summary>
    public int pStepIndex { get; private set; } = -1;
    /// <summary>None of its steps has been shown yet.</summary>
    public bool pVirgin { get; private set; } = true;
    /// <summary>The task for which it plays; null for none.</summary>
    public TaskVo pTaskVo { get; private set; }

    public bool IsDone => guideStateEnum == GuideStateEnum.Done;
    public string desc => stepList.Select(step => step.GetDesc()).LastOrDefault(name => name != "", "");

    /// <summary>The current step even while it is missing; null when there is none.</summary>
    GuideTipVo Step => stepList.ElementAtOrDefault(pStepIndex);
    GuideTipVo NextStep => stepList.ElementAtOrDefault(pStepIndex + 1);
    /// <summary>The current step is all that there was to teach, and every story has been heard.</summary>
    bool IsTaught => Step is { tableData.isGuideDone: true } && !DueStories.Any();
    static UIPage Page => UIManager.Instance.GetCurrentFocusPage();

    /// <summary>
    /// The stories up to the current step that have not been told. He may have come to it by a way that leaves their steps out; and who was ahead of
    /// his task hears how a story began before he hears how it ended.
    /// </summary>
    public IEnumerable<StoryDialogVo> DueStories =>
        stepList.Take(pStepIndex + 1)
            .Where(step => step.HasStoryToTell && (step == Step || pTaskVo != null && (IsItsTime(step) || Step.HasStoryToTell)))
            .Select(static step => step.pInStory);

    public GuideTipVo GetCurrentGuideTipVo() => bMissing ? null : Step;
    public string GetDesc() => stepList.Select(step => step.GetDesc()).FirstOrDefault(name => name != "", "");
    public string GetCutOffInformation() => Step?.tableData.cutOffInformation ?? "";
    public float GetAutoSkipTime() => Step?.tableData.autoSkipTime ?? 0;
    public bool GetStopAfterMissMode() => Step?.tableData.stopAfterMiss ?? true;
    public int GetClickTimes() => Step?.tableData.clickTimes ?? 0;
    public bool IsHideMainUIWhenBuilding() => stepList is [{ tableData.hideMainUIWhenBuilding: true }, ..];
    public bool IsEnd() => NextStep == null && Step is { pVirgin: false };
    public bool IsWillChangePage() => Step != null && NextStep != null && Step.GetCurrentPanel() != NextStep.GetCurrentPanel();
    public bool IsPlayGuideLimitRuleGreen() => stepList.TrueForAll(step => step.IsPlayGuideLimitRuleGreen());

    public GuideHelpVo Clone() => new(id, stepList.ConvertAll(step => new GuideTipVo(step.tableData)))
    {
        guideStateEnum = guideStateEnum, bMissing = bMissing, pStepIndex = pStepIndex, pVirgin = pVirgin,
    };

    // ---- Beginning and end ----

    /// <summary>After a log-out or a new connection. A guide that is playing then begins again, for the same task.</summary>
    public void Reset()
    {
        if (pStepIndex >= 0)
        {
            (pStepIndex, bMissing, pVirgin) = (0, false, true);
            return;
        }
        (pStepIndex, bMissing, pVirgin, pTaskVo) = (-1, false, true, null);
        stepList.ForEach(static step => step.pVirgin = true);
    }

    public void Play(TaskVo task, int beginStepIndex)
    {
        stepList.ForEach(static step => step.pVirgin = true);
        // A tester plays it without its task, and wants to see all of it.
        if (task == null) stepList.ForEach(static step => step.pInStory?.pFisished = false);
        // One call is enough, also for who has left the game at it.
        else if (guideStateEnum == GuideStateEnum.Doing && !stepList.Exists(static step => step.tableData.cutOff && step.HasStoryToTell))
            GuideManager.Instance.SaveEventTriggerGuide(id);
        (pStepIndex, bMissing, pTaskVo) = (beginStepIndex, false, task);
        SetGuideStateEnum(GuideStateEnum.Doing);
        CheckStep(0);
    }

    /// <summary>The current step is on the screen.</summary>
    public void PlaySuccess() => pVirgin = Step.pVirgin = false;

    public void Stop()
    {
        // What the player does on the side may lead past the steps that still await his deed.
        bool isOver = (pStepIndex >= stepList.Count || NextStep == null && bMissing) && IsItsTime(stepList[^1]);
        if (isOver || IsTaught) SetGuideStateEnum(GuideStateEnum.Done);
        (pStepIndex, bMissing) = (-1, false);
    }

    public void SetGuideStateEnum(GuideStateEnum state)
    {
        guideStateEnum = state;
        SettingProxy.Instance.UpdateGuideSetting();
    }

    // ---- Moving ----

    /// <summary>Leaves the current step. The search begins behind the one that follows it, which is taken when nothing later fits.</summary>
    public void Next() => Move("Next.", steps: 1, () => CheckStep(1));
    public void TryNext() => Move("Try Next.", steps: 0, () => CheckStep(1));
    public void ReTryStep() => Move("ReTryStep.", steps: 0, () => CheckStep(0));

    /// <summary>The focus has changed. A step that waits for a tap is not over because another page has lain on its own for a while.</summary>
    public void OnFocusChanged()
    {
        if (GetClickTimes() > 0 && Step.GetCurrentPanel() == Page?.ID) ReTryStep();
        else TryNext();
    }

    public void JustNext() => Move("Just Next.", steps: 1, () => bMissing = Page == null || !CheckTip(Page, Step));

    void Move(string how, int steps, Action settle)
    {
        int before = pStepIndex;
        pStepIndex += steps;
        settle();
        if (GMVerboseLog.IsVerboseLog(E_SystemID.Guide))
            ZOLogger.Log(E_ZOLogType.guide,
                $"引导Verbose, guide help. {how} guideID: {id}, before step: {before}, after step: {pStepIndex}, isMiss: {bMissing}");
    }

    void CheckStep(int offset)
    {
        var (page, from) = (Page, pStepIndex + offset);
        // What was said after the deed is not said again when its page comes back.
        if (bMissing && Step is { IsAfterword: true, pVirgin: false }) from = Math.Max(from, ++pStepIndex);
        int found = from >= 0 && from < stepList.Count ? stepList.FindIndex(from, step => CheckTip(page, step)) : -1;
        if (found >= 0) pStepIndex = found;
        bMissing = found < 0 && (page == null || !CheckTip(page, Step));
        // The player has reached the next step's page before its target is there: no way need be shown to it any more. A step that
        // only speaks, or comes after the deed, awaits no target.
        if (bMissing && page != null && page.ID != Step?.GetCurrentPanel() && NextStep is { } next && page.ID == next.GetCurrentPanel()
            && IsItsTime(next) && next.Target != E_GuideEnum.MainUINothing) pStepIndex++;
        if (!bMissing && IsTaught) SetGuideStateEnum(GuideStateEnum.Done);
    }

    bool CheckTip(UIPage page, GuideTipVo step)
    {
        if (step == null) return false;
        if (step.IsSpecial) return pSpecialGuide = true;
        var row = step.tableData;
        return step.GetCurrentPanel() == (page?.ID ?? "")
            && (page == null || IsInPlace(page, row))
            && step.IsTipLimitRuleGreen()
            && IsItsTime(step)
            && (row.conditionGuideDone == 0 || step.HasStoryToTell
                || GuideManager.IsEventTriggerGuideSaved(row.id) == (row.conditionGuideDone == 1))
            && (row.needGuideList ?? []).All(index => stepList.ElementAtOrDefault(index) is not { pVirgin: true })
            && (page == null || CanBeUsed(step.TargetOn(page).pRectTransform));
    }

    /// <summary>A step belongs before the task's deed or after it.</summary>
    bool IsItsTime(GuideTipVo step) => pTaskVo == null || pTaskVo.isFinish == step.tableData.taskDone;

    /// <summary>The hand does not insist on a button that would refuse.</summary>
    static bool CanBeUsed(Node target) => target && target.ActiveInScene && target.Get<ButtonScaler>() is not { Available: false };

    static bool IsInPlace(UIPage page, TableGuideHelp row) =>
        (row.currentPos == 0 || row.currentPos == page.GetInsideLogicalPosition())
        && (row.currentPos2 == 0 || row.currentPos2 == page.GetInsideLogicalPosition2())
        && (row.currentState == 0 || page.GetInsideLogicalState(row.currentState));
}
