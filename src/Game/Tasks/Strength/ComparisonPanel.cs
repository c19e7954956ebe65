namespace Yunfan.Game;

public class ComparisonView : UIViewBase
{
    public ButtonScaler btnFirst, btnSimilar;
    public Node me, other;
    public ExpandTipsCircularScrollView list;
}

/// <summary>One of the two players who are compared.</summary>
public class ComparedPlayerView : UIViewBase
{
    public HeadCtrlNew head;
    public VipInfoCtrl vip;
    public Label name, value, rank;
    public Node theOneIcon;

    public void SetData(int frame, int picture, int vipLevel, string player, long amount)
    {
        head.SetData(frame, picture);
        vip.SetData(vipLevel);
        (name.Text, value.Text) = (player, NumberUtil.NumberToString(amount, 0, "f2"));
    }

    public void SetRank(int place, bool isCrowned)
    {
        rank.Text = isCrowned ? "全服第一名" : place < 1 ? "未上榜" : $"第{place}名";
        theOneIcon.Active = isCrowned;
    }
}

/// <summary>A tab of the strength guide that sets the player beside another, and lists in what he leads and lags.</summary>
public abstract class ComparisonPanel(StrongerDataType kind) : TabSwipeBase
{
    protected abstract long MyValue { get; }
    protected abstract long ValueOf(compare_object other);
    protected abstract List<TrainDuelItemVo> RowsOf(TrainDuelVo duel);
    protected abstract E_TrainCompared Judge(TrainDuelItemVo row);

    public void Ask(StrongerOrderType order) => TrainDuelSystem.Instance.SendGetList(order, kind);

    public void UpdataDataCallBack()
    {
        if (TrainDuelSystem.Instance.GetTrainDuelVo() is not { } duel) return;
        var view = Node.View<ComparisonView>();
        view.me.Active = view.other.Active = true;
        bool isNear = TrainDuelSystem.Instance.strongerType == StrongerOrderType.Near;
        (view.btnFirst.Node.Active, view.btnSimilar.Node.Active) = (isNear, !isNear);
        view.btnFirst.onClick = () => Ask(StrongerOrderType.First);
        view.btnSimilar.onClick = () => Ask(StrongerOrderType.Near);

        var (me, other, them) = (view.me.View<ComparedPlayerView>(), view.other.View<ComparedPlayerView>(), duel.other);
        me.SetData(HeadModel.Instance.useHeadFrame, HeadModel.Instance.useHead, VipSystem.Instance.vipLevel,
            UserDataModel.Instance.userName, MyValue);
        me.SetRank(duel.myRank, isCrowned: false);
        other.SetData(them.HeadBoxId, them.HeadId, them.VipLevel, them.Name, ValueOf(them));
        other.SetRank(them.Rank, isCrowned: them.Rank == 1);

        var rows = RowsOf(duel);
        view.list.Init((cell, index) => cell.View<TrainItem>().SetData(rows[index - 1], Judge(rows[index - 1]), view.list.ScrollRectView));
        view.list.ShowList(rows.Count);
    }
}

public sealed class TrainPanel() : ComparisonPanel(StrongerDataType.Power)
{
    protected override long MyValue => PersonModel.Instance.GetTeamPower;
    protected override long ValueOf(compare_object other) => other.Power;
    protected override List<TrainDuelItemVo> RowsOf(TrainDuelVo duel) => duel.dataListTrain;
    protected override E_TrainCompared Judge(TrainDuelItemVo row) => row.e_TrainCompared;
}

public sealed class MoneyPanel() : ComparisonPanel(StrongerDataType.Wealth)
{
    protected override long MyValue => UserDataModel.Instance.GetBusiness;
    protected override long ValueOf(compare_object other) => other.Wealth;
    protected override List<TrainDuelItemVo> RowsOf(TrainDuelVo duel) => duel.dataListMoney;

    // In wealth only the very same value is level.
    protected override E_TrainCompared Judge(TrainDuelItemVo row) => row.myData.CompareTo(row.otherData) switch
    {
        > 0 => E_TrainCompared.comparedLead,
        0 => E_TrainCompared.comparedFair,
        _ => E_TrainCompared.comparedBehind,
    };
}

/// <summary>One row of a comparison, with the way to where it can be improved.</summary>
public class TrainItem : UIViewBase
{
    public ButtonScaler btnGo;
    public Label title, desc, buleNum, redNum;
    public Image icon;
    public ProgressBar barBule, barRed;
    public Node comparedFair, comparedBehind, comparedLead;

    public void SetData(TrainDuelItemVo data, E_TrainCompared result, ScrollRect list)
    {
        (title.Text, desc.Text) = (data.table.name, data.table.desc);
        icon.Sprite = SpriteManager.GetTrainDuelIcon(data.table.iconId);
        (buleNum.Text, redNum.Text) = (NumberUtil.NumberToString(data.myData, 0, "f2"), NumberUtil.NumberToString(data.otherData, 0, "f2"));
        barBule.SetPercentage(data.ShareOf(data.myData));
        barRed.SetPercentage(data.ShareOf(data.otherData));
        comparedBehind.Active = result == E_TrainCompared.comparedBehind;
        comparedFair.Active = result == E_TrainCompared.comparedFair;
        comparedLead.Active = result == E_TrainCompared.comparedLead;
        btnGo.baseScrollRect = list;
        btnGo.onClick = () => JumpManager.Instance.Jump(data.table.jumpId, 0);
    }
}
