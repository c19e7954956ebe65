using Table;
using Yunfan.Engine;
using static Yunfan.Game.GuideConfig;

namespace Yunfan.ContentBuild;

/// <summary>A guide that points at nothing, or never ends, would leave a beginner alone.</summary>
static class GuideChecks
{
    [Rule]
    public static void Run(TableSet set)
    {
        var steps = set.Rows<TableGuideHelp>();
        foreach (var step in steps.Where(step => !IsTarget((E_GuideEnum)step.guideTarget)))
            set.Report(step, $"no guide target is {step.guideTarget}");
        var pages = set.Rows<TablePage>().Select(page => page.id).Append(null).ToHashSet();
        foreach (var step in steps.Where(step => !pages.Contains(step.currentPanel))) set.Report(step, $"there is no page {step.currentPanel}");
        foreach (var guide in steps.GroupBy(step => step.id).Where(guide => !guide.Any(step => step.isGuideDone)))
            set.Report(guide.Last(), "no step of this guide has isGuideDone");
        foreach (var step in steps.Where(step => step is { cutOff: true, autoSkipTime: <= 0 }))
            set.Report(step, "a step that cuts everything off needs an autoSkipTime");
        foreach (var task in set.Rows<TableTaskMain>().Where(task => task.guideID > 0 && !steps.Exists(step => step.id == task.guideID)))
            set.Report(task, $"there is no guide {task.guideID}");
    }

    /// <summary>The nodes that a step names are in its page's layout. What lies on a map gets its name only in the game.</summary>
    [Rule]
    public static void Nodes(Content content)
    {
        List<Problem> unread = [];
        var (set, layouts) = (new TableSet(content.Tables.Tables, content.Problems), LayoutCheck.Read(content, unread));
        if (unread.Count > 0) return;      // LayoutCheck tells of them
        foreach (var step in set.Rows<TableGuideHelp>().Where(step => step.guideNode is [not '/', ..]))
        {
            if (NamesIn(layouts, step.currentPanel ?? "") is not { } known) continue;
            var named = Places.Steps(step.guideNode).Select(node => node.Name);
            foreach (string name in named.Except(known)) set.Report(step, $"{step.currentPanel} has no node {name}");
        }
    }

    /// <summary>Null for a layout with a mistake, of which LayoutCheck tells.</summary>
    static IEnumerable<string> NamesIn(LayoutLibrary layouts, string layout)
    {
        try { return layouts.Has(layout) ? layouts.Build(layout).Branch().Select(node => node.Name) : []; }
        catch (ContentException) { return null; }
    }

    static bool IsTarget(E_GuideEnum target) => Enum.IsDefined(target) || target
        is > E_GuideEnum.MainUIBottomTab_BEGIN and < E_GuideEnum.MainUIBottomTab_END
        or > E_GuideEnum.MainUIBuildingUI_Tab_Begin and < E_GuideEnum.MainUIBuildingUI_Tab_End
        or > E_GuideEnum.MainUIBuildingOPT_BEGIN and < E_GuideEnum.MainUIBuildingID_END
        or > E_GuideEnum.PersonUIFightUp_personId_start and < E_GuideEnum.PersonUILevelUp_personId_end;
}
