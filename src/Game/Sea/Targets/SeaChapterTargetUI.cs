namespace Yunfan.Game;

public class SeaChapterTargetUIView : UIViewBase
{
    public ButtonScaler btnClose, btnAutoReward;
    public Label curNum, nextTargetNum, nextTargetGifts;
    public ExpandTipsCircularScrollView scrollView;
}

/// <summary>
/// The targets as cards along a way, and a button that collects all that are due. Only testers open it: the game has
/// <see cref="SeaChapterTargetNewUI"/>.
/// </summary>
public class SeaChapterTargetUI : UIPageRelateView<SeaChapterTargetUIView>
{
    const float JumpTime = .2f;

    /// <summary>Card 0 is the start of the way; card n is target n.</summary>
    int selectedCard;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btnClose);
        view.btnAutoReward.onClick = CollectAll;
        view.curNum.Text = SeaTargets.Occupied.ToString();
        view.scrollView.Init((cell, index) => cell.View<SeaChapterTargetUIItem>().SetData(index - 1, index - 1 == selectedCard),
            (_, index) => Select(index - 1));
        view.scrollView.ShowList(SeaTargets.All.Count + 1);
        Listen(EventName.EVENT_SEA_CHAPTER_TARGET_UPDATE, view.scrollView.UpdateList);

        if ((SeaTargets.All.Find(static target => !target.IsReached()) ?? SeaTargets.All.LastOrDefault()) is not { } next) return;
        view.nextTargetNum.Text = Math.Max(0, next.targetNed - SeaTargets.Occupied).ToString();
        view.nextTargetGifts.Text = $"{TableDataManager.GetById<TableItems>(next.Award().id).itemName}x{next.Award().num}";
        Select(next.id);
    }

    void Select(int card)
    {
        selectedCard = card;
        view.scrollView.UpdateList();
        view.scrollView.JumpToIndex(Math.Max(0, card - 1), JumpTime);
    }

    static void CollectAll()
    {
        var due = SeaTargets.All.FindAll(static target => target.IsReached() && !target.IsCollected());
        if (due.Count == 0) TipsUIManager.Instance.Show("没有可领取的奖励");
        due.ForEach(SeaTargets.Collect);
    }
}

public class SeaChapterTargetUIItem : UIViewBase
{
    /// <summary>The looks of the first card and of the others; the frame of the selected one.</summary>
    public Node yzl, target, targetTheNew, rewarded, arrow;
    public Label yzl_num, targetNum;
    public PropItem item;
    public ProgressBar targetProgressBar;
    public ButtonScaler btnReward;

    public void SetData(int card, bool isSelected)
    {
        int occupied = SeaTargets.Occupied;
        (yzl.Active, target.Active, yzl_num.Text) = (card == 0, card > 0, occupied.ToString());
        if (card == 0) return;
        var row = SeaTargets.All[card - 1];
        int before = SeaTargets.All.ElementAtOrDefault(card - 2)?.targetNed ?? 0;
        item.SetData(row.Award().id, row.Award().num, bEnableOpenTips: isSelected);
        targetNum.Text = $"征服{row.targetNed}片海域";
        float part = Math.Clamp((float)(occupied - before) / (row.targetNed - before), 0, 1);
        targetProgressBar.SetPercentage(part);
        arrow.Box.AnchoredPosition = arrow.Box.AnchoredPosition with { X = (part - .5f) * (targetProgressBar.Box.Width - arrow.Box.Width) };
        arrow.Active = (card == 1 || occupied > before) && occupied <= row.targetNed;
        (targetTheNew.Active, rewarded.Active, btnReward.Node.Active) = (isSelected, row.IsCollected(), isSelected && !row.IsCollected());
        btnReward.Available = row.IsReached();
        btnReward.onClick = row.IsReached() ? row.Collect
            : () => TipsUIManager.Instance.ShowWordsById("SeaChapterTargetNoEnough", row.targetNed - occupied);
    }
}
