namespace Yunfan.Game;

/// <summary>The dice board's requests and answers.</summary>
public class RichManSystem : Proxy<RichManSystem>
{
    /// <summary>Automatic throwing. A refused throw and the treasure switch it off; no button switches it on.</summary>
    public static bool AotoDiceIsOn { get; set; }

    static RichManModel Model => RichManModel.Instance;

    public override void OnInit()
    {
        Handle<sm_rich_man_info>(GAME.G_SMRichManInfo, TakeInfo, "推送大富翁数据");
        Handle<sm_rich_man_throw_dice>(GAME.G_SMRichManThrowDice, TakeThrow, "投掷骰子返回");
        Handle<sm_rich_man_opr_event_data>(GAME.G_SMRichManOprEventData, TakeAnswer, "操作事件数据返回");
        Handle<sm_rich_man_delete_event>(GAME.G_SMRichManDeleteEventData, TakeDeletion, "删除事件");
        Handle<sm_rich_man_update_event>(GAME.G_SMRichManUpdateEventData, TakeUpdate, "更新事件数据");
        Handle<sm_rich_man_enter_chapter>(GAME.G_SMRichManEnterChapter, TakeEntry, "开始探索返回");
        Handle<sm_rich_man_quick_chapter>(GAME.G_SMRichManQuickChapter, TakeSweep, "请求快速扫荡返回");
        Handle<sm_rich_man_exit_chapter>(GAME.G_SMRichManExitChapter, TakeExit, "请求退出章节");
    }

    // ---- Requests ----

    public void SendThrowDice() => Send(GAME.G_CMRichManThrowDice, new cm_rich_man_throw_dice());

    public void SendOprEvent(int eventId, int value) =>
        Send(GAME.G_CMRichManOprEventData, new cm_rich_man_opr_event_data { EventId = eventId, Value = value });

    public void SendWipe(int id, int num)
    {
        Send(GAME.G_CMRichManQuickChapter, new cm_rich_man_quick_chapter { ChapterId = id, Num = num });
        TellTasks();
    }

    public void SendEnter(int id)
    {
        GlobalSystem.Instance.SetStage((int)ESystemStage.RichMan);
        Send(GAME.G_CMRichManEnterChapter, new cm_rich_man_enter_chapter { ChapterId = id }, onlyNow: true);
        TellTasks();
    }

    public void SendExitChapter()
    {
        GlobalSystem.Instance.SetStage((int)ESystemStage.Other);
        Send(GAME.G_CMRichManExitChapter, new cm_rich_man_exit_chapter(), onlyNow: true);
    }

    static void TellTasks() => TaskSystem.Instance.cm_enter_func_scene(cm_enter_func_scene.Types.FuncType.RichMan);

    // ---- Answers ----

    static void TakeInfo(sm_rich_man_info data)
    {
        var (before, info) = (Model.info, new RichManChapterInfoVo(data.Info ?? new()));
        bool isSamePlace = (before.chapter_id, before.cur_rich_man_step) == (info.chapter_id, info.cur_rich_man_step);
        // Buildings and chips are paid at the throw, so the server has forgotten them; the walk has yet to show them.
        var paid = isSamePlace ? Model.eventList.Where(static e => e.IsPaidAtThrow) : [];
        (Model.info, Model.eventList, Model.isThrowAsked) = (info, [.. data.Datas.Select(RichManEventDataVo.Of), .. paid], false);
        EventManager.TriggerEvent(EventName.EVENT_RICHMAN_UPDATE_INFO);
    }

    static void TakeThrow(sm_rich_man_throw_dice data)
    {
        var info = Model.info;
        (Model.RichManDiceBackVo, Model.isThrowAsked) = (new(data.Number, data.CurStep, data.WalkStep), false);
        if (data.ChapterId != 0) (info.cur_rich_man_step, info.stop_step) = (data.CurStep + data.WalkStep, data.StopStep);
        else
        {
            info.Progress = info.Progress.Finishing(info.chapter_id);
            info.LeaveChapter();
        }
        Model.eventList.AddRange(data.EventDatas.Select(RichManEventDataVo.Of));
        EventManager.TriggerEvent(EventName.EVENT_RICHMAN_DICE_BACK);
    }

    static void TakeAnswer(sm_rich_man_opr_event_data data)
    {
        data.Items.ToItemInfos().ShowAsAward();
        EventManager.TriggerEvent(EventName.EVENT_RICHMAN_EVENT_BACK);
    }

    static void TakeDeletion(sm_rich_man_delete_event data)
    {
        Model.eventList.RemoveAll(e => data.EventIds.Contains(e.event_id));
        EventManager.TriggerEvent(EventName.EVENT_RICHMAN_EVENT_DEL);
    }

    /// <summary>Its page holds the record, and draws it again when the answer comes.</summary>
    static void TakeUpdate(sm_rich_man_update_event data)
    {
        if (Model.eventList.Find(e => e.event_id == data.EvnetData.EventId) is { } changed) changed.datas = [.. data.EvnetData.Datas];
    }

    static void TakeEntry(sm_rich_man_enter_chapter data)
    {
        // The last throw and view may be those of another board.
        (Model.info.chapter_id, Model.RichManDiceBackVo, Model.cameraSignPos) = (data.ChapterId, null, null);
        if (data.ChapterId > 0) GameStageManager.ChangeStage(EGameState.Chapter);
        else Log.Error("ID错误" + data.ChapterId);
    }

    static void TakeSweep(sm_rich_man_quick_chapter data)
    {
        List<List<ItemInfo>> sweeps = [.. data.NumItems.Select(static sweep => sweep.Items.ToItemInfos())];
        Model.RichManWipeBackVo = new(data.ChapterId, sweeps);
        EventManager.TriggerEvent(EventName.EVENT_RICHMAN_WIPE_BACK);
        if (sweeps is [var only]) TipsUIManager.Instance.ShowAwardPageUI(only);
        else if (sweeps.Count > 1) UIManager.Instance.OpenPage(nameof(RichManWipeResultUI));
    }

    static void TakeExit(sm_rich_man_exit_chapter data)
    {
        Model.info.LeaveChapter();
        Model.eventList.Clear();
        GameStageManager.ChangeStage(EGameState.FuBen);
    }
}
