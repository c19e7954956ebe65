namespace Yunfan.Game;

public class PvpReportUIView : UIViewBase
{
    public ButtonScaler btn_return, bg_return;
    public ExpandTipsCircularScrollView RankList;
    public Node nothing;
}

/// <summary>The player's fights in the arena, the newest first.</summary>
public class PvpReportUI : UIPageRelateView<PvpReportUIView>
{
    static List<PvpFightRecordVo> Records => PvpArenaConfig.Instance.fightRecordVo;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_return, view.bg_return);
        view.RankList.Init(static (cell, index) => cell.View<PvpReportItem>().SetData(Records[index - 1]));
        Listen(EventName.EVENT_PVPARENT_FIGHT_RECORD, UpdataReportData);
        UpdataReportData();
        AddScrollRectPreventSlippery(view.RankList.ScrollRectView);
    }

    /// <summary>Reports have no ids. A new one comes first, so each keeps its number from the end.</summary>
    void UpdataReportData()
    {
        view.RankList.ShowList([.. Records.Select(static (_, index) => (long)(Records.Count - index))]);
        view.nothing.Active = Records.Count == 0;
    }
}

public class PvpReportItem : UIViewBase
{
    public Label message, roomName, count;
    public HeadCtrlNew icon;
    public Node won, lost, up, down;
    public ButtonScaler btnReplay;

    public void SetData(PvpFightRecordVo record)
    {
        message.Text = (record.isAtt, record.result) switch
        {
            (true, true) => $"你成功抢占了{record.name}的房间！",
            (true, false) => $"你试图抢占了{record.name}的房间失败了！",
            (false, true) => $"{record.name}试图抢占你的房间失败了！",
            (false, false) => $"{record.name}成功抢占了你的房间！",
        };
        (won.Active, lost.Active) = (record.result, !record.result);
        icon.SetData(record.headFrameId, record.headId);
        roomName.Text = record.table?.roomName ?? "未上榜";
        (up.Active, down.Active) = (record.eposChange == EposChange.Up, record.eposChange == EposChange.Down);
        count.Text = record.eposChange == EposChange.None ? "" : $"{record.posChange}";
        btnReplay.Node.Active = record.replayData != null;
        btnReplay.onClick = () => MTSystem.Instance.ReplayData(record.replayData);
    }
}
