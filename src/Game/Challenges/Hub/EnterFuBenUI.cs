namespace Yunfan.Game;

public class EnterFuBenUIView : UIViewBase
{
    public ButtonScaler btn_close;
    public EnterFuBenItem FuBen2, FuBen3, FuBen4, FuBen5, FuBen6;
    public Node ItemParent;
}

/// <summary>Five modes as a list, with how far the player has come in each. Only the testers' command opens it.</summary>
public class EnterFuBenUI : UIPageRelateView<EnterFuBenUIView>
{
    EnterFuBenItem[] Entries => [view.FuBen2, view.FuBen3, view.FuBen4, view.FuBen5, view.FuBen6];

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close);
        Listen(EventName.EVENT_RLM_UPDATE_ALLDATA, _ => view.FuBen3.SetData());
        Listen(EventName.EVENT_RED_POINT_UPDATE, _ => ShowEntries());
        HubMode.AskForMaze();
        ShowEntries();
        foreach (var entry in Entries.OrderByDescending(static entry => entry.isOpen)) entry.Node.SetLast();
    }

    void ShowEntries()
    {
        foreach (var entry in Entries) entry.SetData();
    }

    public override GuideTargetInfo GetGuideTargetByGuideName(E_GuideEnum guideEnum) =>
        guideEnum == E_GuideEnum.EnterFuBenUI_CityStudy ? new(view.FuBen2.Node) : base.GetGuideTargetByGuideName(guideEnum);
}

public sealed class EnterFuBenItem : Component
{
    public WaitanType _type;
    public Label _ProgressValue, _SpecialTip, _TimeTip;
    public Node _mask;

    /// <summary>When the mode begins anew, by <see cref="TimeHelper.GetTime"/>; null for one that does not.</summary>
    float? end;

    HubMode Mode => HubMode.Of(_type);
    public bool isOpen => Mode.IsOpen;

    public void SetData()
    {
        Get<ButtonScaler>().onClick = () => Mode.TryEnter();
        _mask.Active = !isOpen || !Mode.HasData();
        (_ProgressValue.Text, _SpecialTip.Text, end) = _mask.Active ? ("", "", null) : Describe();
        _SpecialTip.Node.Active = _SpecialTip.Text != "";
        _TimeTip.Node.Active = end != null;
    }

    (string Progress, string Counts, float? End) Describe()
    {
        var (college, maze, defence) = (CityCollegeModel.Instance, RLM_Model.Instance, KillsCityModel.Instance);
        var lesson = college.GetCurCityCollegeClassVo();
        int board = RichManModel.Instance.info.max_chapter_id;
        return _type switch
        {
            WaitanType.CityStudy => ($"{lesson.Chapter}-{lesson.Place}关", $"剩余扫荡：{college.GetFreeSweepCount()}次", null),
            WaitanType.RLM => ($"第{maze.Header.chapter_id + 1}层", "", maze.next_clear_time),
            WaitanType.RichMan => ($"{board}章（{TableDataManager.GetById<TableRichManCity>(board, false)?.name}）",
                $"剩余挑战次数：{UserDataModel.Instance.RichManCoin}次", null),
            WaitanType.KillsCity => (defence.SingleProgressText, $"团队试炼：{defence.CurrentStage?.id ?? 1}场{defence.CurrentStage?.stage ?? 0}波",
                defence.Multiple_DataVo.next_instance_interval),
            _ => ("", "", null),
        };
    }

    protected override void OnFrame()
    {
        if (end != null) _TimeTip.Text = $"剩余时间：{TextUtil.timerFormat(Math.Max((long)end - (long)TimeHelper.Instance.GetTime(), 0), "#FFE631")}";
    }
}
