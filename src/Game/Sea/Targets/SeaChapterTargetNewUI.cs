namespace Yunfan.Game;

public class SeaChapterTargetNewUIView : UIViewBase
{
    public ButtonScaler bg_return, btnClose;
    public ExpandTipsCircularScrollView scrollView;
}

/// <summary>All targets as a list, with the first open one in sight.</summary>
public class SeaChapterTargetNewUI : UIPageRelateView<SeaChapterTargetNewUIView>
{
    const float JumpTime = .2f;

    public override void OnShow(object[] args)
    {
        CloseBy(view.bg_return, view.btnClose);
        view.scrollView.Init(static (cell, index) => cell.View<SeaChapterTargetNewUIItem>().SetData(SeaTargets.All[index - 1]));
        view.scrollView.ShowList(SeaTargets.All.Count);
        Listen(EventName.EVENT_SEA_CHAPTER_TARGET_UPDATE, Refresh);
        Refresh();
    }

    void Refresh()
    {
        int done = SeaTargets.All.TakeWhile(static target => target.IsCollected() && target.IsReached()).Count();
        view.scrollView.UpdateList();
        view.scrollView.JumpToIndex(Math.Max(0, Math.Min(done - 2, SeaTargets.All.Count - 3)), JumpTime);
    }
}

public class SeaChapterTargetNewUIItem : UIViewBase
{
    public Label title;
    public Node isRewardObj;
    public ItemCellRow items;
    public ButtonScaler getBtn, noGetBtn;

    public void SetData(TableSCTarget target)
    {
        var (isReached, isCollected, awards) = (target.IsReached(), target.IsCollected(), StrParser.ItemsOf(target.targetAward));
        title.Text = string.Format("占领<color=#EE43EE>{0}</color>片海域<color={1}>({2}/{3})</color>",
            target.targetNed, isReached ? "#43EE43" : "#EE4343", SeaTargets.Occupied, target.targetNed);
        items.Show(awards);
        (isRewardObj.Active, getBtn.Node.Active, noGetBtn.Node.Active) = (isCollected, !isCollected && isReached, !isCollected && !isReached);
        getBtn.onClick = target.Collect;
        noGetBtn.onClick = static () => TipsUIManager.Instance.Show("未占领足够多的海域,无法领取");
    }
}
