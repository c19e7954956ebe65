namespace Yunfan.Game;

public class PvpRewardUIView : UIViewBase
{
    public ButtonScaler btn_return, bg_return;
    public ExpandTipsCircularScrollView RewardList;
    public Label myRank;
}

public class PvpRewardItem : UIViewBase
{
    public Label rank;
    public ItemCellRow items;
}

/// <summary>What each place of the arena is sent every day.</summary>
public class PvpRewardUI : UIPageRelateView<PvpRewardUIView>
{
    static List<TablePvpReward> Rewards => TableDataManager.GetAll<TablePvpReward>();

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_return, view.bg_return);
        Listen(EventName.EVENT_PVPARENA_BASEDATA_CALLBACK, ShowPlace);
        ShowPlace();
        view.RewardList.Init(Fill);
        view.RewardList.ShowList(Rewards.Count);
        AddScrollRectPreventSlippery(view.RewardList.ScrollRectView);
    }

    void ShowPlace() => view.myRank.Text = PvpArenaConfig.Instance.PlaceText;

    void Fill(Node cell, int index)
    {
        var (item, reward) = (cell.View<PvpRewardItem>(), Rewards[index - 1]);
        item.rank.Text = $"<size=28>第</size><size=37>{reward.rank}</size><size=28>名</size>";
        item.items.Show(StrParser.ItemsOf(reward.awardList), view.RewardList.ScrollRectView);
    }
}
