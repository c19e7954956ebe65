namespace Yunfan.Game;

/// <summary>Lets a tester walk the map without the server.</summary>
public sealed class RLM_DebugUI : PageWidget
{
    enum Step { Reset, Left, Right }

    public Node _debugPanel;
    public ButtonScaler _btnLeft, _btnRight, _btnReset;

    /// <summary>The plot that the figure reached last while the testers' switch was on.</summary>
    public static int pCurPlotId { get; set; }

    static RLM_Mgr Map => RLM_Mgr.Instance;

    protected override void OnCreated()
    {
        _btnLeft.onClick = static () => MoveTo(Step.Left);
        _btnRight.onClick = static () => MoveTo(Step.Right);
        _btnReset.onClick = static () => MoveTo(Step.Reset);
        listeners.On(EventName.EVENT_GM_DEBUG_UPDATE, ShowPanel);
        ShowPanel();
    }

    void ShowPanel() => _debugPanel.Active = GMTools.Instance.pGMDebug;

    static void MoveTo(Step step)
    {
        if (!Map || Map.pCellItems.Count == 0)
        {
            ZOLogger.LogError(E_ZOLogType.City, "没有地块信息");
            return;
        }
        Log.Info("RLM_DebugUI " + step switch { Step.Left => "左", Step.Right => "右", _ => "复位" });
        if (step == Step.Reset)
        {
            Reset();
            return;
        }
        int layer = Map.GetLayerByPlotId(pCurPlotId), width = Map.pCellItems[layer].Count;
        var next = Map.pCellItems.ElementAtOrDefault(layer + 1) ?? [];
        var ways = next.Select(static cell => cell.pData.plot_id).Where(id => MazeRules.Connects(pCurPlotId, width, id, next.Count)).ToList();
        if (ways.Count == 0) return;

        int target = step == Step.Left ? ways[0] : ways[^1];
        Log.Info($"RLM_DebugUI 从{pCurPlotId}移动至{target}");
        EventManager.TriggerEvent(EventName.EVENT_RLM_LOCK_NEXT_PLOT, target, false);
        Map.GetPlotItemById(pCurPlotId)?.SetStage(RLM_CellItemStage.Finish);
        Map.RoleMoveTo(target);
    }

    static void Reset()
    {
        foreach (var plot in RLM_Model.Instance.Run.floor_plots.SelectMany(static floor => floor.plots))
            (plot.is_lock, plot.is_finish, plot.is_choose) = (false, plot.plot_id == 0, false);
        RLM_Model.Instance.Header.plot_id = pCurPlotId = 0;
        EventManager.TriggerEvent(EventName.EVENT_RLM_UPDATE_ALLDATA, false);
    }
}
