using static ProtocPacket.DUNGEON_EVENT;

namespace Yunfan.Game;

/// <summary>
/// The maze's requests and answers. Once the player has chosen a plot, each answer sends the next request by itself: lock, operate,
/// finish, go on.
/// </summary>
public class RLM_System : Proxy<RLM_System>
{
    const int LastChapter = 2;

    /// <summary>What the player wants to do on a plot as soon as it is locked.</summary>
    (int PlotId, Action Act) afterLock;

    static RLM_Model Model => RLM_Model.Instance;

    public override void OnInit()
    {
        Handle<sm_dungeon_info>(GAME.G_SMDungeonInfo, TakeInfo, "副本信息");
        Handle<sm_dungeon_start>(GAME.G_SMDungeonStart, TakeStart, "副本开始");
        HandleInRun<sm_dungeon_lock_next_plot>(GAME.G_SMDungeonLockNextPlot, TakeLock, "锁定下一个地块");
        HandleInRun<sm_dungeon_next_plot_opr>(GAME.G_SMDungeonNextPlotOpr, TakeOperation, "操作下一个地块");
        HandleInRun<sm_dungeon_goto_next_plot>(GAME.G_SMDungeonGotoNextPlot, TakeMove, "进入下一个地块");
        HandleInRun<sm_dungeon_update_plot>(GAME.G_SMDungeonUpdatePlot, static data => Update(data.PlotData), "副本更新地块数据");
        HandleInRun<sm_dungeon_update_chapter>(GAME.G_SMDungeonUpdateChapter, TakeChapter, "副本更新整章数据");
        HandleInRun<sm_dungeon_choose_talent>(GAME.G_SMDungeonChooseTalent, TakeTalent, "请求副本选择天赋");
        HandleInRun<sm_dungeon_choose_befor_talent>(GAME.G_SMDungeonChooseBeforTalent,
            static data => Model.Run.chapter_talents.Add(new(data.TalentId)), "请求副本选择前奏天赋");
        HandleInRun<sm_dungeon_update_waiters>(GAME.G_SMDungeonUpdateWaiters, TakeParty, "更新勇士列表");
        HandleInRun<sm_dungeon_finish_next_plot>(GAME.G_SMDungeonFinishNextPlot, TakeFinish, "完成地块事件返回");
        HandleInRun<sm_dungeon_delete_waiter>(GAME.G_SMDungeonDeleteWaiterList, static data => Model.Run.DeleteWaiters(data.WaiterObjIds), "删除勇士");
    }

    void HandleInRun<M>(GAME command, Action<M> handler, string title) where M : Google.Protobuf.IMessage<M>, new() => Handle<M>(command, data =>
    {
        if (Model.IsKnown) handler(data);
    }, title);

    public override void OnReset() => afterLock = default;

    // ---- What the player does ----

    /// <summary>Goes on with the run, or shows the way into a new one.</summary>
    public void Enter()
    {
        if (Model.creat_time > 0) GameStageManager.ChangeStage(EGameState.RogerLikeMap);
        else UIManager.Instance.OpenPage(nameof(RLM_EnterUI));
    }

    /// <summary>Acts on a plot: at once when it is locked, else when the server has locked it.</summary>
    public void Run(DungeonPlotVo plot, Action act)
    {
        if (plot.is_lock)
        {
            act();
            return;
        }
        afterLock = (plot.plot_id, act);
        cm_dungeon_lock_next_plot(plot.plot_id);
    }

    public void Operate(DungeonPlotVo plot, int value = 0, IEnumerable<PartyMember> heroes = null) =>
        Run(plot, () => cm_dungeon_next_plot_opr(plot.plot_id, heroes?.Select(static hero => hero.Choice.ToMessage()), value));

    public void GiveUp(DungeonPlotVo plot) => Run(plot, () => cm_dungeon_finish_next_plot(plot.plot_id));

    /// <summary>Leaves a plot whose event is done; a won fight has its talent chosen first.</summary>
    public void GoOnFrom(DungeonPlotVo plot)
    {
        if (plot.IsFight && !plot.is_choose) UIManager.Instance.OpenPage(nameof(RLM_TalentUI), plot);
        else cm_dungeon_goto_next_plot(plot.plot_id);
    }

    // ---- Requests ----

    public void cm_dungeon_info() => Send(GAME.G_CMDungeonInfo, new cm_dungeon_info());

    public void cm_dungeon_start(DUNGEON_TYPE_EVENT type, IEnumerable<int> personObjIds) =>
        Send(GAME.G_CMDungeonStart, new cm_dungeon_start { DungeonType = type, WaiterObjIds = { personObjIds } }, onlyNow: true);

    static bool IsFight(int plotId) => Model.Run.GetPlotVo(plotId) is { IsFight: true };

    public void cm_dungeon_lock_next_plot(int plotId) =>
        Send(GAME.G_CMDungeonLockNextPlot, new cm_dungeon_lock_next_plot { PlotId = plotId }, onlyNow: IsFight(plotId));

    public void cm_dungeon_next_plot_opr(int plotId, IEnumerable<dungeon_waiter_select> selectedPerson = null, int value1 = 0, int value2 = 0) =>
        Send(GAME.G_CMDungeonNextPlotOpr,
            new cm_dungeon_next_plot_opr { PlotId = plotId, WaiterIds = { selectedPerson ?? [] }, Value1 = value1, Value2 = value2 },
            onlyNow: IsFight(plotId));

    public void cm_dungeon_goto_next_plot(int plotId)
    {
        Send(GAME.G_CMDungeonGotoNextPlot, new cm_dungeon_goto_next_plot { PlotId = plotId });
        Model.FinishedNextPlotId = RLM_Model.NoPlot;
    }

    public void cm_dungeon_choose_talent(int plotId, int talentIndex) =>
        Send(GAME.G_CMDungeonChooseTalent, new cm_dungeon_choose_talent { PlotId = plotId, Index = talentIndex });

    public void cm_dungeon_choose_befor_talent(int beforTalentIndex) =>
        Send(GAME.G_CMDungeonChooseBeforTalent, new cm_dungeon_choose_befor_talent { Index = beforTalentIndex });

    public void cm_dungeon_finish_next_plot(int plotId) => Send(GAME.G_CMDungeonFinishNextPlot, new cm_dungeon_finish_next_plot { PlotId = plotId });

    // ---- Answers ----

    void Replace(dungeon_all_data run)
    {
        (Model.DungeonAllDataVo, afterLock) = (new(run), default);
        // A victory of a run that is gone leads nowhere.
        if (Model.Run.GetPlotVo(Model.FinishedNextPlotId) is not { is_finish: true }) Model.FinishedNextPlotId = RLM_Model.NoPlot;
    }

    void TakeInfo(sm_dungeon_info data)
    {
        Replace(data.DungeonData);
        EventManager.TriggerEvent(EventName.EVENT_RLM_UPDATE_ALLDATA, false);
    }

    void TakeStart(sm_dungeon_start data)
    {
        Model.DungeonType = data.DungeonType;
        Replace(data.DungeonData);
        GameStageManager.ChangeStage(EGameState.RogerLikeMap);
    }

    void TakeChapter(sm_dungeon_update_chapter data)
    {
        Replace(data.DungeonData);
        if (Model.is_all_finish) UIManager.Instance.OpenPage(nameof(RLM_FinishUI));
        else EventManager.TriggerEvent(EventName.EVENT_RLM_UPDATE_ALLDATA, true);
    }

    void TakeLock(sm_dungeon_lock_next_plot data)
    {
        if (Model.Run.GetPlotVo(data.PlotId) is not { } plot) return;
        var wish = afterLock;
        (plot.is_lock, afterLock) = (true, default);
        if (plot.IsBox) cm_dungeon_next_plot_opr(plot.plot_id);
        else EventManager.TriggerEvent(EventName.EVENT_RLM_LOCK_NEXT_PLOT, plot.plot_id, false);
        if (wish.PlotId == plot.plot_id) wish.Act?.Invoke();
    }

    void TakeOperation(sm_dungeon_next_plot_opr data)
    {
        data.Items.ToItemInfos().ShowAsAward();
        Model.Run.UpdateWaiters(data.WaiterDatas);
        Model.Run.UpdateTempWaiters(data.TempWaiters);
        // A shop stays open until its page finishes it.
        if (Update(data.PlotData) is not { } plot || plot.event_type == DungeonBusniss) return;
        if (plot is { IsBox: true, is_finish: true } or { IsFight: true, is_finish: true, is_choose: false }) GoOnFrom(plot);
        else cm_dungeon_finish_next_plot(plot.plot_id);
    }

    static DungeonPlotVo Update(dungeon_plot news)
    {
        var plot = Model.Run.UpdataPlot(news);
        if (plot != null) EventManager.TriggerEvent(EventName.EVENT_RLM_UPDATE_PLOT, plot, false);
        return plot;
    }

    static void TakeParty(sm_dungeon_update_waiters data)
    {
        Model.Run.UpdateWaiters(data.WaiterDatas);
        Model.Run.UpdateTempWaiters(data.TempWaiters);
        Update(data.PlotData);
    }

    void TakeTalent(sm_dungeon_choose_talent data)
    {
        if (Model.Run.GetPlotVo(data.PlotId) is { } plot) plot.is_choose = true;
        Model.Run.floor_talents.Add(new(data.TalentId));
        EventManager.TriggerEvent(EventName.EVENT_RLM_CHOOSE_TALENT, data.Index);
        cm_dungeon_goto_next_plot(data.PlotId);
    }

    void TakeFinish(sm_dungeon_finish_next_plot data)
    {
        if (Model.Run.GetPlotVo(data.PlotId) is { } plot)
        {
            plot.is_finish = true;
            EventManager.TriggerEvent(EventName.EVENT_RLM_UPDATE_PLOT, plot, false);
        }
        cm_dungeon_goto_next_plot(data.PlotId);
    }

    void TakeMove(sm_dungeon_goto_next_plot data)
    {
        Model.Header.plot_id = data.PlotId;
        EventManager.TriggerEvent(EventName.EVENT_RLM_GOTO_NEXT_PLOT, data.PlotId);
        bool isPastLastBox = Model.Header.chapter_id == LastChapter && Model.Run.GetPlotVo(data.PlotId) is { IsBox: true };
        if (isPastLastBox && Model.Run.GetPlotVo(data.PlotId + 1) is { OpensByItself: true } door) Operate(door);
    }
}
