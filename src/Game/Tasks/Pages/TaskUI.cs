using static Yunfan.Game.TaskDefines;

namespace Yunfan.Game;

public class TaskUIView : UIViewBase
{
    public ButtonScaler bg_return, btn_return;
    public TabSwipeSelection tabSelection;
    public TabSwipeBase pageDailyTask, pageMainTask, pageAchieveTask;
    public Node redPointDaily, redPointWeek, redPointActive;
    public Label textTitle;
}

/// <summary>The tasks of the day and of the week, and the achievements. It takes the tab to open.</summary>
public class TaskUI : UIPageRelateView<TaskUIView>
{
    record Tab(TabSwipeBase Swipe, UIPageBase Panel, TableOpenFuncEnum Function, string Title, Node Point, Func<bool> IsRewardWaiting);

    readonly TaskUIAchieve achievements = new();
    Tab[] tabs;
    int _index = -1;

    static TaskModel Model => TaskModel.Instance;
    static OpenFuncSystem Functions => OpenFuncSystem.Instance;

    protected override void BindView()
    {
        base.BindView();
        tabs =
        [
            new(view.pageDailyTask, new TaskUIPageDaily(), TableOpenFuncEnum.TaskDaily, "日常任务", view.redPointDaily,
                () => Model.IsHaveDoneButUnGettedTask(E_TaskType.TaskDaliy)),
            new(view.pageMainTask, new TaskUIPageWeek(), TableOpenFuncEnum.TaskWeek, "周常任务", view.redPointWeek,
                () => Model.IsHaveDoneButUnGettedTask(E_TaskType.TaskWeek)),
            new(view.pageAchieveTask, achievements, TableOpenFuncEnum.TaskActive, "成就任务", view.redPointActive,
                () => MileStoneModel.Instance.GetRedPointType() != 0),
        ];
        foreach (var (index, tab) in tabs.Index())
        {
            tab.Swipe.OnInit(index, []);
            tab.Panel.Init(tab.Swipe.Node);
            tab.Swipe.Node.Active = false;
        }
    }

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btn_return);
        view.tabSelection.onIndexChange = OnTabIndexChange;
        view.tabSelection.ClearCloseIDString();
        foreach (var (index, tab) in tabs.Index().Skip(1))
            if (!Functions.GetFuncOpen(tab.Function) && FunctionRules.TextOfOpener((int)tab.Function) is { } opener)
                view.tabSelection.AddCloseIdString(index, opener);

        int wanted = args.Arg<int>(0);
        OnTabIndexChange(wanted);
        view.tabSelection.SetTabIndex(wanted);
        OnTaskUpdate();
        foreach (var tab in tabs) AddScrollRectPreventSlippery(tab.Swipe.Node.GetInChildren<ScrollRect>(inactive: true));
        Listen(EventName.EVENT_TASK_UPDATE, OnTaskUpdate);
        Listen(EventName.EVENT_TASKACH_UPDATE, OnTaskUpdate);
    }

    void OnTabIndexChange(int index)
    {
        if (tabs.ElementAtOrDefault(index) is not { } tab || index == _index) return;
        if (!Functions.GetFuncOpen(tab.Function))
        {
            Functions.ShowOpenFunTips((int)tab.Function);
            return;
        }
        var former = tabs.ElementAtOrDefault(_index);
        tab.Swipe.SwipeIn(former?.Swipe, isForward: index > _index);
        former?.Panel.Hide();
        tab.Panel.Show();
        _index = index;
        view.textTitle.Text = tab.Title;
    }

    void OnTaskUpdate()
    {
        tabs.ElementAtOrDefault(_index)?.Panel.Refresh();
        foreach (var tab in tabs) tab.Point.Active = Functions.GetFuncOpen(tab.Function) && tab.IsRewardWaiting();
    }

    public override void OnClose()
    {
        foreach (var tab in tabs)
        {
            tab.Swipe.OnUninit();
            tab.Panel.UnInit();
        }
    }

    // ---- For guides ----

    public override int GetInsideLogicalPosition() => _index + 1;

    protected override Func<bool>[] GuideQuestions => [static () => Model.IsHaveDoneButUnGettedTask(E_TaskType.TaskMain)];

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) => guideEnum switch
    {
        E_GuideEnum.TaskUI_BtnReturn => new(view.btn_return.Node),
        E_GuideEnum.TaskUI_Tab3 => new(view.tabSelection.GetTabSceneNode(2)),
        E_GuideEnum.TaskUI_FirstReward => new(achievements.GetFirstRewardBtn()),
        _ => base.GetGuideTargetByGuideName(guideEnum),
    };
}
