namespace Yunfan.Game;

public class RLM_MainUIView : UIViewBase
{
    public Animator animator;
    public ButtonScaler btnBack, btnPerson, btnBag, btnShop;
    public Label layerName, timer;
}

/// <summary>What lies over the maze's map: the chapter, the time until the maze is built anew, and the ways to party, talents and shop.</summary>
public class RLM_MainUI : UIPageRelateView<RLM_MainUIView>
{
    const int ClosedWord = 31300007, ShopSection = 1, MazeShop = 1;

    static readonly string[] ChapterName = ["第一关", "第二关", "第三关"];

    bool toldOfReset;

    static RLM_Model Model => RLM_Model.Instance;

    public override bool IsCanOpen(object[] args) => Model.IsKnown;

    public override void OnShow(object[] args)
    {
        if (Model.FinishedNextPlotId == RLM_Model.NoPlot) view.animator.Play("RLM_MainUI_Show");
        view.btnBack.onClick = RogerLikeMapStage.LeaveForHub;
        view.btnPerson.onClick = static () => UIManager.Instance.OpenPage(nameof(RLM_PersonBagUI));
        view.btnBag.onClick = static () => UIManager.Instance.OpenPage(nameof(RLM_BagUI));
        view.btnShop.onClick = static () => UIManager.Instance.OpenPage(nameof(ActivityGiftList2022), ShopSection, MazeShop);
        Listen(EventName.EVENT_RLM_UPDATE_ALLDATA, _ => ShowChapter());
        ShowChapter();
    }

    void ShowChapter() => view.layerName.Text = ChapterName.ElementAtOrDefault(Model.Header.chapter_id) ?? "";

    public override void OnFrame()
    {
        view.timer.Text = TimeHelper.Instance.GetRemainDurTimeByTime(Model.next_clear_time);
        if (toldOfReset || !Model.IsKnown || Model.next_clear_time > TimeHelper.Instance.GetTime()) return;
        toldOfReset = true;
        MsgBoxUI.ShowTooltip(WordConfig.GetText(WordIds.QuestionTitle), WordConfig.GetText(ClosedWord), WordConfig.GetText(WordIds.Understood),
            RogerLikeMapStage.LeaveForHub);
    }
}
