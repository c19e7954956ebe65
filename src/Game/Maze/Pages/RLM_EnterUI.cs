namespace Yunfan.Game;

public class RLM_EnterUIView : UIViewBase
{
    public Label timer;
    public ItemsPopUp ItemsPopUp;
    public ButtonScaler btnChallenge, btnClose, bg_return;
}

/// <summary>The door of the maze: what can be won, and how long it stays as it is.</summary>
public class RLM_EnterUI : UIPageRelateView<RLM_EnterUIView>
{
    const int PreviewRow = 1, UnknownWord = 31300012, NotOpenWord = 31300013;

    static RLM_Model Model => RLM_Model.Instance;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btnClose, view.bg_return);
        view.btnChallenge.onClick = Challenge;
        // Which items can be won, not how many.
        var preview = Rules.ItemList.Parse(TableDataManager.GetById<TableRogerLikeScene>(PreviewRow)?.awards1.Replace(';', ','));
        view.ItemsPopUp.InitData(preview.ConvertAll(static reward => new ItemInfo(reward.Item, 0)));
    }

    public override void OnFrame() =>
        view.timer.Text = Model.IsKnown ? TimeHelper.Instance.GetRemainDurTimeByTime(Model.next_clear_time) : WordConfig.GetText(UnknownWord);

    void Challenge()
    {
        if (Model.next_clear_time <= 0)
        {
            TipsUIManager.Instance.ShowWordsById(NotOpenWord);
            return;
        }
        new Event_Roger_Start_Icon(Model.Header.chapter_id).Track();
        UIManager.Instance.ClosePage(ID);
        if (Model.HasFloors) GameStageManager.ChangeStage(EGameState.RogerLikeMap);
        else UIManager.Instance.OpenPage(nameof(RLM_FightPersonUI));
    }
}
