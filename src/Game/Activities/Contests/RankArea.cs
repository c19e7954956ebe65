namespace Yunfan.Game;

public class RankAreaView : ListAreaView
{
    public ButtonScaler btn_Rank;
    public Label Title;
}

/// <summary>The ranking of the week, by income or by the sea: what its places will bring, and where the player stands.</summary>
public sealed class RankArea : ActivityArea<RankAreaView>
{
    const int MoneyRows = 1, SeaRows = 2, MoneyTab = 3, SeaTab = 1;

    public string dateFormat = "MM/dd";

    static bool IsByMoney => Model.isOpenActivity(ActivityId.RankMakeMoneyActivity);
    static SORT_TYPE Type => IsByMoney ? SORT_TYPE.Wealth : SORT_TYPE.Tower;

    public override bool IsOffered => Model.IsAnyOpen(ActivityId.RankMakeMoneyActivity, ActivityId.RankGuanKaActivity);

    protected override void Listen() => listeners.On(EventName.EVENT_RANKLIST_UPDATE, OnRankUpdate);

    public override void Open()
    {
        RankListSystem.Instance.SendSortList(Type);
        view.btn_Rank.onClick = () => OpenFuncSystem.Instance.OpenPage(TableOpenFuncEnum.RankList, nameof(RankListUI), IsByMoney ? MoneyTab : SeaTab);
        Show();
    }

    public override void Show()
    {
        var activity = IsByMoney ? ActivityId.RankMakeMoneyActivity : ActivityId.RankGuanKaActivity;
        var rows = TableDataManager.GetAll<TableActivityRank>().FindAll(row => row.RankType == (IsByMoney ? MoneyRows : SeaRows));
        view.Title.Text = IsByMoney ? "赚钱排行赛" : "闯关排行赛";
        view.Dates.Text = Model.Dates(activity, dateFormat);
        view.RemainTime.Follow(activity);
        view.list.ShowRows<ActivityRankItem, TableActivityRank>(rows, (cell, row) => cell.SetData(row));
    }

    void OnRankUpdate()
    {
        if (RankListModel.Instance.CurSortType != Type) return;
        view.Progress.Text = RankListModel.Instance.GetMyRankPos() is > 0 and var place ? $"第{place}名" : "未上榜";
    }
}

public class ActivityRankItemView : UIViewBase
{
    public Label TitleTip, Desc;
    public ItemCellRow ItemsPopUp;
    public PropItem RewardItem;
}

/// <summary>What some places of the ranking will bring.</summary>
public class ActivityRankItem : PageWidget<ActivityRankItemView>
{
    public void SetData(TableActivityRank row)
    {
        (view.TitleTip.Text, view.Desc.Text) = (row.RankType == 1 ? "活动后赚钱榜排名" : "活动后闯关榜排名", row.RankDesc);
        view.ItemsPopUp.Show(row.RewardItems);
        view.RewardItem.SetData(row.OtherItem[0], row.OtherItem[1], scrollRect: Node.GetInParents<ScrollRect>());
    }
}

/// <summary>The same in the panel of eleven.</summary>
public sealed class ActivityRankItemNew : ActivityRankItem;
